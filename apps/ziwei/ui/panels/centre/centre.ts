/*
 * Turns a chart and the chosen time layers into plain strings and pairs for the middle of the
 * board, without markup. centreView fills the heading, figures and lines from the chart and hands
 * the age of the running year to pillarsOf, which lays out the pillars and their decades. That
 * step goes through attempt and may come out as null, which the view type allows for.
 */
import { pad } from '../../../../shared/format.ts';
import { ZW } from '../../../chart/engine/index.ts';
import { attempt } from '../../../core/attempt.ts';
import { ZHI } from '../../../core/ganzhi.ts';
import { palaceAt } from '../../../core/palaces.ts';
import type { Chart, Element, SihuaEntry } from '../../../core/types.ts';
import { ZWB } from '../../../pillars/bazi/index.ts';
import type { XianContext } from '../../shared/state.ts';

/** The middle of the classic grid: whose chart it is, and what it rests on. */

export interface Sign {
  text: string;
  wx: Element;
}

export interface PillarView {
  label: string;
  signs: [gan: Sign, zhi: Sign];
  god: string;
  title: string;
}

export interface DecadeView extends PillarView {
  year: number;
  /**
   * True for ten ages from the decade's first: a start at 6 holds from 6 to 15 and ends at 16. An
   * age outside the decades leaves every entry false.
   */
  current: boolean;
}

export interface CentreView {
  name: string;
  kind: string;
  born: string;
  /** Once the birth time was corrected by the sun. */
  sun: string;
  /**
   * The value stands first here but second in lines. Both are pairs of strings read by position,
   * so the compiler wouldn't notice a swap.
   */
  stats: [value: string, key: string][];
  lines: [key: string, value: string][];
  /**
   * Null leaves the whole pillar block out of the panel while the rest is still drawn.
   */
  pillars: { columns: PillarView[]; start: string; decades: DecadeView[] } | null;
  sihua: { title: string; entries: readonly SihuaEntry[] }[];
}

/**
 * A birth pillar or a decade: signsOf and elements read just the four fields that both have.
 */
type Ganzhi =
  ReturnType<typeof ZWB.fromChart>['pillars'][number] | ReturnType<typeof ZWB.fromChart>['dayun'][number];

const signsOf = ({ ganName, ganWx, zhiName, zhiWx }: Ganzhi): PillarView['signs'] => [
  { text: ganName, wx: ganWx },
  { text: zhiName, wx: zhiWx },
];

const elements = ({ ganName, ganWx, zhiName, zhiWx }: Ganzhi): string =>
  `${ganName}属${ganWx}、${zhiName}属${zhiWx}`;

function pillarsOf(chart: Chart, age: number): NonNullable<CentreView['pillars']> {
  const { pillars, startText, forward, dayun } = ZWB.fromChart(chart);
  // Spans are written with their last year included, so a decade from 35 in 2024 reads 35–44 and
  // 2024–2033.
  return {
    columns: pillars.map((pillar) => ({
      label: pillar.label,
      signs: signsOf(pillar),
      god: pillar.shishen,
      title: `${pillar.label}柱 ${pillar.text} · ${pillar.shishen} · ${elements(pillar)}`,
    })),
    start: `${startText} · ${forward ? '顺行' : '逆行'}`,
    decades: dayun.map((decade) => ({
      label: `${decade.age}岁`,
      year: decade.year,
      signs: signsOf(decade),
      god: decade.shishen,
      current: decade.age <= age && age < decade.age + 10,
      title:
        `${decade.text}（${decade.shishen}）\u3000${decade.age}–${decade.age + 9} 岁 · ` +
        `${decade.year}–${decade.year + 9} 年\u3000${elements(decade)}`,
    })),
  };
}

/**
 * Without a chosen decade dx is empty and its group is spread in as an empty list, so sihua holds
 * two groups instead of three, still ordered from birth year to running year.
 */
export function centreView(chart: Chart, { dx, ln }: XianContext): CentreView {
  const { input, solar, tst } = chart;
  const { y, m, d } = solar;
  const month = ZW.lunarMonthName(input.lunarMonth, input.leap);
  return {
    name: input.name || '无名氏',
    kind: `${chart.yinYang}${input.gender === 'm' ? '男' : '女'}`,
    born: `${chart.yearGanzhi}年 · 属${chart.shengxiao} · ${ZW.SHICHEN[input.hourZhi].label}`,
    sun: tst ? `真太阳 ${tst.timeText}` : '',
    stats: [
      [chart.mingGanzhi, '命宫'],
      [chart.juName, '五行局'],
      [chart.shenGanzhi, '身宫'],
    ],
    lines: [
      ['阳历', `${y}.${pad(m)}.${pad(d)}`],
      ['农历', month + ZW.lunarDayName(input.lunarDay)],
      ['命主', chart.mingZhu],
      ['身主', chart.shenZhu],
      ['紫微', `在${ZHI[chart.ziweiBranch]}`],
      ['来因', chart.laiyin.map((branch) => palaceAt(chart, branch).name).join('·')],
    ],
    pillars: attempt(() => pillarsOf(chart, ln.age)),
    sihua: [
      { title: `生年 ${input.lunarYear}${chart.yearGanzhi}`, entries: chart.sihua },
      ...(dx ? [{ title: `大限 ${dx.range.join('–')}`, entries: dx.sihua }] : []),
      { title: `流年 ${ln.year} ${ln.ganzhi}·${ln.age}岁`, entries: ln.sihua },
    ],
  };
}
