/*
 * Steps a reading from one decade or year to its neighbour. The Nav functions work out the text
 * and disabled state of the two buttons from the choice, and the shift functions apply the same
 * move to the shared UiState. Both rest on the same neighbour lookup, so for a given state a
 * button is disabled exactly when its shift would return false. A shift draws nothing itself: its
 * boolean tells the caller whether a redraw is due.
 */
import { ageIn, inLife, yearOfAge } from '../../../core/layers.ts';
import type { Branch, Chart } from '../../../core/types.ts';
import { setLnYear, startLinesAt, unpin } from '../../shared/layer-choice.ts';
import type { UiState } from '../../shared/state.ts';

/** From one decade or year to its neighbours, without a way back to the chart. */

export interface PagerStep {
  text: string;
  title: string;
  disabled: boolean;
}

export type Pager = [back: PagerStep, on: PagerStep];

/**
 * A null title means there is no neighbour: the end text takes its place and the button is
 * disabled.
 */
const step = (text: string, title: string | null, end: string): PagerStep => ({
  text,
  title: title ?? end,
  disabled: title === null,
});

export function decadeBeside(chart: Chart, branch: Branch | null, dir: 1 | -1) {
  // Sorted by first age, because neighbours are found by index; toSorted copies, so the chart
  // keeps its own palace order.
  const decades = chart.palaces.toSorted((a, b) => a.daxian[0] - b.daxian[0]);
  const at = decades.findIndex((palace) => palace.branch === branch);
  // Without the check for a missing branch, index -1 with dir 1 would yield the first decade.
  return at < 0 ? null : (decades[at + dir] ?? null);
}

export function dtDxNav(chart: Chart, { dxBranch }: Pick<UiState, 'dxBranch'>): Pager {
  const title = (dir: 1 | -1): string | null => {
    const palace = decadeBeside(chart, dxBranch, dir);
    return palace && `${palace.daxian.join('–')} 岁 · ${palace.name}`;
  };
  return [step('‹ 上一限', title(-1), '已到第一限'), step('下一限 ›', title(1), '已到末限')];
}

/** A year inside the new decade stays; else its first year is read. */
export function shiftDx(state: UiState, chart: Chart, dir: 1 | -1): boolean {
  const palace = decadeBeside(chart, state.dxBranch, dir);
  if (!palace) return false;
  const [from, to] = palace.daxian;
  // With no year chosen, age 0 falls before the decade, so its first year is taken. Moving on to
  // 34–43 with a year at age 30 likewise picks the year of age 34.
  const age = state.lnYear === null ? 0 : ageIn(chart, state.lnYear);
  state.dxBranch = palace.branch;
  if (age < from || age > to) {
    state.lnYear = yearOfAge(chart, from);
    // Marks the year as asked for, which is what yearRead in reading.ts looks at before a year is
    // told.
    state.lnExplicit = true;
  }
  startLinesAt(state, 'dx');
  unpin(state);
  return true;
}

export const yearBeside = (chart: Chart, year: number | null, dir: 1 | -1): number | null =>
  year !== null && inLife(chart, year + dir) ? year + dir : null;

export function dtLnNav(chart: Chart, { lnYear }: Pick<UiState, 'lnYear'>): Pager {
  const title = (dir: 1 | -1): string | null => {
    const year = yearBeside(chart, lnYear, dir);
    return year === null ? null : `${year} 年`;
  };
  return [step('‹ 上一年', title(-1), '已到出生年'), step('下一年 ›', title(1), '已到 120 岁')];
}

export function shiftLn(state: UiState, chart: Chart, dir: 1 | -1): boolean {
  const year = yearBeside(chart, state.lnYear, dir);
  if (year === null) return false;
  setLnYear(state, chart, year, true);
  return true;
}
