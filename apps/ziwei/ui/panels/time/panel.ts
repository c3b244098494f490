import { render as draw, html, nothing } from 'lit-html';
import { ZW } from '../../../chart/engine/index.ts';
import { castDate, recast, setHour } from '../../birth-form/entry.ts';
import { chooseDay, chooseDecade, chooseHour, chooseMonth, setLnYear } from '../../layer-choice.ts';
import { type Panel, render } from '../../render.ts';
import { state } from '../../state.ts';
import type { View } from '../../view.ts';
import { DATE_UNITS, dateValues, hourValue, stepDate } from './birth-steps.ts';
import {
  type Choice,
  dayRow,
  decadeRow,
  hourRow,
  monthRow,
  type TimeRow,
  type YearRow,
  yearRow,
} from './rows.ts';
import './time.css';

/** The rows under the chart: step the birth moment, choose a decade, a year, a month, a day, an hour. */

type Step = (by: 1 | -1) => void;

const stepper = (unit: string, value: string, step: Step) => html`
  <div class="tgrp" role="group" aria-label="出生${unit}">
    <button type="button" class="xb tnav" title="上一${unit}" aria-label="上一${unit}" @click=${() => step(-1)}>‹</button>
    <span class="tval">${value}</span>
    <button type="button" class="xb tnav" title="下一${unit}" aria-label="下一${unit}" @click=${() => step(1)}>›</button>
  </div>`;

function birthRow() {
  const values = dateValues(state);
  const stepHour: Step = (by) => {
    setHour(state, ZW.mod(state.hourZhi + by, 12));
    recast();
  };
  return html`
    <div class="xrow xr-birth">
      <span class="xlab" title="出生年月日时：上下一格即按新时间重排">出生</span>
      <div class="tstep">
        ${DATE_UNITS.map((unit) => stepper(unit, values[unit], (by) => castDate(stepDate(state.solar, unit, by))))}
        ${stepper('时', hourValue(state), stepHour)}
      </div>
    </div>`;
}

const label = ({ label, calendar, title }: TimeRow<unknown>) => html`
  <span class="xlab" title=${title || nothing}>${label}${calendar ? html`<small>${calendar}</small>` : nothing}</span>`;

/** `choose` writes the state; null takes the choice back. */
function strip<V>({ label, clear, choices, hint }: TimeRow<V>, choose: (value: V | null) => void) {
  const pick = (value: V | null) => () => {
    choose(value);
    render();
  };
  const button = ({ value, text, small, title, on, now }: Choice<V>) => html`
    <button type="button" class="xb ${on ? 'on' : ''} ${now ? 'now' : ''}" title=${title || nothing}
      aria-pressed=${on} aria-current=${now ? 'date' : nothing} @click=${pick(value)}>
      ${text}${small ? html`<small>${small}</small>` : nothing}
    </button>`;
  const back = ({ text, title, on }: NonNullable<typeof clear>) => html`
    <button type="button" class="xb clear ${on ? 'on' : 'none'}" title=${title || nothing} aria-pressed=${on}
      @click=${pick(null)}>${text}</button>`;
  return html`
    <div class="xbtns" role="group" aria-label=${label}>
      ${clear ? back(clear) : nothing}${choices.map(button)}
      ${hint ? html`<span class="xhint">${hint}</span>` : nothing}
    </div>`;
}

const line = <V>(row: TimeRow<V>, choose: (value: V | null) => void, className = '') =>
  html`<div class="xrow ${className}">${label(row)}${strip(row, choose)}</div>`;

function yearLine(row: YearRow, choose: (year: number) => void) {
  const pick = (year: number | null) => {
    if (year !== null) choose(year);
  };
  const step = (text: string, word: string, year: number | null) => html`
    <button type="button" class="xb ystep" ?disabled=${year === null} title="${word} ${year ?? ''}" aria-label=${word}
      @click=${() => {
        pick(year);
        render();
      }}>${text}</button>`;
  return html`
    <div class="xrow">
      ${label(row)}${step('‹', '上一年', row.before)}${strip(row, pick)}${step('›', '下一年', row.after)}
    </div>`;
}

function renderXianPanel({ chart, ctx }: Pick<View, 'chart' | 'ctx'>, now = new Date()) {
  return html`
    ${state.flyPicked ? nothing : html`<p class="xtip">点命盘上任一宫，看它说什么</p>`}
    ${birthRow()}
    ${line(decadeRow(chart, state, now), (branch) => chooseDecade(state, chart, branch, now))}
    ${yearLine(yearRow(chart, state, now), (year) => setLnYear(state, chart, year, true))}
    ${line(monthRow(chart, ctx, state, now), (month) => chooseMonth(state, month), 'xr-dated')}
    ${line(dayRow(ctx, state, now), (day) => chooseDay(state, day), 'xr-dated')}
    ${state.lyMonth === null ? nothing : line(hourRow(ctx, state), (hour) => chooseHour(state, hour))}`;
}

/** Where a row runs on, its end fades. */
const FADE = 24;

/** What is chosen, or else the present, stands within the visible part of its row; a row with neither starts over. */
function reveal(strip: HTMLElement): void {
  const button =
    strip.querySelector<HTMLElement>('.on:not(.clear)') ?? strip.querySelector<HTMLElement>('.now');
  if (!button) {
    strip.scrollLeft = 0;
    return;
  }
  const left = button.offsetLeft - strip.scrollLeft;
  if (left >= 0 && left + button.offsetWidth <= strip.clientWidth - FADE) return;
  strip.scrollLeft = button.offsetLeft - (strip.clientWidth - button.offsetWidth) / 2;
}

export const timePanel: Panel = {
  on: ['full', 'year', 'layer', 'palace'],
  draw(view) {
    const box = document.getElementById('xianPanel');
    if (!box) return;
    draw(renderXianPanel(view), box);
    // Measured once everything is drawn, the page is laid out once.
    requestAnimationFrame(() => box.querySelectorAll<HTMLElement>('.xbtns').forEach(reveal));
  },
};
