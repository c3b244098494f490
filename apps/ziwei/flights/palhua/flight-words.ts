import type { Hua, PalaceName } from '../../core/types.ts';

/** How people treat each other through a transformation; {0} stands for the other one. */

export const REL_ACT = {
  禄: '对{0}舍得',
  权: '管着{0}，想掌权',
  科: '跟{0}讲道理，照顾得体面',
  忌: '放不下{0}，会担心',
} satisfies Record<Hua, string>;

/** 对待位: how that person treats you, by the palace that the transformation reaches. */
export const TOWARD_ACT = {
  财帛: {
    禄: '舍得为你花钱，不跟你算账',
    权: '要管你的钱，大开销得先问过',
    科: '跟你把账讲清，花钱有商有量',
    忌: '拿走你的钱，同时粘着你、天天找你',
  },
  疾厄: {
    禄: '心疼你的身体，盯着你吃好睡好',
    权: '管你的作息，几点睡都要过问',
    科: '照顾你有分寸，不舒服时陪你看医生',
    忌: '耗在你身上，让你累、睡不好',
  },
  田宅: {
    禄: '顾着你的家，愿意添砖加瓦',
    权: '要在你家里当家作主',
    科: '帮你把家里收拾得体面',
    忌: '守着你的家不肯挪，里外都要你操心',
  },
  夫妻: {
    禄: '把你当自己人，样样先想着你',
    权: '认定你是自家人，事事要你交代',
    科: '待你客气周到，当着人给你留面子',
    忌: '一刻不见你就惦记，舍不得放手',
  },
} satisfies Partial<Record<PalaceName, Record<Hua, string>>>;

/** For the other palaces. */
export const TOWARD_GENERIC = {
  禄: '愿意给{0}',
  权: '要管着{0}',
  科: '在{0}上讲得清',
  忌: '放不下{0}，为{0}的事烦',
} satisfies Record<Hua, string>;

/** 权 and 忌 also reach the palace opposite their landing. */
export const CLASH_ACT = {
  权: { reach: '压到', act: '和{0}容易硬碰' },
  忌: { reach: '冲到', act: '和{0}容易吵' },
};

export const TARGET_WHO = {
  命宫: '你',
  兄弟: '母亲',
  夫妻: '另一半',
  子女: '孩子',
  财帛: '钱',
  疾厄: '你',
  迁移: '在外的行程',
  交友: '朋友同事',
  官禄: '工作',
  田宅: '房子',
  福德: '心情',
  父母: '父亲',
} satisfies Record<PalaceName, string>;

/** Two palaces whose people act on each other. */
export interface KinPair {
  a: PalaceName;
  b: PalaceName;
  aWho: string;
  bWho: string;
  /** 对待位: told in one direction, as the way in which that person treats you. */
  toward?: true;
}

export const KIN_PAIR: readonly KinPair[] = [
  { a: '命宫', b: '父母', aWho: '你', bWho: '父亲' },
  { a: '兄弟', b: '父母', aWho: '母亲', bWho: '父亲' },
  { a: '父母', b: '命宫', aWho: '父亲', bWho: '你' },
  { a: '命宫', b: '兄弟', aWho: '你', bWho: '兄弟姐妹' },
  { a: '命宫', b: '夫妻', aWho: '你', bWho: '另一半' },
  { a: '命宫', b: '子女', aWho: '你', bWho: '孩子' },
  { a: '夫妻', b: '财帛', aWho: '另一半', bWho: '你', toward: true },
  { a: '子女', b: '疾厄', aWho: '孩子', bWho: '你', toward: true },
  { a: '父母', b: '兄弟', aWho: '父亲', bWho: '母亲' },
  { a: '夫妻', b: '父母', aWho: '另一半', bWho: '你的父母' },
  { a: '夫妻', b: '子女', aWho: '另一半', bWho: '孩子' },
  { a: '交友', b: '子女', aWho: '合伙人', bWho: '合伙的事业' },
  { a: '兄弟', b: '疾厄', aWho: '母亲', bWho: '你' },
  { a: '兄弟', b: '子女', aWho: '母亲', bWho: '你的孩子' },
  { a: '交友', b: '田宅', aWho: '合伙人', bWho: '你的家业' },
];
