import type { Bond } from './bond.ts';
import type { PeachKind } from './kinds.ts';

export const PEACH_LABEL = {
  third: '人多热闹的来往',
  married: '熟人里的缘分',
  young: '年轻桃花',
  plain: '寻常桃花',
} satisfies Record<PeachKind, string>;

export const LOVE_LABEL = {
  third: '人多热闹的来往',
  married: '偏稳定、家居的一段',
  young: '轻浅往来',
  plain: '寻常往来',
} satisfies Record<PeachKind, string>;

/** Before eighteen it is about friends. */
export const YOUNG_LABEL = {
  third: '几个人一起的来往',
  married: '和熟人家的来往',
  young: '爱玩爱闹的来往',
  plain: '寻常往来',
} satisfies Record<PeachKind, string>;

/** Whose side it comes from, by the palace that a formula's name begins with. */
export const SOURCE: Readonly<Record<string, { palace: string; say: string }>> = {
  命: { palace: '命宫', say: '你自己去找来的' },
  夫: { palace: '夫妻宫', say: '对方先走近你' },
  子: { palace: '子女宫', say: '自己找上门的，年轻、爱玩' },
  田: { palace: '田宅宫', say: '从家里或工作场合牵出来的，成熟的人或旧相识' },
  父: { palace: '父母宫', say: '长辈那边牵线来的' },
};

export const ENTRY_TEXT = {
  clear: '有人走近：示好的、介绍的都有，认识人不难；已经有伴的，两个人更近一步',
  faint: '有一点动静：有人递话或牵线，还没说定',
  old: '没有新的人，多是旧人旧事回头，纠缠一阵',
  none: '看不出有新的人走近；单身的不必勉强，有伴的照常过日子',
};

export const YOUNG_ENTRY_TEXT: typeof ENTRY_TEXT = {
  clear: '同学缘好：有人想和你做朋友，聊得来就一起玩',
  faint: '交朋友有一点动静：有人传话，先慢慢认识',
  old: '没有新朋友，多是旧朋友的旧事，说开就好',
  none: '没有特别的人走近，心思放在功课和老朋友身上正好',
};

export function entryText({ entry, isEntangled }: Bond, texts: typeof ENTRY_TEXT): string {
  if (entry >= 4) return texts.clear;
  if (entry > 0) return texts.faint;
  return isEntangled ? texts.old : texts.none;
}

export const STATE_TEXT = {
  close: '走得近，有人疼，事情容易定下来',
  steady: '有来有往，话说得开，大体安稳',
  quiet: '不冷不热，没有大事',
  rubbing: '小摩擦不断，话说重了会留疙瘩',
  tense: '气氛紧，容易当面吵起来；有人动手就先离开，找亲友或报警',
  third: '；身边来往的人多，分寸先说好，两个人都安心',
};
/** What the answer opens with; the advice on violence follows further down. */
export const PLAIN_STATE_TEXT: typeof STATE_TEXT = {
  ...STATE_TEXT,
  tense: '容易当面顶起来，火气上来先停一停',
};

export const YOUNG_STATE_TEXT: typeof STATE_TEXT = {
  close: '处得好，有人记挂你，有事愿意帮你',
  steady: '有来有往，话说得开',
  quiet: '不冷不热，没有大事',
  rubbing: '小别扭不断，话说重了要记得和好',
  tense: '容易当面吵起来；有人欺负你或动手，马上离开，告诉老师和家里人',
  third: '；几个人之间传来传去的话，当面问清楚',
};

export function stateText({ state }: Bond, hasThird: boolean, texts: typeof STATE_TEXT): string {
  const say = () => {
    if (state >= 3) return texts.close;
    if (state >= 1) return texts.steady;
    if (state === 0) return texts.quiet;
    return state >= -2 ? texts.rubbing : texts.tense;
  };
  return say() + (hasThird ? texts.third : '');
}

/** For people who may have been married for forty years. */
export const OLD_ENTRY_TEXT: typeof ENTRY_TEXT = {
  clear: '身边有人惦记着你，多走动，多说说话',
  faint: '有人愿意陪你说话，慢慢来往就好',
  old: '老朋友、旧事会回头，念念旧就好',
  none: '日子平平静静，没有新的人和事来打扰',
};

export const GATE_NOTE = '；十二岁以前不看感情，十二到十五岁当同学友谊看，婚事十八岁以后才谈。';

export const gateText = (seat: string): string =>
  `这个年纪谈感情还早，能看的是和谁玩得来、性子怎么样：这一年命宫${seat}。` +
  '交到什么样的朋友，比有没有桃花要紧。过了十二岁再问，说的也是同学之间的友谊；婚事等十八岁以后再谈。';

/** The same for people who read no chart. */
export const PLAIN_GATE =
  '现在谈感情还早，先交能一起玩、也肯说真话的朋友。有人让你不舒服，或者叫你替他保密，马上告诉爸妈或老师。';

export const SAFE_FRIENDS = '有人让你不舒服，或者叫你替他保密，先告诉信得过的大人。';

export const baseText = (natal: number, decade: number, year: number): string => {
  const stirred = year > 0 ? `这一年引动 ${year} 条` : '这一年没有引动';
  return natal > 0
    ? `本命有 ${natal} 条，这十年铺了 ${decade} 条底子，${stirred}：先看本命，再看十年，最后看这一年。`
    : `本命没有这层底子，这十年铺了 ${decade} 条，${stirred}，来的多半是路过的缘分。`;
};

export const quietMonths = (label: string): string =>
  `十二个流月里没有明显的${label}信号，这一年平平静静地过。`;

export const CLOSING = '这里只看这一年的条文，不看婚期；想知道婚期，可以问「什么时候结婚」。';
