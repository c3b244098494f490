/*
 * Draws the big events of a life as a card, grouped by kind. Before the body or the sum is asked
 * for, eventSteps can do the searching in pieces; both then take their groups from eventGroups.
 */
import { html, nothing } from 'lit-html';
import type { ReadingCard } from '../../shared/reading-cards.ts';
import { type EventGroup, type EventRow, eventGroups, eventSum } from './reading.ts';
import { eventSteps } from './select.ts';
import './events.css';

/**
 * An empty month leaves out its whole element, not just the text.
 */
const row = ({ year, age, month, say }: EventRow) => html`
  <li class="be-row">
    <div class="be-y">
      <b>${year}年</b><span class="be-y-age"> · ${age}岁</span>
      ${month ? html`<small class="be-y-mon">${month}应期</small>` : nothing}
    </div>
    <p class="be-t">${say}</p>
  </li>`;

const group = ({ kind, rows }: EventGroup) => html`
  <section class="be-group">
    <h3 class="be-gh"><span class="be-gk">${kind}</span><small class="be-gn">${rows.length} 件</small></h3>
    <ol>${rows.map(row)}</ol>
  </section>`;

export const bigEventCard: ReadingCard = {
  key: 'bigEvent',
  title: '大事年表',
  body: 'bigEventBody',
  on: ['full'],
  note: '紫微和八字两边都指向的年份，才列在这里。',
  prepare: ({ chart }) => eventSteps(chart),
  content({ chart }) {
    const groups = eventGroups(chart);
    if (groups.length === 0) return html`<p class="be-empty">这一生没有挑出值得单说的大事。</p>`;
    // The tabindex lets the scrolling box take the focus, so that it can be scrolled by keyboard.
    return html`<div class="be-scroll" tabindex="0">${groups.map(group)}</div>`;
  },
  prepareSum: ({ chart }) => eventSteps(chart),
  sum: ({ chart }) => eventSum(eventGroups(chart)),
};
