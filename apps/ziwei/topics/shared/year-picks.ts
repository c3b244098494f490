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

const LAST_AGE = 95;

/** What an answer may name: later years lie past any life that one would speak of. */
export const nameable = <T extends Pick<YearLayer, 'age'>>(years: readonly T[]): T[] =>
  years.filter(({ age }) => age <= LAST_AGE);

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
