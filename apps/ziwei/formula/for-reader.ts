import { fitsMinors, isMinor } from '../core/minors.ts';
import type { Chart } from '../core/types.ts';
import { type EvaluateOptions, evaluate, resultOf } from './evaluate.ts';
import type { FormulaItem, FormulaResult, FormulaText } from './types.ts';

/** In a formula's name 夫 is the partner's palace. */
const fits = ({ cat, n, rawX }: FormulaText): boolean =>
  !n.includes('夫') && fitsMinors(`${cat} ${n} ${rawX}`);

/** Chooses the formulas that the chart's person may read; one whose name or category is unfit goes with its whole text. */
export const formulasFor = (chart: Chart): ((formula: FormulaText) => boolean) =>
  isMinor(chart) ? fits : () => true;

export const forReader = (chart: Chart, result: FormulaResult): FormulaResult =>
  isMinor(chart) ? resultOf(result.B, result.items.filter(fits), result.liunianYear) : result;

export const evaluateFor = (chart: Chart, when: EvaluateOptions): FormulaResult =>
  forReader(chart, evaluate(chart, when));

const OF_WOMEN = /妇科|妇女病|堕胎|子宫|经血|乳房/;

export const isOfWomen = (text: string): boolean => OF_WOMEN.test(text);

/** What a man's answer keeps of the line 妇科·生育 is about having children. */
export const namedFor =
  (chart: Chart) =>
  (item: FormulaItem): FormulaItem =>
    chart.input.gender !== 'f' && item.sub === '妇科·生育' ? { ...item, sub: '生育' } : item;
