/*
 * Checks the time layers through `ZW`, from the year down to the hour, with branches worked out by
 * hand. The layers build on each other: a month needs its year, a day its month and an hour its
 * day. One chart from 1990 serves several tests, while `born` casts small ones for rules that
 * depend on birth month, hour or gender.
 */
import { afterEach, expect, test } from 'vitest';
import { ZW } from './index.ts';

// The counting direction is module state shared by all charts, so mode B would otherwise carry
// over into later tests.
afterEach(() => {
  ZW.setDouMode('A');
});

const chart = ZW.chartFromLunar({ year: 1990, month: 5, day: 17, hourZhi: 4, gender: 'm' });
const born = (year: number, month: number, hourZhi: 0 | 1, gender: 'm' | 'f' = 'm') =>
  ZW.chartFromLunar({ year, month, day: 1, hourZhi, gender });

test('a year, its months, days and hours', () => {
  const year = ZW.liunian(chart, 2026);
  expect(year).toMatchObject({ ganzhi: '丙午', branch: 6, age: 37 });
  expect(year.sihua.map((s) => s.star)).toEqual(['天同', '天机', '文昌', '廉贞']);
  // Birth month 5 and hour 4 cancel out, 4 − (5 − 1) = 0, so month 1 stands on the year's own
  // palace, 6. Month 12 is eleven further: 17 wraps to 5.
  const months = [1, 2, 12].map((month) => ZW.liuyue(chart, year, month));
  expect(months.map((m) => [m.branch, m.ganzhi])).toEqual([
    [6, '甲午'],
    [7, '乙未'],
    [5, '癸巳'],
  ]);
  // Day 8 is seven past the month's palace: 6 + 7 = 13, which wraps to 1.
  const day = ZW.liuri(ZW.liuyue(chart, year, 1), 8);
  expect([day.branch, ZW.liushi(day, 0).branch, ZW.liushi(day, 11).branch]).toEqual([1, 1, 0]);
  expect(ZW.liunian(chart, 1990)).toMatchObject({ age: 1, branch: chart.yearZhi });
});

test('the first month is counted from the birth month and hour, in one direction or the other', () => {
  // The year's branch is 0 and the steps are 1 − 4 = −3: mode A gives 9, 酉, and mode B gives 3, 卯.
  const rat = born(1984, 5, 1);
  const firstMonth = () => ZW.ZHI[ZW.doujun(rat, ZW.liunian(rat, 1984))];
  expect(firstMonth()).toBe('酉');
  expect(['b', 'x', 'B', '', undefined].map((mode) => ZW.setDouMode(mode))).toEqual([
    'B',
    'A',
    'B',
    'A',
    'A',
  ]);
  ZW.setDouMode('b');
  expect(firstMonth()).toBe('卯');
});

test('the minor limit walks on for a man and back for a woman', () => {
  // Age 13 is twelve steps from age 1, so both directions return to 戌.
  const limits = (gender: 'm' | 'f') =>
    [1, 2, 13].map((age) => ZW.ZHI[ZW.xiaoxian(born(1984, 1, 0, gender), age).branch]).join('');
  expect([limits('m'), limits('f')]).toEqual(['戌亥戌', '戌酉戌']);
  expect(ZW.xiaoxian(chart, 37)).toEqual({ age: 37, branch: 4 });
});

test('a decade is read from its palace', () => {
  // 14 wraps to branch 2, the life palace.
  expect(ZW.daxianOf(chart, 14)).toMatchObject({ branch: 2, range: [5, 14], ganzhi: '戊寅', name: '命宫' });
  expect([ZW.daxianOf(chart, null), ZW.daxianOf(chart, Number.NaN)]).toEqual([null, null]);
});

test('palaces seen from another one', () => {
  expect([ZW.related(0), ZW.related(7)]).toEqual([
    [0, 4, 8, 6],
    [7, 11, 3, 1],
  ]);
  const names = ZW.palaceNamesFrom(null, 5);
  expect([names[5], names[4], names[6]]).toEqual(['命宫', '兄弟', '父母']);
});
