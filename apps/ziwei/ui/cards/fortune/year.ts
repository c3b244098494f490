import { attempt } from '../../../core/attempt.ts';
import type { Say } from '../../../core/minors.ts';
import type { Chart, YearLayer } from '../../../core/types.ts';
import type { FormulaResult } from '../../../formula/index.ts';
import { build as yearVerdict } from '../../../years/zhida/build.ts';
import { type Answer, answerOf } from './answers.ts';
import { type BaseLine, baseLine } from './base-line.ts';
import { type CruxBox, cruxBox } from './crux-box.ts';

/** What one year brings: where its trouble gathers, and an answer for each theme. */

export interface YearSection {
  /** 2026 丙午 · 42 岁 */
  span: string;
  base: BaseLine | null;
  crux: CruxBox | null;
  /** What is left out at this age. */
  note: string;
  /** What the decade brings to this year. */
  fromDecade: string;
  answers: Answer[];
}

export function* yearSteps(
  chart: Chart,
  { year, ganzhi, age, branch }: YearLayer,
  formulas: FormulaResult,
  say: Say,
): Generator<void, YearSection> {
  const record = attempt(() => yearVerdict(chart, { year, age, R: formulas }));
  yield;
  const crux = attempt(() => cruxBox(chart, year, say));
  yield;
  const brought = (record?.head ?? []).map((head) => head.say);
  return {
    span: `${year} ${ganzhi} · ${age} 岁`,
    base: attempt(() => baseLine(chart, branch, '今年', say)),
    crux,
    note: say(record?.bandNote ?? ''),
    fromDecade: brought.length > 0 ? `${brought.join('；')}。` : '',
    answers: (record?.topics ?? []).filter(({ k }) => say(k)).map((topic) => answerOf(topic, say)),
  };
}
