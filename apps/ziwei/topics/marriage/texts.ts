/*
 * Keeps the wording of a marriage reading in two sets of one shape, for a wedding and for love, so
 * that a caller chooses once and reads every title and gate from that set. The constants below
 * them tell how firm the evidence is. `SOFT` and `NO_YEAR` are openings that the set's own words
 * complete.
 */
import type { Tendency } from './tendency.ts';

/** A question about a wedding, or about love. */
export interface MarriageWords {
  title: string;
  /** What the years are for. */
  years: string;
  date: string;
  tooYoung: (age: number) => string;
  gate: string;
  noYears: string;
}

export const WEDDING: MarriageWords = {
  title: '婚姻：',
  years: '结婚年份',
  date: '婚期',
  tooYoung: (age) => `婚姻：现在虚岁 ${age}，还不到谈婚论嫁的年纪。`,
  gate: '十八岁以前不谈婚事。现在能看的是性子、学业和玩伴，成年以后再问哪一年结婚才有意思。',
  noYears: '婚姻：这一生没有可看的年份。',
};

export const ROMANCE: MarriageWords = {
  title: '恋爱缘分：',
  years: '恋爱年份',
  date: '恋爱缘分',
  tooYoung: (age) => `恋爱缘分：现在虚岁 ${age}，还不到谈感情的年纪。`,
  gate: '十二岁以前不看恋爱。这个阶段能看的是性子、学业和玩伴；十二岁以后看缘分，婚事等十八岁以后。',
  noYears: '恋爱缘分：这一生没有可看的年份。',
};

export const ROMANCE_AGES = '（恋爱按十二岁以后看，十二到十五只当同学往来）';
export const WEDDING_AGES = {
  偏晚婚: '（夫妻位被忌拖住，三十岁以后才成家）',
  中平: '',
} satisfies Record<Tendency['tend'], string>;

export const HARD =
  '年份由三样合起来推：流年四化落进或冲到夫妻宫，流年的命宫、夫妻宫走到本命夫妻宫，红鸾天喜只作旁证。具体看下面的年份。';
export const SOFT = '没有四化的硬凭据，下面几年只是相对靠前，供你参考，不宜据此定';
export const NO_YEAR = '这一生里没有明显偏向，不宜断';
export const NONE_LEFT = '这一年以前还未到年纪，后面也没有符合年龄门槛的年份。';

export const AHEAD = '感情条文在这一年排前段';
export const BEHIND = '感情条文在这一年排后段';
