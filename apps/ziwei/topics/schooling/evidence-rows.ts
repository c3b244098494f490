/**
 * What speaks for and against somebody's studies, by where a transformation lands.
 *
 * 〇 in a text stands for the palace's name. Rows of no points only tell. Of several rows of one type the first
 * that fits holds; a row without palaces fits anywhere.
 */

import type { Hua, PalaceName } from '../../core/types.ts';

export interface StudyRow {
  type: Hua;
  in?: readonly PalaceName[];
  points: number;
  text: string;
}

/** The stars of writing have rows of their own. */
export const BORN_ROWS: readonly StudyRow[] = [
  {
    type: '科',
    in: ['官禄'],
    points: 12,
    text: '化科落官禄宫，读书的底子生来就有，中上水平，是明显的加分',
  },
  { type: '科', in: ['命宫'], points: 9, text: '化科入命，读书的名声落在自己身上' },
  { type: '科', in: ['父母'], points: 8, text: '化科落父母宫（文书宫），家里在读书这条路上有根基' },
  { type: '科', in: ['财帛', '迁移'], points: 5, text: '化科在〇，与命三方相照' },
  { type: '科', points: 0, text: '化科在〇，不在官禄与命三方' },
  { type: '禄', in: ['命宫'], points: 4, text: '化禄坐命，读书要用的都不缺' },
  { type: '禄', in: ['官禄'], points: 3, text: '化禄入官禄，总想省点力气，对读书帮助有限，只加三分' },
  { type: '禄', in: ['父母'], points: 3, text: '化禄入父母（文书宫），家里供得起读书' },
  { type: '禄', in: ['财帛', '迁移'], points: 1, text: '化禄在〇' },
  { type: '权', in: ['官禄'], points: 4, text: '化权入官禄，书读不读得成，看有没有找到兴趣' },
  { type: '权', in: ['命宫'], points: 2, text: '化权坐命，学习自己抓得住' },
  { type: '权', in: ['财帛', '迁移'], points: 1, text: '化权在〇' },
  { type: '忌', in: ['官禄'], points: -7, text: '化忌坐官禄，读书这条线上天生有一处卡着' },
  { type: '忌', in: ['夫妻'], points: -5, text: '化忌冲官禄' },
  { type: '忌', in: ['命宫'], points: -4, text: '化忌坐命，心思容易离开书本' },
  { type: '忌', in: ['父母'], points: -3, text: '化忌落父母宫（文书宫）' },
  { type: '忌', in: ['财帛', '迁移'], points: -3, text: '化忌在〇（命三方）' },
  { type: '忌', points: 0, text: '化忌在〇，不在学业相关宫' },
];

/** By the palace whose stem it is. */
export const STEM_ROWS = {
  命宫: [
    { type: '科', in: ['官禄'], points: 8, text: '命宫干化科入官禄，自己稳得住学业，中上水平' },
    { type: '科', in: ['命宫'], points: 6, text: '命宫自化科，爱惜名声，看重体面' },
    { type: '科', in: ['父母'], points: 5, text: '命宫干化科入父母（文书宫）' },
    { type: '科', points: 0, text: '命宫干化科落〇' },
    { type: '忌', in: ['夫妻'], points: -5, text: '命宫干化忌冲官禄，心思不在书上，想换一条路走' },
    { type: '忌', in: ['官禄'], points: -3, text: '命宫干化忌入官禄' },
    { type: '禄', in: ['官禄'], points: 3, text: '命宫干化禄入官禄' },
  ],
  官禄: [
    {
      type: '科',
      in: ['官禄'],
      points: 5,
      text: '官禄宫自化科，学习和应考都细心（考试、证书、学位）',
    },
    { type: '科', in: ['命宫'], points: 5, text: '官禄干化科入命，学到的东西落到自己身上' },
    { type: '科', in: ['父母'], points: 3, text: '官禄干化科入父母' },
    { type: '权', in: ['官禄'], points: 3, text: '官禄宫自化权，学业和工作都抓得紧' },
    {
      type: '忌',
      in: ['官禄'],
      points: -6,
      text: '官禄宫自化忌，天性不爱被文凭捆住，想另走一条路',
    },
    { type: '忌', in: ['命宫'], points: -3, text: '官禄干化忌入命，什么都一个人扛，书读得辛苦' },
    { type: '忌', in: ['夫妻'], points: -5, text: '官禄干化忌冲官禄' },
  ],
  父母: [
    { type: '科', in: ['官禄'], points: 4, text: '父母干化科入官禄，文书宫送来读书的名声' },
    { type: '科', in: ['命宫'], points: 4, text: '父母干化科入命，长辈为读书出力' },
    { type: '禄', in: ['命宫'], points: 3, text: '父母干化禄入命，家里供读书，手头宽裕' },
    {
      type: '忌',
      in: ['官禄', '夫妻'],
      points: -4,
      text: '父母干化忌冲官禄，读书容易断一截（转学、搬家、家里有事）',
    },
  ],
} satisfies Partial<Record<PalaceName, readonly StudyRow[]>>;

/** 文昌 or 文曲 with the birth year's 科 or 忌. */
export const LITERARY_BORN: readonly StudyRow[] = [
  {
    type: '科',
    in: ['官禄'],
    points: 16,
    text: '化科在官禄宫，文星带科名，对升学和考证是最有力的一条',
  },
  { type: '科', in: ['命宫'], points: 12, text: '化科坐命，读书的名声落在自己身上' },
  { type: '科', in: ['父母'], points: 10, text: '化科在父母宫（文书位），家里这条线撑得起' },
  { type: '科', points: 8, text: '化科在〇，写作和考试用得上' },
  { type: '忌', in: ['官禄'], points: -5, text: '化忌坐官禄，文书这条线天生有一处卡着' },
  { type: '忌', in: ['命宫'], points: -4, text: '化忌坐命，心思容易分开几处' },
  { type: '忌', in: ['父母'], points: -4, text: '化忌在父母宫（文书位）' },
  { type: '忌', points: -3, text: '化忌在〇，文书上常会出点岔子' },
];

/** Follows the star's name; every other palace only tells. */
export const LITERARY_PLACES = {
  命宫: { points: 3, text: '在命宫，文星坐在自己这边，笔试和写作有底子' },
  官禄: { points: 2, text: '在官禄宫，能写会说，对读书帮助有限' },
  父母: { points: 2, text: '在父母宫（文书位），写东西有来处' },
};
export const LITERARY_SELF_JI = '在本宫自化忌，文书容易来回跑，文昌最重，文曲次之';

/** 天魁 and 天钺, the teachers' stars. */
export const TEACHERS_PLACES = {
  官禄: { points: 7, text: '在官禄宫，肯读就能排到前面' },
  命宫: { points: 6, text: '在命宫，老师和名次都拉一把' },
  财帛: { points: 3, text: '在财帛宫（命三方）' },
  迁移: { points: 3, text: '在迁移宫（命三方）' },
};
