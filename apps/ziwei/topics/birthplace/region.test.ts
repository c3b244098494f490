/*
 * Runs regionNote on one fixed chart, first for the province it settles on and then for the text
 * it builds. A null result turns into undefined through the optional chaining, so that is what
 * cases without a province expect.
 */
import { expect, test } from 'vitest';
import { CHART } from '../../chart/test-charts.ts';
import { type Birthplace, regionNote } from './region.ts';

test.each([
  ['the birth city goes before one that is only mentioned', { city: '深圳', q: '去上海好吗' }, '广东'],
  ['a small town by its province', { city: '义乌' }, '浙江'],
  ['a birthplace in the question', { q: '我出生在乌鲁木齐，如今在上海' }, '新疆'],
  ['a place to move to is no birthplace', { q: '去上海好吗' }, undefined],
  ['abroad', { city: '东京', lon: 139.7 }, undefined],
  ['coordinates alone', { lon: 120.9 }, '江苏'],
  ['coordinates in America', { lon: -74 }, undefined],
] as [string, Birthplace, string | undefined][])('%s', (_, birthplace, province) =>
  expect(regionNote(CHART, '事业', birthplace)?.name).toBe(province),
);

test('how the place stands to the person, and what it means for the topic', () => {
  const text = (topic: string) => regionNote(CHART, topic, { city: '上海' })?.txt ?? '';
  // The pattern allows a single full stop, at the end: 子女 has no entry among the topic texts, so
  // nothing follows the general sentence. 财运 has one and must come out longer.
  expect(text('子女')).toMatch(/^出生地上海属木，日主.（.）：.+，[^。]+。$/);
  expect(text('财运').length).toBeGreaterThan(text('子女').length);
});
