/*
 * Pins the written form of offsets and coordinates; 7.9999 hours round to 480 minutes and so read
 * +8, not +7:60.
 */
import { expect, test } from 'vitest';
import { fmtLat, fmtLng, tzText } from './format.ts';

test.each([
  [8, '+8'],
  [0, '+0'],
  [-10, '−10'],
  [5.75, '+5:45'],
  [-3.5, '−3:30'],
  [7.9999, '+8'],
])('an offset of %d hours reads %s', (hours, text) => expect(tzText(hours)).toBe(text));

test('coordinates name their side', () => {
  expect([fmtLng(116.41), fmtLng(-0.13), fmtLat(-33.9)]).toEqual(['116.41°E', '0.13°W', '33.90°S']);
});
