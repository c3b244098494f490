import { html, nothing, render } from 'lit-html';
import { ZWFEEDBACK } from './feedback/bar.ts';
import { firm } from './firm.ts';
import { type CardKey, initFolds } from './fold.ts';
import { later } from './later.ts';
import type { Panel, Path } from './render.ts';
import { state } from './state.ts';
import type { View } from './view.ts';

/** The cards beside the chart: where they stand, and when they are filled. They are registered in readings.ts. */

export interface ReadingCard<Told = unknown> {
  key: CardKey;
  title: string;
  /** The id of the element that holds the content. */
  body: string;
  /** Which choices change the content. */
  on: readonly Path[];
  /** Costly work that the content rests on, in pieces that are each shorter than a tap can feel. */
  prepare?(view: View): Iterator<unknown, Told>;
  /** Takes what the last piece returned. */
  content(view: View, told: Told): unknown;
  /** Work that a tap on the card will need, in such pieces, done once it is drawn and the page is idle. */
  ahead?(view: View): Iterator<unknown>;
  /** A few words that stay in sight while the card is folded. */
  sum?(view: View): unknown;
  /** Such work for these words. */
  prepareSum?(view: View): Iterator<unknown>;
  /** Controls that stand in the header. */
  tools?(): unknown;
  note?: string;
  /** What `prepare` returned is told without hedges. */
  isFirm?: boolean;
}

const capital = (key: string): string => key.charAt(0).toUpperCase() + key.slice(1);

function frame({ key, title, body, sum, tools, note }: ReadingCard, mode = '') {
  const heading = `hd${capital(key)}`;
  const toggle = `tg${capital(key)}`;
  return html`
    <section class="card ${mode}" data-card=${key} aria-labelledby=${heading}>
      <header class="card-hd" data-fold=${key}>
        <h2 id=${heading}>${title}</h2>
        ${sum ? html`<span class="card-sum" id="${key}Sum"></span>` : nothing}
        ${tools ? html`<div id="${key}Tools"></div>` : nothing}
        <button type="button" class="fold" id=${toggle} aria-labelledby="${toggle} ${heading}">收起</button>
      </header>
      ${note ? html`<p class="card-note" id="${key}Note">${note}</p>` : nothing}
      <div class="card-bd" id=${body}></div>
    </section>`;
}

/** The teaching cards come last, and only in teaching mode. */
export function layOutCards(
  column: HTMLElement,
  readings: readonly ReadingCard[],
  teaching: readonly ReadingCard[],
): void {
  column.replaceChildren();
  const heading = html`<h2 class="zone-hd teach-only" id="teachZoneHd">教学与公式</h2>`;
  render(
    [
      readings.map((card) => frame(card)),
      teaching.length ? heading : nothing,
      teaching.map((card) => frame(card, 'teach-only')),
    ],
    column,
  );
  initFolds(column);
}

const FAILED = html`<p class="tip">这一块这次没算出来，刷新页面再看。</p>`;

/** Works for as long as a tap can wait, and returns the last piece once all is done. */
function workOn(pieces: Iterator<unknown>): IteratorReturnResult<unknown> | null {
  const end = performance.now() + 25;
  while (performance.now() < end) {
    const piece = pieces.next();
    if (piece.done) return piece;
  }
  return null;
}

const NOTHING = { done: true, value: undefined } as const;

function workAhead(name: string, pieces: Iterator<unknown>, isSeen: () => boolean): void {
  const work = (): void => {
    if (!workOn(pieces)) later(name, { isSeen, work });
  };
  later(name, { isSeen, work });
}

interface Content {
  id: string;
  isSeen(): boolean;
  prepare: Iterator<unknown> | undefined;
  draw(element: HTMLElement, told: unknown): void;
  /** Stands there when the work has failed, instead of the last chart's content. */
  failed: unknown;
}

/** Until it is filled an element says that it is busy. */
function fillLater(name: string, { id, isSeen, prepare, draw, failed }: Content): void {
  const element = document.getElementById(id);
  if (!element) return;
  const work = (): void => {
    try {
      const last = prepare ? workOn(prepare) : NOTHING;
      if (!last) {
        later(name, { isSeen, work });
        return;
      }
      draw(element, last.value);
    } catch (error) {
      console.warn(error);
      render(failed, element);
    }
    element.removeAttribute('aria-busy');
  };
  element.setAttribute('aria-busy', 'true');
  later(name, { isSeen, work });
}

/** A card waits for the chart, and a folded one until it opens. */
export const cardPanel = (card: ReadingCard, isShown = () => true): Panel => ({
  on: card.on,
  draw(view) {
    const { key, body, content, sum, tools, isFirm } = card;
    const header = document.getElementById(`${key}Tools`);
    if (tools && header) render(tools(), header);
    const isSeen = () => isShown() && !state.fold[key];
    fillLater(key, {
      id: body,
      isSeen,
      prepare: card.prepare?.(view),
      draw(element, told) {
        render(content(view, isFirm ? firm(told) : told), element);
        ZWFEEDBACK.install();
        if (card.ahead) workAhead(`${key}Ahead`, card.ahead(view), isSeen);
      },
      failed: FAILED,
    });
    if (!sum) return;
    fillLater(`${key}Sum`, {
      id: `${key}Sum`,
      isSeen: isShown,
      prepare: card.prepareSum?.(view),
      draw: (element) => void render(sum(view), element),
      failed: '',
    });
  },
});
