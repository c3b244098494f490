/*
 * Holds the wording of the law, keyed by layer or by verdict, for the record builder and the rows
 * to put together. The `satisfies` clauses make a layer without a text a type error.
 */
import type { LawKey } from './layers.ts';

export const LAYER_LABEL = {
  tian: '本命',
  di: '大限',
  ren: '流年',
  yue: '流月',
  ri: '流日',
  shi: '流时',
} satisfies Record<LawKey, string>;

export const LAYER_TAG = { tian: '天', di: '地', ren: '人', yue: '月', ri: '日', shi: '时' } satisfies Record<
  LawKey,
  string
>;

export const LAYER_EN = {
  tian: 'Natal',
  di: 'Decade',
  ren: 'Annual',
  yue: 'Monthly',
  ri: 'Daily',
  shi: 'Hourly',
} satisfies Record<LawKey, string>;

/** What sets each layer off, and how far it reaches. */
export const LAYER_NOTE = {
  tian:
    '出生时就定下的底子，冲它、合它都拿不掉；它说的是会遇到哪一类事，不分好坏。生年四化只在本命里走动，不去冲行运。' +
    '大限或流年走到它坐着的宫，或它对面的宫，那一步会吃紧些，在对面时更明显：那是行运引动了它，不是它自己飞出来。',
  di: '由大限命宫的宫干引动，管这十年。它可以落到本命，也可以落到流年、流月、流日、流时；同一层里来回飞，看的是彼此怎么对待。',
  ren: '由流年的天干引动，管这一年。它可以落到本命，也可以落到流月、流日、流时，不能往上冲大限。',
  yue: '由流月的天干引动，管这一个月。它可以落到本命，也可以落到流日、流时，碰不到大限和流年。',
  ri: '由流日的天干引动，管这一天。它可以落到本命和流时，碰不到大限、流年和流月。',
  shi: '由这个时辰命宫的宫干引动，管这两个小时。它只落到本命和它自己这一层。',
} satisfies Record<LawKey, string>;

/** How a 忌 that reaches a life palace weighs. */
export const JI_WEIGHT = {
  冲: '——按法则，这是这一段里最吃紧的一处',
  入: '——按法则，次吃紧，力道在同一个方向但不至于破',
};
/**
 * Follows straight after the target's name in a 权 crossing, hence the leading dash.
 */
export const QUAN_WEIGHT = '——想掌控、被拿捏，力道压在这一宫';

export const HEAD_REACHED = '冲的地方是这一段里牵动最大的，入的地方是同方向次一层。';
/**
 * Stands alone as the head when no 忌 was counted, even if a 权 crossing was found.
 */
export const HEAD_QUIET = '各层忌都没有落到命宫这一格：这几层没有可对的靶点。';
