import type { PalaceName } from '../../../../core/types.ts';

/** How the years of a matter are told, and by which palaces they are found. */
export interface TopicWords {
  palaces: readonly PalaceName[];
  /** Opens the years that move the matter; a matter without it tells only of the others. */
  good: string;
  tight: string;
  titles: readonly [good: string, tight: string];
  /** What the matter is called in a sentence. */
  name: string;
}

export const TOPIC_WORDS: Readonly<Record<string, TopicWords>> = {
  学业: {
    palaces: ['官禄', '父母'],
    good: '读书考证这条线，动静最明显的是',
    tight: '文书上被卡住的是',
    titles: ['引动年', '卡住年'],
    name: '读书考证',
  },
  感情: {
    palaces: ['夫妻', '子女'],
    good: '感情这条线，动静最明显的是',
    tight: '关系容易起冲突的是',
    titles: ['引动年', '冲突年'],
    name: '感情',
  },
  事业: {
    palaces: ['官禄', '财帛'],
    good: '工作上动静最明显的是',
    tight: '工作上被卡住的是',
    titles: ['引动年', '卡住年'],
    name: '工作',
  },
  财运: {
    palaces: ['财帛', '田宅'],
    good: '钱进来最明显的是',
    tight: '钱出去最多的是',
    titles: ['进项年', '出项年'],
    name: '钱',
  },
  家庭: {
    palaces: ['父母', '兄弟', '田宅'],
    good: '家里这条线，动静最明显的是',
    tight: '家里的事被卡住的是',
    titles: ['引动年', '卡住年'],
    name: '家里',
  },
  子女: {
    palaces: ['子女'],
    good: '子女这条线，动静最明显的是',
    tight: '子女这边被卡住的是',
    titles: ['引动年', '卡住年'],
    name: '子女',
  },
  出外: {
    palaces: ['迁移'],
    good: '往外跑得最多的是',
    tight: '出行容易起变动的是',
    titles: ['引动年', '变动年'],
    name: '出外',
  },
  是非: {
    palaces: ['命宫', '官禄'],
    good: '',
    tight: '容易惹上是非的是',
    titles: ['', '引动年'],
    name: '是非',
  },
};

/** Income comes through an employer or clients. */
export const INCOME_WORDS: TopicWords = {
  palaces: ['官禄', '交友'],
  good: '收入上动静最明显的是',
  tight: '收入上被卡住的是',
  titles: ['进项年', '卡住年'],
  name: '收入',
};
