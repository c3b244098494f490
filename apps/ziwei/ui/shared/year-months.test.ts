/*
 * Checks where flow months and years begin in 2026 under both month settings: 17 February by the
 * lunar calendar, 4 February by solar terms.
 */
import { afterEach, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { jieMonthNow, lnYearSpanText } from './year-months.ts';

// The mode is set on the shared ZW and would leak into the next test.
afterEach(() => void ZW.setMonthMode('lunar'));

test.each([
  ['lunar', new Date(2026, 1, 16), 12],
  ['lunar', new Date(2026, 1, 17), 1],
  ['jieqi', new Date(2026, 1, 16), 1],
  ['jieqi', new Date(2026, 0, 2), 11],
  ['jieqi', new Date(2026, 0, 20), 12],
])('by the %s boundary, %s lies in month %d', (mode, day, month) => {
  ZW.setMonthMode(mode);
  expect(jieMonthNow(day)).toBe(month);
});

test('a year says from when to when it runs', () => {
  expect(lnYearSpanText(2026)).toBe('农历年 2026/2/17–2027/2/5');
  // The mode is still lunar here; 2100 has no lunar span, so the text falls back to solar terms.
  expect(lnYearSpanText(2100)).toBe('立春年 2100/2/4–2101/2/4');
  ZW.setMonthMode('jieqi');
  expect(lnYearSpanText(2026)).toBe('立春年 2026/2/4–2027/2/4');
});
