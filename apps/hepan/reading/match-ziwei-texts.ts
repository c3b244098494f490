/** What the match layer says from the palaces. */
import type { MainStar } from '../../ziwei/core/main-stars.ts';
import { craft, line } from './lines.ts';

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

export const temperaments = (
  a: string,
  starsA: string,
  styleA: string,
  b: string,
  starsB: string,
  styleB: string,
) =>
  craft(
    `取象上，${a}命宫是${starsA}（${styleA}）；${b}命宫是${starsB}（${styleB}）。这一层只说两人各自的底色，不下成败结论。`,
    '命宫主星取象（教材：不用主星定成败）',
  );

export const noSignals = (name: string) =>
  craft(
    `${name}这边，感情那一块本命上没有星化过来、也没有从对面撞过来——这条线在本命上没被点出来，按其它几块再看。`,
    '生年四化落宫检查：夫妻宫与对宫均无四化',
  );

export const spouseReach = (name: string, parts: string) =>
  craft(
    `${name}的感情这一块：${parts}——这几处是关系这件事会碰到的位置，具体怎么出象在「怎么相处」那一层展开。`,
    '夫妻宫宫干四化落点与自化笔数',
  );

/** What somebody brings into a life together, and what does them good. */
const NATURES = {
  紫微: '大事上靠得住，最受用的是遇事先被问一句',
  天机: '脑子转得快，总在替人打算，心烦的时候想先有人听完',
  太阳: '热心肯付出，累了也不说，听到一句谢谢就又有劲了',
  武曲: '说得少做得多，心意都在办好的事里，要留心去看',
  天同: '心软好相处，不爱吵，慢慢说比催着说管用',
  廉贞: '心里装得多，嘴上说得少，被看懂一次能记很久',
  天府: '稳当会过日子，让人安心，也盼着家里的事有人一起张罗',
  太阴: '细心顾家，记得住小事，也盼着自己的小事被记住',
  贪狼: '有趣又会玩，常一起做点没做过的事，最合心意',
  巨门: '有话直说，不藏着，最怕被瞒，事情说开就过去了',
  天相: '周到，总给人留面子，自己的委屈要多问一遍才肯说',
  天梁: '爱操心、护着身边人，偶尔也想换别人来照顾',
  七杀: '认定了就往前冲，留一点自己的空间，回来时更贴心',
  破军: '敢想敢换，不怕从头来，大变动之前坐下来一起商量最安心',
  空宫: '随和，容易跟着身边人的心情走，多问一句想要什么，才听得到心里话',
} satisfies Record<MainStar | '空宫', string>;

export type Nature = keyof typeof NATURES;

export const natures = (a: string, starA: Nature, b: string, starB: Nature) =>
  line(
    starA === starB
      ? `${a}和${b}性子像：${NATURES[starA]}。自己想要的，正好也是对方想要的。`
      : `${a}这个人，${NATURES[starA]}；${b}这个人，${NATURES[starB]}。`,
    `命宫主星取象：${starA} / ${starB}`,
  );
