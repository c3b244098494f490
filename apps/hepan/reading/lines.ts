/*
 * Pairs a sentence with its ground, and sets two lists of such lines side by side, 八字 first and 紫微
 * second; other code takes the views apart by that position.
 */
import type { PairLine, PairView } from './types.ts';

export const line = (t: string, why: string): PairLine => ({ t, why });

export const bothViews = (bazi: PairLine[], ziwei: PairLine[]): [PairView, PairView] => [
  { src: '八字', srcClass: 'src-bazi', lines: bazi },
  { src: '紫微', srcClass: 'src-ziwei', lines: ziwei },
];
