import { readerOf, suits } from '../../../core/reader.ts';
import { type FormulaResult, ZWFORM } from '../../../formula/index.ts';
import type { OwnTime } from './own-time.ts';

/** The formulas of an overview's decade and year, without those that speak past the reader. */
export function ownFormulas({ chart, dx, ln }: OwnTime): FormulaResult {
  const result = ZWFORM.evaluate(chart, { daxianBranch: dx, liunianYear: ln });
  const reader = readerOf(chart, ln);
  return { ...result, items: result.items.filter((item) => suits(item, reader, '')) };
}
