/*
 * Supplies the Chinese wording for readings about love: labels by kind, sentences chosen by score,
 * and the closing notes. The functions are pure and return fragments that a caller joins. Score
 * thresholds are tried from the highest down, so the first that fits decides the sentence.
 */
import type { Bond } from './bond.ts';
import type { PeachKind } from './kinds.ts';

export const PEACH_LABEL = {
  third: '第三者／外缘',
  married: '已婚桃花',
  young: '年轻桃花',
  plain: '寻常桃花',
} satisfies Record<PeachKind, string>;

/** Neutral words, for a question about feelings. */
export const LOVE_LABEL = {
  third: '有外缘牵扯',
  married: '偏稳定、家居的一段',
  young: '轻浅往来',
  plain: '寻常往来',
} satisfies Record<PeachKind, string>;

/** Whose side it comes from, by the palace that a formula's name begins with. */
export const SOURCE: Readonly<Record<string, string>> = {
  命: '你自己去追、去招来的',
  夫: '对方那边先动',
  子: '自己找上门的，年轻、爱玩',
  田: '已婚的或旧的桃花，从家里或工作场合牵出来',
  父: '长辈那边牵出来的',
};

/**
 * `isEntangled` is told only when `entry` is 0 or below; with an entry of 2 the middle text wins,
 * whatever the flag says.
 */
export function entryText({ entry, isEntangled }: Bond): string {
  if (entry >= 4) return '有人走近：有人示好，也有人介绍，认识人不难，关系能往前走一步';
  if (entry > 0) return '有一点动静：有人递话或牵线，还没成形';
  return isEntangled ? '没有新的人，多是旧人旧事回头，纠缠一阵' : '看不出有人走近，多半单着，这一年不必勉强';
}

/**
 * A state of -2 still reads as small friction; -3 brings the warning about violence.
 */
function closeness(state: number): string {
  if (state >= 3) return '这一年走得近，有人疼，事情容易定下来';
  if (state >= 1) return '有来有往，话说得开，大体安稳';
  if (state === 0) return '不冷不热，没有大事';
  return state >= -2
    ? '小摩擦不断，话说重了会留疙瘩'
    : '气氛紧，提防当面闹翻和动手；有人动手就先离开，找亲友或报警';
}

export const stateText = ({ state }: Bond, hasThird: boolean): string =>
  closeness(state) + (hasThird ? '；外面那段牵扯，界线要划清楚' : '');

/**
 * Begins with a semicolon, so it has to follow other text.
 */
export const GATE_NOTE = '；十二岁以前不看感情，十二到十五岁当同学友谊看，婚事十八岁以后才谈。';

export const gateText = (seat: string): string =>
  `这个年纪谈感情还早，能看的是和谁玩得来、性子怎么样：这一年命宫${seat}。` +
  '和谁处得来，比有没有桃花要紧。过了十二岁再问，说的也是同学之间的友谊；婚事等十八岁以后再谈。';

export const baseText = (natal: number, decade: number, year: number): string =>
  natal > 0
    ? `本命有 ${natal} 条，这十年铺了 ${decade} 条底子，这一年引动 ${year} 条：先看本命，再看十年，最后看这一年。`
    : `本命没有这层底子，这十年铺了 ${decade} 条，这一年引动 ${year} 条，这一年的桃花多半是路过的。`;

export const quietMonths = (label: string): string =>
  `十二个流月里没有明显的${label}信号，这一年平平静静地过。`;

export const CLOSING = '这里只看公式的流年这一层，不看结婚年份那张表。';
