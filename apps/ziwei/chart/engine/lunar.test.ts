/*
 * Checks the lunar calendar in both directions against the limits of its table. A walk over each
 * day proves that the two conversions undo each other and that lunar days run on without a gap.
 * Fixed dates then pin the walk to known New Years and leap months, which consistency alone could
 * not show. The rest covers refused dates and the Chinese names.
 */
import { expect, test } from 'vitest';
import { dateOfJdn, jdn } from '../../core/ganzhi.ts';

import { lunarDayName, lunarMonthName, lunarToSolar, solarToLunar } from './lunar.ts';

test('every day of the table converts to a lunar date and back, and the lunar days follow each other', () => {
  // Day 30 lets the walk's first date, a lunar day 1, pass as a follower.
  let before = { month: 12, day: 30 };
  for (let day = jdn(1900, 1, 31); day <= jdn(2100, 12, 31); day++) {
    const solar = dateOfJdn(day);
    const lunar = solarToLunar(solar.y, solar.m, solar.d);
    const back = lunarToSolar(lunar.year, lunar.month, lunar.day, lunar.leap);
    // A lunar month has 29 or 30 days, so day 1 may come only after one of these.
    const follows = lunar.day === before.day + 1 || (lunar.day === 1 && before.day >= 29);
    // When `back` is null the first comparison is already true, so `back.m` is not reached.
    if (back?.y !== solar.y || back.m !== solar.m || back.d !== solar.d || !follows) {
      expect.fail(
        `${solar.y}-${solar.m}-${solar.d} became ${JSON.stringify(lunar)} and ${JSON.stringify(back)}`,
      );
    }
    before = lunar;
  }
});

test.each([
  ['the first day', [1900, 1, 31], { year: 1900, month: 1, day: 1 }],
  ['the day before New Year', [2026, 2, 16], { year: 2025, month: 12, day: 29 }],
  ['New Year', [2026, 2, 17], { year: 2026, month: 1, day: 1, leap: false, yearGan: 2, yearZhi: 6 }],
  ['the first day of a leap month', [2025, 7, 25], { month: 6, day: 1, leap: true }],
  ['the last day of a leap month', [2025, 8, 22], { month: 6, day: 29, leap: true }],
  ['the day after a leap month', [2025, 8, 23], { month: 7, day: 1, leap: false }],
  ['the last day', [2100, 12, 31], { year: 2100, month: 12, day: 1 }],
] as const)('%s', (_, [y, m, d], lunar) => expect(solarToLunar(y, m, d)).toMatchObject(lunar));

// The year is checked before the date, so month 13 of 1899 reports the range. 30 January 1900
// passes both checks but precedes the first New Year in the table, and the search ends without a
// month.
test('dates that do not exist are told from dates outside the table', () => {
  const range = '农历换算支持 1900–2100 年';
  expect(() => solarToLunar(1900, 1, 30)).toThrow(range);
  expect(() => solarToLunar(2101, 1, 1)).toThrow(range);
  expect(() => solarToLunar(1899, 13, 1)).toThrow(range);
  expect(() => solarToLunar(2023, 2, 29)).toThrow('日期无效');
  expect(() => solarToLunar(1900, 1, 32)).toThrow('日期无效');
});

// The leap sixth month of 2025 and the last month of 2100 have 29 days, so day 30 gives null.
// Lunar 2100 itself runs on into January 2101.
test.each([
  [[2025, 6, 1, true], { y: 2025, m: 7, d: 25 }],
  [[2100, 12, 29, false], { y: 2101, m: 1, d: 28 }],
  [[2025, 6, 30, true], null],
  [[2025, 5, 1, true], null],
  [[2100, 12, 30, false], null],
  [[1899, 1, 1, false], null],
  [[2101, 1, 1, false], null],
  [[2025, 1, 0, false], null],
] as const)('lunar date %j', ([year, month, day, leap], solar) =>
  expect(lunarToSolar(year, month, day, leap)).toEqual(solar),
);

test('days and months have their Chinese names', () => {
  const days = [1, 10, 11, 19, 20, 21, 29, 30, 0, 31].map(lunarDayName).join(' ');
  expect(days).toBe('初一 初十 十一 十九 二十 廿一 廿九 三十 0 31');
  expect([lunarMonthName(1), lunarMonthName(11), lunarMonthName(6, true)]).toEqual([
    '正月',
    '十一月',
    '闰六月',
  ]);
});
