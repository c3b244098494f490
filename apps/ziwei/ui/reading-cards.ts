import { html, nothing, render } from 'lit-html';
import { ZWFEEDBACK } from './feedback/bar.ts';
import type { CardKey } from './fold.ts';
import { later } from './later.ts';
import { guarded, type Panel, type Path } from './render.ts';
import { state } from './state.ts';
import type { View } from './view.ts';

/** The cards beside the chart: where they stand, and when they are filled. They are registered in panels.ts. */

export interface ReadingCard {
  key: CardKey;
  title: string;
  /** The id of the element that holds the content. */
  body: string;
  /** Which choices change the content. */
  on: readonly Path[];
  content(view: View): unknown;
  /** A few words that stay in sight while the card is folded. */
  sum?(view: View): string;
  /** More controls for the header. */
  controls?(): unknown;
  note?: string;
}

const capital = (key: string): string => key.charAt(0).toUpperCase() + key.slice(1);

function frame({ key, title, body, sum, controls, note }: ReadingCard, mode = '') {
  const heading = `hd${capital(key)}`;
  const toggle = `tg${capital(key)}`;
  return html`
    <section class="card ${mode}" data-card=${key} aria-labelledby=${heading}>
      <header class="card-hd" data-fold=${key}>
        <h2 id=${heading}>${title}</h2>
        ${sum ? html`<span class="card-sum" id="${key}Sum"></span>` : nothing}
        ${controls?.() ?? nothing}
        <button type="button" class="fold" id=${toggle} aria-labelledby="${toggle} ${heading}">收起</button>
      </header>
      ${note ? html`<p class="card-note teach-only" id="${key}Note">${note}</p>` : nothing}
      <div class="card-bd" id=${body}></div>
    </section>`;
}

/** The teaching cards come last, and only in teaching mode. */
export function layOutCards(readings: readonly ReadingCard[], teaching: readonly ReadingCard[]): void {
  const column = document.getElementById('readings');
  if (!column) return;
  const heading = html`<h2 class="zone-hd teach-only" id="teachZoneHd">教学与公式</h2>`;
  render(
    [
      readings.map((card) => frame(card)),
      teaching.length ? heading : nothing,
      teaching.map((card) => frame(card, 'teach-only')),
    ],
    column,
  );
}

function fill(id: string, content: () => unknown): void {
  const element = document.getElementById(id);
  if (element) guarded(() => render(content(), element));
}

/** A card waits for the chart, and a folded one until it opens. */
export const cardPanel = ({ key, body, on, content, sum }: ReadingCard, isShown = () => true): Panel => ({
  on,
  draw(view) {
    later(key, {
      isSeen: () => isShown() && !state.fold[key],
      work() {
        fill(body, () => content(view));
        ZWFEEDBACK.install();
      },
    });
    if (sum) later(`${key}Sum`, { isSeen: isShown, work: () => fill(`${key}Sum`, () => sum(view)) });
  },
});
