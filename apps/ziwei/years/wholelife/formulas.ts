/** Which formulas speak of a landing. */

import { once } from '../../core/memory.ts';
import type { Hua, Role } from '../../core/types.ts';
import { parseClause } from '../../formula/clause.ts';
import type { Category, Grade, Layer } from '../../formula/index.ts';
import { RULES } from '../../formula/rule-base.ts';

export interface FormulaIndexEntry {
  readonly n: string;
  readonly x: string;
  readonly w: Grade;
  readonly cat: Category;
  readonly sub: string;
  readonly fl: Layer;
  readonly tl: Layer;
  readonly flGiven: boolean;
  readonly tlGiven: boolean;
}

/** Pressing is the clash of a 权. */
type Act = '入' | '冲';

const keyOf = (from: string, type: Hua, act: Act, to: string): string => `${from}|${type}|${act}|${to}`;

/** The flights in all clauses of the rule base. The first question builds it. */
const index = once((): ReadonlyMap<string, readonly FormulaIndexEntry[]> => {
  const entries = new Map<string, FormulaIndexEntry[]>();
  for (const { n, rawX: x, w, cat, sub, r } of RULES) {
    for (const clause of r.map(parseClause)) {
      if (clause.k !== 'fly') continue;
      const { fl, tl, flGiven, tlGiven } = clause;
      const key = keyOf(clause.fr, clause.t, clause.a === '入' ? '入' : '冲', clause.tr);
      const entry = { n, x, w, cat, sub, fl, tl, flGiven, tlGiven };
      entries.set(key, [...(entries.get(key) ?? []), entry]);
    }
  }
  return entries;
});

const MOST = 2;

/** Formulas written for these two layers come first, then those written for none. */
function chosen(all: readonly FormulaIndexEntry[], from: Layer, to: Layer): readonly FormulaIndexEntry[] {
  const exact = all.filter(({ fl, tl }) => fl === from && tl === to);
  if (exact.length > 0) return exact;
  const open = all.filter(({ flGiven, tlGiven }) => !flGiven && !tlGiven);
  return open.length > 0 ? open : all;
}

/** One or two formulas for a landing, asked under the palace's role and, without an answer, under another. */
export function formulaOf(
  fromRole: Role,
  type: Hua,
  act: Act,
  toRole: Role,
  fromLayer: Layer,
  toLayer: Layer,
  altRole?: Role,
): FormulaIndexEntry[] | null {
  const all =
    index().get(keyOf(fromRole, type, act, toRole)) ??
    (altRole && index().get(keyOf(altRole, type, act, toRole)));
  if (!all) return null;
  const byName = new Map<string, FormulaIndexEntry>();
  for (const entry of chosen(all, fromLayer, toLayer)) {
    if (!byName.has(entry.n)) byName.set(entry.n, entry);
  }
  return [...byName.values()].slice(0, MOST);
}
