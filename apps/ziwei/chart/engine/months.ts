import { branchOf, dateOfJdn, jdn } from '../../core/ganzhi.ts';
import { JIE_NAME } from '../../core/solar-months.ts';
import type { JieMonth, MonthBounds, SolarDate, Twelve } from '../../core/types.ts';
import { lunarMonthName, lunarToSolar } from './lunar.ts';

/** Which Gregorian days a month of a flow year covers. */

/** The day on which each usually falls, as month and day. */
const JIE_DAYS: Twelve<readonly [m: number, d: number]> = [
  [2, 4],
  [3, 6],
  [4, 5],
  [5, 6],
  [6, 6],
  [7, 7],
  [8, 8],
  [9, 8],
  [10, 8],
  [11, 7],
  [12, 7],
  [1, 6],
];

export type MonthMode = 'lunar' | 'jieqi';

let mode: MonthMode = 'lunar';

export const monthMode = (): MonthMode => mode;

/** Anything but "jieqi", in any case, means "lunar". */
export function setMonthMode(value?: string): MonthMode {
  mode = String(value).toLowerCase() === 'jieqi' ? 'jieqi' : 'lunar';
  return mode;
}

/** The same in every year: good to a day. */
export function jieDate(idx: number): { m: number; d: number } {
  const [m, d] = JIE_DAYS[branchOf(idx)];
  return { m, d };
}

const monthDay = ({ m, d }: { m: number; d: number }) => `${m}/${d}`;
const fullDate = ({ y, m, d }: SolarDate) => `${y}/${m}/${d}`;
const dayBefore = ({ y, m, d }: SolarDate) => dateOfJdn(jdn(y, m, d) - 1);

/** A lunar month together with the leap month that may follow it. */
export function lunarMonthSpan(ly: number, m: number) {
  const first = lunarToSolar(ly, m, 1);
  const next = m === 12 ? lunarToSolar(ly + 1, 1, 1) : lunarToSolar(ly, m + 1, 1);
  if (!first || !next) return null;
  const last = dayBefore(next);
  return {
    fromY: first.y,
    fromM: first.m,
    fromD: first.d,
    toY: last.y,
    toM: last.m,
    toD: last.d,
    from: monthDay(first),
    to: monthDay(last),
    leap: lunarToSolar(ly, m, 1, true) !== null,
  };
}

export function lunarYearSpan(ly: number) {
  const first = lunarToSolar(ly, 1, 1);
  const next = lunarToSolar(ly + 1, 1, 1);
  if (!first || !next) return null;
  const from = fullDate(first);
  const to = fullDate(dayBefore(next));
  return { from, to, text: `${from}–${to}` };
}

/** The month from one solar term to the next; its last day is the next month's first. */
export function monthSpanJie(idx: number): JieMonth {
  const i = branchOf(idx);
  const jie = JIE_NAME[i];
  const from = monthDay(jieDate(i));
  const to = monthDay(jieDate(i + 1));
  return {
    mode: 'jieqi',
    idx: i,
    month: i + 1,
    name: `${jie}月`,
    jie,
    nextJie: JIE_NAME[branchOf(i + 1)],
    from,
    to,
    text: `公历 ${from}–${to}`,
  };
}

/** Month `idx` (0 = the first) of a flow year; by solar terms where the lunar table ends. */
export function monthSpan(y: number, idx: number): MonthBounds {
  const i = branchOf(idx);
  const span = mode === 'lunar' ? lunarMonthSpan(y, i + 1) : null;
  if (!span) return monthSpanJie(i);
  const { leap, ...bounds } = span;
  const month = lunarMonthName(i + 1);
  const name = leap ? `${month}（含闰${month}）` : month;
  return {
    mode: 'lunar',
    idx: i,
    month: i + 1,
    name,
    jie: '',
    ...bounds,
    text: `农历${name} ${span.from}–${span.to}`,
  };
}
