import { html } from 'lit-html';

/** One button of a row in which one is on. */
export const pick = (label: string, on: boolean, choose: () => void) => html`
  <button type="button" class=${on ? 'on' : ''} aria-pressed=${on} @click=${choose}>${label}</button>`;
