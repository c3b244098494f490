/** Readings that score a year, a month or a trade: points with their reasons, the best first. */

export interface Reason {
  points: number;
  text: string;
}

export const scoreOf = (reasons: readonly Reason[]): number =>
  reasons.reduce((sum, { points }) => sum + points, 0);

/** Of equal scores the earlier one stays first. */
export const bestFirst = <T extends { score: number }>(items: readonly T[]): T[] =>
  items.toSorted((a, b) => b.score - a.score);
