import { evaluateFor } from '../../../formula/for-reader.ts';
import type { FormulaResult } from '../../../formula/index.ts';
import type { OwnTime } from './own-time.ts';

/** The formulas of an overview's decade and year, as its reader may see them. */
export const ownFormulas = ({ chart, dx, ln }: OwnTime): FormulaResult =>
  evaluateFor(chart, { daxianBranch: dx, liunianYear: ln });
