/*
 * Gives a card a selector for the layer of time and remembers what was picked there. Until then
 * the card follows the chart's layer.
 */
import { select } from '../../../../shared/select.ts';
import type { Chart, LayerKey } from '../../../core/types.ts';
import { layerWordOf } from '../../../flights/zhuan/layers.ts';
import { activeLayer, LAYERS } from '../../panels/layers/items.ts';
import { goToLayer } from '../../shared/layer-choice.ts';
import { render } from '../../shared/render.ts';
import { state } from '../../shared/state.ts';

/** The layer that a card reads: the chart's, until somebody picks one in the card. */
export function ownLayer(id: string) {
  // Held in the closure, so each caller of ownLayer has a pick of its own, which also outlasts a
  // change of chart.
  let picked: LayerKey | null = null;
  const current = (): LayerKey => picked ?? state.lnSrc;
  const pick = (chart: Chart) => (layer: LayerKey) => {
    picked = layer;
    // The chart moves along with the card, but not when it already shows that layer.
    if (layer !== activeLayer(state)) goToLayer(state, chart, layer);
    render();
  };
  return {
    current,
    select: (chart: Chart) =>
      select({
        id,
        label: '哪一层',
        options: LAYERS.map((key) => [key, layerWordOf(key) || '本命'] as const),
        value: current(),
        pick: pick(chart),
      }),
  };
}
