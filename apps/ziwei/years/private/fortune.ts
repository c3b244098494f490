/** The fortune verdicts of a year or a month. */

import { lookup } from '../../core/registry.ts';
import type { Branch, Chart } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { formulasOf } from './breakdown.ts';
import type { TopicVerdict } from './verdicts.ts';

interface When {
  dxBranch: Branch;
  lnYear: number;
  lyMonth?: number;
}

interface Block {
  title: string;
  topics: readonly TopicVerdict[];
}

interface Fortune {
  dx: Block | null;
  ln: Block | null;
  yue: Block | null;
}

type YunOf = (chart: Chart, R: FormulaResult, when: When) => Fortune | null;

/** Each year is judged by its own formulas, whatever year the page shows. */
export function fortuneOf(chart: Chart, R: FormulaResult, when: When): Fortune | null {
  const yunOf = (lookup('ZWINF') as { yunOf?: YunOf } | undefined)?.yunOf;
  const ofYear = R.liunianYear === when.lnYear ? R : formulasOf(chart, when.lnYear);
  try {
    return yunOf?.(chart, ofYear, when) ?? null;
  } catch {
    return null;
  }
}
