/*
 * Decides which formulas the card lists and turns them into rows, groups and counts, without
 * touching the page or the state. listedRules comes first and narrows by category, layer and view,
 * or lets every rule through while a query stands. formulaList then matches the query against that
 * list and builds the groups, so it can be run again on the same list as the query changes.
 * tallyOf works on the full result instead, which keeps the filter counts independent of the
 * query.
 */
import { shownName } from '../../../core/safety.ts';
import type {
  FocusBranches,
  FormulaHit,
  FormulaItem,
  FormulaResult,
  Grade,
  Layer,
} from '../../../formula/index.ts';
import type { FormulaChoice } from '../../shared/state.ts';
import { hasPlaces } from '../shared/locate.ts';
import { expandQ } from './synonyms.ts';

/** Which formulas the card lists, and what each of them says. */

export const LVN = { 本: '本命', 大: '大限', 流: '流年' } satisfies Record<Layer, string>;

export interface HitLine {
  lv: Layer;
  text: string;
  /** The palaces to mark on the chart. */
  focus: FocusBranches;
}

export interface RuleRow {
  grade: Grade;
  name: string;
  text: string;
  /** Holds in the layer that the list is narrowed to. */
  visible: boolean;
  hits: HitLine[];
  /**
   * Null for a rule without another reading. The hit inside is null when none of its places can be
   * marked.
   */
  second: { badge: string; text: string; holds: boolean; hit: HitLine | null } | null;
  twin: string;
  alts: { name: string; text: string }[];
}

export interface RuleGroup {
  title: string;
  count: string;
  rows: RuleRow[];
}

/**
 * With 全部 a hit in any layer will do; otherwise the chosen layer must be among those of the hit.
 */
const isVisible = ({ hit, lvs }: FormulaItem, lv: FormulaChoice['fxLv']): boolean =>
  hit && (lv === '全部' || lvs.includes(lv));

const lineOf = ({ lv, text, f }: Pick<FormulaHit, 'lv' | 'text' | 'f'>): HitLine => ({ lv, text, focus: f });

function secondReading({ sw }: FormulaItem): RuleRow['second'] {
  if (!sw) return null;
  // Joins all findings with their layer in front, as in 〔大限〕…；〔流年〕….
  const found = sw.texts.map(({ lv, text }) => `〔${LVN[lv]}〕${text}`).join('；');
  // The text gives every finding, but only the first one with places to mark is offered for the
  // chart.
  return {
    badge: `改读${sw.to}`,
    text: sw.ok ? `同论命中：${found}` : `同论未见出象（本条按原式「${sw.from}」计）`,
    holds: sw.ok,
    hit: sw.texts.map(lineOf).find(({ focus }) => hasPlaces(focus)) ?? null,
  };
}

/**
 * A hit can belong to several layers, so it is chosen by lvs although its line is labelled with
 * the single lv. Names pass through shownName, and an empty twin stays empty.
 */
const rowOf = (item: FormulaItem, lv: FormulaChoice['fxLv']): RuleRow => ({
  grade: item.w,
  name: shownName(item.n),
  text: item.rawX,
  visible: isVisible(item, lv),
  hits: item.hits.filter(({ lvs }) => lv === '全部' || lvs.includes(lv)).map(lineOf),
  second: secondReading(item),
  twin: item.twin && shownName(item.twin),
  alts: item.alts.map(({ n, rawX: x }) => ({ name: shownName(n), text: x })),
});

/** Only the rules that match are shown, but each group counts all that it holds. */
function groupsOf(
  items: readonly FormulaItem[],
  lv: FormulaChoice['fxLv'],
  matches: (item: FormulaItem) => boolean,
): RuleGroup[] {
  const groups = new Map<string, FormulaItem[]>();
  for (const item of items) {
    // The category is part of the key, so that equal subheadings in two categories stay apart.
    const key = `${item.cat}|${item.sub}`;
    groups.set(key, [...(groups.get(key) ?? []), item]);
  }
  // A Map keeps the order of insertion, so groups appear in the order in which their first rule is
  // listed.
  return [...groups.values()]
    .map((own) => {
      const rows = own.filter(matches).map((item) => rowOf(item, lv));
      // The count is taken from the whole group: if 2 of 5 rules hold and the query matches one,
      // it still reads '2 / 5'. Rows that hold come first, and within both halves the order of the
      // list is kept.
      return {
        title: own[0]?.sub ?? '',
        count: `${own.filter((item) => isVisible(item, lv)).length} / ${own.length}`,
        rows: [...rows.filter(({ visible }) => visible), ...rows.filter(({ visible }) => !visible)],
      };
    })
    .filter(({ rows }) => rows.length > 0);
}

