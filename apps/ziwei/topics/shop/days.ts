/** The days of a lunar month and the hours of a day, as days to open a shop. */

import { ZW } from '../../chart/engine/index.ts';
import { branchOf, dayGanzhiIndex, GAN, hourStemOf, stemOf, twelve, ZHI } from '../../core/ganzhi.ts';
import { palaceOf } from '../../core/palaces.ts';
import { bestFirst, type Reason, scoreOf } from '../../core/score.ts';
import type { Branch, Chart, SolarDate, Stem } from '../../core/types.ts';
import { almanac } from './almanac.ts';
import { allies, clashes, pairsWith, punishes } from './branches.ts';
import { elementOf, type OwnerPillars, wxScore } from './owner.ts';

/** 建除: the officer on duty, counted from the month's branch, and what it is worth to an opening. */
const OFFICERS = [
  ['建', -0.5],
  ['除', 0],
  ['满', 1],
  ['平', -0.5],
  ['定', 2],
  ['执', -0.5],
  ['破', -3],
  ['危', -1.5],
  ['成', 3.5],
  ['收', -1.5],
  ['开', 3.5],
  ['闭', -3],
] as const;

export interface ShopDay extends SolarDate {
  lunarMonth: number;
  lunarDay: number;
  dg: Stem;
  dz: Branch;
  jc: string;
  score: number;
  /** Without the officer's own. */
  reasons: Reason[];
  yi: string[];
  ji: string[];
}

/**
 * An empty list when the condition fails, so callers can spread the result without a check.
 */
const when = (isSo: boolean, points: number, text: string): Reason[] => (isSo ? [{ points, text }] : []);

function shopDay(
  chart: Chart,
  owner: OwnerPillars,
  year: number,
  month: number,
  day: number,
): ShopDay | null {
  const date = ZW.lunarToSolar(year, month, day);
  // No date, or one past New Year, is no day to offer: the twelfth month of lunar 2026 falls in
  // January 2027 and yields nothing.
  if (date?.y !== year) return null;
  // The first month is 寅, index 2 from 子, so the third is 辰 (4) and the eleventh comes round to 子
  // (0).
  const monthZhi = branchOf(month + 1);
  const index = dayGanzhiIndex(date.y, date.m, date.d);
  const [dg, dz] = [stemOf(index), branchOf(index)];
  // The distance from the month's branch, wrapped to 0..11. In the third month (辰, 4) a 戌 day (10)
  // gives 6, which is 破 at -3; a 寅 day (2) gives -2, hence 10, which is 开 at 3.5.
  const [jc, worth] = OFFICERS[branchOf(dz - monthZhi)];
  const { good, bad, items } = almanac(month, day, monthZhi, dg, dz, owner);
  const reasons = [
    ...items.map(({ t, w }) => ({ points: w, text: t })),
    ...when(clashes(dz, branchOf(year - 4)), -1.5, '日支冲流年支'),
    ...when(allies(dz, owner.year.z), 1.5, '日支与命主生年支三合'),
    ...when(allies(dz, palaceOf(chart, '官禄').branch), 1.5, '日支与官禄宫支三合'),
    ...when(allies(dz, palaceOf(chart, '财帛').branch), 1, '日支与财帛宫支三合'),
  ];
  // The officer weighs in the score but stays out of `reasons`. At worth 0, as 除 has, it is listed
  // neither in `yi` nor in `ji`.
  const officer = `建除${jc}日`;
  return {
    ...date,
    lunarMonth: month,
    lunarDay: day,
    dg,
    dz,
    jc,
    score: scoreOf([{ points: worth, text: officer }, ...reasons]),
    reasons,
    yi: worth > 0 ? [officer, ...good] : good,
    ji: worth < 0 ? [officer, ...bad] : bad,
  };
}

/**
 * Days 1 to 30 are tried in every month; a day for which shopDay returns null becomes an empty
 * list and vanishes when flattened.
 */
const LONGEST_MONTH = 30;

/** The best first. What a lunar year has left in the next solar one isn't searched. */
export const shopDays = (chart: Chart, owner: OwnerPillars, year: number, month: number): ShopDay[] =>
  bestFirst(
    Array.from({ length: LONGEST_MONTH }, (_, i) => shopDay(chart, owner, year, month, i + 1) ?? []).flat(),
  );

/** Customers come by daylight, most of all in the morning. */
const HOUR_OF_DAY = [-1.5, -1, -1, 2.5, 2.5, 2.5, 2.5, 0.5, 0.5, -0.5, -0.5, -0.5] as const;

export interface ShopHour {
  hourZhi: Branch;
  score: number;
  reasons: Reason[];
}

function hourStemReason(stem: Stem, owner: OwnerPillars): Reason[] {
  const worth = wxScore(stem, owner);
  const text = `时干${elementOf(stem)}${worth > 0 ? '助' : '克'}命主${owner.dayWx}`;
  // Half of what the same stem is worth as a day's stem: a producing one gives 0.75, a controlling
  // one -0.75. At 0 no reason is made, so the wording picked above for that case is never seen.
  return when(worth !== 0, worth * 0.5, text);
}

export function shopHour(chart: Chart, owner: OwnerPillars, { dg, dz }: ShopDay): ShopHour {
  const hours = twelve((hourZhi) => {
    const reasons = [
      ...when(clashes(hourZhi, dz), -3, '时支冲日支'),
      ...when(allies(hourZhi, dz), 2, '时支与日支三合'),
      ...when(pairsWith(hourZhi, dz), 1.5, '时支与日支六合'),
      ...when(hourZhi === palaceOf(chart, '官禄').branch, 1.5, '时支坐官禄宫支'),
      ...when(hourZhi === palaceOf(chart, '财帛').branch, 1, '时支坐财帛宫支'),
      ...when(clashes(hourZhi, owner.hour.z), -2.5, '时支冲命主生时支'),
      ...when(punishes(hourZhi, owner.day.z), -1.5, '时支刑命主日支'),
      ...when(clashes(hourZhi, owner.year.z), -1, '时支冲命主生年支'),
      ...hourStemReason(hourStemOf(dg, hourZhi), owner),
    ];
    // The time of day counts in the score only; `reasons` keeps what the chart and the day say,
    // and shop.ts shows those that are in favour.
    return { hourZhi, reasons, score: scoreOf([...reasons, { points: HOUR_OF_DAY[hourZhi], text: '' }]) };
  });
  // Strictly greater, so of equal hours the earliest from 子 stays.
  return hours.reduce((best, hour) => (hour.score > best.score ? hour : best));
}

export const dayGanzhi = ({ dg, dz }: ShopDay): string => GAN[dg] + ZHI[dz];
