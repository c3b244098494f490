/** One item of a result: the rules that share their clauses, where they hold, and how else they may be read. */

import { perChart } from '../core/memory.ts';
import type { Chart } from '../core/types.ts';
import { base } from './base.ts';
import { type Found, foundIn, type Held, hitOf, type RuleGroup, ruleGroups } from './found.ts';
import { SCOPES } from './match.ts';
import { LV } from './roles.ts';
import type { FormulaBase, FormulaHit, FormulaItem, FormulaRule, Layer, SwapRead } from './types.ts';

const byLayer = (a: { lv: Layer }, b: { lv: Layer }): number => LV.indexOf(a.lv) - LV.indexOf(b.lv);

/** One hit for each description, the lasting layers first. */
function distinct(held: readonly Held[]): FormulaHit[] {
  const hits: FormulaHit[] = [];
  for (const hit of held.map(hitOf)) if (!hits.some(({ text }) => text === hit.text)) hits.push(hit);
  return hits.length > 1 ? hits.sort(byLayer) : hits;
}

function secondReading(rule: FormulaRule, held: readonly Held[]): SwapRead | null {
  if (!rule.sw) return null;
  const texts = distinct(held.filter(({ tried }) => tried.second === rule));
  const lvs = LV.filter((layer) => texts.some(({ lv }) => lv === layer));
  return {
    ...rule.sw,
    ok: texts.length > 0,
    texts: texts.map(({ text, lv, f }) => ({ text, lv, f })),
    lvs,
  };
}

const isNatal = ({ tried: { pair } }: Held): boolean => pair.fl === '本' && pair.tl === '本';

function itemOf({ key, rules }: RuleGroup, held: readonly Held[]): FormulaItem {
  const written = held.filter(({ tried }) => tried.second === null);
  const hits = distinct(written);
  const seconds = rules.flatMap((rule) => secondReading(rule, held) ?? []);
  const [{ id, cat, sub, src, n, x, w, twin = '' }, ...alts] = rules;
  const inLayer = (lv: Layer) => [...hits, ...seconds].some(({ lvs }) => lvs.includes(lv));
  const lvs = LV.filter(inLayer);
  return Object.freeze({
    id,
    cat,
    sub,
    src,
    key,
    n,
    x,
    w,
    t: '',
    main: hits.length > 0,
    sw: seconds.find(({ ok }) => ok) ?? seconds[0] ?? null,
    twin,
    hit: lvs.length > 0,
    hits,
    lvs,
    alts: alts.map((rule) => ({ n: rule.n, x: rule.x, w: rule.w })),
    innate: written.some(isNatal),
    luck: !written.every(isNatal),
  });
}

const itemsOn = perChart((_chart: Chart, _rules: readonly RuleGroup[]) => new Map<string, FormulaItem>());

/** The same item as in any other year in which the same hits hold. */
function itemAmong(chart: Chart, group: RuleGroup, found: readonly Found[]): FormulaItem {
  const holding = found.filter(({ held }) => held.has(group));
  const key = `${group.index}${holding.map(({ place }) => place).join('')}`;
  const items = itemsOn(chart, ruleGroups());
  const known = items.get(key);
  if (known) return known;
  const held = holding.flatMap((each) => each.held.get(group) ?? []);
  const item = itemOf(
    group,
    held.sort((a, b) => a.tried.order - b.tried.order),
  );
  items.set(key, item);
  return item;
}

const natalItems = perChart((chart: Chart, rules: readonly RuleGroup[]): readonly FormulaItem[] => {
  const natal = [foundIn(base(chart), '')];
  return rules.map((group) => itemAmong(chart, group, natal));
});

/** The items of these groups that hold. */
export function heldItems(B: FormulaBase, groups: readonly RuleGroup[]): FormulaItem[] {
  const found = SCOPES.map((scope) => foundIn(B, scope));
  return groups
    .filter((group) => found.some(({ held }) => held.has(group)))
    .map((group) => itemAmong(B.chart, group, found));
}

/** Every item, whether it holds or not; few of them change with the decade and the year. */
export function itemsOf(B: FormulaBase): readonly FormulaItem[] {
  const found = SCOPES.map((scope) => foundIn(B, scope));
  const items = [...natalItems(B.chart, ruleGroups())];
  for (const { place, held } of found) {
    if (place === '') continue;
    for (const group of held.keys()) items[group.index] = itemAmong(B.chart, group, found);
  }
  return items;
}
