/*
 * Shows what relatives do to each other in one layer of time, below a selector for that layer.
 * Body and summary each call readingOf, which reads the layer picked at that moment, so the two
 * agree. The reading is null when no pair is found; the selector stays, so another layer can be
 * tried.
 */
import { html, nothing } from 'lit-html';
import { state } from '../../../shared/state.ts';
import type { View } from '../../../shared/view.ts';
import { layerOptOf } from '../../check/layer-option.ts';
import type { DormantCard } from '../card.ts';
import { ownLayer } from '../own-layer.ts';
import { type Pair, type PairsReading, pairsReading, type Question } from './reading.ts';

/**
 * Made once for the module, because a selector made on each render would forget its pick.
 */
const layer = ownLayer('relLayer');
const readingOf = ({ chart }: View) => pairsReading(chart, layerOptOf(chart, state, layer.current()));

const question = ({ q, where, text, flights }: Question) => html`
  <li><b>${q}</b> → ${where}<p>${text}</p>${flights.map((flight) => html`<p>${flight}</p>`)}</li>`;

const pair = ({ who: [a, b], says }: Pair) => html`
  <li><b>${a}</b> ↔ ${b}${says.map((say) => html`<p>${say}</p>`)}</li>`;

/**
 * The opening introduces the questions and goes away with them; the pairs stand without it.
 */
const told = ({ opening, questions, pairs, parents }: PairsReading) => html`
  ${questions.length > 0 ? html`<p class="tip">${opening}</p><ul>${questions.map(question)}</ul>` : nothing}
  <ul>${pairs.map(pair)}</ul>
  ${parents ? html`<p class="tip">${parents}</p>` : nothing}`;

export const pairsCard: DormantCard = {
  title: '六亲之间',
  body: 'relBody',
  on: ['full', 'year', 'layer'],
  content(view) {
    const reading = readingOf(view);
    return html`
      ${layer.select(view.chart)}
      ${reading ? told(reading) : html`<p class="tip">这张盘六亲宫之间没有直接的四化飞化。</p>`}`;
  },
  sum(view) {
    const reading = readingOf(view);
    // Counts pairs, not questions, and stays blank when there is no reading.
    return reading ? `${reading.pairs.length} 组` : '';
  },
};
