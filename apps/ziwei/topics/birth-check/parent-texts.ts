/** What transformations make of a parent. */

import type { Hua } from '../../core/types.ts';
import { JC_ON } from '../shared/wording.ts';

type OfHua = Readonly<Record<Hua, string>>;

const BORN: OfHua = {
  禄: '有情、肯给，手头不紧，想做的事推得动',
  权: '要掌控、要决定权，脾气也硬，爱拿主意',
  科: '顾名声、讲道理，遇事有人帮，能缓一层',
  忌: '执念重、黏住不放，事情往心里去，嘴上不说',
};
const BORN_FOLK: OfHua = {
  禄: '有福、少忧，日子过得不紧，人情上也宽',
  权: '有主见、能扛事，脾气也硬一点，爱拿主意',
  科: '文质、平顺，遇事讲道理，不爱撕破脸',
  忌: '执着、操心，事情容易往心里去，嘴上不说',
};

const OWN: OfHua = {
  禄: '待人热络、给得爽快，随缘、来去自在',
  权: '爱拿主意、脾气硬，说话有分量，也容易硬碰硬',
  科: '爱面子、想得多，缓得住场，但不够硬气',
  忌: '心里有事自己往外推，想放手、不想做',
};
/**
 * Differs from OWN in 科 alone. The override has to come after the spread, or OWN's 科 would win.
 */
const OWN_FOLK: OfHua = { ...OWN, 科: '讲道理、爱面子，缓得住场，但不够硬气' };

const OWN_TAIL: OfHua = {
  禄: '——随缘，来去自在，不按「留不住」断',
  权: '——这股劲是自己的，不冲对宫',
  科: '——小心、想得多，不轻易定',
  忌: '——气往外射，留不住、提桶跑路',
};

/**
 * JC_ON() is asked on every call, so a change of the setting shows in the next text. The bracket
 * after 忌 is added under both wordings.
 */
export const bornTrait = (type: Hua): string =>
  `生年${type}入此宫：${(JC_ON() ? BORN : BORN_FOLK)[type]}${type === '忌' ? '（忌落外局为虚，操心多、落袋少）' : ''}`;

/**
 * The tuple type rules out an empty list, so there is a first transformation to speak of.
 */
export const ownTrait = (types: readonly [Hua, ...Hua[]]): string => {
  const [first] = types;
  // Names every type, but only the first supplies trait and tail: for ['禄', '忌'] the heading reads
  // 禄、忌 and the rest is 禄's text, so the order given by the caller matters.
  return `本宫自化${types.join('、')}：${(JC_ON() ? OWN : OWN_FOLK)[first]}${OWN_TAIL[first]}`;
};

/** Work that the parent keeps in their own hands. */
export const OWN_WORK: OfHua = {
  禄: '活计自己转，钱自己挣、自己花，少假手他人',
  权: '活计自己拿主意，不肯让人插手',
  科: '活计靠自己那点名声与手艺撑着',
  忌: '活计自己想收掉，做一阵就想换',
};

/** Work that goes through somebody or something else. */
export const WORK_THROUGH = {
  禄: (field: string) => `活计与${field}有关，钱也从那边来`,
  权: (field: string) => `活计往${field}这边压，责任落在那一头`,
  科: (field: string) => `活计因${field}得名分，有人介绍`,
  忌: (field: string) => `活计卡在${field}这块，反复处理不完`,
} satisfies Record<Hua, (field: string) => string>;

export const NO_STAR = {
  trait: '这一宫空着，性情不外显，多半是个不声不响的人',
  job: '行业上没有明显指向，跟着家里或当地的环境走',
};
