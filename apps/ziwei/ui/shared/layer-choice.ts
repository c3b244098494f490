import { ageIn, yearOfAge } from '../../core/layers.ts';
import { palaceAt } from '../../core/palaces.ts';
import type { Branch, Chart, LayerKey } from '../../core/types.ts';
import type { UiState } from './state.ts';
import { jieMonthNow } from './year-months.ts';

/** What a tap on a decade, a year, a month, a day or an hour does to the state. A choice drops the finer ones. */

/** Back to the natal layer: no decade, year, month, day or hour is chosen. */
export function resetXian(state: UiState): void {
  state.dxBranch = null;
  state.lnYear = null;
  state.lnExplicit = false;
  setMonth(state, null);
  startLinesAt(state, 'ben');
}

/** Other birth data make another chart, on which nothing is chosen yet. */
export function resetForNewChart(state: UiState): void {
  resetXian(state);
  state.selectedBranch = null;
  unpin(state);
}

/** The chart shows the lines of the layer again, not the flights of one palace. */
export function unpin(state: UiState): void {
  state.flyPinned = false;
  state.flyPicked = false;
}

/** The finest layer that is chosen. */
export function finestLayer({ dxBranch, lnYear, lyMonth, lrDay, lsHour }: UiState): LayerKey {
  if (lsHour !== null) return 'ls';
  if (lrDay !== null) return 'lr';
  if (lyMonth !== null) return 'ly';
  if (lnYear !== null) return 'ln';
  return dxBranch !== null ? 'dx' : 'ben';
}

export function startLinesAt(state: UiState, layer: LayerKey): void {
  state.lnSrc = layer;
  state.lnHi = null;
}

function setMonth(state: UiState, month: number | null): void {
  state.lyMonth = month;
  state.lrDay = null;
  state.lsHour = null;
}

/** The decade that holds a nominal age, or else the nearest: the first before it begins, the last after it. */
export function nearestDxBranch(chart: Chart, age: number): Branch {
  const distance = ([from, to]: [number, number]): number => Math.max(from - age, age - to, 0);
  const nearest = chart.palaces.reduce((best, palace) =>
    distance(palace.daxian) < distance(best.daxian) ? palace : best,
  );
  return nearest.branch;
}

/** The year at hand stays if the decade holds it, else the decade starts with its first. */
function moveToDecade(state: UiState, chart: Chart, branch: Branch, now: Date): void {
  const year = state.lnYear ?? now.getFullYear();
  const [from, to] = palaceAt(chart, branch).daxian;
  const age = ageIn(chart, year);
  state.dxBranch = branch;
  state.lnYear = from <= age && age <= to ? year : yearOfAge(chart, from);
}

/** Null goes back to the natal layer. */
export function chooseDecade(state: UiState, chart: Chart, branch: Branch | null, now = new Date()): void {
  if (branch === null) resetXian(state);
  else {
    moveToDecade(state, chart, branch, now);
    state.lnExplicit = false;
    setMonth(state, null);
    startLinesAt(state, 'dx');
  }
  unpin(state);
}

/** Chooses a year; with `follow` the decade moves to the one that holds it. */
export function setLnYear(state: UiState, chart: Chart, year: number, follow: boolean): void {
  state.lnYear = year;
  state.lnExplicit = true;
  if (follow) state.dxBranch = nearestDxBranch(chart, ageIn(chart, year));
  setMonth(state, null);
  startLinesAt(state, 'ln');
  unpin(state);
}

/** Null takes the month back and leaves the year. */
export function chooseMonth(state: UiState, month: number | null): void {
  setMonth(state, month);
  startLinesAt(state, month === null ? 'ln' : 'ly');
  if (month !== null) unpin(state);
}

export function chooseDay(state: UiState, day: number | null): void {
  state.lrDay = day;
  state.lsHour = null;
  startLinesAt(state, day === null ? 'ly' : 'lr');
  if (day !== null) unpin(state);
}

export function chooseHour(state: UiState, hour: Branch | null): void {
  state.lsHour = hour;
  startLinesAt(state, hour === null ? 'lr' : 'ls');
  if (hour !== null) unpin(state);
}

/** Goes to a layer by its name alone: what it needs and nobody chose is that of the present, and day 1. */
export function goToLayer(state: UiState, chart: Chart, layer: LayerKey, now = new Date()): void {
  if (layer === 'ben') {
    chooseDecade(state, chart, null);
    return;
  }
  if (state.dxBranch === null) {
    const year = state.lnYear ?? now.getFullYear();
    moveToDecade(state, chart, nearestDxBranch(chart, ageIn(chart, year)), now);
  }
  state.lnYear ??= now.getFullYear();
  if (layer === 'ly' || layer === 'lr' || layer === 'ls') state.lyMonth ??= jieMonthNow(now);
  if (layer === 'lr' || layer === 'ls') state.lrDay ??= 1;
  if (layer === 'ls') state.lsHour ??= chart.input.hourZhi;
  state.lnExplicit = layer !== 'dx';
  startLinesAt(state, layer);
  unpin(state);
}
