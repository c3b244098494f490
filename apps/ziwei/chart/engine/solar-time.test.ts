import { expect, test, vi } from 'vitest';
import { ZW } from './index.ts';

const CHENGDU = { lng: 104.07, lat: 30.67, tz: 8 };

test.each([
  ['the Sun ahead of the clock', { y: 2024, m: 11, d: 3, hh: 12 }, '2024-11-3 12:16'],
  ['the Sun behind the clock', { y: 2024, m: 2, d: 11, hh: 12 }, '2024-2-11 11:46'],
  ['a place west of its meridian', { y: 2000, m: 1, d: 1, hh: 12, ...CHENGDU }, '2000-1-1 10:53'],
  ['back over midnight and New Year', { y: 2024, m: 1, d: 1, mm: 30, ...CHENGDU }, '2023-12-31 23:24'],
  ['the far west on Beijing time', { y: 2024, m: 1, d: 1, mm: 10, lng: 87.6 }, '2023-12-31 21:58'],
])('%s', (_, clock, solar) => {
  const { y, m, d, timeText } = ZW.trueSolar(clock);
  expect(`${y}-${m}-${d} ${timeText}`).toBe(solar);
});

test('the whole result', () => {
  const result = ZW.trueSolar({ y: 2000, m: 1, d: 1, hh: 12, mm: 0, ...CHENGDU });
  expect(result).toMatchObject({
    hourZhi: 5,
    dayShift: 0,
    sunrise: '07:58',
    sunset: '18:10',
    polar: '',
    zone: '',
  });
  expect(result.lngMin).toBeCloseTo(-63.72);
  expect(result.eotMin).toBeCloseTo(-2.9, 1);
  expect(ZW.trueSolar({ y: 2024, m: 1, d: 1, mm: 10, lng: 87.6 })).toMatchObject({
    dayShift: -1,
    hourZhi: 11,
  });
});

test('clock times from a form are rounded and kept within the day', () => {
  const clockOf = (hh: unknown, mm: unknown) =>
    ZW.trueSolar({ y: 2024, m: 1, d: 1, hh: hh as string, mm: mm as string }).clock;
  expect(clockOf(23.6, 59.7)).toMatchObject({ hh: 23, mm: 59 });
  expect(clockOf('7', 'x')).toMatchObject({ hh: 7, mm: 0 });
  expect(clockOf('', null)).toMatchObject({ hh: 0, mm: 0 });
});

test.each([
  ['Asia/Shanghai', 1988, 7, 9, 1],
  ['Australia/Sydney', 2024, 1, 11, 1],
  ['Australia/Sydney', 2024, 7, 10, 0],
  ['No/Where', 2024, 7, 3, 0],
])('%s in %d/%d keeps UTC+%d', (zone, y, m, tz, dstAdd) =>
  expect(ZW.trueSolar({ y, m, d: 10, hh: 12, zone, tz: 3 })).toMatchObject({ tz, dstAdd }),
);

test('beyond the polar circle the Sun may not set or not rise', () => {
  const tromso = { y: 2024, d: 21, hh: 12, lng: 18.96, lat: 69.65, tz: 1 };
  expect(ZW.trueSolar({ ...tromso, m: 6 })).toMatchObject({ polar: 'day', sunrise: null, sunset: null });
  expect(ZW.trueSolar({ ...tromso, m: 12 })).toMatchObject({ polar: 'night', sunrise: null, sunset: null });
});

test.each([
  ['Asia/Shanghai', 1988, 7, 9],
  ['Asia/Kathmandu', 2024, 1, 5.75],
  ['America/St_Johns', 2024, 1, -3.5],
  ['Europe/London', 2024, 1, 0],
  ['', 2024, 1, null],
  ['constructor', 2024, 1, null],
])('the offset of "%s" in %d/%d is %s', (zone, y, m, offset) =>
  expect(ZW.tzOffset(zone, y, m, 1)).toBe(offset),
);

test('an unknown zone is asked for once', () => {
  const format = vi.spyOn(Intl, 'DateTimeFormat');
  ZW.tzOffset('Not/Known', 2024, 1, 1);
  ZW.zoneStandardOffset('Not/Known', 2024);
  expect(format).toHaveBeenCalledTimes(1);
  format.mockRestore();
});

test.each([
  ['America/New_York', [2024, 3, 10, 1, 30], -5],
  ['America/New_York', [2024, 3, 10, 2, 30], -4],
  ['America/New_York', [2024, 3, 10, 3, 30], -4],
  ['America/New_York', [2024, 11, 3, 1, 30], -4],
  ['Europe/Berlin', [2024, 3, 31, 2, 30], 1],
  ['Europe/Berlin', [2024, 10, 27, 1, 30], 2],
  ['Europe/Berlin', [2024, 10, 27, 2, 30], 1],
] as const)('%s on the day of a change, %j', (zone, [y, m, d, hh, mm], offset) =>
  expect(ZW.zoneOffsetForWall(zone, y, m, d, hh, mm)).toBe(offset),
);

test('standard offsets, and those guessed from the longitude', () => {
  const standard = ['Australia/Sydney', 'Europe/Berlin', 'Asia/Tokyo'].map((z) =>
    ZW.zoneStandardOffset(z, 2024),
  );
  expect(standard).toEqual([10, 1, 9]);
  expect([120, 104.07, -74.01, 7.5, -7.5].map(ZW.tzOfLng)).toEqual([8, 7, -5, 1, 0]);
});
