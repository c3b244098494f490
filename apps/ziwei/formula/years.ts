/** Formulas over time: what a decade does to a year, which years suit a question, the decades of a life. */

import { ZW } from '../chart/engine/index.ts';
import { yearOfAge } from '../core/layers.ts';
import { once } from '../core/memory.ts';
import type { Chart } from '../core/types.ts';
import type { BaseOptions } from './base.ts';
import { parsedOrNull } from './clause.ts';
import { baseIn } from './evaluate.ts';
import { type RuleGroup, ruleGroups } from './found.ts';
import { heldItems } from './items.ts';
import type {
  Category,
  DecadeSpan,
  DecadeToYearHit,
  FormulaItem,
  FormulaResult,
  FormulaText,
  Grade,
  YearRank,
} from './types.ts';

const writesDecadeToYear = (clauses: readonly string[]): boolean =>
  clauses.some((text) => {
    const c = parsedOrNull(text);
    return c?.k === 'fly' && c.flGiven && c.tlGiven && c.fl === '大' && c.tl === '流';
  });

/** The formulas by which the decade presses on the year. */
export function daFlow(
  result?: Pick<FormulaResult, 'items'> | null,
  { cat: wanted }: { cat?: Category | undefined } = {},
): DecadeToYearHit[] {
  const rows = new Map<string, DecadeToYearHit>();
  for (const item of result?.items ?? []) {
    const { n, x, rawX, w, cat, sub } = item;
    if (!item.hit || (wanted && cat !== wanted) || !writesDecadeToYear(item.key.split('&'))) continue;
    for (const { pair, text, f: focus } of item.hits) {
      const key = `${n}|${text}`;
      if (pair.fl !== '大' || pair.tl !== '流' || rows.has(key)) continue;
      rows.set(key, { n, x, rawX, w, cat, sub, text, focus });
    }
  }
  return [...rows.values()];
}

export interface Theme {
  k: string;
  f(item: Pick<FormulaItem, 'cat' | 'sub'>): boolean;
}

const CAREER: Theme = { k: '事业', f: ({ cat }) => cat === '事业' };

export const THEMES: readonly Theme[] = [
  CAREER,
  {
    k: '财运',
    f: ({ cat, sub }) =>
      cat === '动产' ||
      cat === '特殊' ||
      (cat === '事业' && sub === '行运赚钱') ||
      (cat === '合伙' && sub === '合伙盈亏') ||
      (cat === '开店' && /赚钱|亏钱/.test(sub)) ||
      (cat === '不动产' && sub === '投资·买卖房产'),
  },
  { k: '感情', f: ({ cat }) => cat === '感情' },
  { k: '健康', f: ({ cat }) => cat === '健康' || cat === '灾厄' },
  { k: '学业', f: ({ cat }) => cat === '学业' },
  { k: '六亲', f: ({ cat }) => cat === '六亲' },
  { k: '出外', f: ({ cat, sub }) => cat === '出外' || (cat === '事业' && sub === '出外·奔波') },
  { k: '全部', f: () => true },
];
export const THEME_KEY = THEMES.map(({ k }) => k);

export const themeOf = (key?: string): Theme => THEMES.find(({ k }) => k === key) ?? CAREER;

type Belongs = Theme['f'];

const groupsOf = (belongs: Belongs): RuleGroup[] => ruleGroups().filter(({ rules: [rule] }) => belongs(rule));

/** The formulas of some kind that hold in a year; the others aren't tested. */
export const heldInYear = (chart: Chart, year: number, belongs: Belongs): FormulaItem[] =>
  heldItems(baseIn(chart, year, {}), groupsOf(belongs));

type Suits = (formula: FormulaText) => boolean;

/** What a ranking looks at: the formulas of its theme, and those by which a decade presses on a year. */
interface Asked {
  theme: readonly RuleGroup[];
  pressing: readonly RuleGroup[];
}

function askedOf(theme: Theme, suits: Suits): Asked {
  const groups = ruleGroups().filter(({ rules: [rule] }) => suits(rule));
  return {
    theme: groups.filter(({ rules: [rule] }) => theme.f(rule)),
    pressing: groups.filter(({ rules: [rule] }) => writesDecadeToYear(rule.r)),
  };
}

function rankYear(chart: Chart, year: number, asked: Asked, options: BaseOptions): YearRank {
  const B = baseIn(chart, year, options);
  const items = heldItems(B, asked.theme);
  const da = once(() => daFlow({ items: heldItems(B, asked.pressing) }).map(({ n }) => n));
  const named = (grade: Grade) => items.filter(({ w }) => w === grade).map(({ n }) => n);
  const good = named('吉');
  const bad = named('凶');
  const neutral = named('象');
  return {
    year,
    ganzhi: ZW.liunian(chart, year).ganzhi,
    branch: B.anchor.流,
    dx: B.anchor.大,
    score: good.length - bad.length,
    ji: good.length,
    xiong: bad.length,
    xiang: neutral.length,
    hit: items.length,
    total: asked.theme.length,
    good: good.slice(0, 3),
    bad: bad.slice(0, 3),
    // Few who rank a whole life ask for it.
    get da() {
      return da();
    },
  };
}

export interface RankOptions {
  theme?: string | undefined;
  years?: readonly number[] | undefined;
  daxianBranch?: number | null | undefined;
  /** The formulas to rank by; all of them when left out. */
  suits?: Suits | undefined;
}

/** The years for a question, best first. A year that can't be evaluated is left out. */
export function rank(
  chart: Chart,
  { theme, years = [], daxianBranch, suits = () => true }: RankOptions = {},
): YearRank[] {
  const asked = askedOf(themeOf(theme), suits);
  const rows = years.flatMap((year) => {
    try {
      return [rankYear(chart, year, asked, { daxianBranch })];
    } catch {
      return [];
    }
  });
  return rows.sort((a, b) => b.score - a.score || b.ji - a.ji || b.hit - a.hit || a.year - b.year);
}

export type Tier = '靠前' | '居中' | '靠后';

/** By place alone: a quarter at each end. */
export function tierAt(place: number, count: number): Tier {
  const cut = Math.max(1, Math.round(count / 4));
  if (place < cut) return '靠前';
  return place >= count - cut ? '靠后' : '居中';
}

export const daxianList = (chart: Chart): DecadeSpan[] =>
  chart.palaces
    .map(
      ({ branch, daxian: [from, to], name, ganzhi }): DecadeSpan => ({
        branch,
        range: [from, to],
        name,
        ganzhi,
      }),
    )
    .sort((a, b) => a.range[0] - b.range[0]);

export function yearsOfDaxian(chart: Chart, branch: number): number[] {
  const [from, to] = chart.palaces.find((palace) => palace.branch === branch)?.daxian ?? [1, 0];
  return Array.from({ length: to - from + 1 }, (_, i) => yearOfAge(chart, from + i));
}
