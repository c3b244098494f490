/*
 * Gathers the functions and tables of three sibling modules into one object, which publish
 * receives under the name ZWF.
 */
import { publish } from '../../fxvoice/publish.ts';
import { chaseJi, chaseLu, explain, pairText, zhuanji, zifeiText } from './chains.ts';
import { build, isInner, pairKey, SIX_IN } from './flights.ts';
import { MUTAGEN_MEAN, XIANG_PAIR, ZIFEI_TEXT } from './texts.ts';

export type { ChaseEntry, JiChase, ZhuanjiStep } from './chains.ts';
export type { FlyChart, FlyDouble, FlyLanding, FlyRow, FlyTriple } from './flights.ts';

/** Where the stems of the twelve palaces send their transformations. */
export const ZWF = publish('ZWF', {
  MUTAGEN_MEAN,
  ZIFEI_TEXT,
  XIANG_PAIR,
  SIX_IN,
  isInner,
  build,
  zhuanji,
  chaseLu,
  chaseJi,
  explain,
  zifeiText,
  pairText,
  pairKey,
});

/**
 * Declaration merging adds ZWF to Optional; typeof keeps its type in step with the object above,
 * so there is no second list to edit.
 */
declare module '../../core/registry.ts' {
  interface Optional {
    ZWF: typeof ZWF;
  }
}
