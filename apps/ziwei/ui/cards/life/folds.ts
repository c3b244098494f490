/** The levels of the card: decades, years, themes. Each is a fold with a button that says what a tap does. */

import { html, render } from 'lit-html';

const word = (isOpen: boolean): string => (isOpen ? '收起' : '展开');

function flip(event: Event): void {
  // The head would toggle the fold a second time.
  event.preventDefault();
  event.stopPropagation();
  const fold = (event.currentTarget as Element).closest('details');
  if (fold) fold.open = !fold.open;
}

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
  const toggled = ({ currentTarget }: Event): void => {
    const fold = currentTarget as HTMLDetailsElement;
    const button = fold.querySelector(':scope > summary > .wl-fold');
    // A fold that is drawn open tells so, too. To write its word again would lay the page out again.
    if (button && button.textContent !== word(fold.open)) button.textContent = word(fold.open);
    if (fold.open) opened?.(fold);
  };
  return html`
    <details class=${className} ?open=${isOpen} @toggle=${toggled}>
      <summary>
        <span>${head}</span>
        <button type="button" class="wl-fold" title="收起或展开这一层" .textContent=${word(isOpen)} @click=${flip}></button>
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
