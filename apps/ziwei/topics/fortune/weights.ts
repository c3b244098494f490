/** How much a landing weighs, by transformation, by how it touches the palace, and by topic. */

import { entryOf } from '../../core/table.ts';
import type { Hua } from '../../core/types.ts';
import type { YunKey } from './topics.ts';

/** 冲 is a 忌 from across, 压 a 权; 禄 and 科 from there only shine. */
export type YunRelation = '入' | '照' | '冲' | '压';
type Weights = Readonly<Partial<Record<YunRelation, number>>>;

const YUN_W: Readonly<Record<Hua, Weights>> = {
  禄: { 入: 2.4, 照: 1.1 },
  权: { 入: -0.6, 照: -0.3, 压: -1.9 },
  科: { 入: 1.6, 照: 0.8 },
  忌: { 入: -2.2, 照: -1, 冲: -3.2 },
};

/** A load of one's own does good where something is to be worked for, and harm between people. */
const QUAN: Readonly<Partial<Record<YunKey, Weights>>> = {
  事业: { 入: 0.9, 压: -1 },
  财运: { 入: 0.4, 压: -1.2 },
  学业: { 入: 0.8, 压: -1 },
  考运: { 入: 0.6, 压: -1 },
  感情: { 入: -1.1, 压: -2.1 },
  父母: { 入: -0.9, 压: -1.9 },
  双亲: { 入: -1.1, 压: -2.1 },
  朋友: { 入: -0.9, 压: -1.9 },
  子女: { 入: -0.9, 压: -1.9 },
  出外: { 入: -0.5, 压: -1.6 },
  自身: { 入: -0.6, 压: -1.9 },
  田宅: { 入: -0.4, 压: -1.6 },
  福德: { 入: -0.8, 压: -1.8 },
};

export const yunWeight = (topic: string, type: Hua, rel: YunRelation): number | undefined =>
  (type === '权' ? entryOf(QUAN, topic)?.[rel] : undefined) ?? YUN_W[type][rel];

/** What a landing comes down to. */
export type VerdictKey = Hua | '权压' | '忌冲';

export function verdictKey({ type, wrel }: { type: Hua; wrel: YunRelation }): VerdictKey {
  if (type === '忌' && wrel === '冲') return '忌冲';
  return type === '权' && wrel === '压' ? '权压' : type;
}
