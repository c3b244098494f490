/** The common wording of a transformation: what each palace, layer, type and action is called. */

import type { Hua, Role } from '../core/types.ts';

/** A palace and what it stands for. */
export const PAL = {
  命: '命宫/你自己',
  兄: '兄弟宫/兄弟姐妹',
  夫: '夫妻宫/伴侣或合作关系',
  子: '子女宫/孩子、学生、合伙事务或桃花',
  财: '财帛宫/钱和账',
  疾: '疾厄宫/身体、心情或决策',
  迁: '迁移宫/出门外地',
  奴: '交友宫/朋友、同事、领导、客户或合伙人',
  官: '官禄宫/工作和做法',
  田: '田宅宫/家、房子或家底',
  福: '福德宫/心情、想法或福报',
  父: '父母宫/父母长辈或上司',
} satisfies Record<Role, string>;

/** A palace in real life, for the sentence about where a transformation lands. */
export const SHORT = {
  命: '你自己',
  兄: '兄弟姐妹',
  夫: '伴侣或合作',
  子: '孩子/合伙事务',
  财: '钱',
  疾: '身体或心情',
  迁: '出门外地',
  奴: '朋友同事或合伙人',
  官: '工作做法',
  田: '家或房子',
  福: '心情',
  父: '父母长辈或上司',
} satisfies Record<Role, string>;

/** What each layer is called. */
export const LV = {
  本: '本命（天盘）',
  大: '大运（地盘）',
  流: '流年（人盘）',
  生: '本命生年',
  先天: '本命先天',
} as const;

export const HUA = {
  禄: '禄（给到、有情、带资源）',
  权: '权（要求、施压、加重、主导）',
  科: '科（缓冲、文书名声、讲清楚，也会拖住）',
  忌: '忌（执着、要求、卡住、干涉）',
} satisfies Record<Hua, string>;

/** What a transformation does on arrival. */
export const ACT = {
  入: '入到',
  冲: '正面冲到',
  压: '压住',
  照: '从旁照到',
  自化: '自己往外化',
  射出: '往外射出',
  坐: '坐在本宫',
  在: '坐在本宫',
} as const;

/** What a topic is called in the closing sentence. */
export const REAL = {
  事业: '工作事业',
  工作: '工作事业',
  财: '钱',
  钱: '钱',
  财运: '钱',
  感情: '感情或合作',
  感情婚姻: '感情或合作',
  婚姻: '感情或合作',
  合伙: '合伙合作',
  健康: '身体',
  身体: '身体',
  六亲: '六亲关系',
  父母: '父母长辈或上司',
  出外: '出门外地',
  学业: '读书考试',
  考试: '读书考试',
  学历: '读书考试',
} as const;

/** Full palace names, the older 奴仆 included. */
export const FULL_KEY = {
  命宫: '命',
  兄弟: '兄',
  夫妻: '夫',
  子女: '子',
  财帛: '财',
  疾厄: '疾',
  迁移: '迁',
  交友: '奴',
  奴仆: '奴',
  官禄: '官',
  田宅: '田',
  福德: '福',
  父母: '父',
} satisfies Record<string, Role>;

/** The last sentence: how to use the line when its matter is asked about, and how to leave it when it isn't. */
export const CLOSING = {
  leaving: {
    asked: '时：这条线是自己往外走，常见说法是想结束、不想接、留不住或做法换掉；不要直接说一定坏。',
    unasked: '若问到这一项，再按该宫现实落点说「想结束、不想接、留不住或做法换掉」；单看此式只说现象。',
  },
  pressing: {
    asked: '时：这一项会正面压过来，做法或要求很直接；先说现象，不说一定出事。',
    unasked: '若问到这一项，再说哪一边的要求压到哪一边；单看此式只说现象。',
  },
  禄: {
    asked: '时：这条线是有情、给到、带资源；禄本身没有强制绑住的力量，不直接断一定赚钱。',
    unasked: '若问到这一项，再说给到的是情、钱还是资源；单看此式只说现象。',
  },
  权: {
    asked: '时：这条线是要求、施压、加重或主导；不要直接说只是地位提升。',
    unasked: '若问到这一项，再说谁在要求、谁扛事；单看此式只说现象。',
  },
  科: {
    asked: '时：这条线是缓冲、讲清、文书名声，也会拖住；不要直接说一定化解。',
    unasked: '若问到这一项，再说帮在哪里、拖在哪里；单看此式只说现象。',
  },
  忌: {
    asked: '时：这条线是执着、要求、卡住或干涉；冲则更正面，不要直接说一定坏。',
    unasked: '若问到这一项，再说卡在哪种要求或执着上；单看此式只说现象。',
  },
  open: {
    asked: '时：先按上面的主体、动作和对象落到具体剧情。',
    unasked: '若问到这一项，再按主体、动作和对象落到具体剧情。',
  },
} satisfies Record<Hua | 'leaving' | 'pressing' | 'open', { asked: string; unasked: string }>;
