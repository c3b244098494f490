/** Lines for the young: which are told, and in which words. */

import type { WholeLifeLine } from './types.ts';

const COMES_OF_AGE = 18;
/** Childbirth isn't spoken of before. */
const GROWN = 20;

const BIRTH_WORDS = /添丁|怀孕|生小孩|生育|临盆|保胎/;

export const ageSafe = (line: Pick<WholeLifeLine, 'plain'> | null | undefined, age: number): boolean =>
  Boolean(line) && (age >= GROWN || !BIRTH_WORDS.test(line?.plain ?? ''));

/** Below 20 the palace of children speaks of classmates and younger siblings. */
const CHILD_PAL: readonly (readonly [adult: string, child: string])[] = [
  ['孩子这边有好消息，或者添丁', '同学、弟妹这边有好消息'],
  ['孩子的事你抓得紧，管得住但也累', '跟同学、弟妹相处你想管着，管得住也累'],
  ['孩子读书、名分上有好消息', '同学、弟妹读书、考试上有好消息'],
  ['为孩子操心，钱和心都贴进去', '为同学、弟妹的事操心，心思都贴进去'],
  ['孩子那边出事——生病、闯祸、闹脾气，跑不掉', '同学、弟妹那边出事——生病、闯祸、闹脾气'],
  ['孩子压着你，管不动又不服管', '同学、弟妹跟你较劲，谁也不服谁'],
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
