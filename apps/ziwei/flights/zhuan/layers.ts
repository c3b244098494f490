import { layersOf } from '../../core/layers.ts';
import { entryOf } from '../../core/table.ts';
import type { Branch, Chart, LayerKey, LayerOption } from '../../core/types.ts';

const WORD = {
  ben: '',
  dx: '大运',
  ln: '流年',
  ly: '流月',
  lr: '流日',
  ls: '流时',
} satisfies Record<LayerKey, string>;

export const layerWordOf = (layer: string): string => entryOf(WORD, layer) ?? '';

/** Where the layer's life palace sits; an unknown layer reads as the natal one. */
export const layerMingBranch = (chart: Pick<Chart, 'mingBranch'>, layer: string, opt?: LayerOption): Branch =>
  entryOf(layersOf(chart, opt), layer) ?? chart.mingBranch;
