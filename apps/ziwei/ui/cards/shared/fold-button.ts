import { html } from 'lit-html';
import './fold-button.css';

/** The button in the head of a fold; its word says what a tap does. */

export const foldWord = (isOpen: boolean): string => (isOpen ? '收起' : '展开');

function flip(event: Event): void {
  // The head would toggle the fold a second time.
  event.preventDefault();
  event.stopPropagation();
  const fold = (event.currentTarget as Element).closest('details');
  if (fold) fold.open = !fold.open;
}

export const foldButton = (isOpen: boolean, what: string) => html`
  <button type="button" class="wl-fold" title="收起或展开这一${what}" .textContent=${foldWord(isOpen)} @click=${flip}></button>`;

/** For the fold's `toggle`. One that is drawn open tells so, too; to write its word again would lay the page out again. */
export function nameFold({ currentTarget }: Event): void {
  const fold = currentTarget as HTMLDetailsElement;
  const button = fold.querySelector(':scope > summary > .wl-fold');
  const word = foldWord(fold.open);
  if (button && button.textContent !== word) button.textContent = word;
}
