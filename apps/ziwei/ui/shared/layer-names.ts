/*
 * Labels for the chart's layers, in full and as one character; satisfies turns a missing layer
 * into a type error.
 */
import type { LayerKey } from '../../core/types.ts';

export const LV_NAME = {
  ben: '本命',
  dx: '大限',
  ln: '流年',
  ly: '流月',
  lr: '流日',
  ls: '流时',
} satisfies Record<LayerKey, string>;

export const LV_TAG = { ben: '命', dx: '大', ln: '流', ly: '月', lr: '日', ls: '时' } satisfies Record<
  LayerKey,
  string
>;
