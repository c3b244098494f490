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
    t: '流年夫妻宫化权压流年命宫：对方想管、想替你定；火气上来先分开冷静，谁动手都不该忍着',
  },
  {
    type: '权',
    into: '迁移',
    w: -1.5,
    t: '流年夫妻宫化权入流年迁移，压流年命宫：外面的事拿来催你，处处被牵着走；哪些事自己定，先说清楚',
  },
  {
    type: '忌',
    into: '命宫',
    w: -2,
    t: '流年夫妻宫化忌入流年命宫：对方的难处落到你身上，牵扯多、担子重，走路开车也容易磕碰',
  },
  {
    type: '忌',
    into: '迁移',
    w: -1.5,
    t: '流年夫妻宫化忌入流年迁移，冲流年命宫：对方的事从外面涌过来，见面少，或要为对方奔波',
  },
  { type: '禄', into: '命宫', w: 2, t: '流年夫妻宫化禄入流年命宫：对方肯给、肯照顾，两个人走得近' },
  { type: '科', into: '命宫', w: 1, t: '流年夫妻宫化科入流年命宫：对方讲理、顾体面，话能说开' },
  { type: '忌', into: '疾厄', w: -1, t: '流年夫妻化忌入流年疾厄：累出来的不舒服，身体先撑不住；该歇就歇' },
  {
    type: '权',
    into: '疾厄',
    w: -2,
    t: '流年夫妻化权入流年疾厄：对方看得紧，去哪里、见谁都要问；有人推搡、拦着不让走，先离开，找亲友或报警',
  },
  {
    type: '权',
    into: '官禄',
    w: -1,
    t: '流年夫妻化权入流年官禄：对方插手你的正事和打算；听哪些、不听哪些，先讲好',
  },
];

/** From the year's own life palace. */
export const FROM_SELF: readonly LoveEventRow[] = [
  {
    type: '忌',
    into: '夫妻',
    w: -1,
    t: '流年命宫化忌入流年夫妻：你太在意，反复想，容易说出收不回的话；隔一晚再开口',
  },
  {
    type: '权',
    into: '夫妻',
    w: -1,
    t: '流年命宫化权入流年夫妻：你想管住对方，硬碰硬伤感情；先问对方怎么想',
  },
  {
    type: '权',
    into: '官禄',
    w: -1,
    t: '流年命宫化权入流年官禄（夫妻之对宫），压流年夫妻：你一头扎进正事，冷落了对方；留些时间给彼此',
  },
];

/** Stars in the year's partner palace; the first that is there gives its name. */
export const PARTNER_STARS: readonly { stars: readonly string[]; w: number; say: string }[] = [
  { stars: ['擎羊', '陀罗'], w: -1, say: '平常小摩擦多，话赶话容易越说越重' },
  { stars: ['火星', '铃星'], w: -1, say: '脾气上来得快，小事一下就吵大' },
  { stars: ['天刑'], w: -2, say: '长辈、邻居容易被卷进来；真闹大了，请社区或警方到场' },
];
