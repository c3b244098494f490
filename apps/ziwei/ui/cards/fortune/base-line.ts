import { ZWSH } from '../../../answers/sanhe-base/index.ts';
import type { Branch, Chart, PalaceName } from '../../../core/types.ts';
import { ALSO, MOOD } from './base-texts.ts';

/** What the stars of a palace say, in words that need no knowledge of them. */

/** The mood of a decade or a year. */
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

/** What a part of life is like; the stars are named for who knows them. */
export function natureOf(chart: Chart, palace: PalaceName): string {
  const stars = ZWSH.pick(chart, palace)?.main.map(({ name }) => name) ?? [];
  const traits = stars.map((star) => ALSO[star]).join('，');
  return traits && `${traits.replace('也', '')}（${stars.join('、')}）。`;
}
