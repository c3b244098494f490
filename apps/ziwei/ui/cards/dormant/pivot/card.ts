/*
 * Reads the chart with a chosen palace in the place of the life palace, in a chosen layer. Two
 * selectors hold the choices: the layer through ownLayer, the palace in a variable of this module.
 * Body and summary resolve the layer afresh on each call, so both follow the latest picks.
 */
import { html } from 'lit-html';
import { select } from '../../../../../shared/select.ts';
import { fullName, PALACES } from '../../../../core/palaces.ts';
import type { PalaceName } from '../../../../core/types.ts';
import { layerWordOf } from '../../../../flights/zhuan/layers.ts';
import { buildKin } from '../../../../years/private/cards/kin-card.ts';
import { render } from '../../../shared/render.ts';
import { state } from '../../../shared/state.ts';
import { type ChosenLayer, layerOptOf } from '../../check/layer-option.ts';
import type { DormantCard } from '../card.ts';
import { drawn } from '../drawn.ts';
import { ownLayer } from '../own-layer.ts';

/** Any palace taken as the life palace, in any layer of time. */

const layer = ownLayer('pivotLayer');
/**
 * Kept outside the card so that the choice survives a render, and a change of chart as well.
 */
let pivot: PalaceName = '命宫';

export function pivotSum(
  palace: PalaceName,
  { layer: key, mUsed, dUsed }: Pick<ChosenLayer, 'layer' | 'mUsed' | 'dUsed'>,
): string {
  // The word is empty for the natal layer, so 本命 stands in at the front but isn't repeated before
  // the palace: 本命 · 以夫妻宫立太极, against 流月 · 以流月夫妻宫立太极（5 月）.
  const word = layerWordOf(key);
  const month = key === 'ly' ? `（${mUsed} 月）` : '';
  const day = key === 'lr' ? `（${dUsed} 日）` : '';
  return `${word || '本命'} · 以${word}${fullName(palace)}立太极${month}${day}`;
}

export const pivotCard: DormantCard = {
  title: '立太极',
  body: 'pivotBody',
  on: ['full', 'year', 'layer'],
  content({ chart }) {
    const key = layer.current();
    const option = layerOptOf(chart, state, key);
    const palaces = select({
      id: 'pivotPick',
      label: '以哪一宫立太极',
      options: PALACES.map((name) => [name, layerWordOf(key) + fullName(name)] as const),
      value: pivot,
      // The palace must be stored before render, which reads it again for the selector and the
      // drawing.
      pick(name) {
        pivot = name;
        render();
      },
    });
    return html`
      ${layer.select(chart)} ${palaces}
      ${drawn((host) => buildKin(host, chart, pivot, option), '立太极算不出来')}`;
  },
  sum: ({ chart }) => pivotSum(pivot, layerOptOf(chart, state, layer.current())),
};
