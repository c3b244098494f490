/*
 * Builds the frame that the reading's sections share: a header with title, fold button and
 * optional pager, and the content below. Folding changes the DOM directly and is kept in no state.
 * That is why `section` wraps the class and the label in `live`: it compares with the actual DOM,
 * so the next render undoes a fold that lit-html would otherwise miss.
 */
import { html, nothing } from 'lit-html';
import { live } from 'lit-html/directives/live.js';
import { render } from '../../shared/render.ts';
import { foldWord } from '../shared/fold-button.ts';
import type { BaseLine } from './base-line.ts';
import type { Pager, PagerStep } from './pager.ts';

/** What the card's sections are built of. */

function fold({ currentTarget }: Event): void {
  const button = currentTarget as HTMLElement;
  // toggle returns true when it has just added the class, so this is the state after the click,
  // and the label follows from it.
  const isFolded = button.closest('.yun-sec')?.classList.toggle('folded');
  button.textContent = foldWord(!isFolded);
}

export interface SectionHead {
  title: string;
  sub: string;
  pager?: unknown;
  /** Told by the chart, not by the four pillars. */
  isOfChart?: boolean;
}

/** A new reading opens what was folded. */
export const section = (
  { title, sub, pager = nothing, isOfChart = false }: SectionHead,
  content: unknown,
) => html`
  <section class=${live(isOfChart ? 'yun-sec zw-sec' : 'yun-sec')}>
    <header class="yun-h">
      <h3>${title}</h3>
      ${sub ? html`<span class="t">${sub}</span>` : nothing}
      <span class="grow"></span>
      <button type="button" class="sec-fold" title="收起或展开这一层" .textContent=${live(foldWord(true))} @click=${fold}></button>
      ${pager}
    </header>
    ${content}
  </section>`;

export const baseLineView = (line: BaseLine | null) =>
  line?.text ? html`<p class="zd-ybase"><b>${line.label}</b>${line.text}</p>` : nothing;

/** `shift` moves the choice and says whether it could. */
export function pagerView([back, on]: Pager, shift: (dir: 1 | -1) => boolean) {
  // A redraw follows only if the shift moved something; back is bound to -1 and on to 1.
  const button = ({ text, title, disabled }: PagerStep, dir: 1 | -1) => html`
    <button type="button" class="yb" title=${title} ?disabled=${disabled}
      @click=${() => {
        if (shift(dir)) render();
      }}>${text}</button>`;
  return html`<nav class="yun-yr">${button(back, -1)}${button(on, 1)}</nav>`;
}
