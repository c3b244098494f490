/** What the formulas say has happened: a landing only tells where something moves. */

import { shownName } from '../../core/safety.ts';
import { entryOf } from '../../core/table.ts';
import type { FormulaItem, FormulaResult, Grade, Layer } from '../../formula/index.ts';
import type { Depth } from './layers.ts';
import type { YunKey } from './topics.ts';

export interface FxAlert {
  w: Grade;
  n: string;
  x: string;
  sub: string;
  /** The layers in which it holds: 大·流. */
  lv: string;
}

type Test = (item: FormulaItem) => boolean;

const CONFLICT = '矛盾关系';

/**
 * Sorts formulas into topics by category, then by subcategory or name. The tests overlap on
 * purpose of use: a 合伙 formula whose sub has 盈亏 shows under 合伙 and also under 财运, and 考运 takes a
 * part of 学业.
 */
const YUN_FX: Readonly<Record<YunKey, Test>> = {
  感情: ({ cat, n }) => cat === '感情' || (cat === '特殊' && n.startsWith('夫·矛盾')),
  事业: ({ cat, n }) => cat === '事业' || (cat === '特殊' && n.startsWith('大官自冲')),
  财运: ({ cat, sub, n }) =>
    cat === '动产' ||
    (cat === '事业' && sub === '行运赚钱') ||
    (cat === '不动产' && sub.includes('投资')) ||
    (cat === '合伙' && sub.includes('盈亏')) ||
    (cat === '开店' && /赚钱|亏钱/.test(sub)) ||
    (cat === '特殊' && /^(?:财·矛盾|大运自冲)/.test(n)),
  合伙: ({ cat }) => cat === '合伙',
  开店: ({ cat }) => cat === '开店',
  朋友: ({ cat, sub, n }) => n.includes('奴') || (cat === '六亲' && sub.includes('是非')),
  子女: ({ n }) => n.startsWith('子') || n.includes('子女'),
  学业: ({ cat }) => cat === '学业',
  考运: ({ cat, sub, n }) => cat === '学业' && (sub + n).includes('考'),
  健康: ({ cat }) => cat === '健康' || cat === '灾厄',
  田宅: ({ cat }) => cat === '不动产',
  出外: ({ cat, sub }) => cat === '出外' || (cat === '事业' && sub === '出外·奔波'),
  父母: ({ cat, sub }) => cat === '六亲' && sub.includes('父母'),
  双亲: ({ cat, sub }) => cat === '六亲' && sub.includes('父母'),
  自身: ({ cat, sub }) => cat === '性格' && /人生策略|情绪/.test(sub),
  福德: ({ cat, sub }) => cat === '性格' && sub.includes('情绪'),
};

/** Money speaks of several matters in turn, so that one of them doesn't take all the room. */
const MONEY_TURNS: readonly { most: number; takes: Test }[] = [
  { most: 1, takes: ({ sub }) => sub === '行运赚钱' },
  { most: 1, takes: ({ sub }) => sub === '投资·获利' },
  { most: 2, takes: ({ sub, w }) => sub === '投资·损财' && w === '凶' },
  { most: 1, takes: ({ sub, w }) => sub === '投资·损财' && w !== '凶' },
  { most: 1, takes: ({ cat }) => cat === '不动产' },
  { most: 1, takes: ({ cat }) => cat === '合伙' || cat === '开店' },
  { most: 1, takes: ({ sub }) => sub === '购物·旅游' },
];

const MOST = 4;
/**
 * The turns above can yield up to 8 items together, so when many are filled the later ones fall
 * away here.
 */
const MOST_ON_MONEY = 5;

/** Formulas know no layer finer than the year. */
export const layerOf = (depth: Depth): Layer => (depth === 'dx' ? '大' : '流');

/**
 * The text shown is rawX, not the item's own x, and the name goes through shownName.
 */
export const alertOf = ({ w, n, rawX: x, sub, lvs }: FormulaItem): FxAlert => ({
  w,
  n: shownName(n),
  x,
  sub,
  lv: lvs.join('·'),
});

/** A formula on two things that pull apart always gets a seat, the last one. */
function withConflict(seated: readonly FormulaItem[], all: readonly FormulaItem[]): FormulaItem[] {
  // The conflict replaces the last seated item and never lengthens the list: seats [a, b] become
  // [a, 财·矛盾]. If a conflict is seated already, nothing moves.
  const conflict = all.find(({ sub }) => sub === CONFLICT);
  if (!conflict || seated.some(({ sub }) => sub === CONFLICT)) return [...seated];
  return [...seated.slice(0, -1), conflict];
}

function onMoney(items: readonly FormulaItem[]): FormulaItem[] {
  // The order of the turns sets the order of the result; within a turn the incoming order holds,
  // so the list should arrive sorted. An item that fits two turns, such as a 不动产 one with sub
  // 投资·获利, is kept once by the Set.
  const taken = MONEY_TURNS.flatMap(({ most, takes }) => items.filter(takes).slice(0, most));
  return [...new Set(taken)].slice(0, MOST_ON_MONEY);
}

export function fxAlerts(
  result: Pick<FormulaResult, 'items'> | null | undefined,
  topic: string,
  depth: Depth = 'ln',
): FxAlert[] {
  // If the lookup finds no test for the topic, the optional call below gives undefined, the filter
  // drops every item and the result is empty.
  const belongs = entryOf(YUN_FX, topic);
  const holding = (result?.items ?? []).filter(
    (item) => item.hit && item.lvs.includes(layerOf(depth)) && belongs?.(item),
  );
  // Duplicates are judged by the shown name, so two formulas that read alike to the user count as
  // one. The first in the result's order stays, whatever the grade of the later one.
  const names = holding.map(({ n }) => shownName(n));
  const once = holding.filter((_, i) => names.indexOf(names[i] ?? '') === i);
  // Two filters keep the incoming order within each half: a吉 b凶 c象 d凶 becomes b d a c.
  const sorted = [...once.filter(({ w }) => w === '凶'), ...once.filter(({ w }) => w !== '凶')];
  const ofMoney = topic === '财运' ? onMoney(sorted) : [];
  // When no money turn takes anything, 财运 falls back to the general first four. The conflict is
  // looked up in the whole sorted list, so one that missed a seat is still found.
  const seated = withConflict(ofMoney.length > 0 ? ofMoney : sorted.slice(0, MOST), sorted);
  return seated.map(alertOf);
}
