import { ZWSH } from '../../../answers/sanhe-base/index.ts';
import type { Branch, Chart } from '../../../core/types.ts';
import { ALSO, MOOD } from './base-texts.ts';

/** The mood of a decade or a year, by the stars of its life palace. */

export interface BaseLine {
  label: string;
  text: string;
}

export function baseLine(chart: Chart, life: Branch, span: '这十年' | '今年'): BaseLine | null {
  const [first, second] = ZWSH.pick(chart, life)?.main ?? [];
  if (!first) return null;
  const [feels, helps] = MOOD[span][first.name];
  const also = second ? `，${ALSO[second.name]}` : '';
  return { label: `${span}的底色`, text: `${feels}${also}。${helps}。` };
}
