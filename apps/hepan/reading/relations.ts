/** How stems, branches and elements of two people stand to each other. */
import { type BranchGroup, LIUHE, SANHE } from '../../ziwei/core/combinations.ts';
import type { Branch, Gender } from '../../ziwei/core/types.ts';
import { CONTROLLED, CONTROLLER, type ElementIndex, elementAt } from '../../ziwei/core/wuxing.ts';
import type { PairPerson } from './types.ts';

export const inPair = (a: Branch, b: Branch, pairs: readonly (readonly [Branch, Branch])[]): boolean =>
  pairs.some(([x, y]) => (a === x && b === y) || (a === y && b === x));

/** A branch is in one group with itself. */
export const inGroup = (a: Branch, b: Branch, groups: readonly BranchGroup[]): boolean =>
  groups.some(({ zhis }) => zhis.includes(a) && zhis.includes(b));

export const combine = (a: Branch, b: Branch): boolean => inPair(a, b, LIUHE) || inGroup(a, b, SANHE);

export const SPOUSE_STAR = { m: '财星', f: '官杀' } satisfies Record<Gender, string>;

/** A man's partner is the element that his day master controls, a woman's the one that controls hers. */
export const spouseElement = ({ gender, bz }: PairPerson): ElementIndex =>
  elementAt(bz.dayMaster.wx, gender === 'm' ? CONTROLLED : CONTROLLER);

export const dayBranch = ({ bz }: PairPerson): Branch => bz.pillars[2].zhi;
