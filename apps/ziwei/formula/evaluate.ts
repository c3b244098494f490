/** Tests the whole rule base on a chart for one decade and year. */

import type { Branch, Chart } from '../types.ts';
import { base } from './base.ts';
import { describe, hitFocus, hitLv, hitLvs, matchesOf, type Plan, planOf } from './match.ts';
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
  plan: Plan;
  second: Plan;
}

const prepared = new WeakMap<FormulaRule, Prepared>();

/** A rule that can't be read never hits; the others go on. */
function safePlan(clauses: readonly string[]): Plan {
  try {
    return planOf(clauses);
  } catch {
    return [];
  }
}

function prepare(rule: FormulaRule): Prepared {
  const known = prepared.get(rule);
  if (known) return known;
  const made = {
    key: rule.r.join('&'),
    plan: safePlan(rule.r),
    second: rule.sw ? safePlan([rule.sw.alt]) : [],
  };
  prepared.set(rule, made);
  return made;
}

const inLayerOrder = (layers: readonly Layer[]): Layer[] => LV.filter((lv) => layers.includes(lv));
const byLayer = (a: { lv: Layer }, b: { lv: Layer }): number => LV.indexOf(a.lv) - LV.indexOf(b.lv);

/** One hit for each description, the lasting layers first. */
function hitsOf(B: FormulaBase, matches: readonly RuleMatch[]): FormulaHit[] {
  const hits: FormulaHit[] = [];
  for (const match of matches) {
    const text = describe(B, match);
    if (hits.some((hit) => hit.text === text)) continue;
    hits.push({ pair: match.pair, text, lv: hitLv(match), lvs: hitLvs(match), f: hitFocus(match) });
  }
  return hits.sort(byLayer);
}

function secondReading(B: FormulaBase, rule: FormulaRule, plan: Plan): SwapRead | null {
  if (!rule.sw) return null;
  const texts = hitsOf(B, matchesOf(B, plan)).map(({ text, lv, f }) => ({ text, lv, f }));
  return { ...rule.sw, ok: texts.length > 0, texts, lvs: inLayerOrder(texts.map(({ lv }) => lv)) };
}

const isNatal = ({ fl, tl }: LayerPair): boolean => fl === '本' && tl === '本';

function itemOf(B: FormulaBase, rule: FormulaRule): FormulaItem {
  const { key, plan, second } = prepare(rule);
  const matches = matchesOf(B, plan);
  const hits = hitsOf(B, matches);
  const sw = secondReading(B, rule, second);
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
    hit: hits.length > 0 || (sw?.ok ?? false),
    hits,
    lvs: inLayerOrder([...hits.flatMap(({ lvs }) => lvs), ...(sw?.lvs ?? [])]),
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
  first.hits = [...first.hits, ...fresh].sort(byLayer);
  first.lvs = inLayerOrder([...first.lvs, ...later.lvs]);
}

function merged(items: readonly FormulaItem[]): FormulaItem[] {
  const byKey = new Map<string, FormulaItem>();
  for (const item of items) {
    const key = `${item.cat}|${item.key}`;
    const first = byKey.get(key);
    if (first) fold(first, item);
    else byKey.set(key, item);
  }
  return [...byKey.values()];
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
  const items = merged(RULES.map((rule) => itemOf(B, rule)));
  const cats = categoriesOf(items);
  return { B, anchor: B.anchor, ...evaluated, items, cats, tally: tallyOf(items, cats) };
}
