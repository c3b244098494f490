/** What the ask card and the verdict card share. */
import { html } from 'lit-html';
import { selfKin } from '../../questions/situations.ts';
import type { LrChart } from '../../types.ts';

/** A situation in its own colour. */
export const badge = (text: string, color: string) => html`
  <span class="chip badge" style="--situation: ${color}">${text}</span>`;

export const button = (label: string, press: () => void) => html`
  <button type="button" class="btn" @click=${press}>${label}</button>`;

/** How the asker's own kin weighs on what is asked. */
export const kinWeight = (chart: LrChart) => {
  const { rating, decides, note } = selfKin(chart);
  return html`于「${chart.catLabel}」属 ${decides ? html`<b>${rating}</b>` : rating}。${note}`;
};
