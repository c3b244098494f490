/** Tests the whole rule base on a chart for one decade and year. */

import type { Branch, Chart } from '../core/types.ts';
import { base } from './base.ts';
import { describe, hitFocus, hitLvs, matchesOf, type Plan, planOf } from './match.ts';
import { LV } from './roles.ts';
import { RULES } from './rule-base.ts';
import type {
  FormulaBase,
  FormulaCategory,
  FormulaHit,
  FormulaItem,
  FormulaResult,
  FormulaRule,
  FormulaTally,
  Layer,
  LayerPair,
  RuleMatch,
  SwapRead,
} from './types.ts';

export interface EvaluateOptions {
  daxianBranch?: number | null | undefined;
  /** The device's own year when neither year nor branch is given. */
  liunianYear?: number | null | undefined;
  liunianBranch?: number | null | undefined;
}

interface Prepared {
  key: string;
  /** Rules of one category with the same clauses are told as one item. */
  group: string;
  plan: Plan;
  second: Plan;
}

const prepared = new WeakMap<FormulaRule, Prepared>();

const NO_PLAN: Plan = { pairs: [], conditions: [] };

/** A rule that can't be read never hits; the others go on. */
function safePlan(clauses: readonly string[]): Plan {
  try {
    return planOf(clauses);
  } catch {
    return NO_PLAN;
  }
}

function prepare(rule: FormulaRule): Prepared {
  const known = prepared.get(rule);
  if (known) return known;
  const key = rule.r.join('&');
  const made = {
    key,
    group: `${rule.cat}|${key}`,
    plan: safePlan(rule.r),
    second: rule.sw ? safePlan([rule.sw.alt]) : NO_PLAN,
  };
  prepared.set(rule, made);
  return made;
}

const byLayer = (a: { lv: Layer }, b: { lv: Layer }): number => LV.indexOf(a.lv) - LV.indexOf(b.lv);

/** One hit for each description, the lasting layers first. */
function hitsOf(B: FormulaBase, matches: readonly RuleMatch[]): FormulaHit[] {
  const hits: FormulaHit[] = [];
  for (const match of matches) {
    const text = describe(B, match);
    if (hits.some((hit) => hit.text === text)) continue;
    const lvs = hitLvs(match);
    hits.push({ pair: match.pair, text, lv: lvs.at(-1) ?? '本', lvs, f: hitFocus(match) });
  }
  return hits.length > 1 ? hits.sort(byLayer) : hits;
}

function secondReading(B: FormulaBase, rule: FormulaRule, plan: Plan): SwapRead | null {
  if (!rule.sw) return null;
  const texts = hitsOf(B, matchesOf(B, plan)).map(({ text, lv, f }) => ({ text, lv, f }));
  const { from, to, alt } = rule.sw;
  const lvs = LV.filter((layer) => texts.some(({ lv }) => lv === layer));
  return { from, to, alt, ok: texts.length > 0, texts, lvs };
}

const isNatal = ({ fl, tl }: LayerPair): boolean => fl === '本' && tl === '本';

function itemOf(B: FormulaBase, rule: FormulaRule, { key, plan, second }: Prepared): FormulaItem {
  const matches = matchesOf(B, plan);
  const hits = hitsOf(B, matches);
  const sw = secondReading(B, rule, second);
  const hit = hits.length > 0 || (sw?.ok ?? false);
  const { id, cat, sub, src, n, x, w, twin = '' } = rule;
  return {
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
    sw,
    twin,
    hit,
    hits,
    lvs: hit ? LV.filter((lv) => hits.some(({ lvs }) => lvs.includes(lv)) || sw?.lvs.includes(lv)) : [],
    alts: [],
    innate: matches.some(({ pair }) => isNatal(pair)),
    luck: matches.some(({ pair }) => !isNatal(pair)),
  };
}

function fold(first: FormulaItem, later: FormulaItem): void {
  first.alts.push({ n: later.n, x: later.x, w: later.w });
  first.hit ||= later.hit;
  first.innate ||= later.innate;
  first.luck ||= later.luck;
  if (later.sw && (!first.sw || (later.sw.ok && !first.sw.ok))) first.sw = later.sw;
  const fresh = later.hits.filter(({ text }) => !first.hits.some((hit) => hit.text === text));
  if (fresh.length > 0) first.hits = [...first.hits, ...fresh].sort(byLayer);
  first.lvs = LV.filter((lv) => first.lvs.includes(lv) || later.lvs.includes(lv));
}

function itemsOf(B: FormulaBase): FormulaItem[] {
  const items = new Map<string, FormulaItem>();
  for (const rule of RULES) {
    const ready = prepare(rule);
    const item = itemOf(B, rule, ready);
    const first = items.get(ready.group);
    if (first) fold(first, item);
    else items.set(ready.group, item);
  }
  return [...items.values()];
}

function categoriesOf(items: readonly FormulaItem[]): FormulaCategory[] {
  const cats = new Map<string, FormulaCategory>();
  for (const item of items) {
    const cat = cats.get(item.cat) ?? { name: item.cat, subs: [], items: [] };
    cats.set(item.cat, cat);
    cat.items.push(item);
    if (!cat.subs.includes(item.sub)) cat.subs.push(item.sub);
  }
  return [...cats.values()];
}

function tallyOf(items: readonly FormulaItem[], cats: readonly FormulaCategory[]): FormulaTally {
  const hits = items.filter(({ hit }) => hit);
  const inLayer = (lv: Layer) => hits.filter(({ lvs }) => lvs.includes(lv)).length;
  return {
    total: items.length,
    hit: hits.length,
    ji: hits.filter(({ w }) => w === '吉').length,
    xiong: hits.filter(({ w }) => w === '凶').length,
    swOnly: hits.filter(({ main }) => !main).length,
    swap: items.filter(({ sw }) => sw).length,
    lv: { 本: inLayer('本'), 大: inLayer('大'), 流: inLayer('流') },
    cats: cats.map(({ name, items: own }) => ({
      name,
      hit: own.filter(({ hit }) => hit).length,
      total: own.length,
    })),
  };
}

/** The decade that a year belongs to, by nominal age. */
function decadeAt(chart: Chart, year: number | undefined): Branch | null {
  if (year === undefined) return null;
  const age = year - chart.input.lunarYear + 1;
  return chart.palaces.find(({ daxian: [from, to] }) => from <= age && age <= to)?.branch ?? null;
}

export function evaluate(chart: Chart, options: EvaluateOptions = {}): FormulaResult {
  const year = options.liunianYear ?? (options.liunianBranch == null ? new Date().getFullYear() : undefined);
  const B = base(chart, {
    daxianBranch: options.daxianBranch ?? decadeAt(chart, year),
    liunianBranch: options.liunianBranch ?? (year === undefined ? null : year - 4),
  });
  const evaluated = year === undefined ? {} : { liunianYear: year };
  Object.assign(B, evaluated);
  const items = itemsOf(B);
  const cats = categoriesOf(items);
  return { B, anchor: B.anchor, ...evaluated, items, cats, tally: tallyOf(items, cats) };
}
