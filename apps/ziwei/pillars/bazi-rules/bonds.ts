/** The combinations and clashes among stems and branches, in words. */
import { type BranchGroup, GANHE, LIUHE, SANHE, SANHUI } from '../../core/combinations.ts';
import { GAN, ZHI } from '../../core/ganzhi.ts';
import { opposite } from '../../core/palaces.ts';
import type { Branch, Stem } from '../../core/types.ts';

/** One text for every two places whose branches clash. */
export const chongPairs = (zhis: readonly Branch[]): string[] =>
  zhis.flatMap((a, i) =>
    zhis
      .slice(i + 1)
      .filter((b) => b === opposite(a))
      .map((b) => `${ZHI[a]}${ZHI[b]}冲`),
  );

/**
 * The names stand in the order of the table, not in that of the chart.
 */
const ganheText = ({ pair: [a, b], wx }: (typeof GANHE)[number]) => `${GAN[a]}${GAN[b]}合${wx}`;

/**
 * A pair is told once, however often its stems occur: 甲己甲丙 gives 甲己合土 a single time.
 */
export const findGanhe = (gans: readonly Stem[]): string[] =>
  GANHE.filter(({ pair }) => pair.every((gan) => gans.includes(gan))).map(ganheText);

/** Only what the one stem itself combines with. */
export const ganheWith = (one: Stem, gans: readonly Stem[]): string[] =>
  GANHE.filter(({ pair: [a, b] }) => (a === one && gans.includes(b)) || (b === one && gans.includes(a))).map(
    ganheText,
  );

/**
 * The two branches may stand anywhere in the list; they need not be neighbours.
 */
export const findLiuhe = (zhis: readonly Branch[]): string[] =>
  LIUHE.filter((pair) => pair.every((zhi) => zhis.includes(zhi))).map(([a, b]) => `${ZHI[a]}${ZHI[b]}合`);

/**
 * A group counts only when all three of its branches are there; two of them give nothing. 亥子丑寅
 * holds 亥子丑 and yields 亥子丑会水方.
 */
export function findSanhe(zhis: readonly Branch[]): string[] {
  const complete = (groups: readonly BranchGroup[], verb: string, whole: string) =>
    groups
      .filter((group) => group.zhis.every((zhi) => zhis.includes(zhi)))
      .map((group) => `${group.zhis.map((zhi) => ZHI[zhi]).join('')}${verb}${group.wx}${whole}`);
  // The 合 groups come before the 会 groups, and one chart can have both.
  return [...complete(SANHE, '合', '局'), ...complete(SANHUI, '会', '方')];
}
