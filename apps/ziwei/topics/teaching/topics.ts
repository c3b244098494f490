/** The topics that can be read by the four transformations, and the palaces that each goes by. */

import type { Hua, PalaceName } from '../../core/types.ts';

/** The main palace comes first. Wages go by what the employer gives and what people bring, not by savings. */
export const JC_CFG = {
  学业: { pals: ['官禄', '父母'], label: '学业与考运' },
  事业: { pals: ['官禄', '命宫'], label: '事业与工作' },
  财运: { pals: ['财帛', '田宅'], label: '财运与理财' },
  收入: { pals: ['官禄', '交友'], label: '收入与进项' },
  感情: { pals: ['夫妻', '命宫'], label: '感情与婚姻' },
  家庭: { pals: ['父母', '兄弟'], label: '家庭与六亲' },
  健康: { pals: ['疾厄', '福德'], label: '健康与身体' },
  子女: { pals: ['子女'], label: '子女与生育' },
  出外: { pals: ['迁移', '命宫'], label: '出外与迁移' },
  是非: { pals: ['命宫', '官禄'], label: '是非与纠纷' },
  性格: { pals: ['命宫', '福德'], label: '性格与心性' },
} as const satisfies Record<string, { pals: readonly PalaceName[]; label: string }>;

export type TopicKey = keyof typeof JC_CFG;
export type TopicPalace<Topic extends TopicKey> = (typeof JC_CFG)[Topic]['pals'][number];

/** A star in the topic's palace, in the one opposite, or turned by the very palace that it stands in. */
export type JcRelation = '入' | '冲' | '自';

/** 忌 outweighs everything; being struck outweighs being entered. */
export const JC_AW = {
  禄: { 冲: 2.4, 入: 2, 自: 1.6 },
  权: { 冲: 3, 入: 2.6, 自: 2.2 },
  科: { 冲: 2.6, 入: 2.2, 自: 1.8 },
  忌: { 冲: 5, 入: 4.5, 自: 4 },
} satisfies Record<Hua, Record<JcRelation, number>>;
