/*
 * Renders the formulas as titled lists, each item coloured by its grade. A list without points
 * loses its heading too.
 */
import { html, nothing } from 'lit-html';
import type { AnswerPoint } from '../../../../answers/ask/index.ts';
import { hasPlaces, locateFx, WHERE } from '../../shared/locate.ts';

/** The formulas that an answer rests on; a tap marks their palaces on the chart. */

const GRADES = { 吉: 'good', 凶: 'bad', 象: 'plain' };

/**
 * Without places `locate` is null: lit then attaches no listener and the hint is left off, so the
 * item doesn't pose as tappable.
 */
function askPoint({ n, w, lvName, x, why, f }: AnswerPoint) {
  const locate = f && hasPlaces(f) ? () => locateFx(f, why || n) : null;
  return html`
    <li class=${GRADES[w]} title=${locate ? WHERE : nothing} @click=${locate}>
      <b>${n}</b> ${lvName ? html`<small>${lvName}层</small>` : nothing}
      ${x ? html`<p>${x}</p>` : nothing} ${why ? html`<p class="tip">${why}</p>` : nothing}
    </li>`;
}

/**
 * Reads '3 / 12' when 3 of 12 are shown, and plain '12' when all are.
 */
export const askSec = (title: string, total: number, points: readonly AnswerPoint[]) =>
  points.length > 0
    ? html`
      <h4>${title} <small>${points.length < total ? `${points.length} / ${total}` : total}</small></h4>
      <ul class="ask-points">${points.map(askPoint)}</ul>`
    : nothing;
