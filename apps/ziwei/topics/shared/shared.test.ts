/*
 * Checks the helpers that the topics share, and what the readings answer when there is no chart.
 * The cases cover how two branches relate, how a setting changes a stem's transformations, where
 * ages stop, and tables that are refilled in place. The wording is state of the whole module, so
 * the test that changes it ends by switching the course's wording back on.
 */
import { expect, test } from 'vitest';
import { CHART } from '../../chart/test-charts.ts';
import { ZWINF } from '../infer.ts';
import { ageAt, hrelOf, huaOf, relOf } from './chart.ts';
import { setJiaocai, twoWordings } from './wording.ts';
import { allLifeYears } from './years.ts';

test('how a transformation touches a palace', () => {
  expect([3, 9, 7, 11, 5].map((palace) => relOf(3, palace as 3))).toEqual(['入', '冲', '照', '照', '']);
  // Branch 0 is a real branch although it is falsy, so `relOf` has to test for null and undefined
  // and not for truth.
  expect([relOf(0, 6), relOf(null, 0), relOf(0, undefined)]).toEqual(['冲', '', '']);
  expect((['禄', '权', '科', '忌'] as const).map((type) => hrelOf(type, '冲')).join('')).toBe('照压照冲');
  expect(hrelOf('权', '照')).toBe('照');
});

test('palaces of 甲 fly like any other, those of 庚 by the chosen row', () => {
  const [away, calm] = [CHART.palaces[6], CHART.palaces[10]]; // of 甲 and 庚
  // The setting changes the 庚 row alone: its 科 moves from 太阴 to 天府, while 甲 keeps 忌 on 太阳.
  const chosen = { ...CHART, settings: { sihuaGeng: '3' } as const };
  expect(huaOf(CHART, away, '忌')?.star).toBe('太阳');
  expect(huaOf(chosen, away, '忌')?.star).toBe('太阳');
  expect([huaOf(CHART, calm, '科')?.star, huaOf(chosen, calm, '科')?.star]).toEqual(['太阴', '天府']);
});

test('ages end where lives do', () => {
  // 1990 is age 1, so 1989 would be 0 and 2119 would be 130; both fall outside and give null.
  expect([1989, 1990, 2118, 2119].map((year) => ageAt(CHART, year))).toEqual([null, 1, 129, null]);
  const years = allLifeYears(CHART);
  expect([years[0], years.length]).toEqual([1989 + CHART.ju, 120]);
});

test('a table in two wordings changes for everybody who holds it', () => {
  // 天府 is missing from the folk table on purpose: it shows that a switch deletes old keys, where
  // merely assigning the new ones would leave 天府 behind.
  const table = twoWordings({ 武曲: '课', 天府: '课' }, { 武曲: '俗' });
  setJiaocai(false);
  expect(table).toEqual({ 武曲: '俗' });
  setJiaocai(true);
  expect(table).toEqual({ 武曲: '课', 天府: '课' });
});

test('before there is a chart, readings answer that they have nothing', () => {
  expect([ZWINF.eduYears(null), ZWINF.triad(null), ZWINF.layerRowsOf(null, null)]).toEqual([[], [], []]);
  expect([ZWINF.eduTiming(null), ZWINF.baziOf(null), ZWINF.peach(null, null, null)]).toEqual([
    null,
    null,
    null,
  ]);
  expect(ZWINF.childGate(null)).toEqual({ ok: false, why: '盘内无子女宫', bond: '' });
  expect(ZWINF.venture(null)).toEqual({ ok: false, score: 0, hits: [], bad: '' });
});
