/*
 * Checks how hour, day and present moment settle into the form's state, each on a fresh
 * initialState or a plain date, without drawing anything.
 */
import { expect, test } from 'vitest';
import { initialState } from '../shared/state.ts';
import { setHour, setNow, withinMonth } from './entry.ts';

test('a chosen double-hour replaces a clock time given before', () => {
  const state = initialState();
  // Months count from 0 in Date, so 1 is February.
  setNow(state, new Date(2026, 1, 17, 23, 30));
  setHour(state, 7);
  expect(state).toMatchObject({ hourZhi: 7, subHour: 0, birthHH: 14, birthMM: 0 });
  expect(state.tst).toMatchObject({ hh: 14, mm: 0, manual: false });
});

test('the day stays within the chosen month', () => {
  expect(withinMonth({ y: 2001, m: 2, d: 29 })).toEqual({ y: 2001, m: 2, d: 28 });
  expect(withinMonth({ y: 2024, m: 2, d: 30 })).toEqual({ y: 2024, m: 2, d: 29 });
});

test('the form opens on the present moment, and on its start values when the clock is far off', () => {
  const state = initialState();
  setNow(state, new Date(2100, 0, 1));
  expect(state).toEqual(initialState());
  setNow(state, new Date(2026, 1, 17, 23, 30));
  // 23:30 belongs to double-hour 0 in its late half, while the solar date stays on the 17th.
  expect(state).toMatchObject({
    solar: { y: 2026, m: 2, d: 17 },
    lunar: { year: 2026, month: 1, day: 1, leap: false },
    hourZhi: 0,
    subHour: 1,
  });
});
