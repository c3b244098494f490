/** The formulas on love, and which kind of attraction each speaks of. */

import type { FormulaItem, FormulaResult } from '../../formula/index.ts';

export type PeachKind = 'third' | 'married' | 'young' | 'plain';

/** In the order in which a kind is preferred, and told. */
export const PEACH_KINDS: readonly PeachKind[] = ['third', 'married', 'young', 'plain'];

const PEACH_SUB = ['桃花·姻缘', '感情外缘', '结婚·分离'];

const THIRD = /第三方|三角|外缘|移情|配偶去爱|你爱两个|他爱你|离了|奉子/;
const PARTNER_AND_CHILD = /夫[^。]{0,8}子|子[^。]{0,8}夫/;

export function peachKind({ n, rawX }: Pick<FormulaItem, 'n' | 'rawX'>): PeachKind {
  const told = `${n} ${rawX}`;
  if (PARTNER_AND_CHILD.test(told) || THIRD.test(told)) return 'third';
  if (told.includes('田')) return 'married';
  return told.includes('子') ? 'young' : 'plain';
}

/** What holds on love, each formula in the most passing layer that it reaches. */
export function lovePool(result: Pick<FormulaResult, 'items'> | null | undefined) {
  const pool =
    result?.items.filter(({ cat, sub, hit }) => hit && cat === '感情' && PEACH_SUB.includes(sub)) ?? [];
  const isOfYear = ({ lvs }: FormulaItem) => lvs.includes('流');
  const isOfDecade = (item: FormulaItem) => item.lvs.includes('大') && !isOfYear(item);
  return {
    year: pool.filter(isOfYear),
    decade: pool.filter(isOfDecade),
    natal: pool.filter((item) => !isOfYear(item) && !isOfDecade(item)),
  };
}

export type ByKind = Readonly<Record<PeachKind, readonly FormulaItem[]>>;

const WEIGHT = { third: 1.5, married: 1, young: 1, plain: 1 } satisfies Record<PeachKind, number>;

/** The kind that most of the year's formulas speak of; of equals the earlier one. */
export function mainKindOf(byKind: ByKind): PeachKind | null {
  const weight = (kind: PeachKind) => byKind[kind].length * WEIGHT[kind];
  const [first] = PEACH_KINDS.filter((kind) => byKind[kind].length > 0).toSorted(
    (a, b) => weight(b) - weight(a),
  );
  return first ?? null;
}
