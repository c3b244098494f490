import type { UiState } from './state.ts';

/** Back to the natal layer: no decade, year, month, day or hour is chosen. */
export function resetXian(state: UiState): void {
  state.dxBranch = null;
  state.lnYear = null;
  state.lyMonth = null;
  state.lrDay = null;
  state.lsHour = null;
  state.lnSrc = 'ben';
  state.lnExplicit = false;
}

/** Other birth data make another chart, on which nothing is chosen yet. */
export function resetForNewChart(state: UiState): void {
  resetXian(state);
  state.selectedBranch = null;
  state.flyPinned = false;
  state.flyPicked = false;
}
