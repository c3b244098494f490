import { fitsMinors, isMinor } from '../../core/minors.ts';
import type { Chart } from '../../core/types.ts';
import { type FormulaResult, ZWFORM } from '../../formula/index.ts';

/** The formulas of a year, less what a minor isn't told. */
export function formulasFor(chart: Chart, when: Parameters<typeof ZWFORM.evaluate>[1]): FormulaResult {
  const result = ZWFORM.evaluate(chart, when);
  if (!isMinor(chart)) return result;
  return { ...result, items: result.items.filter(({ cat, n, rawX }) => fitsMinors(`${cat} ${n} ${rawX}`)) };
}
