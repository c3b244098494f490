import { html, nothing, render } from 'lit-html';
import type { CardKey } from './fold.ts';

/** The cards beside the chart. Each stays hidden until the panel that fills it takes `hidden` off. */

interface ReadingCard {
  key: CardKey;
  title: string;
  body: string;
  /** A few words that stay in sight while the card is folded. */
  sum?: string;
  note?: string;
}

const READINGS: readonly ReadingCard[] = [
  { key: 'plainsum', title: '验盘', body: 'plainsumBody', sum: 'plainsumSum' },
  { key: 'wholelife', title: '全盘逐年直断', body: 'wholelifeBody', sum: 'wholelifeSum' },
  { key: 'bigEvent', title: '大事年表', body: 'bigEventBody', sum: 'bigEventSum' },
  {
    key: 'ask',
    title: '问事',
    body: 'askBody',
    sum: 'askSum',
    note: '直接说事：问什么答什么，落在哪一年、出什么事、怎么应对。',
  },
  { key: 'detail', title: '运程详解', body: 'detailBody', sum: 'detailSum' },
  { key: 'info', title: '当前运限', body: 'xianInfo' },
  { key: 'palace', title: '宫位详解', body: 'detail' },
];

/** Shown in teaching mode only. */
const TEACHING: readonly ReadingCard[] = [
  { key: 'fly', title: '飞星四化', body: 'flyBody', sum: 'flySum' },
  { key: 'fx', title: '四化公式', body: 'fxBody', sum: 'fxSum' },
];

const capital = (key: string): string => key.charAt(0).toUpperCase() + key.slice(1);

function card({ key, title, body, sum, note }: ReadingCard, mode = '') {
  const heading = `hd${capital(key)}`;
  const toggle = `tg${capital(key)}`;
  return html`
    <section class="card ${mode}" data-card=${key} aria-labelledby=${heading} hidden>
      <header class="card-hd" data-fold=${key}>
        <h2 id=${heading}>${title}</h2>
        ${sum ? html`<span class="card-sum" id=${sum}></span>` : nothing}
        <button type="button" class="fold" id=${toggle} aria-labelledby="${toggle} ${heading}">收起</button>
      </header>
      ${note ? html`<p class="card-note teach-only" id="${key}Note">${note}</p>` : nothing}
      <div class="card-bd" id=${body}></div>
    </section>`;
}

export function layOutReadings(): void {
  const column = document.getElementById('readings');
  if (!column) return;
  render(
    [
      READINGS.map((reading) => card(reading)),
      html`<h2 class="zone-hd teach-only" id="teachZoneHd" hidden>教学与公式</h2>`,
      TEACHING.map((reading) => card(reading, 'teach-only')),
    ],
    column,
  );
}
