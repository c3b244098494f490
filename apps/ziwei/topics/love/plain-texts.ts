/** A year of love for people who read no chart, in several wordings; whoever has a partner finds a place in each. */

import { steadily } from '../../core/steady.ts';
import type { Chart } from '../../core/types.ts';
import type { Bond } from './bond.ts';

/**
 * The tuple type demands at least one wording, so an empty list cannot be passed on to the choice.
 */
type Wordings = readonly [string, ...string[]];

const COMING = {
  clear: [
    '认识人不难，有人请吃饭就去；有伴的，两个人又近一步',
    '有人对你上心，单身的别急着推开；有伴的，多留一晚给对方',
    '人缘旺，朋友局里容易遇见合眼的；有伴的，会比往年黏',
    '常有人找你说话，聊得久的那个多见一面；有伴的，好事会多',
  ],
  faint: [
    '有一点动静：有人递话或牵线，还没说定',
    '缘分来得慢，聊得来的先当朋友处；有伴的，日子照旧',
    '有人试着靠近，看你接不接话；有伴的，常问一句近况就好',
    '感情平平的，多出去一趟，机会就多一点；有伴的，一起吃顿饭就很好',
  ],
  old: ['多是旧人旧事回头，想清楚再回消息', '心里还放着从前的人，先把那一页翻过去；有伴的，旧账少提'],
  none: [
    '没有新的人走近，单身的不必勉强，有伴的照常过日子',
    '感情上安安静静，正好把时间留给自己和老朋友',
    '新面孔不多，先把自己过舒服；有伴的，平淡就是好',
  ],
} satisfies Record<string, Wordings>;

const TOGETHER = {
  close: ['走得近，有人疼，事情容易定下来', '肯为对方留门留灯，大事也说得拢'],
  steady: ['有来有往，话说得开', '吵不起来，谁忙了谁就多让一点'],
  quiet: ['不冷不热，没有大事', '各忙各的，记得每周一起吃顿饭'],
  rubbing: [
    '小摩擦不断，话说重了会留疙瘩',
    '容易为家务和时间拌嘴，先说好谁做哪样',
    '嘴快心软，气话少说一句就过去了',
  ],
  tense: ['容易当面顶起来，火气上来先停一停', '脾气撞在一起，出门走一圈再回来谈'],
} satisfies Record<string, Wordings>;

/**
 * `entry` runs from 0 to 7. Entanglement matters only at 0: a year with both a 忌 and a peach star
 * in play reads as faint or clear, not as old.
 */
const comingIn = ({ entry, isEntangled }: Bond): Wordings => {
  if (entry >= 4) return COMING.clear;
  if (entry > 0) return COMING.faint;
  return isEntangled ? COMING.old : COMING.none;
};

/**
 * The thresholds are tested from the top down, and the sum can hold halves: −1.5 and −2 are
 * rubbing, −2.5 is tense.
 */
const togetherIn = ({ state }: Bond): Wordings => {
  if (state >= 3) return TOGETHER.close;
  if (state >= 1) return TOGETHER.steady;
  if (state === 0) return TOGETHER.quiet;
  return state >= -2 ? TOGETHER.rubbing : TOGETHER.tense;
};

/**
 * The two keys differ in their first character and carry the year, so the two choices are made
 * under separate keys, new ones each year.
 */
export const plainLove = (chart: Chart, bond: Bond, year: number, when: string): string =>
  `${when}，${steadily(chart, `缘${year}`, comingIn(bond))}。` +
  `两个人相处，${steadily(chart, `处${year}`, togetherIn(bond))}。`;
