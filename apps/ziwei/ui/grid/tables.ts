import type { Branch, LayerKey, PalaceName, Twelve } from '../../core/types.ts';

/** The board in reading order, around the centre. */
export const LAYOUT: Twelve<Branch> = [5, 6, 7, 8, 4, 9, 3, 10, 2, 1, 0, 11];

/** Where each branch lies by the compass. */
export const P_DIR: Twelve<string> = [
  '正北',
  '北偏东',
  '东北偏东',
  '正东',
  '东南偏东',
  '东南偏南',
  '正南',
  '南偏西',
  '西南偏西',
  '正西',
  '西偏北',
  '西北偏北',
];

/** One character for each palace: 交友 would be taken for 交, which nobody says. */
export const shortName = (name: PalaceName): string => (name === '交友' ? '友' : name.charAt(0));

export const LV_NAME = {
  ben: '本命',
  dx: '大限',
  ln: '流年',
  ly: '流月',
  lr: '流日',
  ls: '流时',
} satisfies Record<LayerKey, string>;
