/** What every answered topic carries; each reading adds its own fields. */

export interface InsightLine {
  t: string;
  /** Above 0 it speaks for the matter, below 0 against it. */
  w: number;
}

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
