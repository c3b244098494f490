/*
 * Turns evaluated formulas into display items for one layer and sorts them into life themes.
 * itemsOfLevel picks the hits that touch the layer, cleans their texts into rows, writes the
 * clauses out with clausesOf and files each item with themeOf; groupThemes then splits such a list
 * by that theme. The evaluated result is only read: items, rows and layer lists are built anew.
 */
import { ROLES } from '../../core/palaces.ts';
import type { Role } from '../../core/types.ts';
import type { FormulaHit, FormulaItem, FormulaResult, Grade, Layer } from '../../formula/index.ts';
import { LV_NAME, ROLE_FULL } from '../../formula/roles.ts';
import { THEME_DEF, type ThemeKey, themeOf } from './themes.ts';

/** The formulas that hold in one layer, with their clauses in words, grouped by life theme. */

export interface OverviewRow {
  lv: Layer;
  lvs: Layer[];
  text: string;
}

export interface OverviewItem extends Pick<FormulaItem, 'n' | 'cat' | 'sub' | 'w'> {
  x: string;
  hua: string[];
  raw: string;
  rows: OverviewRow[];
  theme: ThemeKey;
}

export interface ThemeGroup {
  k: ThemeKey;
  tip: string;
  items: OverviewItem[];
}

const ANY_ROLE = ROLES.join('');
// The branch 子 is no palace.
const WORDS = new RegExp(
  `星@(?<holders>[^:：]+)[:：](?<stars>[^&\\s]+)|@支.|(?<layer>[本大流])?(?<role>[${ANY_ROLE}])`,
  'g',
);

type Parts = Readonly<Partial<Record<'holders' | 'stars' | 'role', string>>> & { layer?: Layer };

function wordOf(written: string, { holders, stars, layer, role }: Parts): string {
  // Holders such as 命迁疾 go through prettyClause again and become 命宫迁移疾厄. replace collects all
  // matches before it calls the replacer, so this inner use of the same global pattern leaves the
  // outer one undisturbed.
  if (holders) return `${prettyClause(holders)}有${stars}`;
  return role ? (layer ? LV_NAME[layer] : '') + ROLE_FULL[role as Role] : written;
}

/** 大官冲流官 is 大限官禄冲流年官禄; the transformations stay as they are written. */
export const prettyClause = (clause: string): string =>
  clause
    .trim()
    .replace(WORDS, (written: string, ...rest) => wordOf(written, rest.at(-1) as Parts))
    // A layer may have been written out as well as marked.
    .replace(/(本命|大限|流年)\1/g, '$1');

/**
 * An item with an empty key is read by its name instead.
 */
export const clausesOf = ({ key, n }: Pick<FormulaItem, 'key' | 'n'>): string[] =>
  (key || n)
    .split('&')
    .map(prettyClause)
    .filter((clause) => clause !== '');

/**
 * Spaces shrink before empty brackets go, so the space on either side of a removed pair remains: 甲
 * （ ） 乙 ends up with two spaces between 甲 and 乙.
 */
const cleaned = (text: string): string =>
  text
    .replace(/\s+/g, ' ')
    .replace(/[（(]\s*[）)]/g, '')
    .trim();

function rowsOf(hits: readonly FormulaHit[]): OverviewRow[] {
  // Keyed by the cleaned text: a repeated text keeps the lv and lvs of its first hit, and the rows
  // keep the order of the hits.
  const rows = new Map<string, OverviewRow>();
  for (const { lv, lvs, text } of hits) {
    const said = cleaned(text);
    if (said && !rows.has(said)) rows.set(said, { lv, lvs: [...lvs], text: said });
  }
  return [...rows.values()];
}

const GRADES: readonly Grade[] = ['吉', '凶', '象'];

/** A formula that joins two layers stands in both. */
export function itemsOfLevel(
  result: Pick<FormulaResult, 'items'> | null | undefined,
  layer: Layer,
): OverviewItem[] {
  const items = (result?.items ?? []).flatMap((item): OverviewItem[] => {
    const hits = item.hits.filter(({ lvs }) => lvs.includes(layer));
    if (hits.length === 0) return [];
    const { n, cat, sub, w, rawX: x, key } = item;
    return [{ n, cat, sub, w, x, hua: clausesOf(item), raw: key, rows: rowsOf(hits), theme: themeOf(item) }];
  });
  // The sort is stable, so items of one grade stay in the order of the result.
  return items.sort((a, b) => GRADES.indexOf(a.w) - GRADES.indexOf(b.w));
}

/**
 * Copies the item and its rows, but hua and each row's lvs stay shared with the original.
 */
const copyOf = (item: OverviewItem): OverviewItem => ({
  ...item,
  rows: item.rows.map((row) => ({ ...row })),
});

export const groupThemes = (items: readonly OverviewItem[]): ThemeGroup[] =>
  THEME_DEF.map(({ k, tip }) => ({
    k,
    tip,
    items: items.filter(({ theme }) => theme === k).map(copyOf),
  })).filter((group) => group.items.length > 0);
