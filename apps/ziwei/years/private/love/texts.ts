/*
 * Fixed sentences on love, one for each transformation that reaches the place of marriage and one
 * for each joint state of a year's formulas.
 */
import type { Hua } from '../../../core/types.ts';

export const HUA_LOVE: Readonly<Record<Hua, string>> = {
  禄: '关系往前推：肯给、肯让，事情往成里走',
  权: '关系被抓在手里：定下来、要个说法',
  科: '关系走近：讲得通、名分容易落定',
  忌: '关系要过一道坎：口舌、疑心、冷战，扛过去就好，扛不过就散',
};

/** How a year's love formulas stand together. */
export type LoveState = 'good' | 'mixed' | 'push' | 'hit' | 'cold';

export const LOVE_STATE: Readonly<Record<LoveState, string>> = {
  good: '关系往前走一步：走近、谈得下去',
  push: '自己把对方推开了，这一段容易散',
  hit: '对方那边冲过来：见面少、话说得难听',
  cold: '这段关系冷，处得别扭',
  mixed: '又近又吵：能在一起，但磨得多',
};
