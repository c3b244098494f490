import { html, nothing } from 'lit-html';
import type { Unanswered } from './answer.ts';
import { openingOf, type ResultView, type WhenList, type WhenRow } from './result.ts';
import type { Sign } from './signs.ts';

const whenRow = ({ year, age, text }: WhenRow) => html`
  <li><b>${year}</b> ${age === null ? nothing : html`<small>${age} 岁</small>`} ${text ? html`<span>${text}</span>` : nothing}</li>`;

const whenList = ({ title, tone, rows }: WhenList) => html`
  <div class=${tone}><h4>${title}</h4><ul>${rows.map(whenRow)}</ul></div>`;

const sign = ({ tone, text }: Sign) => html`<li class=${tone}>${text}</li>`;

const LONG = 45;

const PHONE = /(?<!\d)(1[12][09]|123\d\d|96110)(?!\d)/;

/** A number to call is called by a tap. */
const calling = (text: string) =>
  text.split(PHONE).map((part, i) => (i % 2 === 1 ? html`<a href="tel:${part}">${part}</a>` : part));

const lead = (text: string) => html`
  <p class="ask-lead ${text.length > LONG ? 'long' : ''}">${calling(text)}</p>`;

/** What is answered without the chart, or advice on how to ask. */
export function hintView({ hint, isTold }: Unanswered) {
  if (!isTold) return html`<p class="ask-hint">${hint}</p>`;
  const { lead: first, rest } = openingOf([hint]);
  return html`<div class="ask-answer told">${lead(first)} ${rest.map((text) => html`<p>${calling(text)}</p>`)}</div>`;
}

/** The answer first, then when, then what it looks like in life. */
export const resultView = ({ label, lead: first, rest, when, day, signs, note }: ResultView) => html`
  <div class="ask-answer">
    <h3>${label}</h3>
    ${lead(first)}
    ${rest.map((text) => html`<p>${calling(text)}</p>`)}
    ${when.length > 0 ? html`<div class="ask-when">${when.map(whenList)}</div>` : nothing}
    ${
      day.length > 0
        ? html`<dl class="ask-day">${day.map(({ label, value }) => html`<div><dt>${label}</dt><dd>${value}</dd></div>`)}</dl>`
        : nothing
    }
    ${signs.length > 0 ? html`<ul class="ask-signs">${signs.map(sign)}</ul>` : nothing}
    ${note ? html`<p class="tip">${note}</p>` : nothing}
  </div>`;