/** All that a rule says, to search in. */
const searchText = ({ n, rawX, sub, t, hits, alts }: FormulaItem): string =>
  [n, rawX, sub, t, ...hits.map(({ text }) => text), ...alts.flatMap((alt) => [alt.n, alt.rawX])]
    .join(' ')
    .toLowerCase();

export interface FormulaList {
  groups: RuleGroup[];
  /** Beside the search box. */
  counter: string;
}

/** What the card lists; while a query stands that is every rule, whatever the list is narrowed to. */
export const listedRules = (
  { items }: FormulaResult,
  { fxQ, fxLv, fxCat, fxView }: FormulaChoice,
): readonly FormulaItem[] =>
  fxQ.trim()
    ? items
    : items.filter(
        (item) => (fxCat === '全部' || item.cat === fxCat) && (fxView === 'all' || isVisible(item, fxLv)),
      );

export function formulaList(
  listed: readonly FormulaItem[],
  { fxQ, fxLv }: Pick<FormulaChoice, 'fxQ' | 'fxLv'>,
): FormulaList {
  // Lowercased like searchText, without which Latin letters would miss each other.
  const terms = expandQ(fxQ.trim().toLowerCase());
  if (terms.length === 0) return { groups: groupsOf(listed, fxLv, () => true), counter: '' };

  // One matching term is enough, so synonyms widen the result.
  const groups = groupsOf(listed, fxLv, (item) => {
    const text = searchText(item);
    return terms.some((term) => text.includes(term));
  });
  const found = groups.flatMap(({ rows }) => rows);
  const hits = found.filter(({ visible }) => visible).length;
  // Five matches of which two hold, found with several terms, give 匹配 5 式, 命中 2 and （含同义）. With no
  // hits the second part is the number 0 and is filtered out.
  const counter = [`匹配 ${found.length} 式`, hits && `命中 ${hits}`, terms.length > 1 && '（含同义）'];
  return { groups, counter: counter.filter(Boolean).join('\u3000') };
}

export interface Tally {
  /** Hits by layer, and by category with the number of its rules. */
  layers: { lv: FormulaChoice['fxLv']; text: string; count: number }[];
  cats: { cat: FormulaChoice['fxCat']; text: string }[];
  /** Of the chosen category. */
  visible: number;
  rules: number;
}

export function tallyOf({ items, tally }: FormulaResult, { fxLv, fxCat }: FormulaChoice): Tally {
  // Only the layer is applied here; the category follows in inCat, so that every category can show
  // its own number.
  const visible = items.filter((item) => isVisible(item, fxLv));
  const inCat = (list: readonly FormulaItem[], cat: FormulaChoice['fxCat']) =>
    cat === '全部' ? list.length : list.filter((item) => item.cat === cat).length;
  // The layer counts come from the evaluation and ignore the chosen category. A category reads
  // like 健康3/20: 3 rules that hold in the chosen layer, out of 20 in all.
  return {
    layers: [
      { lv: '全部', text: '全部', count: tally.hit },
      ...(['本', '大', '流'] as const).map((lv) => ({ lv, text: LVN[lv], count: tally.lv[lv] })),
    ],
    cats: [
      { cat: '全部', text: `全部${visible.length}` },
      ...tally.cats.map(({ name, total }) => ({
        cat: name,
        text: `${name}${inCat(visible, name)}/${total}`,
      })),
    ],
    visible: inCat(visible, fxCat),
    rules: inCat(items, fxCat),
  };
}
