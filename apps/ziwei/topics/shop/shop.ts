/** Whether to open a shop with one's own money, and on which day of which year. */

import { ZW } from '../../chart/engine/index.ts';
import { jdn, twelve } from '../../core/ganzhi.ts';
import { best, type Reason, textsOf } from '../../core/score.ts';
import type { Chart } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { baseYear } from '../shared/chart.ts';
import type { Insight } from '../shared/insight.ts';
import { bandTxt, type YearPick } from '../shared/year-picks.ts';
import { type VentureResult, venture } from '../work/venture.ts';
import { dayGanzhi, type ShopDay, shopDays, shopHour } from './days.ts';
import { baziOf, type OwnerPillars } from './owner.ts';
import { type ShopMonth, type ShopYear, shopMonth, shopYear } from './periods.ts';
import { NO_DRIVE, NO_SIGN, NO_YEAR, noDay, ONE_SIGN, openIn } from './texts.ts';

export interface OpeningDay {
  year: number;
  ganzhi: string;
  age: number;
  solar: string;
  weekday: string;
  lunar: string;
  hour: string;
  hourWhy: string[];
  why: string[];
  yi: string[];
  ji: string[];
  monthName: string;
  monthGanzhi: string;
  monthWhy: string[];
}

/**
 * `open` tells the two apart: when it is null there is no second day either, and no pillars or
 * years. With an opening day, `alt` is still null if no other day of the month lies far enough
 * off.
 */
export type ShopReading = Insight & { kind: 'shop' } & (
    | { open: null; alt: null }
    | { open: OpeningDay; alt: OpeningDay | null; bazi: string; band: string; years: YearPick[] }
  );

const YEARS_AHEAD = 10;
const GOOD_YEAR = 1;
const DAYS_APART = 8;

/**
 * What speaks against it outranks any count of signs. Asked only when the venture test has failed.
 */
function whyNot({ hits, bad }: VentureResult): string {
  if (bad !== '') return bad;
  return hits.length > 0 ? ONE_SIGN : NO_SIGN;
}

const inFavour = (reasons: readonly Reason[]): string[] =>
  textsOf(reasons.filter(({ points }) => points > 0));

/**
 * Day numbers run on across months, so their differences are days apart. The remainder by 7 is 0
 * on a Monday, which is why the weekday string below starts at 一.
 */
const dayNumber = ({ y, m, d }: ShopDay): number => jdn(y, m, d);

/** In the present year, nobody can open a shop last spring; in December, no other month is left to look at. */
function daysToCome(year: number, days: readonly ShopDay[]) {
  const now = new Date();
  if (year !== now.getFullYear()) return { days, isOver: false };
  const today = jdn(year, now.getMonth() + 1, now.getDate());
  const toCome = days.filter((day) => dayNumber(day) > today);
  // With nothing to come, the year is over if the month had days that are all past, or if it is
  // December. A month without any day in this solar year leaves the year standing until then.
  return { days: toCome, isOver: toCome.length === 0 && (days.length > 0 || now.getMonth() === 11) };
}

/**
 * Settles on the month first and only then looks at its days, so a month whose days are gone isn't
 * replaced by the next best. Of equal months the earlier stays.
 */
function bestMonth(chart: Chart, owner: OwnerPillars, { year, layer }: ShopYear) {
  const months = twelve((i) => shopMonth(chart, owner, layer, i + 1));
  const month = months.reduce((best, one) => (one.score > best.score ? one : best));
  return { month, ...daysToCome(year, shopDays(chart, owner, year, month.month)) };
}

function openingDay(
  chart: Chart,
  owner: OwnerPillars,
  { year, ganzhi, age }: ShopYear,
  month: ShopMonth,
  day: ShopDay,
): OpeningDay {
  const hour = shopHour(chart, owner, day);
  const { label, range } = ZW.SHICHEN[hour.hourZhi];
  const lunarDate = ZW.lunarMonthName(day.lunarMonth) + ZW.lunarDayName(day.lunarDay);
  return {
    year,
    ganzhi,
    age,
    solar: `${day.y} 年 ${day.m} 月 ${day.d} 日`,
    weekday: `星期${'一二三四五六日'.charAt(dayNumber(day) % 7)}`,
    lunar: `${lunarDate}（${dayGanzhi(day)}日・${day.jc}日）`,
    hour: `${label} ${range}`,
    hourWhy: inFavour(hour.reasons),
    why: inFavour(day.reasons).slice(0, 4),
    yi: day.yi,
    ji: day.ji,
    monthName: `${month.month}月`,
    monthGanzhi: month.ganzhi,
    monthWhy: textsOf(month.reasons),
  };
}

export function shop(
  chart: Chart,
  result?: Pick<FormulaResult, 'liunianYear'> | null | undefined,
): ShopReading {
  const test = venture(chart);
  const answer = { kind: 'shop', lines: test.hits.slice(0, 3).map((t) => ({ t, w: 1 })) } as const;
  const notNow = { ...answer, open: null, alt: null };
  if (!test.ok) return { ...notNow, head: NO_DRIVE, detail: whyNot(test) };

  const from = baseYear(result);
  const ahead = Array.from({ length: YEARS_AHEAD }, (_, i) => shopYear(chart, from + i));
  const owner = baziOf(chart);
  // Years already over are dropped after the choice, so no other year moves up from `ahead` to
  // replace them.
  const years = best(ahead, GOOD_YEAR, 3)
    .map((year) => ({ ...year, ...bestMonth(chart, owner, year) }))
    .filter(({ isOver }) => !isOver);
  const [year] = years;
  if (!year) return { ...notNow, ...NO_YEAR };

  const { month, days } = year;
  const [day] = days;
  // Only the first year left is asked for a day; when its month has none, the answer says so and
  // doesn't turn to the other years.
  if (!day) return { ...notNow, ...noDay(year.year) };

  // `days` comes best first, so this finds the best day at least 8 away on either side: with the
  // 12th chosen, the 5th is too near and the 4th will do.
  const later = days.find((one) => Math.abs(dayNumber(one) - dayNumber(day)) >= DAYS_APART);
  // openingDay gives at most four reasons of the day; up to two of the year are added below, to
  // the first day but not to the second.
  const open = openingDay(chart, owner, year, month, day);
  return {
    ...answer,
    ...openIn(year.year),
    open: { ...open, why: [...open.why, ...inFavour(year.reasons).slice(0, 2)] },
    alt: later ? openingDay(chart, owner, year, month, later) : null,
    bazi: owner.txt,
    band: bandTxt(years.map((one) => one.year)),
    years: years.map(({ year, ganzhi, age, score, reasons }) => ({
      year,
      ganzhi,
      age,
      score,
      why: textsOf(reasons.slice(0, 2)),
    })),
  };
}
