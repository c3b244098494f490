/** The levels of the card: decades, years, themes. Each is a fold with a button that says what a tap does. */

import { html, render } from 'lit-html';
import { foldButton, nameFold } from '../shared/fold-button.ts';

interface Fold {
  className: string;
  isOpen: boolean;
  head: unknown;
}

function foldOf(
  { className, isOpen, head }: Fold,
  inside: unknown,
  opened?: (fold: HTMLDetailsElement) => void,
) {
  const toggled = (event: Event): void => {
    nameFold(event);
    const fold = event.currentTarget as HTMLDetailsElement;
    if (fold.open) opened?.(fold);
  };
  return html`
    <details class=${className} ?open=${isOpen} @toggle=${toggled}>
      <summary>
        <span>${head}</span>
        ${foldButton(isOpen, '层')}
      </summary>
      ${inside}
    </details>`;
}

export const openFold = (className: string, head: unknown, body: unknown) =>
  foldOf({ className, isOpen: true, head }, body);

/** What is inside is worked out when the fold first opens. */
export function lazyFold({ inner, body, ...fold }: Fold & { inner: string; body(): unknown }) {
  const fill = ({ lastElementChild: place }: HTMLDetailsElement): void => {
    if (place instanceof HTMLElement && !place.hasChildNodes()) render(body(), place);
  };
  return foldOf(fold, html`<div class=${inner}></div>`, fill);
}
