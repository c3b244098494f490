/** What the match layer says from the palaces. */
import type { MainStar } from '../../ziwei/core/main-stars.ts';
import { line } from './lines.ts';

/**
 * Checked against the list of main stars, so a star without a style is a type error and a lookup
 * by main star finds words.
 */
export const styleZh = {
  紫微: '稳、要面子、能扛事',
  天府: '稳、顾家、讲实际',
  七杀: '冲、独立、不啰嗦',
  破军: '变、敢折腾、不守旧',
  廉贞: '敏感、要被懂、脾气藏得深',
  贪狼: '活、爱热闹、欲望强',
  太阴: '细、顾家、心思内敛',
  天同: '软、好说话、图舒服',
  天机: '想得多、聪明、爱琢磨',
  太阳: '亮、爱照人、要被看见',
  巨门: '嘴利、疑心重、要靠沟通',
  武曲: '硬、讲钱、行动派',
  天梁: '稳、讲原则、爱管事',
  天相: '和、讲体面、随和',
} satisfies Record<MainStar, string>;

/**
 * Takes one person's name, stars and style, then the other's. All six are plain strings, so a
 * mix-up in the order would pass the type check.
 */
export const temperaments = (
  a: string,
  starsA: string,
  styleA: string,
  b: string,
  starsB: string,
  styleB: string,
) =>
  line(
    `取象上，${a}命宫是${starsA}（${styleA}）；${b}命宫是${starsB}（${styleB}）。这一层只说两人各自的底色，不下成败结论。`,
    '命宫主星取象（教材：不用主星定成败）',
  );

export const noSignals = (name: string) =>
  line(
    `${name}这边，感情那一块本命上没有星化过来、也没有从对面撞过来——这条线在本命上没被点出来，按其它几块再看。`,
    '生年四化落宫检查：夫妻宫与对宫均无四化',
  );

/**
 * Expects the parts already joined into one phrase and not empty; the caller leaves the line out
 * when there is nothing to tell.
 */
export const spouseReach = (name: string, parts: string) =>
  line(
    `${name}的感情这一块：${parts}——这几处是关系这件事会碰到的位置，具体怎么出象在「怎么相处」那一层展开。`,
    '夫妻宫宫干四化落点与自化笔数',
  );
