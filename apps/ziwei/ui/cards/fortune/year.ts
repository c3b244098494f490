import type { Chart, YearLayer } from '../../../core/types.ts';
import type { FormulaResult } from '../../../formula/index.ts';
import { ZWZD } from '../../../years/zhida/index.ts';
import { attempt } from '../shared/attempt.ts';
import { type Answer, answersOf } from './answers.ts';
import { type BaseLine, baseLine } from './base-line.ts';
import { type CruxBox, cruxBox } from './crux-box.ts';

/** What one year brings: where its trouble gathers, and an answer for each theme. */

export interface YearSection {
  year: number;
  title: string;
  /** 2026 丙午 · 42 岁 */
  span: string;
  sub: string;
  base: BaseLine | null;
  crux: CruxBox | null;
  /** What is left out at this age. */
  note: string;
  /** What the decade brings to this year. */
  fromDecade: string;
  answers: Answer[];
  empty: string;
}

export function* yearSteps(
  chart: Chart,
  { year, ganzhi, age, branch }: YearLayer,
  formulas: FormulaResult,
  now: Date,
): Generator<void, YearSection> {
  const record = attempt(() => ZWZD.build(chart, { year, age, R: formulas }));
  yield;
  const told = record?.head.map(({ say }) => say) ?? [];
  const answers = record ? answersOf(record) : [];
  const crux = attempt(() => cruxBox(chart, year, now));
  yield;
  return {
    title: '这一年',
    year,
    span: `${year} ${ganzhi} · ${age} 岁`,
    sub: '主题直答',
    base: attempt(() => baseLine(chart, branch, '今年')),
    crux,
    note: record?.bandNote ?? '',
    fromDecade: told.length > 0 ? `${told.join('；')}。` : '',
    answers,
    empty: answers.length > 0 ? '' : '这一年算不出来，换个年份试试。',
  };
}
