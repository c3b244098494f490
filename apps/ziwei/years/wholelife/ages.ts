/** Lines for readers who are young or old: which are told, and in which words. */

import { isSafetyAdvice } from '../../core/safety.ts';
import type { Role } from '../../core/types.ts';
import { ZWPX } from '../../flights/palhua/index.ts';
import type { LineFormula, WholeLifeLine } from './types.ts';

const COMES_OF_AGE = 18;
/** Childbirth and violence are kept from anyone younger. */
const GROWN = 20;
/** A spouse may be gone. */
const OLD = 76;

/** What a palace stands for outside the middle of life, by the first and last nominal age. */
const OTHER_WORDS: readonly (readonly [from: number, to: number, words: Partial<Record<Role, string>>])[] = [
  [0, 17, { 财: '零花钱', 奴: '同学', 官: '课业' }],
  [18, 22, { 子: '小辈' }],
  [61, Number.POSITIVE_INFINITY, { 子: '孩子', 奴: '老朋友', 官: '手头的活' }],
];

export const roleWordAt = (role: Role, age: number): string | undefined =>
  OTHER_WORDS.find(([from, to]) => from <= age && age <= to)?.[2][role];

/** Before 18 a decade says nothing from or to the palaces of spouse and children. */
export function isToldOfDecade(role: Role, age: number): boolean {
  if (age < COMES_OF_AGE) return role !== '夫' && role !== '子';
  return age < OLD || role !== '夫';
}

export function formulasAt(
  formulas: readonly LineFormula[] | null,
  age: number,
): readonly LineFormula[] | null {
  if (age >= GROWN || !formulas) return formulas;
  const told = formulas.filter(({ n }) => !isSafetyAdvice(n));
  return told.length > 0 ? told : null;
}

const BIRTH_WORDS = /添丁|怀孕|生小孩|生育|临盆|保胎/;

export const ageSafe = (line: Pick<WholeLifeLine, 'plain'> | null | undefined, age: number): boolean =>
  Boolean(line) && (age >= GROWN || !BIRTH_WORDS.test(line?.plain ?? ''));

const ofChildren = ZWPX.PAL_HUA.子女;

/** Below 20 the palace of children speaks of classmates and younger siblings. */
const CHILD_PAL: readonly (readonly [adult: string, child: string])[] = [
  [ofChildren.禄, '同学、弟妹这边有好消息'],
  [ofChildren.权, '跟同学、弟妹相处你想管着，管得住也累'],
  [ofChildren.科, '同学、弟妹读书、考试上有好消息'],
  [ofChildren.忌入, '为同学、弟妹的事操心，心思都贴进去'],
  [ofChildren.忌冲, '同学、弟妹那边出事——生病、闯祸、闹脾气'],
  [ofChildren.权压, '同学、弟妹跟你较劲，谁也不服谁'],
  [ZWPX.SELF_SAY.子女, '同学、弟妹各玩各的，不爱被管'],
];

const ADULT_SAY: readonly (readonly [adult: RegExp, minor: string])[] = [
  [/另一半|对象/g, '喜欢的人'],
  [/结婚|婚姻/g, '定下来'],
  [/客诉、争执、文件上/g, '同学间的争执、功课'],
  [/客诉|争执、文件上|文件上/g, '功课'],
  [/上司|客户/g, '老师'],
  [/房贷/g, '家里买房'],
  [/工作带财|工作本身/g, '课业'],
];

/** The line in a young person's words. */
export function childSay<Line extends Pick<WholeLifeLine, 'plain'>>(line: Line, age: number): Line {
  if (age >= GROWN) return line;
  let plain = line.plain;
  for (const [adult, child] of CHILD_PAL) plain = plain.replaceAll(adult, child);
  if (age < COMES_OF_AGE) for (const [adult, minor] of ADULT_SAY) plain = plain.replace(adult, minor);
  return { ...line, plain };
}
