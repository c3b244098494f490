/** The rule base: every formula with its number, its reading in the common wording and its second reading. */

import { once } from '../core/memory.ts';
import type { Hua } from '../core/types.ts';
import type { VoiceMeta } from '../fxvoice/index.ts';
import { polish } from '../fxvoice/polish.ts';
import { frame, human } from '../fxvoice/voice.ts';
import { parsedOrNull } from './clause.ts';
import { TABLES } from './rules/index.ts';
import type { Category, FormulaClause, FormulaRule, RuleRow } from './types.ts';

export const RULES: FormulaRule[] = [];

/** What the reader asked about, for the closing sentence of a rule's wording. */
const CAT_TOPIC = {
  事业: '事业',
  开店: '钱',
  合伙: '合伙',
  动产: '钱',
  不动产: '钱',
  感情: '感情',
  健康: '健康',
  灾厄: '健康',
  学业: '学业',
  六亲: '六亲',
  出外: '出外',
  特殊: '',
  性格: '',
} satisfies Record<Category, string>;

function voiceOf(clause: FormulaClause): VoiceMeta {
  switch (clause.k) {
    case 'fly':
    case 'seat':
      return {
        from: clause.fr,
        to: clause.tr,
        hua: clause.k === 'fly' ? clause.t : '',
        act: clause.a,
        layer: clause.fl,
      };
    case 'self':
    case 'shoot':
      return { from: clause.fr, to: clause.fr, hua: clause.t, act: clause.a, layer: clause.fl };
    case 'born':
      return { from: clause.tr, to: clause.tr, hua: clause.t, act: '坐', layer: clause.tl };
    case 'selfZhi':
      return { hua: clause.t, act: clause.a };
    case 'bornZhi':
    case 'starSelf':
      return { hua: clause.t, act: '入' };
    default:
      return { act: '入' };
  }
}

/** Registers one table of rules. */
export function G(cat: Category, sub: string, src: string, rows: readonly RuleRow[]): void {
  for (const row of rows) {
    const { n, r, x: rawX } = row;
    const first = parsedOrNull(r[0] ?? '');
    const meta = { n, r, ...(first && voiceOf(first)) };
    const topic = { topic: CAT_TOPIC[cat] };
    // No card on screen asks for these two, and six hundred of them would keep the page waiting.
    const framed = once(() => frame(meta));
    const say = once(() => human(meta, topic));
    const rule: FormulaRule = {
      ...row,
      cat,
      sub,
      src,
      id: RULES.length,
      rawX,
      x: polish(rawX, meta, topic),
      get framed() {
        return framed();
      },
      get say() {
        return say();
      },
    };
    RULES.push(rule);
  }
}

/** Rules whose names hold 权 and 忌 for another reason than that either may be read. */
export const SWAP_SKIP = [
  '权忌交战·夫妻',
  '命自化权',
  '夫自化权',
  '大命坐本夫自化权',
  '权加自化忌',
  '忌加自化权',
];

/** The clause with another transformation: 命冲官 read as 权 is 命权冲官. */
export function swapClause(text: string, type: Hua): string {
  if (/[禄权科忌]/.test(text)) return text.replace(/[权忌]/, type);
  return text.replace(/[入冲沖压壓]|自化|射出/, (action) => type + action);
}

const ruleKey = (cat: Category, clauses: readonly string[]): string => `${cat}|${clauses.join('&')}`;

/** Gives a rule named for both 权 and 忌 the reading that its clause leaves out, unless another rule has it. */
function attachSwap(): void {
  const byKey = new Map(RULES.map((rule) => [ruleKey(rule.cat, rule.r), rule]));
  for (const rule of RULES) {
    const [text, ...more] = rule.r;
    if (text === undefined || more.length > 0) continue;
    if (SWAP_SKIP.includes(rule.n) || !/权.*忌|忌.*权/.test(rule.n)) continue;
    const clause = parsedOrNull(text);
    const from = clause && 't' in clause ? clause.t : null;
    if (from !== '权' && from !== '忌') continue;

    const to = from === '权' ? '忌' : '权';
    const alt = swapClause(text, to);
    const swapped = parsedOrNull(alt);
    if (!swapped || !('t' in swapped) || swapped.t !== to) continue;
    const twin = byKey.get(ruleKey(rule.cat, [alt]));
    if (twin) rule.twin = twin.n;
    else rule.sw = { from, to, alt };
  }
}

for (const { cat, sub, src, rows } of TABLES) G(cat, sub, src, rows);
attachSwap();
