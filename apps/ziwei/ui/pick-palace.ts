import type { Branch } from '../core/types.ts';
import { cardOf, setFold } from './fold.ts';
import { render } from './render.ts';
import { state } from './state.ts';
import './pick-palace.css';

let pick: number | undefined;

/** Quick picks are drawn once, for the last palace; null selects the life palace again. */
export function pickPalace(branch: Branch | null, tellFace = true): void {
  // It is selected from the start, so the face takes a first tap on it for a second one.
  const isLifeAgain = branch === null && state.selectedBranch === state.chart?.mingBranch;
  const opens = branch !== null || (isLifeAgain && state.fold.palace === true);
  state.selectedBranch = branch;
  state.flyPinned = true;
  state.flyPicked = true;
  clearTimeout(pick);
  pick = window.setTimeout(() => {
    render('palace', tellFace || (opens && branch === null));
    if (opens) showDetail();
    else if (cardOf('palace')?.classList.contains('picked')) setFold('palace', true);
  }, 90);
}

/** Opens the palace's card where both it and the chart are seen: beside the chart, else at the foot of the window. */
function showDetail(): void {
  const card = cardOf('palace');
  const chart = document.getElementById('chart')?.getBoundingClientRect();
  const readings = document.getElementById('readings')?.getBoundingClientRect();
  if (!card || !chart || !readings) return;
  const isSheet = readings.left < chart.right;
  setFold('palace', false);
  card.classList.add('picked');
  card.classList.toggle('sheet', isSheet);
  card.scrollTop = 0;
  const { top } = card.getBoundingClientRect();
  if (isSheet && chart.bottom > top) scrollBy({ top: chart.bottom - top });
}
