/*
 * Checks how a birth date steps and reads, and what the time rows offer for a sample chart. Each
 * test starts from a fresh state, but the month mode belongs to the engine and outlives a test.
 * The context is derived from the state, so a year has to be set before it is built.
 */
import { afterEach, expect, test } from 'vitest';
import { ZW } from '../../../chart/engine/index.ts';
import { CHART } from '../../../chart/test-charts.ts';
import { setLnYear } from '../../shared/layer-choice.ts';
import { xianContext } from '../../shared/layers.ts';
import { initialState } from '../../shared/state.ts';
import { dateValues, stepDate } from './birth-steps.ts';
import { dayRow, decadeRow, hourRow, monthRow, yearRow } from './rows.ts';

// Without this, a test that switches to 'jieqi' would change the month labels of the tests after
// it.
afterEach(() => void ZW.setMonthMode('lunar'));

/**
 * Months count from 0 here, so this is 15 June 2026.
 */
const NOW = new Date(2026, 5, 15);
/** A man born in the lunar year 1990, whose decades start at five. */
const at = (change = {}) => ({ ...initialState(), ...change });

test.each([
  ['a leap day becomes the 28th', { y: 2024, m: 2, d: 29 }, '年', 1, { y: 2025, m: 2, d: 28 }],
  ['a long month gives way to a short one', { y: 2023, m: 1, d: 31 }, '月', 1, { y: 2023, m: 2, d: 28 }],
  ['January follows December', { y: 2023, m: 12, d: 5 }, '月', 1, { y: 2024, m: 1, d: 5 }],
  ['the day before New Year', { y: 2024, m: 1, d: 1 }, '日', -1, { y: 2023, m: 12, d: 31 }],
] as const)('stepping a birth date: %s', (_, date, unit, by, next) => {
  expect(stepDate(date, unit, by)).toEqual(next);
});

test('a lunar birth shows its lunar date', () => {
  const lunar = { year: 2020, month: 4, day: 10, leap: true };
  expect(dateValues(at({ calendar: 'lunar', lunar }))).toEqual({ 年: '2020', 月: '4月闰', 日: '初十' });
});

test('the rows say what is chosen', () => {
  const texts = (row: { choices: { text: string }[] }) => row.choices.map(({ text }) => text);
  expect(texts(decadeRow(CHART, at())).slice(0, 2)).toEqual(['5–14', '15–24']);
  expect(texts(yearRow(CHART, at()))).toEqual(Array.from({ length: 12 }, (_, i) => `${1990 + i}·${i + 1}`));

  const state = at();
  setLnYear(state, CHART, 2027, true);
  const ctx = xianContext(CHART, state, NOW);
  // Age 38 is 2027 − 1990 + 1. Without a decade only 1990 to 2001 would be listed, so a match also
  // shows that setLnYear chose the decade.
  expect(yearRow(CHART, state).choices.filter(({ on }) => on)).toEqual([
    { value: 2027, text: '2027·38', title: '2027 年 丁未', on: true },
  ]);
  expect(monthRow(CHART, ctx, state).choices[0]).toMatchObject({
    text: '1',
    title: expect.stringMatching(/^正月 2\/6–/),
  });
  // The same context and state now give another label, because monthRow asks for the mode at each
  // call.
  ZW.setMonthMode('jieqi');
  expect(monthRow(CHART, ctx, state).choices[0]?.text).toBe('寅');
  expect([dayRow(state).hint, hourRow(ctx, state).hint]).toEqual(['先选流月', '先选流日']);
});

test('the arrows beside the years stop at the birth and at 120', () => {
  const open = (lnYear: number) => {
    const { before, after } = yearRow(CHART, at({ lnYear }));
    return [before.isOpen, after.isOpen];
  };
  // Age 1 is 1990, so age 120 is 1990 + 119 = 2109.
  expect([open(1990), open(2109)]).toEqual([
    [false, true],
    [true, false],
  ]);
});
