/** Which stems and branches combine. Branches clash (冲) with their opposite. */
import type { Branch, Element, Stem } from './types.ts';

/** Pairs of stems, and the element that they become: 甲己 乙庚 丙辛 丁壬 戊癸. */
export const GANHE: readonly { pair: readonly [Stem, Stem]; wx: Element }[] = [
  { pair: [0, 5], wx: '土' },
  { pair: [1, 6], wx: '金' },
  { pair: [2, 7], wx: '水' },
  { pair: [3, 8], wx: '木' },
  { pair: [4, 9], wx: '火' },
];

/** Pairs of branches: 子丑 寅亥 卯戌 辰酉 巳申 午未. */
export const LIUHE: readonly (readonly [Branch, Branch])[] = [
  [0, 1],
  [2, 11],
  [3, 10],
  [4, 9],
  [5, 8],
  [6, 7],
];

/** Three branches that gather one element; the middle one is its purest. */
export interface BranchGroup {
  zhis: readonly [Branch, Branch, Branch];
  wx: Element;
}

/** The triads: 申子辰 寅午戌 巳酉丑 亥卯未. */
export const SANHE: readonly BranchGroup[] = [
  { zhis: [8, 0, 4], wx: '水' },
  { zhis: [2, 6, 10], wx: '火' },
  { zhis: [5, 9, 1], wx: '金' },
  { zhis: [11, 3, 7], wx: '木' },
];

/** The seasons: 寅卯辰 巳午未 申酉戌 亥子丑. */
export const SANHUI: readonly BranchGroup[] = [
  { zhis: [2, 3, 4], wx: '木' },
  { zhis: [5, 6, 7], wx: '火' },
  { zhis: [8, 9, 10], wx: '金' },
  { zhis: [11, 0, 1], wx: '水' },
];
