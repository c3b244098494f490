import type { Tendency } from './tendency.ts';

/** A question about a wedding, or about love. */
export interface MarriageWords {
  title: string;
  /** An early or late tendency for people who read no chart. */
  plain: Record<Tendency['tend'], string>;
  /** What the years are for. */
  years: string;
  date: string;
  tooYoung: string;
  gate: string;
}

export const WEDDING: MarriageWords = {
  title: '婚姻：',
  plain: {
    偏晚婚: '你的婚事来得晚一些，慢慢挑，反而稳',
    中平: '你的婚事不早不晚，遇见合适的人就会成',
    偏早婚: '你的缘分来得早，错过一回，也还会再来',
  },
  years: '结婚年份',
  date: '婚期',
  tooYoung: '还不到谈婚论嫁的年纪。',
  gate: '十八岁以前不谈婚事。现在能看的是性子、学业和玩伴，成年以后再问哪一年结婚才有意思。',
};

export const ROMANCE: MarriageWords = {
  title: '恋爱缘分：',
  plain: {
    偏晚婚: '你的缘分慢热，来得晚一些，不用跟别人比',
    中平: '你的缘分不早不晚，多出去走走就遇得见',
    偏早婚: '你的缘分来得早，也来得快，别急着下决定',
  },
  years: '恋爱年份',
  date: '恋爱缘分',
  tooYoung: '还不到谈感情的年纪。',
  gate: '十二岁以前不看恋爱。这个阶段能看的是性子、学业和玩伴；十二岁以后看缘分，婚事等十八岁以后。',
};

export const ROMANCE_AGES = '（恋爱按十二岁以后看，十二到十五只当同学往来）';
export const WEDDING_AGES = {
  偏晚婚: '（夫妻位被忌拖住，三十岁以后才成家）',
  中平: '',
  偏早婚: '（夫妻位被禄推动，二十五岁前后就有机会）',
} satisfies Record<Tendency['tend'], string>;

export const HARD =
  '年份由三样合起来推：流年四化落进或冲到夫妻宫，流年的命宫、夫妻宫走到本命夫妻宫，红鸾天喜只作旁证。具体看下面的年份。';
export const SOFT = '没有四化的硬凭据，下面几年只是相对靠前，供你参考，不宜据此定';
export const NO_YEAR = '这一生里没有明显偏向，不宜断';

/** Past the age up to which years are named. */
export const SETTLED = '到了这个年纪不再推哪一年，看的是两个人怎么相处；可以问「今年感情怎么样」。';

/** The same for people who read no chart. */
export const ANY_AGE: readonly [string, ...string[]] = [
  '成家不看年纪，聊得来、处得惯，哪一年都合适。',
  '盘上不再挑年份，先看钱、住处和孩子的事说不说得拢。',
  '不用赶哪一年，有个肯听你说话的人，就值得慢慢处。',
];

/** Nothing speaks for any of the coming years. */
export const NO_RUSH = '往后几年没有哪一年特别突出，慢慢遇见就好。';

export const AHEAD = '感情条文在这一年排前段';
export const BEHIND = '感情条文在这一年排后段';
