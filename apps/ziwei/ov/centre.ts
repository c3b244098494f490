import { type ClockTime, clockText, dateStr } from '../../shared/format.ts';
import {
  branchOf,
  ganzhiText,
  hourStemOf,
  hourZhiMid,
  jiaziIndex,
  monthStemOf,
  stemOf,
  ZHI,
} from '../core/ganzhi.ts';
import { palaceAt } from '../core/palaces.ts';
import type { Branch, Chart, SolarDate } from '../core/types.ts';
import type { BirthMoment } from '../pillars/bazi/index.ts';
import { birthYear } from './fortune.ts';
import { ZWB } from './lib/bazi.ts';
import { ZW } from './lib/engine.ts';
import type { FaceState } from './state.ts';

/** The middle of the board: whose chart it is, cast for which moment. */

export interface CentreView {
  name: string;
  /** Yin or yang, gender and bureau. */
  kind: string;
  solarTime: string;
  clockTime: string;
  lunarDate: string;
  masters: string[];
  /** Each pillar as its stem and branch: year, month, day, hour. */
  pillars: { title: string; pillars: string[] }[];
  luck: string;
  decades: { ganzhi: string; age: number; year: number }[];
}

/** By the double-hour alone when the birth is not known to the minute. */
const stamp = (date: SolarDate, time: ClockTime | null, hour: Branch): string =>
  `${dateStr(date)} ${time ? clockText(time) : `${ZHI[hour]}时`}`;

/** The birth by the sun where the tool has corrected it, else by the clock, else in the middle of its double-hour. */
function momentOf({ solar, tst, input }: Chart, clock: ClockTime | null): BirthMoment & { hh: number } {
  if (tst) return { y: tst.y, m: tst.m, d: tst.d, hh: tst.hh, mm: tst.mm, tz: tst.tz };
  const middle = input.subHour ? { hh: 23, mm: 30 } : { hh: hourZhiMid(input.hourZhi), mm: 0 };
  return { ...solar, ...(clock ?? middle) };
}

/** Year, month, day and hour. The late 子 takes its hour stem from the next day. */
function pillarsOf({ pillars }: ReturnType<typeof ZWB.calc>, late: boolean) {
  const [year, month, day, hour] = pillars;
  const lateHour = ganzhiText(jiaziIndex(hourStemOf(stemOf(day.gan + 1), 0), 0));
  return { year: year.text, month: month.text, day: day.text, hour: late ? lateHour : hour.text };
}

/** The month pillar by the lunar month, where the other column takes the solar terms. */
function lunarMonthPillar(chart: Chart): string {
  const zhi = branchOf(chart.input.lunarMonth + 1);
  return ganzhiText(jiaziIndex(monthStemOf(chart.yearGan, zhi), zhi));
}

/** Eight palaces from 亥 back to 辰, ten years apart: a fixed table, not the chart's decades. */
const decadeTable = (chart: Chart): CentreView['decades'] =>
  Array.from({ length: 8 }, (_, i) => ({
    ganzhi: palaceAt(chart, branchOf(11 - i)).ganzhi,
    age: 10 * i + 1,
    year: birthYear(chart) + 10 * i,
  }));

export function centreView({ chart, gender, clock }: FaceState): CentreView {
  const { input, tst } = chart;
  const moment = momentOf(chart, clock);
  const bazi = ZWB.calc({ ...moment, gender: gender === '男' ? 'm' : 'f' });
  const { year, month, day, hour } = pillarsOf(bazi, moment.hh === 23);
  const { start } = bazi;
  return {
    name: input.name || '匿名',
    kind: `${chart.yinYang}${gender}\u3000${chart.juName}`,
    solarTime: tst ? stamp(tst, clock && tst, tst.hourZhi) : '未校正',
    clockTime: stamp(chart.solarClock ?? chart.solar, clock, chart.hourZhiClock ?? input.hourZhi),
    lunarDate:
      `${chart.yearGanzhi}年 ${ZW.lunarMonthName(input.lunarMonth)}` +
      `${ZW.lunarDayName(input.lunarDay)}日${ZHI[input.hourZhi]}时`,
    masters: [
      `命主:${chart.mingZhu}`,
      `身主:${chart.shenZhu}`,
      `子斗:${ZHI[branchOf(chart.mingBranch + 2)]}`,
    ],
    pillars: [
      { title: '节气四柱', pillars: [year, month, day, hour] },
      { title: '非节气四柱', pillars: [year, lunarMonthPillar(chart), day, hour] },
    ],
    luck: `出生后 ${start.years}年 ${start.months}月 ${start.days}天 八字起运`,
    decades: decadeTable(chart),
  };
}
