/** Tests clauses and whole rules on a prepared chart, layer pair by layer pair. */

import type { Branch } from '../core/types.ts';
import { parseClause } from './clause.ts';
import { type Condition, conditionOf } from './conditions.ts';
import { layersOf, layersSeen, pairsOf } from './reach.ts';
import { layersWhere } from './roles.ts';
import type {
  ClauseMatch,
  FocusBranches,
  FormulaBase,
  FormulaClause,
  Layer,
  LayerPair,
  RuleMatch,
} from './types.ts';

/** Which layers of time an attempt looks at: it ends the same in every decade and year that share their places. */
export type Scope = '' | '大' | '流' | '大流';

/** A condition, and the layers in which its clause is tested. */
interface Test {
  holds: Condition;
  layers: LayerPair;
}

/** A rule under one pair of layers: all its clauses must hold. */
export interface Attempt {
  pair: LayerPair;
  scope: Scope;
  tests: readonly Test[];
}

/** The pair fills in the layers that a clause doesn't write. Null when the clause can't reach there. */
function testOf(clause: FormulaClause, pair: LayerPair, holds = conditionOf(clause)): Test | null {
  const layers = layersOf(clause, pair);
  return layers && { holds, layers };
}

/** All that can be settled about a rule without a chart. */
export function attemptsOf(texts: readonly string[]): Attempt[] {
  const clauses = texts.map(parseClause);
  const conditions = clauses.map(conditionOf);
  return pairsOf(clauses).flatMap((pair) => {
    const tests = clauses.flatMap((clause, i) => testOf(clause, pair, conditions[i]) ?? []);
    if (tests.length < clauses.length) return [];
    const seen = clauses.flatMap((clause) => layersSeen(clause, pair));
    const scope: Scope = `${seen.includes('大') ? '大' : ''}${seen.includes('流') ? '流' : ''}`;
    return [{ pair, scope, tests }];
  });
}

/** Most attempts fail, thousands in a life: nothing is built before all conditions hold. */
export function holdsOn(B: FormulaBase, { tests }: Attempt): boolean {
  for (const { holds, layers } of tests) if (!holds(B, layers)) return false;
  return true;
}

export function matchOf(B: FormulaBase, { pair, tests }: Attempt): RuleMatch {
  const parts = tests.flatMap(({ holds, layers }) => holds(B, layers)?.() ?? []);
  return { pair: { ...pair }, parts };
}

export const testRule = (B: FormulaBase, rule: { r: readonly string[] }): RuleMatch[] =>
  attemptsOf(rule.r)
    .filter((attempt) => holdsOn(B, attempt))
    .map((attempt) => matchOf(B, attempt));

export function testClause(B: FormulaBase, clause: FormulaClause, pair: LayerPair): ClauseMatch | null {
  const test = testOf(clause, pair);
  return test?.holds(B, test.layers)?.() ?? null;
}

export const describe = ({ parts }: RuleMatch): string =>
  parts.reduce((all, { text }) => (all ? `${all}；且${text}` : text), '');

/** The layers in which a match happens, from the lasting to the passing. */
export const hitLvs = ({ parts }: RuleMatch): readonly Layer[] =>
  layersWhere((lv) => parts.some(({ lvF, lvT }) => (lvF ?? lvT ?? '本') === lv));

export const hitLv = (match: RuleMatch): Layer => hitLvs(match).at(-1) ?? '本';

/** The branches that a match stands on: where it starts and where it arrives. */
export const hitFocus = ({ parts }: RuleMatch): FocusBranches => ({
  s: once(parts.map(({ tgt, branch, from }) => (tgt === undefined ? (branch ?? from) : from))),
  d: once(
    parts.flatMap(({ tgt, branch, shoot, to, branches = [] }) => [
      tgt ?? branch ?? (shoot ? to : undefined),
      ...branches,
    ]),
  ),
});

const once = (branches: readonly (Branch | undefined)[]): Branch[] => [
  ...new Set(branches.filter((branch) => branch !== undefined)),
];
