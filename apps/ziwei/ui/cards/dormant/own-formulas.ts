import { fitsMinors, isMinor } from '../../../core/minors.ts';
import { type FormulaResult, ZWFORM } from '../../../formula/index.ts';
import type { OwnTime } from './own-time.ts';

/** The formulas of an overview's decade and year, as its reader may see them. */
export function ownFormulas({ chart, dx, ln }: OwnTime): FormulaResult {
  const result = ZWFORM.evaluate(chart, { daxianBranch: dx, liunianYear: ln });
  if (!isMinor(chart)) return result;
  return { ...result, items: result.items.filter(({ n, cat, rawX }) => fitsMinors(cat + n + rawX)) };
}
