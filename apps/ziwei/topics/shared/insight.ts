/** What every answered topic carries; each reading adds its own fields. */

import type { Reason } from '../../core/score.ts';

export interface InsightLine {
  t: string;
  /** Above 0 it speaks for the matter, below 0 against it. */
  w: number;
}

/** A reason as the page lists it. */
export const lineOf = ({ text, points }: Reason): InsightLine => ({ t: text, w: points });

export const heaviestFirst = <T extends { w: number }>(items: readonly T[]): T[] =>
  items.toSorted((a, b) => b.w - a.w);

export interface Insight {
  kind: string;
  /** The conclusion. */
  head: string;
  /** How it was reached. */
  detail: string;
  lines: readonly InsightLine[];
}

/** A question that comes before its age. */
export interface AgeGate extends Insight {
  ageGate: true;
  age: number;
}

export interface AskOptions {
  /** The question as typed. */
  q?: string | undefined;
}
