/*
 * Checks the published ZWINF object as its callers use it, with the chart, the formula result and
 * the engine as the first three arguments. One chart and one result for 2026 serve both tests, and
 * the second also covers what comes back when the chart or a usable engine is absent.
 */
import { expect, test } from 'vitest';
import { ZW } from '../chart/engine/index.ts';
import { ZWFORM } from '../formula/index.ts';
import { ZWINF } from './infer.ts';

const chart = ZW.chartFromSolar({ y: 1990, m: 6, d: 9, hourZhi: 4, gender: 'm' });
const result = ZWFORM.evaluate(chart, { liunianYear: 2026 });

test('callers outside hand over the chart, its formulas and the engine first, and are heard', () => {
  // 明年 counts from the result's liunianYear, 2026, so the readings must speak of 2027.
  const q = '明年怎么样';
  expect(ZWINF.industry(chart, result, ZWFORM, '金融')).toMatchObject({ name: '金融' });
  expect(ZWINF.jcRead(chart, result, ZWFORM, '学业', { year: 2027 })).toMatchObject({ year: 2027 });
  expect(ZWINF.yearly(chart, result, ZWFORM, '财运', { q })?.head).toContain('2027');
  expect(ZWINF.flowYear(chart, result, ZWFORM, { q })?.head).toContain('2027');
  expect(ZWINF.exam(chart, result, ZWFORM, { q: '明年考得上吗' })?.head).toContain('2027');
  expect(ZWINF.kin(chart, result, ZWFORM, { q: '明年和爸爸关系怎么样' })?.head).toContain('2027');
  expect(ZWINF.kinTopicNote(chart, result, ZWFORM, '父', '事业')).toMatchObject({ kind: 'kinTopic' });
  expect(ZWINF.forTopic(chart, result, ZWFORM, '事业', 'how', { q: '我爸的事业' })).toMatchObject({
    kind: 'kinTopic',
  });
});

test('without a chart there is nothing to tell', () => {
  // These are called detached from ZWINF, so they must not rely on this.
  const { kin, kinTrade, kinTopicNote, familyTrade, exam } = ZWINF;
  expect([
    kin(null, result, ZWFORM),
    kinTrade(null, '父母'),
    kinTopicNote(null, result, ZWFORM, '父', '事业'),
    familyTrade(null),
    exam(chart, result, null),
    exam(chart, result, {}),
  ]).toEqual(Array(6).fill(null));
  // The exception to null: this one answers with an empty list.
  expect(ZWINF.kinCaiBase(null)).toEqual([]);
});
