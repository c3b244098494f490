/*
 * Shapes the formula results into grouped rows for the card and counts them for its controls.
 * formulaList takes one of two paths: without search terms it filters by category, layer and view,
 * and with terms it looks through the text of each item instead. Both paths end in groupsOf, which
 * builds the rows through rowOf. isVisible is the common test for a hit in the chosen layer, so
 * the order of rows, the counters and the tally rest on the same rule.
 */
import { shownName } from '../../../core/safety.ts';
import type { FocusBranches, FormulaItem, FormulaResult, Grade, Layer } from '../../../formula/index.ts';
import type { FormulaChoice } from '../../state.ts';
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
  /**
   * Narrowed to the chosen layer by each hit's own lvs; 全部 keeps them all.
   */
  hits: HitLine[];
  second: { badge: string; text: string; focus: FocusBranches | null } | null;
  twin: string;
  alts: { name: string; text: string }[];
}

export interface RuleGroup {
  title: string;
  count: string;
  rows: RuleRow[];
}

/**
 * One palace on either side is enough; with both lists empty there is nothing to mark.
 */
export const hasPlaces = ({ s, d }: FocusBranches): boolean => s.length + d.length > 0;

/**
 * The rule must hit at all and, unless 全部 is chosen, hit in that layer: with lvs of 本 and 大 it is
 * visible for 大 but not for 流.
 */
const isVisible = ({ hit, lvs }: FormulaItem, lv: FormulaChoice['fxLv']): boolean =>
  hit && (lv === '全部' || lvs.includes(lv));

/**
 * Null when the item has no sw. If sw is not ok, the text says that the form named in sw.from is
 * the one counted. The focus comes from the first text that has palaces, so an earlier one without
 * them doesn't keep the line from being tapped.
 */
function secondReading({ sw }: FormulaItem): RuleRow['second'] {
  if (!sw) return null;
  const found = sw.texts.map(({ lv, text }) => `〔${LVN[lv]}〕${text}`).join('；');
  return {
    badge: `改读${sw.to}`,
    text: sw.ok ? `同论命中：${found}` : `同论未见出象（本条按原式「${sw.from}」计）`,
    focus: sw.texts.find(({ f }) => hasPlaces(f))?.f ?? null,
  };
}

const rowOf = (item: FormulaItem, lv: FormulaChoice['fxLv']): RuleRow => ({
  grade: item.w,
  name: shownName(item.n),
  text: item.rawX,
  visible: isVisible(item, lv),
  hits: item.hits
    .filter(({ lvs }) => lv === '全部' || lvs.includes(lv))
    .map((hit) => ({ lv: hit.lv, text: hit.text, focus: hit.f })),
  second: secondReading(item),
  twin: item.twin && shownName(item.twin),
  alts: item.alts.map(({ n, rawX: x }) => ({ name: shownName(n), text: x })),
});

/**
 * Category and sub form the key together, so equal subs of two categories stay apart. A Map keeps
 * the order of insertion, so a group stands where its first item came up.
 */
function groupsOf(items: readonly FormulaItem[], lv: FormulaChoice['fxLv']): RuleGroup[] {
  const groups = new Map<string, FormulaItem[]>();
  for (const item of items) {
    const key = `${item.cat}|${item.sub}`;
    groups.set(key, [...(groups.get(key) ?? []), item]);
  }
  return [...groups.values()].map((own) => {
    const rows = own.map((item) => rowOf(item, lv));
    // Visible rows move to the front and both parts keep their order: if the second and fourth of
    // five are visible, the result is 2, 4, 1, 3, 5 with the count 2 / 5.
    const visible = rows.filter((row) => row.visible);
    return {
      title: own[0]?.sub ?? '',
      count: `${visible.length} / ${rows.length}`,
      rows: [...visible, ...rows.filter((row) => !row.visible)],
    };
  });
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
  /** Why the list is empty. */
  empty: string;
}

const NO_MATCH = '没有匹配的公式，换个说法试试（例：破财、换工作、考运、买房）。';
const NO_HIT = '此盘在本层未见命中此类的公式，可点上方「显示未命中」看整套规则。';

/** A search goes through every rule, whatever the list is narrowed to. */
export function formulaList(
  { items }: FormulaResult,
  { fxQ, fxLv, fxCat, fxView }: FormulaChoice,
): FormulaList {
  // The query is lowercased because searchText is, and includes tells the cases apart.
  const terms = expandQ(fxQ.trim().toLowerCase());
  if (terms.length === 0) {
    // The view all lets rules through that don't hit, but the category still narrows them. Such
    // rows end up behind the visible ones of their group.
    const listed = items.filter(
      (item) => (fxCat === '全部' || item.cat === fxCat) && (fxView === 'all' || isVisible(item, fxLv)),
    );
    return { groups: groupsOf(listed, fxLv), counter: '', empty: listed.length ? '' : NO_HIT };
  }
  // One matching term is enough, so further terms can only add finds.
  const found = items.filter((item) => {
    const text = searchText(item);
    return terms.some((term) => text.includes(term));
  });
  const hits = found.filter((item) => isVisible(item, fxLv)).length;
  // A count of zero hits or a single term gives a falsy entry, which the filter below drops. Five
  // finds, two hits and three terms read 匹配 5 式, 命中 2 and （含同义）; with no hits the middle part is
  // left out.
  const counter = [`匹配 ${found.length} 式`, hits && `命中 ${hits}`, terms.length > 1 && '（含同义）'];
  return {
    groups: groupsOf(found, fxLv),
    counter: counter.filter(Boolean).join('\u3000'),
    empty: found.length ? '' : NO_MATCH,
  };
}

export interface Tally {
  /** Hits by layer, and by category with the number of its rules. */
  layers: { lv: FormulaChoice['fxLv']; text: string; count: number }[];
  cats: { cat: FormulaChoice['fxCat']; text: string }[];
  /** Of the chosen category. */
  visible: number;
  rules: number;
}

/**
 * The layer counts come from the result's own tally and don't move with the chosen layer. The
 * category texts do: three visible rules out of twelve read 3/12, where the second number is the
 * total from the tally.
 */
export function tallyOf({ items, tally }: FormulaResult, { fxLv, fxCat }: FormulaChoice): Tally {
  const visible = items.filter((item) => isVisible(item, fxLv));
  // Used for the visible items and for all of them, so visible and rules are counted by the same
  // test and visible can't exceed rules.
  const inCat = (list: readonly FormulaItem[], cat: FormulaChoice['fxCat']) =>
    cat === '全部' ? list.length : list.filter((item) => item.cat === cat).length;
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
