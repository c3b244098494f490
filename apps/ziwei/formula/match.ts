/** Tests clauses and whole rules on a prepared chart, layer pair by layer pair. */

import type { Branch } from '../core/types.ts';
import { parseClause } from './clause.ts';
import { type Condition, conditionOf } from './conditions.ts';
import { layersOf, pairsOf, writesLayer } from './reach.ts';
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

/** All that can be settled about a rule without a chart. */
export interface Plan {
  pairs: readonly LayerPair[];
  conditions: readonly Condition[];
}

/** Holds only in the layers that the clause writes and can reach; the pair fills in the others. */
function inOwnLayers(clause: FormulaClause): Condition {
  const condition = conditionOf(clause);
  return (B, pair) => {
    const layers = layersOf(clause, pair);
    return layers && condition(B, layers);
  };
}

export function planOf(texts: readonly string[]): Plan {
  const clauses = texts.map(parseClause);
  // Where no clause writes a layer, every pair tried is within reach of all.
  const conditions = clauses.map(clauses.some(writesLayer) ? inOwnLayers : conditionOf);
  return { pairs: pairsOf(clauses), conditions };
}

/** Most attempts fail, thousands in each evaluation: nothing is built before all conditions hold. */
export function matchesOf(B: FormulaBase, { pairs, conditions }: Plan): RuleMatch[] {
  const matches: RuleMatch[] = [];
  for (const pair of pairs) {
    const holds = (condition: Condition) => condition(B, pair) !== null;
    if (!conditions.every(holds)) continue;
    const parts: ClauseMatch[] = [];
    for (const condition of conditions) {
      const describe = condition(B, pair);
      if (describe) parts.push(describe());
    }
    matches.push({ pair: { fl: pair.fl, tl: pair.tl }, parts });
  }
  return matches;
}

export const testRule = (B: FormulaBase, rule: { r: readonly string[] }): RuleMatch[] =>
  matchesOf(B, planOf(rule.r));

export function testClause(B: FormulaBase, clause: FormulaClause, pair: LayerPair): ClauseMatch | null {
  return inOwnLayers(clause)(B, pair)?.() ?? null;
}

export const describe = (_B: FormulaBase, { parts }: RuleMatch): string =>
  parts.reduce((all, { text }) => (all ? `${all}；且${text}` : text), '');

/** The layers in which a match happens, from the lasting to the passing. */
export const hitLvs = ({ parts }: RuleMatch): Layer[] =>
  LV.filter((lv) => parts.some(({ lvF, lvT }) => (lvF ?? lvT ?? '本') === lv));

export const hitLv = (match: RuleMatch): Layer => hitLvs(match).at(-1) ?? '本';

/** The branches that a match stands on: where it starts and where it arrives. */
export function hitFocus({ parts }: RuleMatch): FocusBranches {
  const s: Branch[] = [];
  const d: Branch[] = [];
  const add = (list: Branch[], branch: Branch | undefined) => {
    if (branch !== undefined && !list.includes(branch)) list.push(branch);
  };
  for (const { tgt, from, branch, shoot, to, branches } of parts) {
    add(s, tgt === undefined ? (branch ?? from) : from);
    add(d, tgt ?? branch ?? (shoot ? to : undefined));
    for (const seen of branches ?? []) add(d, seen);
  }
  return { s, d };
}
