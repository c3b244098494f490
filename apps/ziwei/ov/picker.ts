import type { Chart } from '../core/types.ts';
import { birthYear, decadeOfAge, decadeStart, gzOfYear, type Pager } from './fortune.ts';

/** The dialog's two wheels: a decade on the left, a year on the right. The middle of three rows counts. */

export type Side = 'left' | 'right';

export interface Picker {
  /** The index of each wheel's top visible row; entry 0 is a heading that never reaches the middle. */
  top: Record<Side, number>;
  /** The decade with whose first year the right wheel begins. */
  decade: number;
}

const LAST_TOP = { left: 10, right: 98 } satisfies Record<Side, number>;

export function openPick(pk: Pager): Picker {
  const decade = Math.max(0, pk.dx ?? 0);
  return { top: { left: Math.min(LAST_TOP.left, decade), right: 0 }, decade };
}

/** Moving the decades starts the years again at the decade that is now in the middle. */
export function scrollTo(picker: Picker, side: Side, row: number): Picker {
  const top = Math.min(Math.max(row, 0), LAST_TOP[side]);
  if (top === picker.top[side]) return picker;
  return side === 'left'
    ? { top: { left: top, right: 0 }, decade: top }
    : { ...picker, top: { ...picker.top, right: top } };
}

const yearOffset = (chart: Chart, picker: Picker, row: number): number =>
  decadeStart(chart, picker.decade) - 1 + (row - 1);

function decadeText(chart: Chart, row: number): string {
  if (row === 0) return '起限前(童限)';
  const from = decadeStart(chart, row - 1);
  return `虚岁 ${from}~${from + 9} 大限`;
}

function yearText(chart: Chart, picker: Picker, row: number): string {
  if (row === 0) return '--流年/小限--';
  const year = birthYear(chart) + yearOffset(chart, picker, row);
  return `${year} ${gzOfYear(year)}年`;
}

export const pickerRows = (chart: Chart, picker: Picker): Record<Side, string>[] =>
  [0, 1, 2].map((row) => ({
    left: decadeText(chart, picker.top.left + row),
    right: yearText(chart, picker, picker.top.right + row),
  }));

/** The year in the middle, with the decade that holds it; the finer layers stay. */
export function confirm(chart: Chart, picker: Picker, pk: Pager): Pager {
  const ln = yearOffset(chart, picker, picker.top.right + 1);
  return { ...pk, ln, dx: decadeOfAge(chart, ln + 1) };
}
