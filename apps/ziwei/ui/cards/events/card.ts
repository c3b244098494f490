import { html, nothing } from 'lit-html';
import { keyed } from 'lit-html/directives/keyed.js';
import { ageIn } from '../../../core/layers.ts';
import type { Chart } from '../../../core/types.ts';
import type { ReadingCard } from '../../reading-cards.ts';
import { foldWord } from '../shared/lazy-fold.ts';
import { lifeSteps } from '../shared/life.ts';
import { type EventGroup, type EventRow, eventGroups, nearestRow, nextGroup } from './reading.ts';
import { LIFE } from './select.ts';
import './events.css';

/** Advice is for what may still come. */
const row = ({ year, age, month, say, help, isGood }: EventRow, now: number) => html`
  <li class="be-row">
    <p class="be-y"><b>${year}年</b> · ${age}岁${isGood ? html`<small class="be-good">比较顺</small>` : nothing}</p>
    <p class="be-t">
      ${say}。${help && year >= now ? `${help}。` : nothing}
      ${month ? html`<small class="be-mon">${month}应期</small>` : nothing}
    </p>
  </li>`;

/** A closed one shows its nearest event, but no child what may go wrong long after school. */
function group(found: EventGroup, now: number, isOpen: boolean, isMinor: boolean) {
  const { kind, rows } = found;
  const nearest = isMinor ? undefined : nearestRow(found, now);
  return html`
  <details class="be-group" ?open=${isOpen}>
    <summary class="be-gh">
      <b class="be-gk">${kind}</b>
      <small class="be-gn">${rows.length} 件</small>${foldWord()}
      ${nearest ? html`<span class="be-nearest"><b class=${nearest.isGood ? 'be-good' : ''}>${nearest.year}</b> ${nearest.say}</span>` : nothing}
    </summary>
    <ol>${rows.map((one) => row(one, now))}</ol>
  </details>`;
}

function groups(chart: Chart) {
  const found = eventGroups(chart);
  if (found.length === 0) return html`<p class="tip">这一生没有挑出值得单说的大事。</p>`;
  const year = new Date().getFullYear();
  const next = nextGroup(found, year);
  const isMinor = ageIn(chart, year) < 18;
  return html`
    <p class="tip">
      ${isMinor ? '都是长大以后的事，现在不用操心。' : '过去的年份，对一对记忆；往后标着「比较顺」的放手去做，其余的早点安排。'}
    </p>
    ${found.map((one) => group(one, year, one === next && !isMinor, isMinor))}`;
}

export const bigEventCard: ReadingCard = {
  key: 'bigEvent',
  title: '大事年表',
  body: 'bigEventBody',
  on: ['full'],
  prepare: ({ chart }) => lifeSteps(chart, LIFE),
  // What people opened stays open until another chart comes.
  content: ({ chart }) => keyed(chart, groups(chart)),
  prepareSum: ({ chart }) => lifeSteps(chart, LIFE),
  sum({ chart }) {
    const found = eventGroups(chart);
    const count = found.reduce((sum, { rows }) => sum + rows.length, 0);
    if (count === 0) return '';
    return html`18 岁以后，哪年有什么事<span class="teach-only"> · ${count} 件 · ${found.length} 类主题 · 两边同指（18 岁后）</span>`;
  },
};
