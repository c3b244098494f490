/*
 * Renders one `Timing` as a box: chips on a line for each group, rows under headings, then the
 * day, the decade and the notes. Reasons sit in `title` attributes. The helpers take the year as a
 * second argument, so the maps wrap them; passed bare, they would get the index for the year.
 */
import { html, nothing } from 'lit-html';
import type { DayRow, Timing, YearChip, YearRow } from './timing.ts';

/**
 * The start tag closes on the next line to keep white space out of the chip, and the space after
 * the span lets a long line of chips wrap.
 */
const chip = ({ year, ganzhi, tone, tag, why }: YearChip, now: number) => html`
  <span class="chip ${tone} ${year === now ? 'now' : ''}" title=${why}
    >${year} ${ganzhi}${tag ? html` <small>${tag}</small>` : nothing}</span> `;

/**
 * An empty `tip` removes the attribute instead of leaving a blank one. A note is in small print
 * only for a good year.
 */
const row = ({ year, ganzhi, tone, age, badges, text, note, tip }: YearRow, now: number) => html`
  <li class=${year === now ? 'now' : ''} title=${tip || nothing}>
    <b class=${tone}>${year} ${ganzhi}</b> ${age}岁
    ${badges.map((badge) => html`<span class="chip">${badge}</span> `)}
    <span class="why">${text}</span>
    ${note ? html`<p class=${tone === 'good' ? 'tip' : ''}>${note}</p>` : nothing}
  </li>`;

const dayRow = ({ label, value, note }: DayRow) => html`
  <div class=${label === '时' ? 'hour' : ''}>
    <dt>${label}</dt><dd>${value}${note ? html`<small>${note}</small>` : nothing}</dd>
  </div>`;

/** `now` is the year on the page. */
export const timingView = ({ title, sub, chips, rows, day, decade, notes }: Timing, now: number) => html`
  <section class="ask-box">
    <h4>${title} <small>${sub}</small></h4>
    <p class="tip">
      <span class="good">绿色＝这事顺（引动到位）</span> <span class="bad">红色＝被忌压住（不顺）</span>
      <span>下划线＝今年</span>
    </p>
    ${chips.map(({ label, years }) => html`<p><b>${label}</b>\u3000${years.map((year) => chip(year, now))}</p>`)}
    ${rows.map(({ label, years }) => html`<h5>${label}</h5><ul>${years.map((year) => row(year, now))}</ul>`)}
    ${day.length > 0 ? html`<dl>${day.map(dayRow)}</dl>` : nothing}
    ${decade ? html`<p class="press">${decade}</p>` : nothing}
    ${notes.map((note) => html`<p class="tip">${note}</p>`)}
  </section>`;
