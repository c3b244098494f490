/*
 * Renders one `Timing` for people who read charts. `chip` and `row` take the current year first
 * and return the function that `map` calls, and that year comes from the caller, not from the
 * clock. The chips share one `name`, so in browsers that support it opening one closes another,
 * across groups as well.
 */
import { html, nothing } from 'lit-html';
import type { DayRow, Timing, YearChip, YearRow } from '../timing.ts';

const isNow = (year: number, now: number): string => (year === now ? 'now' : '');

/** A finger can't hover: a tap tells why. */
const chip =
  (now: number) =>
  ({ year, ganzhi, tone, tag, why }: YearChip) =>
    html`
  <details class="ask-year ${tone} ${isNow(year, now)}" name="ask-year">
    <summary>${year} ${ganzhi}${tag ? html` <small>${tag}</small>` : nothing}</summary><p>${why}</p>
  </details>`;

const row =
  (now: number) =>
  ({ year, ganzhi, tone, age, badges, text, note }: YearRow) =>
    html`
  <li class=${isNow(year, now)}>
    <b class=${tone}>${year} ${ganzhi}</b> ${age}岁
    ${badges.map((badge) => html`<span class="chip">${badge}</span>`)}
    <p>${text}</p>${note ? html`<p class="tip">${note}</p>` : nothing}
  </li>`;

/**
 * The hour is recognised by its label alone, so rewording 时 where the day is built would lose its
 * class.
 */
const dayRow = ({ label, value, note }: DayRow) => html`
  <div class=${label === '时' ? 'hour' : ''}>
    <dt>${label}</dt><dd>${value}${note ? html`<small>${note}</small>` : nothing}</dd>
  </div>`;

/** `now` is the year on the page. */
export const timingView = ({ title, sub, chips, rows, day, notes }: Timing, now: number) => html`
  <section class="ask-timing">
    <h4>${title} <small>${sub}</small></h4>
    <p class="tip">
      <span class="good">绿色＝这事顺（引动到位）</span> <span class="bad">红色＝被忌压住（不顺）</span> 下划线＝今年
    </p>
    ${chips.map(({ label, years }) => html`<p><b>${label}</b></p><div class="ask-years">${years.map(chip(now))}</div>`)}
    ${rows.map(({ label, years }) => html`<p><b>${label}</b></p><ul>${years.map(row(now))}</ul>`)}
    ${day.length > 0 ? html`<dl>${day.map(dayRow)}</dl>` : nothing}
    ${notes.map((note) => html`<p class="tip">${note}</p>`)}
  </section>`;
