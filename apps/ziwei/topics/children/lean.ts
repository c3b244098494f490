/** Sons or daughters: the balance of yang and yin stars in a palace. */

import { entryOf } from '../../core/table.ts';
import type { Palace } from '../../core/types.ts';
import { BN } from '../shared/chart.ts';

const YANG = ['太阳', '天同', '天府', '贪狼', '天相', '天梁', '七杀', '文昌', '左辅', '天魁'];
const YIN = ['紫微', '天机', '武曲', '廉贞', '太阴', '巨门', '破军', '文曲', '右弼', '天钺'];

const MAIN = 1;
const OTHER = 0.35;
const NO_BRIGHTNESS = 0.5;
/** From here on the balance tips. */
const CLEAR = 0.7;

export interface SexLean {
  /** Above 0 sons, below 0 daughters. */
  score: number;
  who: string[];
}

export function childSex({ stars }: Pick<Palace, 'stars'>): SexLean {
  let score = 0;
  const who: string[] = [];
  for (const { name, type, brightness } of stars) {
    const isYang = YANG.includes(name);
    if (!isYang && !YIN.includes(name)) continue;
    const weight = (entryOf(BN, brightness) ?? NO_BRIGHTNESS) * (type === 'main' ? MAIN : OTHER);
    score += isYang ? weight : -weight;
    who.push(`${name}（${isYang ? '阳' : '阴'}）`);
  }
  return { score, who };
}

/** One of three, by where the balance stands. */
export function byLean<T>({ score }: SexLean, son: T, daughter: T, either: T): T {
  if (score >= CLEAR) return son;
  return score <= -CLEAR ? daughter : either;
}
