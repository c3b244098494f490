/*
 * Checks which decade a year falls in and how the choices in a state become the layers of a
 * context. The tests share one chart, built once, but make their own states, so a change to a
 * state doesn't reach the next test.
 */
import { expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { setLnYear } from './layer-choice.ts';
import { lnYearsInDaxian, xianContext } from './layers.ts';
import { initialState } from './state.ts';

const chart = ZW.chartFromSolar({ y: 1990, m: 5, d: 15, hourZhi: 5, gender: 'm' });
/**
 * Decades start at age ju and follow at steps of ten: with a ju of 5, index 1 is the decade that
 * starts at 15.
 */
const decadeOf = (index: number) =>
  chart.palaces.find(({ daxian }) => daxian[0] === chart.ju + 10 * index)?.branch;

// In the second case the nominal age is ju + 11, one year into the decade that starts at ju + 10.
// In the third it is 161, beyond the last decade, so the nearest one is taken.
test.each([
  ['a childhood year takes the first decade', 1990, 0],
  ['a year takes the decade that holds its nominal age', 1990 + chart.ju + 10, 1],
  ['a year past the last decade takes the last', 2150, 11],
])('%s', (_, year, decade) => {
  const state = initialState();
  setLnYear(state, chart, year, true);
  expect(state).toMatchObject({ lnYear: year, lnExplicit: true, lnSrc: 'ln', dxBranch: decadeOf(decade) });
});

test('a finer layer needs the coarser one, and the hour starts as that of birth', () => {
  // The day is set without a month, so lr stays null until lyMonth is filled in below.
  const state = { ...initialState(), lrDay: 3 };
  expect(xianContext(chart, state, new Date(2026, 5, 1))).toMatchObject({
    year: 2026,
    dx: null,
    lr: null,
    ls: null,
  });
  state.lyMonth = 2;
  expect(xianContext(chart, state).ls).toMatchObject({ hourZhi: 5 });
  state.lsHour = 0;
  expect(xianContext(chart, state).ls).toMatchObject({ hourZhi: 0 });
});

test('a year outside the life is held to it', () => {
  const yearFor = (lnYear: number | null, now: number) =>
    xianContext(chart, { ...initialState(), lnYear }, new Date(now, 5, 1)).year;
  // The bounds are the nominal ages 1 and 120: 1990 is the year of birth, and 1990 + 119 is 2109.
  expect([yearFor(null, 1967), yearFor(1967, 2026), yearFor(2200, 2026)]).toEqual([1990, 1990, 2109]);
});

test('each year of the chosen decade has one palace', () => {
  const years = lnYearsInDaxian(chart, { dx: ZW.daxianOf(chart, chart.mingBranch) });
  const first = 1990 + chart.ju - 1;
  // A Map keeps the order of insertion and the years are added by rising age, so the flattened
  // lists compare without sorting.
  expect([...years.values()].flat()).toEqual(Array.from({ length: 10 }, (_, i) => first + i));
  expect(lnYearsInDaxian(chart, { dx: null }).size).toBe(0);
});
