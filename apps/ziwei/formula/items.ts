/** One item of a result: the rules that share their clauses, where they hold, and how else they may be read. */

import { perChart } from '../core/memory.ts';
import type { Chart } from '../core/types.ts';
import { base } from './base.ts';
import {
  categories,
  categoryOf,
  foundIn,
  type Held,
  type Holding,
  hitOf,
  type RuleGroup,
  ruleGroups,
} from './found.ts';
import { LV, layersWhere } from './roles.ts';
import type {
  Category,
  FormulaBase,
  FormulaHit,
  FormulaItem,
  FormulaRule,
  Layer,
  SwapRead,
} from './types.ts';

/**
 * Sorting is stable, so hits of the same layer keep the order in which they were tried.
 */
const byLayer = (a: { lv: Layer }, b: { lv: Layer }): number => LV.indexOf(a.lv) - LV.indexOf(b.lv);

/** One hit for each description, the lasting layers first. */
function distinct(held: readonly Held[]): FormulaHit[] {
  const hits = held.map(hitOf);
  // A hit is repeated when an earlier one has the same text; the index must therefore come from
  // the unfiltered list.
  const isRepeated = ({ text }: FormulaHit, i: number) => hits.findIndex((hit) => hit.text === text) < i;
  // Both branches give an array made in this call, so sorting it in place disturbs nobody else's
  // list.
  const all = hits.some(isRepeated) ? hits.filter((hit, i) => !isRepeated(hit, i)) : hits;
  return all.sort(byLayer);
}

function secondReading(rule: FormulaRule, held: readonly Held[]): SwapRead | null {
  if (!rule.sw) return null;
  // Attempts at a second reading carry the rule they belong to, which keeps apart the readings of
  // several rules in one group.
  const hits = distinct(held.filter(({ tried }) => tried.second === rule));
  const lvs = layersWhere((layer) => hits.some(({ lv }) => lv === layer));
  return { ...rule.sw, ok: hits.length > 0, texts: hits.map(({ text, lv, f }) => ({ text, lv, f })), lvs };
}

/** Of several second readings the first that holds is told. */
function rereadOf({ rules }: RuleGroup, held: readonly Held[]): SwapRead | null {
  // Null means that no rule here has a second reading. If some have one and none holds, the first
  // is still returned, with ok false.
  if (!rules.some(({ sw }) => sw)) return null;
  const reads = rules.flatMap((rule) => secondReading(rule, held) ?? []);
  return reads.find(({ ok }) => ok) ?? reads[0] ?? null;
}

/**
 * The first rule is left out because the item itself takes its number, name and wording from it.
 */
const altsOf = perChart(({ rules: [, ...others] }: RuleGroup): FormulaItem['alts'] =>
  others.map(({ n, x, rawX, w }) => ({ n, x, rawX, w })),
);

const isNatal = ({ tried: { pair } }: Held): boolean => pair.fl === '本' && pair.tl === '本';

function itemOf(group: RuleGroup, held: readonly Held[]): FormulaItem {
  const written = held.filter(({ tried }) => tried.second === null);
  const hits = distinct(written);
  const sw = rereadOf(group, held);
  const [{ id, cat, sub, src, n, x, rawX, w, twin = '' }] = group.rules;
  // A second reading alone makes hit true but leaves main, innate and luck false, since those look
  // at the written clauses only. The item is frozen because the same object is handed out in
  // several results.
  return Object.freeze({
    id,
    cat,
    sub,
    src,
    key: group.key,
    n,
    x,
    rawX,
    w,
    t: '',
    main: hits.length > 0,
    sw,
    twin,
    hit: held.length > 0,
    hits,
    lvs: layersWhere((lv) => hits.some(({ lvs }) => lvs.includes(lv)) || sw?.lvs.includes(lv) === true),
    alts: altsOf(group),
    innate: written.some(isNatal),
    luck: !written.every(isNatal),
  });
}

/** By the groups' places among the items. */
interface Natal {
  held: readonly (readonly Held[])[];
  items: readonly FormulaItem[];
}

/**
 * A group's index must equal its place in the list: held is filled by index, while items are built
 * by position.
 */
const natalOf = perChart((chart: Chart, groups: readonly RuleGroup[]): Natal => {
  // Starting from empty lists gives a group that holds nowhere an item too, with hit false.
  const held = groups.map((): readonly Held[] => []);
  const B = base(chart);
  for (const cat of categories())
    for (const holding of foundIn(B, cat, '')) held[holding.group.index] = holding.held;
  return { held, items: groups.map((group, i) => itemOf(group, held[i] ?? [])) };
});

/**
 * The empty scope is missing because natalOf already covers it; adding it would count the natal
 * matches twice.
 */
const PASSING = ['大', '流', '大流'] as const;

/** What the decade and the year add to the natal chart, by group. */
function passingOf(B: FormulaBase, cats: readonly Category[]): ReadonlyMap<RuleGroup, readonly Holding[]> {
  const passing = new Map<RuleGroup, Holding[]>();
  const holdings = cats.flatMap((cat) => PASSING.flatMap((scope) => foundIn(B, cat, scope)));
  for (const holding of holdings) {
    const others = passing.get(holding.group);
    if (others) others.push(holding);
    else passing.set(holding.group, [holding]);
  }
  return passing;
}

function itemAmong({ held }: Natal, group: RuleGroup, holdings: readonly Holding[]): FormulaItem {
  const [only, ...others] = holdings;
  // A lone holding keeps its finished item. That item includes the natal matches too, so a holding
  // must belong to one chart. With several holdings the result depends on their combination and is
  // built anew.
  if (only?.item && others.length === 0) return only.item;
  // The spread makes a new array, so the sort below leaves the natal lists alone. Sorting by order
  // mixes natal and passing matches back into the order of trying, which decides which of two
  // equal texts survives.
  const all = [...(held[group.index] ?? []), ...holdings.flatMap((holding) => holding.held)];
  const item = itemOf(
    group,
    all.sort((a, b) => a.tried.order - b.tried.order),
  );
  if (only && others.length === 0) only.item = item;
  return item;
}

/** Every item, whether it holds or not; few of them change with the decade and the year. */
export function itemsOf(B: FormulaBase): readonly FormulaItem[] {
  const natal = natalOf(B.chart, ruleGroups());
  // Copied because the loop overwrites places, and the natal items serve other decades and years.
  const items = [...natal.items];
  for (const [group, holdings] of passingOf(B, categories()))
    items[group.index] = itemAmong(natal, group, holdings);
  return items;
}

/** The items of these groups that hold. Other categories aren't looked at. */
export function heldItems(B: FormulaBase, groups: readonly RuleGroup[]): FormulaItem[] {
  const natal = natalOf(B.chart, ruleGroups());
  // Without the set, two groups of one category would collect its holdings twice, and no holding
  // would count as the only one.
  const passing = passingOf(B, [...new Set(groups.map(categoryOf))]);
  return groups.flatMap((group) => {
    const holdings = passing.get(group);
    const item = holdings ? itemAmong(natal, group, holdings) : natal.items[group.index];
    return item?.hit ? [item] : [];
  });
}
