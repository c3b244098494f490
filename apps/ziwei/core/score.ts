/**
 * Readings that score a year, a month or a trade: points with their reasons, then the best and the worst.
 * Equal scores keep their order, so a list that runs by time puts the earlier one first.
 */

export interface Reason {
  points: number;
  text: string;
}

/** Points come in tenths; rounding takes away what decimal sums add to them. */
export const scoreOf = (reasons: readonly Reason[]): number =>
  Math.round(reasons.reduce((sum, { points }) => sum + points, 0) * 10) / 10;

/** So much for each thing found, up to a number of them; nothing found, nothing said. */
export const forEach = (
  found: readonly string[],
  { points, most = 1 }: { points: number; most?: number },
  text: (names: string) => string,
): Reason[] =>
  found.length === 0 ? [] : [{ points: points * Math.min(found.length, most), text: text(found.join('、')) }];

export const bestFirst = <T extends { score: number }>(items: readonly T[]): T[] =>
  items.toSorted((a, b) => b.score - a.score);

/** The best that reach a score. */
export const best = <T extends { score: number }>(items: readonly T[], least: number, count: number): T[] =>
  bestFirst(items.filter(({ score }) => score >= least)).slice(0, count);

/** The worst that stay at a score or under it. */
export const worst = <T extends { score: number }>(items: readonly T[], most: number, count: number): T[] =>
  items
    .filter(({ score }) => score <= most)
    .toSorted((a, b) => a.score - b.score)
    .slice(0, count);

/** What weighs most, whether for or against. */
export const weightiest = (reasons: readonly Reason[], count: number): Reason[] =>
  reasons.toSorted((a, b) => Math.abs(b.points) - Math.abs(a.points)).slice(0, count);

export const textsOf = (reasons: readonly Reason[]): string[] => reasons.map(({ text }) => text);
