import { html, nothing } from 'lit-html';
import { keyed } from 'lit-html/directives/keyed.js';
import { ageIn } from '../../../core/layers.ts';
import type { Chart } from '../../../core/types.ts';
import type { ReadingCard } from '../../reading-cards.ts';
import { lifeSteps } from '../shared/life.ts';
import { type EventGroup, type EventRow, eventGroups, nextGroup } from './reading.ts';
import { LIFE } from './select.ts';
import './events.css';

const row = ({ year, age, month, say, isGood }: EventRow) => html`
  <li class="be-row">
    <p class="be-y"><b>${year}年</b> · ${age}岁${isGood ? html`<small class="be-good">比较顺</small>` : nothing}</p>
    <p class="be-t">${say}${month ? html`<small class="be-mon">${month}应期</small>` : nothing}</p>
  </li>`;

const group = ({ kind, rows }: EventGroup, isOpen: boolean) => html`
  <details class="be-group" ?open=${isOpen}>
    <summary class="be-gh">
      <b class="be-gk">${kind}</b>
      <span class="be-years">${rows.map(({ year, isGood }) => html`<span class=${isGood ? 'be-good' : ''}>${year}</span> `)}</span>
      <small class="be-gn">${rows.length} 件</small>
    </summary>
    <ol>${rows.map(row)}</ol>
  </details>`;

function groups(chart: Chart) {
  const found = eventGroups(chart);
  if (found.length === 0) return html`<p class="tip">这一生没有挑出值得单说的大事。</p>`;
  const year = new Date().getFullYear();
  const next = nextGroup(found, year);
  const isMinor = ageIn(chart, year) < 18;
  return html`
    <p class="tip">
      紫微和八字都指到的年份：标着「比较顺」的放手去做，其余的多留一份心。${isMinor ? '都是长大以后的事，现在不用操心。' : nothing}
    </p>
    ${found.map((one) => group(one, one === next && !isMinor))}`;
}

export const bigEventCard: ReadingCard = {
  key: 'bigEvent',
  title: '大事年表',
  body: 'bigEventBody',
  on: ['full'],
  prepare: ({ chart }) => lifeSteps(chart, LIFE),
  // What people opened stays open until another chart comes.
  content: ({ chart }) => keyed(chart, groups(chart)),
  sum({ chart }) {
    const found = eventGroups(chart);
    const count = found.reduce((sum, { rows }) => sum + rows.length, 0);
    return count > 0 ? `${count} 件 · ${found.length} 类主题 · 两边同指（18 岁后）` : '';
  },
};
