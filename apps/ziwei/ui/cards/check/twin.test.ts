/*
 * Checks the step to the next double-hour and the cleaning and joining of lines for the two
 * columns.
 */
import { expect, test } from 'vitest';
import { ZW } from '../../../chart/engine/index.ts';
import { cleanLine, joinLines, twinCharts } from './twin.ts';

test('the second twin takes the next double-hour, and the one after 亥 the 子 of the same day', () => {
  // 11 is 亥, the last double-hour, so the next wraps round to 0, 子.
  const chart = ZW.chartFromSolar({ y: 1990, m: 5, d: 15, hourZhi: 11, gender: 'm' });
  const twins = twinCharts(chart, 2026);
  expect(twins?.nextLabel).toBe('子时');
  const [first, second] = twins?.columns ?? [];
  expect(first?.rows.map(({ label }) => label)).toEqual(['性格', '父母', '2026 年']);
  expect(second?.rows[0]?.text).not.toBe(first?.rows[0]?.text);
});

test('lines are compared without their notes', () => {
  expect(cleanLine('【性格】做事：，快（课堂）')).toBe('做事，快');
  expect(joinLines(['一。', '二', '三'])).toBe('一。二；三');
});
