/*
 * Holds the wording from which the face note is put together. The note's code takes a `COMBO`
 * entry when the sorted star names, joined by "+" in either direction, match its key; otherwise it
 * takes up to two entries of `SHAPE`. A key may therefore name its two stars in either order, but
 * one pair should have one key.
 */
import type { MainStar } from '../../core/main-stars.ts';
import type { Brightness } from '../../core/types.ts';

export interface Look {
  /**
   * `COMBO` entries have no level, so code that takes a look from either table can count on `lead`
   * and `src` only.
   */
  level: string;
  /**
   * Leads are joined by "；" and closed with "。" by the caller, so a text here ends without a stop.
   */
  lead: string;
  src: string;
}

/** How each star shapes a face, and what the saying rests on. */
export const SHAPE: Readonly<Record<MainStar, Look>> = {
  紫微: {
    level: '厚重端方',
    lead: '脸型偏长圆、天庭与下巴较有分量，看着稳重有气度',
    src: '紫微：古赋说它形貌厚重；传统歌诀把下巴归给紫微',
  },
  天机: {
    level: '清秀适中',
    lead: '身形脸型都不走极端、偏清秀，眼神灵动显聪明',
    src: '天机：古赋说它高矮胖瘦都适中，心性灵巧；现代一派补上眼神活',
  },
  太阳: {
    level: '方圆红润',
    lead: '脸偏圆或方圆、气色红润、眼睛大而亮，看着亲切有精神',
    src: '太阳：古赋说它相貌雄壮、面有光彩；传统歌诀把眼睛归给日月',
  },
  武曲: {
    level: '方硬骨感',
    lead: '脸偏方、骨相分明、鼻子有分量，看着刚毅利落',
    src: '武曲：古赋说它性刚、身形不大而声音响亮；传统歌诀把鼻子归给武曲',
  },
  天同: {
    level: '圆润显小',
    lead: '脸圆带肉、眼神柔和，看着比实际年纪小，有娃娃脸的感觉',
    src: '天同：古赋说它体态丰满、目光清秀；现代一派说它显年轻',
  },
  廉贞: {
    level: '立体分明',
    lead: '眉宽口阔、五官偏立体，气质清亮带点距离感',
    src: '廉贞：古赋说它眉宽口阔、性子刚硬；与贪狼同宫是双桃花，不作桃花少看',
  },
  天府: {
    level: '圆厚富态',
    lead: '脸圆带方、下巴圆润、身形厚实，看着有福气有底气',
    src: '天府：古赋说它温和端厚、齿白面润；历来的注解都补上体态丰厚',
  },
  太阴: {
    level: '清秀柔和',
    lead: '脸型偏瓜子或椭圆、皮肤白净、眉眼清秀柔和',
    src: '太阴：古赋说它清秀温雅；现代两派都取皮肤白净',
  },
  贪狼: {
    level: '长圆有神',
    lead: '额头偏高或偏宽、眼睛有神带桃花感、颧骨有肉',
    src: '贪狼：古赋说它得地时身形高大，失地时矮小；法令纹另归巨门或陀罗，不算它的',
  },
  巨门: {
    level: '轮廓分明',
    lead: '嘴部与唇线轮廓分明、下巴或唇形有特点，看着偏稳重',
    src: '巨门：古赋说它敦厚清秀、心里多疑；传统歌诀把嘴到法令纹归给巨门',
  },
  天相: {
    level: '端正匀称',
    lead: '五官端正协调、脸偏长偏白，看着舒服耐看',
    src: '天相：古赋说它精神饱满、面色白净；现代一派补上耐看',
  },
  天梁: {
    level: '稳重端方',
    lead: '脸偏长、鼻梁直、颧骨略高，看着成熟有长辈气质',
    src: '天梁：古赋说它稳重清秀、心地正直；现代一派补上老成',
  },
  七杀: {
    level: '英气锐利',
    lead: '眉骨突出、眼神锐利有神、身形修长结实，看着利落有架子',
    src: '七杀：古赋说它眼大、性急、喜怒写在脸上；历来的注解补上目光有威',
  },
  破军: {
    level: '骨架偏大',
    lead: '骨架偏大、下颌骨或眉骨明显、脸偏方圆，看着有个性',
    src: '破军：古赋说它背厚眉宽、坐不端正；婴儿肥另归天同，不算它的',
  },
};

/** Pairs whose look is more than that of the two stars side by side. */
export const COMBO: Readonly<Record<string, Omit<Look, 'level'>>> = {
  '太阳+天梁': {
    lead: '脸型偏小巧清秀、气质斯文，不是大圆脸',
    src: '太阳与天梁：现代一派的说法',
  },
  '太阳+太阴': {
    lead: '脸型偏长、气色与五官都偏清朗',
    src: '太阳与太阴：现代各家说法一致',
  },
  '武曲+七杀': {
    lead: '下颌角偏方、五官硬朗立体，骨相分明；武曲力重易成国字脸，七杀力重则五官更锐利',
    src: '武曲与七杀：现代各家说法一致',
  },
};

const CLEAR = '（庙旺）特征比较明显';
const FADED = '（落陷）特征打折、或走到反面';

/**
 * Put after the star's name in the first line of the basis, as in "紫微 （庙旺）特征比较明显". 得 is told in
 * the words of 庙 and 旺, and 不 in those of 陷.
 */
export const BRIGHTNESS: Readonly<Record<Brightness, string>> = {
  庙: CLEAR,
  旺: CLEAR,
  得: CLEAR,
  利: '（利地）特征看得出来',
  平: '（平势）特征温和',
  不: FADED,
  陷: FADED,
  '': '',
};

export const NOTE = '仅作民俗文化娱乐参考——脸型五官主要由遗传与后天决定，紫微星曜相法属传统说法，看不准。';
/**
 * This and `LEFT_OUT` are the third and fourth entries of every basis, whichever stars were read.
 */
export const SOURCE = '依据：古赋讲星曜形性的一篇，与现代两派的共识相互对照；这里是归纳，不是原文';
export const LEFT_OUT = '错配剔除：婴儿肥归天同、法令纹归巨门/陀罗、廉贪为双桃花（非桃花少）';
