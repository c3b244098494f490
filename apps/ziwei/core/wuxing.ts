/** The five elements of stems and branches, and the ten gods that follow from them. */
import { mod } from './ganzhi.ts';
import type { Element, Stem, Ten, Twelve } from './types.ts';

/** 木 火 土 金 水: each produces the next and controls the one after it. */
export type ElementIndex = 0 | 1 | 2 | 3 | 4;

export const WX = ['木', '火', '土', '金', '水'] as const satisfies readonly Element[];
export const GAN_WX: Ten<ElementIndex> = [0, 0, 1, 1, 2, 2, 3, 3, 4, 4];
export const ZHI_WX: Twelve<ElementIndex> = [4, 2, 0, 0, 2, 1, 1, 2, 3, 3, 2, 4];

/** What an element is to another: the steps from the one to the other along the cycle. */
export const SAME = 0;
export const PRODUCED = 1;
export const CONTROLLED = 2;
export const CONTROLLER = 3;
export const PRODUCER = 4;

export const relationOf = (self: ElementIndex, other: ElementIndex): ElementIndex =>
  mod(other - self, 5) as ElementIndex;

/** The element that stands in a relation to this one. */
export const elementAt = (self: ElementIndex, relation: ElementIndex): ElementIndex =>
  mod(self + relation, 5) as ElementIndex;

/** By relation to the day stem: first the god of like polarity, then that of unlike polarity. */
const TEN_GODS = [
  ['比肩', '劫财'],
  ['食神', '伤官'],
  ['偏财', '正财'],
  ['七杀', '正官'],
  ['偏印', '正印'],
] as const;

export type TenGod = (typeof TEN_GODS)[ElementIndex][0 | 1];

/** What a stem is to the person whose day stem is given. */
export const tenGodOf = (dayGan: Stem, gan: Stem): TenGod =>
  TEN_GODS[relationOf(GAN_WX[dayGan], GAN_WX[gan])][dayGan % 2 === gan % 2 ? 0 : 1];
