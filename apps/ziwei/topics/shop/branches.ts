/** How two branches get on. */

import { ZHI } from '../../core/ganzhi.ts';
import { opposite, trines } from '../../core/palaces.ts';
import type { Branch } from '../../core/types.ts';

type Meets = (one: Branch, other: Branch) => boolean;

const pairs = (text: string): Meets => {
  // Each pair is stored both ways round, so 子卯 also answers for 卯 before 子 and callers need not
  // mind the order. A doubled entry such as 辰辰 makes a branch meet itself.
  const known = new Set(text.split(' ').flatMap(([one = '', other = '']) => [one + other, other + one]));
  return (one, other) => known.has(ZHI[one] + ZHI[other]);
};

/** 冲 */
export const clashes: Meets = (one, other) => opposite(one) === other;
/** 三合 */
export const allies: Meets = (one, other) => trines(one).includes(other);
/** 六合 */
export const pairsWith = pairs('子丑 寅亥 卯戌 辰酉 巳申 午未');
/** 刑 */
export const punishes = pairs('子卯 寅巳 巳申 申寅 丑戌 戌未 未丑 辰辰 午午 酉酉 亥亥');
/** 害 */
export const harms = pairs('子未 丑午 寅巳 卯辰 申亥 酉戌');
