/**
 * Where the rule base holds on a chart. Every attempt is remembered by the places of the decade and the year
 * that it looks at: natal matches are found once for a life, a decade's once for its ten years, and those of a
 * year alone come back after twelve.
 */

import { perChart } from '../core/memory.ts';
import type { Chart } from '../core/types.ts';
import {
  type Attempt,
  attemptsOf,
  describe,
  hitFocus,
  hitLvs,
  holdsOn,
  matchOf,
  type Scope,
} from './match.ts';
import { RULES } from './rule-base.ts';
import type { Category, FormulaBase, FormulaHit, FormulaItem, FormulaRule } from './types.ts';

/** Rules of one category with the same clauses, which are told as one item. */
export interface RuleGroup {
  /** Its place among the items. */
  index: number;
  /** The clauses joined by &. */
  key: string;
  rules: [FormulaRule, ...FormulaRule[]];
}

export const categoryOf = ({ rules: [{ cat }] }: RuleGroup): Category => cat;

/** The clauses of a group under one pair of layers, as written or in a rule's second reading. */
interface Try extends Attempt {
  group: RuleGroup;
  second: FormulaRule | null;
  order: number;
}

/** A try that holds. */
export interface Held {
  B: FormulaBase;
  tried: Try;
  /** Told when first asked for: a ranking asks for few of the thousands in a life. */
  hit: FormulaHit | null;
}

interface Prepared {
  groups: readonly RuleGroup[];
  categories: readonly Category[];
  /** By category and scope. */
  tries: ReadonlyMap<string, readonly Try[]>;
}

/** A rule that can't be read never hits; the others go on. */
function triesOf(group: RuleGroup, second: FormulaRule | null, clauses: readonly string[]): Try[] {
  try {
    return attemptsOf(clauses).map((attempt, order) => ({ ...attempt, group, second, order }));
  } catch {
    return [];
  }
}

function prepare(): Prepared {
  const groups = new Map<string, RuleGroup>();
  for (const rule of RULES) {
    const key = rule.r.join('&');
    const known = groups.get(rule.cat + key);
    if (known) known.rules.push(rule);
    else groups.set(rule.cat + key, { index: groups.size, key, rules: [rule] });
  }
  const tries = [...groups.values()].flatMap((group) => [
    ...triesOf(group, null, group.rules[0].r),
    ...group.rules.flatMap((rule) => (rule.sw ? triesOf(group, rule, [rule.sw.alt]) : [])),
  ]);
  const byScope = new Map<string, Try[]>();
  for (const tried of tries) {
    const key = categoryOf(tried.group) + tried.scope;
    const others = byScope.get(key);
    if (others) others.push(tried);
    else byScope.set(key, [tried]);
  }
  return {
    groups: [...groups.values()],
    categories: [...new Set([...groups.values()].map(categoryOf))],
    tries: byScope,
  };
}

let prepared: (Prepared & { rules: number }) | undefined;

/** Reads the rule base, which takes a phone a blink. Rules may still be registered after a chart was read. */
export const ready = (): Prepared => {
  if (prepared?.rules !== RULES.length) prepared = { ...prepare(), rules: RULES.length };
  return prepared;
};

export const ruleGroups = (): readonly RuleGroup[] => ready().groups;
export const categories = (): readonly Category[] => ready().categories;

/** Where a group holds within one scope. */
export interface Holding {
  group: RuleGroup;
  held: Held[];
  /** What it tells in a year to which no other scope adds. */
  item: FormulaItem | null;
}

export function hitOf(held: Held): FormulaHit {
  if (held.hit) return held.hit;
  const match = matchOf(held.B, held.tried);
  const lvs = hitLvs(match);
  // Shared by every year that has it: a caller who wrote into it would change them all.
  const hit: FormulaHit = Object.freeze({
    pair: match.pair,
    text: describe(match),
    lv: lvs.at(-1) ?? '本',
    lvs,
    f: hitFocus(match),
  });
  held.hit = hit;
  return hit;
}

function search(B: FormulaBase, tries: readonly Try[]): Holding[] {
  const holdings: Holding[] = [];
  for (const tried of tries) {
    if (!holdsOn(B, tried)) continue;
    const held = { B, tried, hit: null };
    const last = holdings.at(-1);
    // The tries of a group follow one another.
    if (last?.group === tried.group) last.held.push(held);
    else holdings.push({ group: tried.group, held: [held], item: null });
  }
  return holdings;
}

const foundOn = perChart((_chart: Chart, _rules: readonly RuleGroup[]) => new Map<string, Holding[]>());

/** What of a category holds in the decade and year of the base, as far as it depends on these layers. */
export function foundIn(B: FormulaBase, cat: Category, scope: Scope): readonly Holding[] {
  const { 大, 流 } = B.anchor;
  const places = `${cat} ${scope.includes('大') ? 大 : ''} ${scope.includes('流') ? 流 : ''}`;
  const found = foundOn(B.chart, ruleGroups());
  const known = found.get(places);
  if (known) return known;
  const fresh = search(B, ready().tries.get(cat + scope) ?? []);
  found.set(places, fresh);
  return fresh;
}
