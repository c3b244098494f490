/** A year's topics month by month. */

import type { Chart } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { ZWINF } from '../../topics/infer.ts';
import { palaceStar, viewOf } from './background.ts';
import { sentenceOf } from './sentence.ts';
import { keyTone, leaning, rounded, scoreOf, toldTopics } from './topics.ts';
import type { DigestMonth, DigestYear } from './types.ts';

const MONTHS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12] as const;

export function monthBreak(
  chart: Chart,
  R: FormulaResult | null | undefined,
  row: Pick<DigestYear, 'year' | 'dxBranch' | 'age'> | null | undefined,
): DigestMonth[] {
  if (!R || !row) return [];
  const { year, dxBranch, age } = row;
  return MONTHS.map((m) => {
    const month = ZWINF.yunOf(chart, R, { dxBranch, lnYear: year, lyMonth: m })?.yue;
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
    return { m, rows, worst: leaning(rows) };
  });
}
