/** Tests clauses and whole rules on a prepared chart, layer pair by layer pair. */

import type { Branch } from '../types.ts';
import { parseClause } from './clause.ts';
import { type Condition, conditionOf } from './conditions.ts';
import { layersOf, pairsOf } from './reach.ts';
import { LV } from './roles.ts';
import type {
  ClauseMatch,
  FocusBranches,
  FormulaBase,
  FormulaClause,
  Layer,
  LayerPair,
  RuleMatch,
} from './types.ts';

/** A rule's conditions under one layer pair. */
interface Attempt {
  pair: LayerPair;
  conditions: Condition[];
}
export type Plan = readonly Attempt[];

/** All that can be settled without a chart; pairs under which a clause is out of reach are left out. */
export function planOf(texts: readonly string[]): Plan {
  const clauses = texts.map(parseClause);
  return pairsOf(clauses).flatMap((pair) => {
    const conditions = clauses.flatMap((clause) => {
      const layers = layersOf(clause, pair);
      return layers ? [conditionOf(clause, layers)] : [];
    });
    return conditions.length === clauses.length ? [{ pair, conditions }] : [];
  });
}

function matchOf(B: FormulaBase, { pair, conditions }: Attempt): RuleMatch | null {
  const held = [];
  for (const condition of conditions) {
    const describe = condition(B);
    if (!describe) return null;
    held.push(describe);
  }
  return { pair: { ...pair }, parts: held.map((describe) => describe()) };
}

export function matchesOf(B: FormulaBase, plan: Plan): RuleMatch[] {
  const matches: RuleMatch[] = [];
  for (const attempt of plan) {
    const match = matchOf(B, attempt);
    if (match) matches.push(match);
  }
  return matches;
}

export const testRule = (B: FormulaBase, rule: { r: readonly string[] }): RuleMatch[] =>
  matchesOf(B, planOf(rule.r));

export function testClause(B: FormulaBase, clause: FormulaClause, pair: LayerPair): ClauseMatch | null {
  const layers = layersOf(clause, pair);
  return (layers && conditionOf(clause, layers)(B)?.()) ?? null;
}

export const describe = (_B: FormulaBase, { parts }: RuleMatch): string =>
  parts.map(({ text }) => text).join('；且');

/** The layers in which a match happens, from the lasting to the passing. */
export function hitLvs({ parts }: RuleMatch): Layer[] {
  const layers = parts.map(({ lvF, lvT }) => lvF ?? lvT ?? '本');
  return LV.filter((lv) => layers.includes(lv));
}

export const hitLv = (match: RuleMatch): Layer => hitLvs(match).at(-1) ?? '本';

/** The branches that a match stands on: where it starts and where it arrives. */
export function hitFocus({ parts }: RuleMatch): FocusBranches {
  const s = new Set<Branch>();
  const d = new Set<Branch>();
  for (const { tgt, from, branch, shoot, to, branches = [] } of parts) {
    const source = tgt === undefined ? (branch ?? from) : from;
    const target = tgt ?? branch ?? (shoot ? to : undefined);
    if (source !== undefined) s.add(source);
    if (target !== undefined) d.add(target);
    for (const seen of branches) d.add(seen);
  }
  return { s: [...s], d: [...d] };
}
