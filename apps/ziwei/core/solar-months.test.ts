/*
 * Holds the computed solar terms against an independent ephemeris, then checks the dates on which
 * months begin in China and the month that a date falls in.
 */
import { SearchSunLongitude } from 'astronomy-engine';
import { expect, test } from 'vitest';
import { jdn } from './ganzhi.ts';
import { JIE_LAMBDA, jieJdn, jieMonthOf } from './solar-months.ts';
import { sunCrossingIn } from './sun.ts';

const MINUTES = 1440;

test.each([1900, 1949, 1984, 2000, 2024, 2026, 2100])(
  'the terms of %i fall where the sky puts them',
  (year) => {
    for (const longitude of JIE_LAMBDA) {
      const found = sunCrossingIn(year, longitude);
      const exact = SearchSunLongitude(longitude, new Date(Date.UTC(year, 0, 1)), 366);
      // Milliseconds since 1970 become days, and 2440587.5 is the Julian date of that epoch. A
      // search without a result gives NaN, which fails the comparison.
      const exactJd = Number(exact?.date) / 86_400_000 + 2440587.5;
      // An error of 0.01 degrees, at about 0.9856 degrees a day, comes to some 14.6 minutes.
      expect(Math.abs(found - exactJd) * MINUTES).toBeLessThan(15);
    }
  },
);

test('a month begins on the date that its term has in China', () => {
  // 清明 2024 fell on 4 April at 15:02, 小寒 2025 on 5 January at 10:33, 惊蛰 2023 on 6 March at 04:36.
  expect(jieJdn(2024, 2)).toBe(jdn(2024, 4, 4));
  // Month 11 of 2024 opens in January 2025, since the year runs from 立春.
  expect(jieJdn(2024, 11)).toBe(jdn(2025, 1, 5));
  expect(jieJdn(2023, 1)).toBe(jdn(2023, 3, 6));
});

test.each([
  ['before 小寒 it is still the 大雪 month', [2025, 1, 4], { gy: 2024, idx: 10 }],
  ['小寒 opens the last month of the old year', [2025, 1, 5], { gy: 2024, idx: 11 }],
  ['which lasts to the eve of 立春', [2025, 2, 2], { gy: 2024, idx: 11 }],
  ['立春 opens the year', [2025, 2, 3], { gy: 2025, idx: 0 }],
  ['the year ends in the 大雪 month', [2025, 12, 31], { gy: 2025, idx: 10 }],
] as const)('%s', (_, [y, m, d], month) => expect(jieMonthOf(y, m, d)).toEqual(month));
