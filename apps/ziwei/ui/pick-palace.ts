import type { Branch } from '../core/types.ts';
import { setFold } from './fold.ts';
import { render } from './render.ts';
import { state } from './state.ts';

let pick: number | undefined;

/** Quick picks are drawn once, for the last palace; null selects the life palace again. */
export function pickPalace(branch: Branch | null, tellFace = true): void {
  state.selectedBranch = branch;
  state.flyPinned = true;
  state.flyPicked = true;
  clearTimeout(pick);
  pick = window.setTimeout(() => {
    render('palace', tellFace);
    if (branch !== null) showDetail();
    else if (isSheet()) setFold('palace', true);
  }, 90);
}

const detail = (): HTMLElement | null => document.querySelector('.card[data-card="palace"]');

/** Where there is no room beside the chart, the card comes up from the foot of the window. */
function isSheet(): boolean {
  const card = detail();
  return card !== null && getComputedStyle(card).position === 'fixed';
}

/** Opens the palace's card where both it and the chart are seen. */
function showDetail(): void {
  const card = detail();
  if (!card) return;
  setFold('palace', false);
  card.classList.add('picked');
  const { top } = card.getBoundingClientRect();
  if (isSheet()) {
    card.scrollTop = 0;
    const chart = document.getElementById('chart')?.getBoundingClientRect();
    if (chart && chart.bottom > top) scrollBy({ top: chart.bottom - top });
  } else if (top < 0 || top > innerHeight / 2) card.scrollIntoView();
}
