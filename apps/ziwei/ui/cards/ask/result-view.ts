import { html, nothing } from 'lit-html';
import type { ResultView, WhenList, WhenRow } from './result.ts';
import type { Sign } from './signs.ts';

const whenRow = ({ year, age, text }: WhenRow) => html`
  <li><b>${year}</b> ${age === null ? nothing : html`<small>${age} 岁</small>`} ${text ? html`<span>${text}</span>` : nothing}</li>`;

const whenList = ({ title, tone, rows }: WhenList) => html`
  <div class=${tone}><h4>${title}</h4><ul>${rows.map(whenRow)}</ul></div>`;

const sign = ({ tone, text }: Sign) => html`<li class=${tone}>${text}</li>`;

const LONG = 45;

/** The answer first, then when, then what it looks like in life. */
export const resultView = ({ label, lead, rest, when, day, signs, note }: ResultView) => html`
  <div class="ask-answer">
    <h3>${label}</h3>
    <p class="ask-lead ${lead.length > LONG ? 'long' : ''}">${lead}</p>
    ${rest.map((text) => html`<p>${text}</p>`)}
    ${when.length > 0 ? html`<div class="ask-when">${when.map(whenList)}</div>` : nothing}
    ${
      day.length > 0
        ? html`<dl class="ask-day">${day.map(({ label, value }) => html`<div><dt>${label}</dt><dd>${value}</dd></div>`)}</dl>`
        : nothing
    }
    ${signs.length > 0 ? html`<ul class="ask-signs">${signs.map(sign)}</ul>` : nothing}
    ${note ? html`<p class="tip">${note}</p>` : nothing}
  </div>`;
