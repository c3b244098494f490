/** What may happen between two people in a year, and how much closer or further apart it brings them. */

import type { Hua, PalaceName } from '../../core/types.ts';

export interface LoveEventRow {
  type: Hua;
  /** The year's palace that the transformation lands in. */
  into: PalaceName;
  w: number;
  t: string;
}

/** From the year's partner palace. Where somebody may be in danger, help comes first. */
export const FROM_PARTNER: readonly LoveEventRow[] = [
  {
    type: '权',
    into: '命宫',
    w: -2,
    t: '流年夫妻宫化权压流年命宫：对方想管、想替你定，火气上来要防推搡动手；先分开，别硬忍',
  },
  {
    type: '权',
    into: '迁移',
    w: -1.5,
    t: '流年夫妻宫化权入流年迁移，压流年命宫：借外面的事来压你，处处被牵着走',
  },
  {
    type: '忌',
    into: '命宫',
    w: -2,
    t: '流年夫妻宫化忌入流年命宫：对方的消耗落到你身上，纠缠、拖累，也防磕碰受伤',
  },
  {
    type: '忌',
    into: '迁移',
    w: -1.5,
    t: '流年夫妻宫化忌入流年迁移，冲流年命宫：对方的事从外面冲进来，聚少离多，或为对方奔波',
  },
  { type: '禄', into: '命宫', w: 2, t: '流年夫妻宫化禄入流年命宫：对方肯给、肯照顾，两个人走得近' },
  { type: '科', into: '命宫', w: 1, t: '流年夫妻宫化科入流年命宫：对方讲理、顾体面，话能说开' },
  { type: '忌', into: '疾厄', w: -1, t: '流年夫妻化忌入流年疾厄：累出病来，身体先撑不住' },
  {
    type: '权',
    into: '疾厄',
    w: -2,
    t: '流年夫妻化权入流年疾厄：家暴的低频信号之一，管到你身上来；多数人只是占有欲强、总要知道你在哪，要再看星曜和四柱才作准。真有人动手，先离开，找亲友或报警',
  },
  {
    type: '权',
    into: '官禄',
    w: -1,
    t: '流年夫妻化权入流年官禄：对方插手你的工作和打算',
  },
];

/** From the year's own life palace. */
export const FROM_SELF: readonly LoveEventRow[] = [
  {
    type: '忌',
    into: '夫妻',
    w: -1,
    t: '流年命宫化忌入流年夫妻：你黏得紧、想得多，容易说出收不回的话',
  },
  {
    type: '权',
    into: '夫妻',
    w: -1,
    t: '流年命宫化权入流年夫妻：你想管住对方，硬碰硬伤感情',
  },
  {
    type: '权',
    into: '官禄',
    w: -1,
    t: '流年命宫化权入流年官禄（夫妻之对宫），压流年夫妻：你一头扎进工作，冷落了对方',
  },
];

/** Stars in the year's partner palace; the first that is there gives its name. */
export const PARTNER_STARS: readonly { stars: readonly string[]; w: number; say: string }[] = [
  { stars: ['擎羊', '陀罗'], w: -1, say: '平常小摩擦多，话赶话容易越说越重' },
  { stars: ['火星', '铃星'], w: -1, say: '脾气上来得快，小事一下就吵大' },
  { stars: ['天刑'], w: -2, say: '长辈、邻居被卷进来，重的会闹到官面上' },
];
