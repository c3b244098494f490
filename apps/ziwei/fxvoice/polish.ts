/** Rewords what reads as a formula, and drops the phrases by which machine-joined paragraphs give themselves away. */

import { clauseWithin } from './clause.ts';
import { closing, frame, human, type VoiceContext, type VoiceMeta } from './voice.ts';

const WORDED = /^【(?:本命|大运|流年|表达口径)[^】]*】/;
const SHORT_PHRASE = /^[^：:，,。；;]{2,24}$/;
/**
 * Letter and action may stand anywhere and in either order, so 命射出忌 passes too. FORMULA_WITHIN,
 * meant for longer texts, wants them side by side or a palace at the very start.
 */
const FORMULA_WORDS = /^(?=.*[禄权科忌])(?=.*(?:[入冲压照坐在]|自化|射出))/s;
const FORMULA_WITHIN =
  /[禄权科忌](?:[入冲压照坐在]|自化|射出)|(?:[入冲压照]|自化|射出)[禄权科忌]|^[命兄夫子财疾迁奴官田福父]{1,2}[禄权科忌][入冲压照]/;

const namesClause = (meta: VoiceMeta): boolean =>
  Boolean(meta.n || meta.name || meta.r?.length || meta.from || meta.to || meta.hua || meta.act);

export function polish(text: string, meta?: VoiceMeta | null, context?: VoiceContext): string;
export function polish<T>(text: T, meta?: VoiceMeta | null, context?: VoiceContext): T | string;
/**
 * The first reading that fits wins, from the surest to the loosest: given fields, the whole text
 * as a clause, a clause inside a short text, mere formula letters. The order shows in the result:
 * 命权入官 would also pass as a clause within a text, but would then drag itself along as 原句.
 */
export function polish(text: unknown, meta?: VoiceMeta | null, context?: VoiceContext): unknown {
  if (text === undefined || text === null) return text;
  const written = String(text);
  if (written === '' || WORDED.test(written)) return written;

  if (meta && namesClause(meta)) {
    const sentence = human(meta, context);
    return written === (meta.n || meta.name) ? sentence : `${sentence} 原句：${written}`;
  }
  if (SHORT_PHRASE.test(written) && FORMULA_WORDS.test(written)) return human(written, context);

  const clause = written.length <= 48 && !written.includes('。') ? clauseWithin(written) : '';
  if (clause) return `${human(clause, context)} 原句：${written}`;
  if (FORMULA_WITHIN.test(written)) {
    const f = frame(written);
    return `【表达口径】${f.layer}，主体/对象按原句定位；${written}。${closing(f, context)}`;
  }
  return written;
}

/** 工作做法带到工作做法 says nothing. */
const SAME_ON_BOTH_SIDES = /^(.{2,10})(?:正面)?(?:顶到|冲到|带到)\1$/;
const PLACEHOLDER = /把.{0,8}带到/;

/**
 * Only the part before the first 。 or ， is compared, yet a match drops the whole segment.
 */
function readableSegment(segment: string): string {
  const head = segment.split(/[。，]/, 1)[0] ?? '';
  if (SAME_ON_BOTH_SIDES.test(head.trim())) return '';
  return segment
    .split('，')
    .filter((piece) => piece.trim() !== '' && !PLACEHOLDER.test(piece))
    .join('，');
}

export function readable(text: unknown): string {
  const written = String(text ?? '').trim();
  if (written === '' || written.startsWith('【')) return written;
  const kept = written
    .split('；')
    .map(readableSegment)
    .filter((segment) => segment !== '')
    .join('；')
    .replace(/^[；，]+/, '')
    .trim();
  // 把心思带到工作上 is a single placeholder piece, so nothing is kept and the text returns as written.
  return kept || written;
}
