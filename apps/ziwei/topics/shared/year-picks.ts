/** Years of a life with what speaks for and against each, and the few that an answer names. */

import { type Reason, scoreOf, textsOf, weightiest } from '../../core/score.ts';
import type { YearLayer } from '../../core/types.ts';

export interface ScoredYear extends Pick<YearLayer, 'year' | 'ganzhi' | 'age'> {
  score: number;
  reasons: readonly Reason[];
}

export const scoredYear = ({ year, ganzhi, age }: YearLayer, reasons: readonly Reason[]): ScoredYear => ({
  year,
  ganzhi,
  age,
  score: scoreOf(reasons),
  reasons,
});

export interface YearPick extends Pick<YearLayer, 'year' | 'ganzhi' | 'age'> {
  score: number;
  why: string[];
}

/** A year with its weightiest reasons. */
export const yearPick = ({ year, ganzhi, age, score, reasons }: ScoredYear, count: number): YearPick => ({
  year,
  ganzhi,
  age,
  score,
  why: textsOf(weightiest(reasons, count)),
});

/** 2027–2029、2033: years told as spans; one missing year doesn't break a span. */
export function bandTxt(years: readonly number[]): string {
  const spans: [first: number, last: number][] = [];
  for (const year of years.toSorted((a, b) => a - b)) {
    const span = spans.at(-1);
    if (span && year - span[1] <= 2) span[1] = year;
    else spans.push([year, year]);
  }
  return spans.map(([first, last]) => (first === last ? `${first}` : `${first}–${last}`)).join('、');
}
