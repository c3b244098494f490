import { ZWSH } from '../../../answers/sanhe-base/index.ts';
import type { Branch, Chart } from '../../../core/types.ts';
import { HELPS } from './base-texts.ts';

/** The mood of a decade or a year, by the stars of its life palace, and what helps in it. */

export interface BaseLine {
  label: string;
  text: string;
}

export function baseLine(chart: Chart, life: Branch, span: '这十年' | '今年'): BaseLine | null {
  const brief = ZWSH.brief(chart, life, { lnName: '命宫', frame: `${span}的状态` });
  if (!brief) return null;
  const { star, text, press } = brief;
  const said = press ? `${text.replace(/[。\s]+$/, '')}；${press}` : text;
  return { label: `${span}的底色`, text: `${said}${HELPS[span][star]}。` };
}
