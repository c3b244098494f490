/** Tests the whole rule base on a chart for one decade and year. */

import { ageIn, decadeAt } from '../core/layers.ts';
import { once, perChart } from '../core/memory.ts';
import type { Chart } from '../core/types.ts';
import { type BaseOptions, base } from './base.ts';
import { type RuleGroup, ruleGroups } from './found.ts';
import { itemsOf } from './items.ts';
import type {
  Category,
  FormulaBase,
  FormulaCategory,
  FormulaItem,
  FormulaResult,
  FormulaTally,
  Layer,
} from './types.ts';

export interface EvaluateOptions extends BaseOptions {
  /** The device's own year when neither year nor branch is given. */
  liunianYear?: number | null | undefined;
}

function categoriesOf(items: readonly FormulaItem[]): FormulaCategory[] {
  const byName = new Map<Category, FormulaItem[]>();
  for (const item of items) {
    const others = byName.get(item.cat);
    if (others) others.push(item);
    else byName.set(item.cat, [item]);
  }
  return [...byName].map(([name, own]) => ({
    name,
    subs: [...new Set(own.map(({ sub }) => sub))],
    items: own,
  }));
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

/** The chart in a year; its decade is the one of that age unless another is asked for. */
export function baseIn(chart: Chart, year: number | undefined, options: BaseOptions): FormulaBase {
  const decade = year === undefined ? null : decadeAt(chart, ageIn(chart, year));
  return base(chart, {
    daxianBranch: options.daxianBranch ?? decade?.branch,
    liunianBranch: options.liunianBranch ?? (year === undefined ? null : year - 4),
  });
}

/** Readings of a whole life look at the items alone. */
export function resultOf(B: FormulaBase, items: readonly FormulaItem[], year?: number): FormulaResult {
  const cats = once(() => categoriesOf(items));
  const tally = once(() => tallyOf(items, cats()));
  return {
    B,
    anchor: B.anchor,
    ...(year !== undefined && { liunianYear: year }),
    items,
    get cats() {
      return cats();
    },
    get tally() {
      return tally();
    },
  };
}

/** Several readings ask for the same year of a chart. */
const resultsOn = perChart((_chart: Chart, _rules: readonly RuleGroup[]) => new Map<string, FormulaResult>());

export function evaluate(chart: Chart, options: EvaluateOptions = {}): FormulaResult {
  const year = options.liunianYear ?? (options.liunianBranch == null ? new Date().getFullYear() : undefined);
  const B = baseIn(chart, year, options);
  const results = resultsOn(chart, ruleGroups());
  const key = [B.anchor.大, B.anchor.流, year].join();
  const known = results.get(key);
  if (known) return known;
  if (year !== undefined) Object.assign(B, { liunianYear: year });
  const result = resultOf(B, itemsOf(B), year);
  results.set(key, result);
  return result;
}
