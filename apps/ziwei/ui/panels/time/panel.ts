/*
 * Draws the row that steps the birth moment and, below it, the rows from decade down to hour. A
 * click writes the shared state first and renders afterwards; the rows are then computed anew from
 * that state. A step of the birth moment also clears the earlier choices, as they belonged to
 * another chart. After drawing, the rows are scrolled so that what is chosen can be seen.
 */
import { render as draw, html, nothing } from 'lit-html';
import { ZW } from '../../../chart/engine/index.ts';
import { castDate, setHour } from '../../birth-form/entry.ts';
import {
  chooseDay,
  chooseDecade,
  chooseHour,
  chooseMonth,
  resetXian,
  setLnYear,
} from '../../shared/layer-choice.ts';
import { type Panel, render } from '../../shared/render.ts';
import { state } from '../../shared/state.ts';
import type { View } from '../../shared/view.ts';
import { DATE_UNITS, dateValues, hourValue, stepDate } from './birth-steps.ts';
import {
  type Choice,
  dayRow,
  decadeRow,
  hourRow,
  monthRow,
  type TimeRow,
  type YearRow,
  type YearStep,
  yearRow,
} from './rows.ts';
import './time.css';

/** The rows under the chart: step the birth moment, choose a decade, a year, a month, a day, an hour. */

type Step = (by: 1 | -1) => void;

/** Unlike other birth data a step leaves the flights on the chart: now those of the new life palace. */
function recastStep(): void {
  resetXian(state);
  // With null the palace card falls back to the life palace of the new chart. Both resets have to
  // come before the render, or the old choice would be drawn once more.
  state.selectedBranch = null;
  render();
}

const stepper = (unit: string, value: string, step: Step) => html`
  <div class="tgrp" role="group" aria-label="出生${unit}">
    <span class="tunit">${unit}</span>
    <button type="button" class="xb tnav" title="上一${unit}" aria-label="上一${unit}" @click=${() => step(-1)}>‹</button>
    <span class="tval">${value}</span>
    <button type="button" class="xb tnav" title="下一${unit}" aria-label="下一${unit}" @click=${() => step(1)}>›</button>
  </div>`;

function birthRow() {
  const values = dateValues(state);
  const stepHour: Step = (by) => {
    // The hour wraps within its twelve: one step back from 0 gives 11, where a bare % would give
    // -1. The date is not touched here.
    setHour(state, ZW.mod(state.hourZhi + by, 12));
    recastStep();
  };
  return html`
    <div class="xrow xr-birth">
      <span class="xlab" title="出生年月日时：上下一格即按新时间重排">出生</span>
      <div class="tstep">
        ${DATE_UNITS.map((unit) => stepper(unit, values[unit], (by) => castDate(stepDate(state.solar, unit, by), recastStep)))}
        ${stepper('时', hourValue(state), stepHour)}
      </div>
    </div>`;
}

/**
 * Returns the click handler, so nothing is chosen while the template is being built. `choose` has
 * to write the state before the render reads it.
 */
const pick =
  <V>(choose: (value: V) => void, value: V) =>
  () => {
    choose(value);
    render();
  };

/**
 * The class `on` is more than colour: `reveal` finds the chosen button by it.
 */
const button = <V>({ value, text, title, on }: Choice<V>, layer: string, choose: (value: V) => void) => html`
  <button type="button" class="xb ${on ? `on ${layer}` : ''}" title=${title ?? nothing} aria-pressed=${on}
    @click=${pick(choose, value)}>${text}</button>`;

/**
 * `timePanel` looks for the class `xbtns` to scroll these rows; the birth row has no such strip
 * and stays put.
 */
const line = ({ label, title }: Pick<TimeRow<unknown>, 'label' | 'title'>, buttons: unknown) => html`
  <div class="xrow">
    <span class="xlab" title=${title ?? nothing}>${label}</span>
    <div class="xbtns" role="group" aria-label=${label}>${buttons}</div>
  </div>`;

/** `choose` writes the state; null takes the choice back. */
function choiceLine<V>(row: TimeRow<V>, layer: string, choose: (value: V | null) => void) {
  const { clear, choices, hint } = row;
  // Shown when the row brings a `clear`; it passes null to the same `choose` that the other
  // buttons give a value.
  const back = ({ text, title, on }: NonNullable<typeof clear>) => html`
    <button type="button" class="xb ${on ? 'on' : 'none'}" title=${title ?? nothing} aria-pressed=${on}
      @click=${pick(choose, null)}>${text}</button>`;
  return line(
    row,
    html`
      ${clear ? back(clear) : nothing}${choices.map((choice) => button(choice, layer, choose))}
      ${hint ? html`<span class="xhint">${hint}</span>` : nothing}`,
  );
}

/**
 * The row supplies the year an arrow leads to, and `isOpen` false disables the arrow.
 */
const yearStep = (
  text: string,
  word: string,
  { year, isOpen }: YearStep,
  choose: (year: number) => void,
) => html`
  <button type="button" class="xb ystep" ?disabled=${!isOpen} title="${word} ${year}" aria-label=${word}
    @click=${pick(choose, year)}>${text}</button>`;

/**
 * The year row has no button to take the choice back, so its `choose` never receives null.
 */
function yearLine(row: YearRow, choose: (year: number) => void) {
  const years = row.choices.map((choice) => button(choice, 'ln', choose));
  return line(row, [
    yearStep('‹', '上一年', row.before, choose),
    years,
    yearStep('›', '下一年', row.after, choose),
  ]);
}

const renderXianPanel = ({ chart, ctx }: Pick<View, 'chart' | 'ctx'>) => html`
  ${birthRow()}
  ${choiceLine(decadeRow(chart, state), '', (branch) => chooseDecade(state, chart, branch))}
  ${yearLine(yearRow(chart, state), (year) => setLnYear(state, chart, year, true))}
  ${choiceLine(monthRow(chart, ctx, state), 'ly', (month) => chooseMonth(state, month))}
  ${choiceLine(dayRow(state), 'lr', (day) => chooseDay(state, day))}
  ${choiceLine(hourRow(ctx, state), 'ls', (hour) => chooseHour(state, hour))}`;

/** What fades where a row runs on, or stands under an arrow. */
const FADE = 36;

/** What is chosen stands within the visible part of its row. */
function reveal(strip: HTMLElement): void {
  const button = strip.querySelector<HTMLElement>('.on');
  if (!button) return;
  // Position within the visible part. The sum holds as long as the strip is the element from which
  // `offsetLeft` is counted.
  const left = button.offsetLeft - strip.scrollLeft;
  // A choice already clear of both faded edges leaves the row where the reader scrolled it.
  if (left >= FADE && left + button.offsetWidth <= strip.clientWidth - FADE) return;
  // Centres the button. In a strip 300 wide, a button of 50 at 400 ends at 450, beyond 264, so the
  // strip scrolls to 400 - 125 = 275 and the button stands at 125.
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
