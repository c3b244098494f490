import { clockText, dateStr } from '../../shared/format.ts';
import { palaceAt } from '../core/find-palace.ts';
import { branchOf, ganzhiText, hourZhiMid, jiaziIndex, monthStemOf, ZHI } from '../core/ganzhi.ts';
import type { Chart } from '../core/types.ts';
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

const stamp = (time: { y: number; m: number; d: number; hh: number; mm: number }): string =>
  `${dateStr(time)} ${clockText(time)}`;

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

export function centreView({ chart, gender, minute }: FaceState): CentreView {
  const { input } = chart;
  const clock = { ...chart.solar, hh: hourZhiMid(input.hourZhi), mm: minute };
  const { pillars, start } = ZWB.calc({ ...clock, gender: gender === '男' ? 'm' : 'f' });
  const [year, month, day, hour] = pillars.map((pillar) => pillar.text) as [string, string, string, string];
  return {
    name: input.name || '匿名',
    kind: `${chart.yinYang}${gender}\u3000${chart.juName}`,
    solarTime: stamp(ZW.trueSolar({ ...clock, lng: 120, tz: 8 })),
    clockTime: stamp(clock),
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
