import type { Chart } from '../../core/types.ts';
import { forReader } from '../../formula/for-reader.ts';
import { type FormulaResult, ZWFORM } from '../../formula/index.ts';

/** The formulas of a year, less what a minor isn't told. */
export const formulasFor = (chart: Chart, when: Parameters<typeof ZWFORM.evaluate>[1]): FormulaResult =>
  forReader(chart, ZWFORM.evaluate(chart, when));
