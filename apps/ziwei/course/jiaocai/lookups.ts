/*
 * Flattens the nested formula table once, at load time, so that counting, filtering and searching
 * work on one list in the table's order.
 */
import { SIHUA } from './formulas/index.ts';
import type { CourseFormula, CourseFormulaMatch } from './types.ts';

/** Ways into the formula reference. */

const ALL: readonly CourseFormulaMatch[] = SIHUA.categories.flatMap(({ cat, subs }) =>
  subs.flatMap(({ sub, formulas }) => formulas.map((f) => ({ cat, sub, f }))),
);

export const formulaCount = (): number => ALL.length;

export const formulasByCat = (name: string): CourseFormula[] =>
  ALL.filter(({ cat }) => cat === name).map(({ f }) => f);

export function search(keyword?: string): CourseFormulaMatch[] {
  const wanted = (keyword ?? '').trim();
  if (!wanted) return [];
  // Joined by spaces, so a keyword without a space can't match across two fields.
  return ALL.filter(({ f }) => [f.n, f.cond, f.result, f.quote].join(' ').includes(wanted));
}
