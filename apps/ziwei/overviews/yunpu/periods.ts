/*
 * Names the chosen decade and year for display and gives the entries before and after for paging.
 * decadeInfo looks the decade up by branch in the chart's list, yearInfo asks the engine for the
 * year, and both return a placeholder when nothing is chosen.
 */
import { ZW } from '../../chart/engine/index.ts';
import { yearOfAge } from '../../core/layers.ts';
import type { Branch, Chart, PalaceName } from '../../core/types.ts';
import type { DecadeSpan } from '../../formula/index.ts';
import { daxianList } from '../../formula/years.ts';

/** What a decade and a year are called, with their neighbours for paging. */

type Span = [from: number, to: number];

export interface DecadeInfo {
  branch: Branch | null;
  name: PalaceName | '—';
  ganzhi: string;
  range: Span | null;
  years: Span | null;
  label: string;
  prev: { branch: Branch; label: string } | null;
  next: { branch: Branch; label: string } | null;
}

/**
 * Testing year against null tells the two shapes apart; only the second has neighbours.
 */
export type YearInfo =
  | { year: null; label: string }
  | {
      year: number;
      ganzhi: string;
      branch: Branch;
      label: string;
      prev: { year: number; label: string };
      next: { year: number; label: string };
    };

const agesOf = ({ range: [from, to], name }: DecadeSpan): string => `${from}–${to} 岁 · ${name}`;
const neighbour = (span: DecadeSpan | undefined) =>
  span ? { branch: span.branch, label: agesOf(span) } : null;

export function decadeInfo(chart: Chart, branch: Branch | null): DecadeInfo {
  const decades = daxianList(chart);
  const at = decades.findIndex((span) => span.branch === branch);
  const current = decades[at];
  // findIndex gives -1 for a null or unknown branch, and decades[-1] is undefined, so both cases
  // end here. In the same way prev of the first decade and next of the last become null below.
  if (!current) {
    return { branch, name: '—', ganzhi: '', range: null, years: null, label: '—', prev: null, next: null };
  }
  const { name, ganzhi, range } = current;
  // Ages become calendar years: in a chart where age 37 falls in 2026, ages 2 to 11 give 1991 to
  // 2000.
  const [from, to] = range.map((age) => yearOfAge(chart, age)) as Span;
  return {
    branch,
    name,
    ganzhi,
    range,
    years: [from, to],
    label: `${from}–${to} 年 · ${agesOf(current)}`,
    prev: neighbour(decades[at - 1]),
    next: neighbour(decades[at + 1]),
  };
}

export function yearInfo(chart: Chart, year: number | null): YearInfo {
  if (year === null) return { year, label: '未选流年' };
  const { ganzhi, branch, age } = ZW.liunian(chart, year);
  return {
    year,
    ganzhi,
    branch,
    label: `${year} 年 · ${ganzhi} · 虚岁 ${age}`,
    prev: { year: year - 1, label: `${year - 1} 年` },
    next: { year: year + 1, label: `${year + 1} 年` },
  };
}
