import type { Reason } from '../../core/score.ts';
import type { InsightLine } from './insight.ts';

/** A reason as the page lists it. */
export const lineOf = ({ text, points }: Reason): InsightLine => ({ t: text, w: points });

export const heaviestFirst = <T extends { w: number }>(items: readonly T[]): T[] =>
  items.toSorted((a, b) => b.w - a.w);
