/** The years that weigh most. */

import type { DigestYear } from '../types.ts';

export interface KeyYearOptions {
  /** The least weight of a key year. */
  floor?: number;
  topN?: number;
}

export const totalOf = ({ rows }: DigestYear): number => rows.reduce((sum, { w }) => sum + w, 0);

/** Heaviest first; of equals the earlier year. */
export const byWeight = (years: readonly DigestYear[]): DigestYear[] =>
  years.filter(({ quiet }) => !quiet).sort((a, b) => totalOf(b) - totalOf(a));

export function keyYears(
  years: readonly DigestYear[],
  { floor = 3, topN }: KeyYearOptions = {},
): DigestYear[] {
  const most = topN || Math.max(12, Math.round(years.length * 0.28));
  return byWeight(years)
    .filter((year) => totalOf(year) >= floor)
    .slice(0, most)
    .sort((a, b) => a.year - b.year);
}
