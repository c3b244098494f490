import { html, nothing } from 'lit-html';
import { keyed } from 'lit-html/directives/keyed.js';
import { birthYearOf } from '../../../core/layers.ts';
import type { Chart } from '../../../core/types.ts';
import type { WholeLifeDecade, WholeLifeYear } from '../../../years/wholelife/index.ts';
import { cardPanel, type ReadingCard } from '../../reading-cards.ts';
import { RESULT_ONLY, state } from '../../state.ts';
import type { View } from '../../view.ts';
import { foldWord, lazyFold } from '../shared/lazy-fold.ts';
import { lifeOf, lifeSteps } from '../shared/life.ts';
import {
  ageAtHand,
  agesFrom,
  gistsOf,
  isWithin,
  lifeSum,
  type ThemeReading,
  yearReading,
} from './reading.ts';
import './life.css';

const TONE = { neg: '要留意', pos: '比较顺' };

const toneTag = (tone: keyof typeof TONE) => html`<small class="wl-tone ${tone}">${TONE[tone]}</small>`;

const theme = ({ name, rows, decade, basis }: ThemeReading) => html`
  <details class="wl-th">
    <summary>
      <b>${name}</b>${foldWord('哪几个月')}
      ${rows.map(({ tone, say }) => html`<span class="wl-say">${toneTag(tone)} ${say}</span>`)}
    </summary>
    <div class="wl-more">
      ${rows.map(({ tone, months }) => html`<p>${toneTag(tone)} 容易应验：${months}</p>`)}
      ${decade ? html`<p>${decade}</p>` : nothing}
      ${basis ? html`<details><summary>依据 ${foldWord()}</summary><p>${basis}</p></details>` : nothing}
    </div>
  </details>`;

const bridges = (rows: ReturnType<typeof yearReading>['bridges']) => html`
  <details class="wl-da">
    <summary>
      <span>这十年带来的影响<span class="teach-only">：大限→流年 · 十年应期（大限定调，应于流年才准）</span></span>${foldWord()}
    </summary>
    ${rows.map(
      ({ bridge, say, months }) => html`
        <p>
          ${bridge ? html`<small class="teach-only">【${bridge}】</small>` : nothing}${say}。
          ${months ? html`<small>应期：${months}</small>` : nothing}
        </p>`,
    )}
  </details>`;

function yearBody(year: WholeLifeYear) {
  const reading = yearReading(year, new Date().getFullYear());
  return html`
    <div class="wl-ths">${reading.themes.map(theme)}</div>
    ${reading.bridges.length > 0 ? bridges(reading.bridges) : nothing}`;
}

/** The year at hand stays closed, too: the first card tells it in the same words. */
const yearFold = (year: WholeLifeYear, gist: string, isNow: boolean) =>
  lazyFold({
    className: `wl-year ${isNow ? 'hot' : ''}`,
    head: html`
      <b>${year.age} 岁</b> <span>${year.year} 年 ${year.ganzhi}</span>
      <small class="wl-gist">${gist}</small>`,
    body: () => yearBody(year),
  });

const decadeHead = ({ lo, hi, dxName, years }: WholeLifeDecade, birthYear: number) => html`
  <b>${lo}–${hi} 岁</b>
  <span>${birthYear + lo - 1}–${birthYear + hi - 1} 年</span>
  <small>大限${dxName}<span class="teach-only">（${years.length} 年）</span></small>`;

const decadeFold = (decade: WholeLifeDecade, age: number, birthYear: number) =>
  lazyFold({
    className: 'wl-dec',
    isOpen: isWithin(age, decade),
    head: decadeHead(decade, birthYear),
    body() {
      const gists = gistsOf(decade, new Date().getFullYear());
      return decade.years.map((year, i) => yearFold(year, gists[i] ?? '', year.age === age));
    },
  });

const ageField = (name: string, id: string, value: number, label: string) => html`
  <input id=${id} name=${name} type="number" inputmode="numeric" min="1" max="120" .value=${String(value)} aria-label=${label}>`;

/** Chooses which years of the life are told. */
function ageBar(view: View) {
  const run = (event: Event): void => {
    event.preventDefault();
    const typed = new FormData(event.currentTarget as HTMLFormElement);
    state.lifeAges = agesFrom(String(typed.get('from')), String(typed.get('to')));
    cardPanel(lifeCard).draw(view);
  };
  const { from, to } = state.lifeAges;
  return html`
    <form class="wl-ages" @submit=${run} novalidate>
      从 ${ageField('from', 'wlFrom', from, '从几岁')} 岁到 ${ageField('to', 'wlTo', to, '到几岁')} 岁
      <button class="btn small" id="wlRun">重新排</button>
    </form>`;
}

function decades(chart: Chart, age: number) {
  const life = lifeOf(chart, state.lifeAges);
  if (life.length === 0) return html`<p class="tip">这个岁数区间没有排出来，换个区间试试。</p>`;
  return life.map((decade) => decadeFold(decade, age, birthYearOf(chart)));
}

export const lifeCard: ReadingCard = {
  key: 'wholelife',
  title: '全盘逐年直断',
  body: 'wholelifeBody',
  on: ['full', 'year'],
  note: '立太极重命名 → 取该宫宫干飞化 → 本命/流年落宫 → 流月应期；大限→流年另列十年应期',
  prepare: ({ chart }) => lifeSteps(chart, state.lifeAges),
  content(view) {
    const { chart } = view;
    const { from, to } = state.lifeAges;
    const age = ageAtHand(chart, state.lnYear, state.lifeAges, new Date());
    // What people opened stays open until another chart, year or range comes.
    return html`${keyed(chart, keyed(`${from} ${to} ${age}`, decades(chart, age)))}${ageBar(view)}`;
  },
  // Only the counts need the whole life, and only teaching mode shows them.
  prepareSum: ({ chart }) => (RESULT_ONLY.on ? [].values() : lifeSteps(chart, state.lifeAges)),
  sum({ chart }) {
    const { from, to } = state.lifeAges;
    const span = `${from} 到 ${to} 岁，一年一句`;
    return RESULT_ONLY.on ? span : `${span} · ${lifeSum(lifeOf(chart, state.lifeAges))}`;
  },
};
