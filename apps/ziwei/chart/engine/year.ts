import { branchOf, GAN, jiaziIndex, stemOf, ZHI } from '../../core/ganzhi.ts';
import type { Branch, Stem } from '../../core/types.ts';

/** What a year's stem and branch settle for the whole chart. */

export const yearStem = (year: number): Stem => stemOf(year - 4);
export const yearBranch = (year: number): Branch => branchOf(year - 4);

export const pairText = (gan: Stem, zhi: Branch): string => GAN[gan] + ZHI[zhi];

/** 0 for 寅午戌, 1 for 申子辰, 2 for 巳酉丑, 3 for 亥卯未. */
export function sanheGroup(branch: Branch): 0 | 1 | 2 | 3 {
  if (branch === 2 || branch === 6 || branch === 10) return 0;
  if (branch === 8 || branch === 0 || branch === 4) return 1;
  if (branch === 5 || branch === 9 || branch === 1) return 2;
  return 3;
}

/** Of the two branches that the year's ten-day cycle leaves out, the one of the stem's parity. */
export function xunkong(yearGan: Stem, yearZhi: Branch): Branch {
  const index = jiaziIndex(yearGan, yearZhi);
  const cycleStart = index - (index % 10);
  return branchOf(cycleStart + 10 + (yearGan % 2));
}
