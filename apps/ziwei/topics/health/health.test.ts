/*
 * Exercises the health reading at two depths: organOf on a single palace, and ZWINF.health on a
 * whole chart. The tests cover advice split by gender, an empty 疾厄 palace, the choice of heavy and
 * light years, and the age limit of the note for parents.
 */
import { expect, test } from 'vitest';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { palaceOf } from '../../core/palaces.ts';
import { ZWINF } from '../infer.ts';
import { organOf } from './organs.ts';

const woman = { ...CHART, input: { ...CHART.input, gender: 'f' as const } };

test('advice for women is told to women alone', () => {
  const body = palaceOf(withStars({ 太阴: '疾厄' }), '疾厄'); // with 天同
  const [his, hers] = [organOf(body, true), organOf(body, false)];
  expect(his?.o).toBe(hers?.o);
  expect(his?.d).toContain('血糖');
  expect(his?.d).not.toMatch(/妇科|经期/);
  expect(hers?.d).toMatch(/妇科/);
  expect(ZWINF.health(CHART)?.detail).toContain('男命');
  expect(ZWINF.health(woman)?.detail).not.toContain('男命');
  expect(organOf({ stars: [] }, true)).toBeNull();
});

// mainStars finds nothing in the palace, so the head falls back to EMPTY_SEAT; organOf reads 文昌
// too and still supplies the first weak part.
test('an empty palace has no seat of illness, though 文昌 there points to one', () => {
  const { head, weak } = ZWINF.health(withStars({ 天同: '兄弟', 文昌: '疾厄' })) ?? {};
  expect(head).toContain('疾厄空宫');
  expect(weak?.[0]?.n).toContain('结石');
});

test('years that press on the body, the heaviest marked, and years that leave it alone', () => {
  const { top = [], low = [], all = [] } = ZWINF.health(CHART) ?? {};
  expect(all).toHaveLength(120);
  // With three picks the expected list is true, false, false.
  expect(top.map(({ worst }) => worst)).toEqual(top.map((_, i) => i === 0));
  expect(Math.min(...top.map(({ score }) => score))).toBeGreaterThanOrEqual(5);
  expect(Math.max(...low.map(({ score }) => score))).toBeLessThan(0);
  expect(low[0]?.ill.risk).toContain('没有压到疾厄');
});

// The note needs an age below 12, so it is gone by 2001.
test('a word for parents until twelve', () =>
  expect([2000, 2001].map((liunianYear) => ZWINF.health(CHART, { liunianYear })?.childNote !== '')).toEqual([
    true,
    false,
  ]));
