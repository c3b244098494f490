/** A year's topics month by month. */

import { whole } from '../../core/steps.ts';
import type { Chart } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { yunOf } from '../../topics/fortune/yun.ts';
import { palaceStar, viewOf } from './background.ts';
import { sentenceOf } from './sentence.ts';
import { keyTone, leaning, rounded, scoreOf, toldTopics } from './topics.ts';
import type { DigestMonth, DigestYear } from './types.ts';

const MONTHS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12] as const;

type YearAsked = Pick<DigestYear, 'year' | 'dxBranch' | 'age'>;

/**
 * Pauses before each month, so a caller can spread the work over several turns; the list arrives
 * as the generator's return value, not through the yields. Breaking off early gives no months.
 */
export function* monthSteps(
  chart: Chart,
  R: FormulaResult,
  { year, dxBranch, age }: YearAsked,
): Generator<void, DigestMonth[]> {
  const months: DigestMonth[] = [];
  for (const m of MONTHS) {
    yield;
    // A month without a verdict still gets its entry, with no rows, so the result keeps all twelve
    // in order.
    const month = yunOf(chart, R, { dxBranch, lnYear: year, lyMonth: m })?.yue;
    const rows = toldTopics(month?.topics ?? [], age).map((verdict) => ({
      k: verdict.k,
      t: sentenceOf(verdict, {
        age,
        palStar: palaceStar(chart, verdict.pal),
        chart,
        view: viewOf(chart, verdict.k),
      }),
      tone: keyTone(verdict.key),
      w: rounded(scoreOf(verdict)),
    }));
    months.push({ m, rows, worst: leaning(rows) });
  }
  return months;
}

/**
 * Runs the steps through in one go. A missing formula result or row gives an empty list, not
 * twelve empty months.
 */
export const monthBreak = (
  chart: Chart,
  R: FormulaResult | null | undefined,
  row: YearAsked | null | undefined,
): DigestMonth[] => (R && row ? whole(monthSteps(chart, R, row)) : []);
