/*
 * Walks a state object through the choice functions and checks which layers stay chosen and which
 * one lnSrc names. The functions change the state in place, so the steps within a test build on
 * one another and can't be reordered. NOW fixes the present wherever a result depends on it.
 */
import { expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART } from '../../chart/test-charts.ts';
import {
  chooseDay,
  chooseDecade,
  chooseHour,
  chooseMonth,
  finestLayer,
  goToLayer,
  setLnYear,
} from './layer-choice.ts';
import { initialState } from './state.ts';

const NOW = new Date(2026, 5, 15);
/**
 * Finds a decade by the nominal age at which it starts. An age that starts none gives null, which
 * chooseDecade takes as going back to the natal layer.
 */
const decadeFrom = (age: number) => CHART.palaces.find(({ daxian }) => daxian[0] === age)?.branch ?? null;

test('a decade keeps the year at hand if it holds it, else it starts with its first', () => {
  const state = initialState();
  chooseDecade(state, CHART, decadeFrom(35), NOW);
  expect(state).toMatchObject({ lnYear: 2026, lnExplicit: false, lnSrc: 'dx' });
  chooseDecade(state, CHART, decadeFrom(15), NOW);
  // Age 15 falls in 2004, so 2026 is age 37: inside the decade from 35, but past the one from 15,
  // which therefore starts with its own first year.
  expect(state.lnYear).toBe(2004);
});

test('a choice drops the finer ones, and taking it back leaves the coarser', () => {
  const state = initialState();
  setLnYear(state, CHART, 2027, true);
  chooseMonth(state, 6);
  chooseDay(state, 3);
  chooseHour(state, 4);
  expect(finestLayer(state)).toBe('ls');
  chooseMonth(state, 7);
  expect(state).toMatchObject({ lnYear: 2027, lyMonth: 7, lrDay: null, lsHour: null, lnSrc: 'ly' });
  chooseMonth(state, null);
  expect(state).toMatchObject({ lnYear: 2027, lyMonth: null, lnSrc: 'ln' });
  chooseDecade(state, CHART, null);
  expect(state).toMatchObject({ dxBranch: null, lnYear: null, lnSrc: 'ben' });
});

test('going to a layer by name fills in what it needs', () => {
  const state = initialState();
  goToLayer(state, CHART, 'ls', NOW);
  expect(state).toMatchObject({ dxBranch: decadeFrom(35), lnYear: 2026, lnExplicit: true, lnSrc: 'ls' });
  expect(state).toMatchObject({ lyMonth: 5, lrDay: 1, lsHour: CHART.input.hourZhi });
  goToLayer(state, CHART, 'ln', NOW);
  // goToLayer fills gaps and clears nothing, so the month and day survive the step back to the
  // year; only lnSrc moves.
  expect(state).toMatchObject({ lnYear: 2026, lyMonth: 5, lrDay: 1, lnSrc: 'ln' });
});

test('before the first decade, a layer starts with its first year', () => {
  const child = ZW.chartFromSolar({ y: 2025, m: 5, d: 15, hourZhi: 5, gender: 'f' });
  const state = initialState();
  goToLayer(state, child, 'dx', NOW);
  // The year of birth counts as age 1, so a first decade that starts at age ju starts ju - 1 years
  // later; a ju of 5 would give 2029.
  expect(state.lnYear).toBe(2025 + child.ju - 1);
  goToLayer(state, child, 'ben', NOW);
  expect(state.lnYear).toBeNull();
});
