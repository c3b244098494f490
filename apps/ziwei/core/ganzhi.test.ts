import { expect, test } from 'vitest';
import { dayGanzhiIndex, ganzhiText, hourZhiMid, hourZhiOf, jdn, jiaziIndex, stemOf, ZHI } from './ganzhi.ts';
import type { Branch } from './types.ts';

test('days are counted without a gap, over leap years and centuries', () => {
  expect(jdn(2000, 1, 1)).toBe(2451545);
  expect(jdn(1900, 3, 1) - jdn(1900, 2, 28)).toBe(1);
  expect(jdn(2000, 3, 1) - jdn(2000, 2, 28)).toBe(2);
  expect(ganzhiText(dayGanzhiIndex(2000, 1, 1))).toBe('戊午');
});

test('every one of the sixty pairs is found from its stem and branch', () => {
  for (let gz = 0; gz < 60; gz++) expect(jiaziIndex(stemOf(gz), (gz % 12) as Branch)).toBe(gz);
});

test('a double-hour begins on the odd hour, and 子 spans midnight', () => {
  const clock: [number, number, string][] = [
    [22, 59, '亥'],
    [23, 0, '子'],
    [0, 59, '子'],
    [1, 0, '丑'],
    [12, 0, '午'],
  ];
  for (const [hh, mm, zhi] of clock) expect(ZHI[hourZhiOf(hh, mm)]).toBe(zhi);
  expect(ZHI.map((_, b) => hourZhiOf(hourZhiMid(b as Branch)))).toEqual(ZHI.map((_, b) => b));
});
