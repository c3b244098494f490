import type { Twelve } from '../../core/types.ts';

/** Life master by the life palace's branch, body master by the year's. */
export const MING_ZHU: Twelve<string> = [
  '贪狼',
  '巨门',
  '禄存',
  '文曲',
  '廉贞',
  '武曲',
  '破军',
  '武曲',
  '廉贞',
  '文曲',
  '禄存',
  '巨门',
];
export const SHEN_ZHU: Twelve<string> = [
  '火星',
  '天相',
  '天梁',
  '天同',
  '文昌',
  '天机',
  '火星',
  '天相',
  '天梁',
  '天同',
  '文昌',
  '天机',
];
