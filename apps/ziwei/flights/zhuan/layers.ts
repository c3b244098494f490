import { branchOf } from '../../core/ganzhi.ts';
import type { Branch, Chart, LayerKey, LayerOption } from '../../core/types.ts';

interface Layer {
  word: string;
  life(opt: LayerOption): number | null | undefined;
}

const LAYERS = {
  ben: { word: '', life: () => null },
  dx: { word: '大运', life: (opt) => opt.dxBranch },
  // 1984 and every twelfth year from it is a year of 子.
  ln: { word: '流年', life: (opt) => (opt.year ? opt.year - 4 : null) },
  ly: { word: '流月', life: (opt) => opt.monthBranch },
  lr: { word: '流日', life: (opt) => opt.dayBranch },
  ls: { word: '流时', life: (opt) => opt.hourBranch },
} satisfies Record<LayerKey, Layer>;
const byKey: Readonly<Record<string, Layer>> = LAYERS;

export const layerWordOf = (layer: string): string => byKey[layer]?.word ?? '';

/** Where the layer's life palace sits; an unknown layer reads as the natal one. */
export const layerMingBranch = (
  chart: Pick<Chart, 'mingBranch'>,
  layer: string,
  opt: LayerOption = {},
): Branch => branchOf(byKey[layer]?.life(opt) ?? chart.mingBranch);
