/** What several topics ask of a chart. */

import { ageIn } from '../../core/layers.ts';
import { fullName, mainStars, palaceAt, palaceOf, relation } from '../../core/palaces.ts';
import { flightsOf, type Landed, landed } from '../../core/sihua.ts';
import type { Branch, Brightness, Chart, Hua, Palace, PalaceName, YearLayer } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';

/** 煞, the stars that make things hard; the first four are the fiercest. */
export const SHA4 = ['擎羊', '陀罗', '火星', '铃星'] as const;
export const SHA6 = [...SHA4, '地空', '地劫'] as const;

/** Stars that bring helpers. */
export const KIN_GOOD = ['左辅', '右弼', '天魁', '天钺', '文昌', '文曲', '禄存'] as const;

/** What a star's brightness counts. */
export const BN = { 庙: 1, 旺: 0.85, 得: 0.7, 利: 0.55, 平: 0.4, 不: 0.2, 陷: 0 } satisfies Record<
  Exclude<Brightness, ''>,
  number
>;

/** The part of life that each palace stands for at work. */
export const JOB_FIELD = {
  命宫: '自己',
  兄弟: '同侪、手足',
  夫妻: '配偶、固定客户',
  子女: '合伙、晚辈',
  财帛: '钱、业务',
  疾厄: '体力、劳动',
  迁移: '外出、差旅',
  交友: '客户、同事',
  官禄: '公家、本职',
  田宅: '店面、家业',
  福德: '兴趣、享受',
  父母: '长辈、文书',
} satisfies Record<PalaceName, string>;

/** 甲干: how a reading names the stem that a transformation comes from. */
export const JC_GAN_TXT = ({ ganzhi }: Pick<Palace, 'ganzhi'>): string => `${ganzhi.charAt(0)}干`;

/** 官禄宫（甲子）坐太阳、太阴: which main stars a palace holds. */
export const seatOf = (palace: Palace): string =>
  `${fullName(palace.name)}（${palace.ganzhi}）坐${mainStars(palace).join('、') || '空宫'}`;

/** 流年命宫落官禄宫，坐太阳: the palace that a year begins from. */
export function lifePalaceIn(chart: Chart, { branch }: Pick<YearLayer, 'branch'>, empty: string): string {
  const palace = palaceAt(chart, branch);
  const stars = mainStars(palace).join('、');
  return `流年命宫落${fullName(palace.name)}${stars ? `，坐${stars}` : empty}`;
}

/** Where a palace's stem sends one of its transformations. */
export const huaOf = (chart: Chart, palace: Pick<Palace, 'gan'>, type: Hua): Landed | null =>
  flightsOf(chart, palace).find((hua) => hua.type === type) ?? null;

/** Where the birth year's transformation of a type stands. */
export const sihuaPlace = (chart: Chart, type: Hua): Landed | null =>
  landed(chart, chart.sihua).find((hua) => hua.type === type) ?? null;

/** The life palace and its companions, in the order in which a star is looked for. */
export const triad = (chart: Chart | null | undefined): Palace[] =>
  chart ? (['命宫', '财帛', '官禄', '迁移'] as const).map((name) => palaceOf(chart, name)) : [];

type MaybeBranch = Branch | null | undefined;

export const relOf = (landing: MaybeBranch, palace: MaybeBranch): ReturnType<typeof relation> =>
  landing == null || palace == null ? '' : relation(landing, palace);

/** From across the board only 忌 strikes; 权 presses, and the mild two shine. */
export function hrelOf<Rel extends string>(type: Hua, rel: Rel): Rel | '冲' | '压' | '照' {
  if (rel !== '冲' || type === '忌') return rel;
  return type === '权' ? '压' : '照';
}

/** The nominal age in a year; null before birth and past any life. */
export function ageAt(chart: Chart, year: number): number | null {
  const age = ageIn(chart, year);
  return age >= 1 && age < 130 ? age : null;
}

export const isMale = ({ input }: Chart): boolean => input.gender !== 'f';

/** How an answer names a year; `base` is the year on the page. */
export const yearWord = (year: number, base: number): string => (year === base ? '今年' : `${year} 年`);

/** The year on the page, else the device's own. */
export const baseYear = (result: Pick<FormulaResult, 'liunianYear'> | null | undefined): number =>
  result?.liunianYear || new Date().getFullYear();
