import type { RuleLine, RuleSource, RuleTag } from './types.ts';

export const src = (ep: number, rule: string): RuleSource => ({ master: '课堂', ep, rule });

/** A line closes with the lesson that it rests on. */
export const line = (tag: RuleTag, ep: number, rule: string, text: string): RuleLine => ({
  text: `${text}（ep${String(ep).padStart(2, '0')}）`,
  source: src(ep, rule),
  tag,
});
