import { jiaziIndex } from '../../core/ganzhi.ts';
import type { Branch, Bureau, Stem } from '../../core/types.ts';

/** The bureau: the element that sounds in the life palace's stem and branch. */

export const JU_NAME: Readonly<Record<Bureau, string>> = {
  2: '水二局',
  3: '木三局',
  4: '金四局',
  5: '土五局',
  6: '火六局',
};

/** One number for each pair of the cycle of sixty: 甲子乙丑, 丙寅丁卯 … 壬戌癸亥. */
export const NAYIN_JU: readonly Bureau[] = [
  4, 6, 3, 5, 4, 6, 2, 5, 4, 3, 2, 5, 6, 3, 2, 4, 6, 3, 5, 4, 6, 2, 5, 4, 3, 2, 5, 6, 3, 2,
];

export const bureauOf = (gan: Stem, zhi: Branch): Bureau =>
  NAYIN_JU[Math.floor(jiaziIndex(gan, zhi) / 2)] as Bureau;
