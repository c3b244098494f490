import { html, render } from 'lit-html';
import './lazy-fold.css';

/** Says what a tap on the head of a fold does. */
export const foldWord = (closed = '展开', open = '收起') => html`
  <small class="fold-word"><span>${closed}</span><span>${open}</span></small>`;

/** A part of a card that opens on a tap, and is worked out when it first does. */
export interface LazyFold {
  className: string;
  isOpen?: boolean;
  head: unknown;
  body(): unknown;
}

function fill({ currentTarget }: Event, body: LazyFold['body']): void {
  const fold = currentTarget as HTMLDetailsElement;
  const place = fold.lastElementChild;
  if (fold.open && place instanceof HTMLElement && !place.hasChildNodes()) render(body(), place);
}

export const lazyFold = ({ className, isOpen = false, head, body }: LazyFold) => html`
  <details class=${className} ?open=${isOpen} @toggle=${(event: Event) => fill(event, body)}>
    <summary>${head}${foldWord()}</summary>
    <div></div>
  </details>`;
