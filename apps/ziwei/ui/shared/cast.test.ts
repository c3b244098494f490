/*
 * Pins down how castBirth combines the date, the double-hour and the solar-time correction, when
 * it returns the chart of the call before, and when it throws. The cases vary one base birth at
 * 23:50, where a few minutes decide both the day and the half of double-hour 0.
 */
import { describe, expect, test } from 'vitest';
import { castBirth } from './cast.ts';
import { initialState, type UiState } from './state.ts';

/** A birth shortly before midnight. */
const born = (change: Partial<UiState> = {}): UiState => ({
  ...initialState(),
  solar: { y: 1990, m: 5, d: 15 },
  lunar: { year: 1990, month: 4, day: 21, leap: false },
  hourZhi: 0,
  birthHH: 23,
  birthMM: 50,
  ...change,
});

/** Far east in the zone, the sun is ahead of the clock: 23:50 there lies after midnight. */
const eastern = { ...initialState().tst, on: true, zone: '', lng: 132, hh: 23, mm: 50, manual: true };

describe('the solar-time correction', () => {
  test.each(['solar', 'lunar'] as const)('moves a birth by its %s date to the next day', (calendar) => {
    // A lead of ten minutes or more carries 23:50 into 16 May. The chart's own dates move with it,
    // while solarClock keeps the 15th.
    const chart = castBirth(born({ calendar, tst: eastern }));
    expect(chart.solar).toEqual({ y: 1990, m: 5, d: 16 });
    expect(chart.lunar).toMatchObject({ month: 4, day: 22 });
    expect(chart).toMatchObject({
      solarClock: { y: 1990, m: 5, d: 15 },
      hourZhiClock: 0,
      tst: { dayShift: 1 },
    });
  });

  test('leaves a birth found from its pillars as it is', () => {
    // The correction is switched on here, yet castBirth skips it for this calendar, so tst is null
    // and the day stays.
    expect(castBirth(born({ calendar: 'bazi', tst: eastern }))).toMatchObject({
      tst: null,
      solar: { y: 1990, m: 5, d: 15 },
    });
  });
});

// Either sign is enough for the late half: a birthHH of 23 outweighs subHour 0, and a missing
// birthHH counts as 0, which leaves the decision to subHour.
test.each([
  ['the clock hour 23', { birthHH: 23, subHour: 0 }, 1],
  ['the form', { birthHH: null, subHour: 1 }, 1],
  ['neither', { birthHH: 0, subHour: 0 }, 0],
] as const)('late 子 by %s', (_, change, subHour) => {
  expect(castBirth(born(change)).input.subHour).toBe(subHour);
});

test('a birth keeps its chart until it or the settings change', () => {
  const state = born();
  const chart = castBirth(state);
  expect(castBirth(state)).toBe(chart);
  // The settings object is changed in place, so only a comparison by content can notice it. The
  // earlier chart still shows the old value because castBirth passes on a copy.
  state.settings.sihuaGeng = '3';
  expect(castBirth(state)).not.toBe(chart);
  expect(chart.settings.sihuaGeng).toBe('');
});

test('a lunar date that does not exist is refused, with and without the correction', () => {
  // The leap month of 1990 follows the fifth month, so there is no leap fourth. The lookup of the
  // clock date throws before any correction is worked out.
  const lunar = { year: 1990, month: 4, day: 30, leap: true };
  for (const tst of [eastern, initialState().tst]) {
    expect(() => castBirth(born({ calendar: 'lunar', lunar, tst }))).toThrow(
      '该农历日期不存在，请检查年份与闰月',
    );
  }
});
