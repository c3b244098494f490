import { afterEach, expect, test } from 'vitest';
import { ZW } from '../../../chart/engine/index.ts';
import { CHART } from '../../../chart/test-charts.ts';
import { setLnYear } from '../../layer-choice.ts';
import { xianContext } from '../../layers.ts';
import { initialState } from '../../state.ts';
import { dateValues, stepDate } from './birth-steps.ts';
import { dayRow, decadeRow, hourRow, monthRow, yearRow } from './rows.ts';

afterEach(() => void ZW.setMonthMode('lunar'));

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

test('the rows say what is chosen, and what lies in the present', () => {
  const texts = (row: { choices: { text: string }[] }) => row.choices.map(({ text }) => text);
  expect(texts(decadeRow(CHART, at(), NOW)).slice(0, 2)).toEqual(['5–14', '15–24']);
  expect(decadeRow(CHART, at(), NOW).choices.filter(({ now }) => now)).toMatchObject([{ text: '35–44' }]);
  // Before a decade is chosen: from the birth to ten years from now, with the arrows beside the present.
  const years = yearRow(CHART, at(), NOW);
  expect(texts(years)).toEqual(Array.from({ length: 47 }, (_, i) => String(1990 + i)));
  expect(years).toMatchObject({ before: 2025, after: 2027 });
  expect(texts(yearRow(CHART, at(), new Date(2120, 5, 15)))).toHaveLength(12);

  const state = at();
  setLnYear(state, CHART, 2027, true);
  const ctx = xianContext(CHART, state, NOW);
  expect(yearRow(CHART, state, NOW).choices.filter(({ on, now }) => on || now)).toMatchObject([
    { text: '2026', small: '·37', now: true, on: false },
    { text: '2027', title: '2027 年 丁未', on: true },
  ]);
  expect(monthRow(CHART, ctx, state, NOW).choices[0]).toMatchObject({ text: '1', small: '2/6' });
  ZW.setMonthMode('jieqi');
  expect(monthRow(CHART, ctx, state, NOW).choices[0]).toMatchObject({ text: '寅', small: '2/4' });
  expect([dayRow(ctx, state, NOW).hint, hourRow(ctx, state).hint]).toEqual(['先选流月', '先选流日']);
});

test('the arrows beside the years stop at the birth and at 120', () => {
  expect(yearRow(CHART, at({ lnYear: 1990 }), NOW)).toMatchObject({ before: null, after: 1991 });
  expect(yearRow(CHART, at({ lnYear: 2109 }), NOW)).toMatchObject({ before: 2108, after: null });
});

test('the years before the first decade stand in its row', () => {
  const first = CHART.palaces.find(({ daxian }) => daxian[0] === 5);
  const years = yearRow(CHART, at({ dxBranch: first?.branch ?? null, lnYear: 1991 }), NOW).choices;
  expect(years.filter(({ on }) => on)).toMatchObject([{ text: '1991' }]);
});

test('a year that the face chose without a decade can be taken back', () => {
  expect(decadeRow(CHART, at({ lnYear: 1992, lnExplicit: true }), NOW).clear?.on).toBe(false);
});
