/*
 * Shows a life year by year: a form for the age range, then folds for decades that hold folds for
 * years, which hold the themes. The range lives in the shared `state.lifeAges`; the form writes it
 * and the preparing steps, the content and the summary read it back. A single age at hand decides
 * which decade and which year start open. Whether the person is a minor is passed on to the
 * reading functions, and the decade's name goes through `sayTo`.
 */
import { html, nothing } from 'lit-html';
import { keyed } from 'lit-html/directives/keyed.js';
import { isMinor, sayTo } from '../../../core/minors.ts';
import type { Chart } from '../../../core/types.ts';
import type { WholeLifeDecade, WholeLifeYear } from '../../../years/wholelife/index.ts';
import { cardPanel, type ReadingCard } from '../../shared/reading-cards.ts';
import { state } from '../../shared/state.ts';
import type { View } from '../../shared/view.ts';
import { lifeOf, lifeSteps } from '../shared/life.ts';
import { lazyFold, openFold } from './folds.ts';
import { ageAtHand, agesFrom, isWithin, keysOf, lifeSum, type ThemeReading, yearReading } from './reading.ts';
import './life.css';

/**
 * A theme may have several rows, each with its own tone and months, while decade and basis stand
 * once below them and vanish when empty.
 */
const theme = ({ key, rows, decade, basis }: ThemeReading) =>
  openFold(
    'wl-th',
    html`<b>${key}</b>`,
    html`
      ${rows.map(
        ({ tone, word, say, months }) => html`
          <p class="wl-say3"><span class="wl-tone ${tone}">${word}</span>${say}</p>
          ${months ? html`<p class="wl-mo wl-mo-ln">容易应验：${months}</p>` : nothing}`,
      )}
      ${decade ? html`<p class="wl-say3 wl-say3-da">${decade}</p>` : nothing}
      ${basis ? html`<details class="wl-basis teach-only"><summary>依据</summary><p class="wl-sum3 wl-sum3-fm">${basis}</p></details>` : nothing}`,
  );

const bridges = (rows: ReturnType<typeof yearReading>['bridges']) => html`
  <div class="wl-da">
    <h4 class="wl-da-h">大限→流年 · 十年应期（大限定调，应于流年才准）</h4>
    ${rows.map(
      ({ bridge, say, months }) => html`
        <p class="wl-l">
          <span class="wl-bridge">【${bridge}】</span><span class="wl-say">${say}</span>
          ${months ? html`<span class="wl-mo">应期：${months}</span>` : nothing}
        </p>`,
    )}
  </div>`;

function yearBody(chart: Chart, year: WholeLifeYear) {
  // Themes and bridges come from the same reading; the heading for bridges is left out when there
  // are none.
  const reading = yearReading(year, isMinor(chart));
  return [reading.themes.map(theme), reading.bridges.length > 0 ? bridges(reading.bridges) : nothing];
}

const yearFold = (chart: Chart, year: WholeLifeYear, isNow: boolean) =>
  lazyFold({
    className: `wl-year ${isNow ? 'hot' : ''}`,
    isOpen: isNow,
    head: html`
      <span class="wl-age">${year.age} 岁</span> ${year.year} 年
      <span class="wl-gz">${year.ganzhi}</span>　${keysOf(year, isMinor(chart))}`,
    inner: 'wl-ths',
    // Passed as a function, not as a finished template, so lazyFold decides when the year's
    // reading is worked out.
    body: () => yearBody(chart, year),
  });

const decadeFold = (chart: Chart, decade: WholeLifeDecade, age: number) =>
  lazyFold({
    className: 'wl-dec',
    isOpen: isWithin(age, decade),
    head: `${decade.lo}–${decade.hi} 岁 · 大限${sayTo(chart)(decade.dxName)}（${decade.years.length} 年）`,
    inner: 'wl-years',
    // Compares the age, not the calendar year, with the one used for the decade, so the open year
    // lies within the open decade.
    body: () => decade.years.map((year) => yearFold(chart, year, year.age === age)),
  });

/**
 * The name matters as much as the id: the submit handler finds the values in the form data under
 * wlFrom and wlTo.
 */
const ageField = (id: string, value: number, label: string) => html`
  <input id=${id} name=${id} type="number" inputmode="numeric" min="1" max="120" .value=${String(value)} aria-label=${label}>`;

/** Chooses which years of the life are told. */
function ageBar(view: View) {
  const run = (event: Event): void => {
    // Without this the browser would submit the form itself and load the page anew.
    event.preventDefault();
    const typed = new FormData(event.currentTarget as HTMLFormElement);
    // The form is `novalidate`, so min and max don't hold back a submit: agesFrom gets the raw
    // text, which may be empty or out of range.
    state.lifeAges = agesFrom(String(typed.get('wlFrom')), String(typed.get('wlTo')));
    // Must follow the assignment, since drawing reads `state.lifeAges`. Using lifeCard before its
    // definition below works because this runs on submit, when the module has long been evaluated.
    cardPanel(lifeCard).draw(view);
  };
  const { from, to } = state.lifeAges;
  return html`
    <form class="wl-ages" @submit=${run} novalidate>
      <span>从 ${ageField('wlFrom', from, '从几岁')} 岁</span>
      <span>到 ${ageField('wlTo', to, '到几岁')} 岁</span>
      <button class="btn small" id="wlRun">重新排</button>
      <p id="wlHint">立太极重命名 → 取该宫宫干飞化 → 本命/流年落宫 → 流月应期；大限→流年另列十年应期</p>
    </form>`;
}

function decades(chart: Chart) {
  const life = lifeOf(chart, state.lifeAges);
  if (life.length === 0) return html`<p class="yun-empty">这个岁数区间没有排出来，换个区间试试。</p>`;
  // Depends on the chosen year, the range and today's date, so another choice of year can open
  // other folds at the next drawing.
  const age = ageAtHand(chart, state.lnYear, state.lifeAges, new Date());
  return life.map((decade) => decadeFold(chart, decade, age));
}

/**
 * The content gets a fresh object as its key at each drawing. No two objects are equal, so
 * lit-html discards the old folds and builds new ones instead of keeping what the reader opened.
 */
export const lifeCard: ReadingCard = {
  key: 'wholelife',
  title: '全盘逐年直断',
  body: 'wholelifeBody',
  on: ['full', 'year'],
  note: '一年一年说：哪块顺、哪块要留意，容易落在哪几个月。',
  // Takes the same chart and ages that the content later asks lifeOf for; the two should change
  // together.
  prepare: ({ chart }) => lifeSteps(chart, state.lifeAges),
  // Drawn anew each time, so that only the present decade and year are open.
  content: (view) => html`${ageBar(view)}${keyed({}, decades(view.chart))}`,
  prepareSum: ({ chart }) => lifeSteps(chart, state.lifeAges),
  sum: ({ chart }) => lifeSum(lifeOf(chart, state.lifeAges)),
};
