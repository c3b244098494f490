import { brief as briefForm } from '../../../answers/sanhe-base/note.ts';
import type { Say } from '../../../core/minors.ts';
import type { Branch, Chart } from '../../../core/types.ts';

/** The mood of a decade or a year, by the stars of its life palace. */

export interface BaseLine {
  label: string;
  text: string;
}

export function baseLine(chart: Chart, life: Branch, span: '这十年' | '今年', say: Say): BaseLine | null {
  const brief = briefForm(chart, life, { lnName: '命宫', frame: `${span}的状态` });
  if (!brief) return null;
  const { text, press } = brief;
  const whole = press ? `${text.replace(/[。\s]+$/, '')}；${press}` : text;
  return { label: `${span}的底色｜`, text: say(whole) };
}
