/*
 * Checks how ages, years and finer layers are placed on the twelve branches, using one opening
 * chart. Expected branches and stems are plain indices counted from 0.
 */
import { expect, test } from 'vitest';
import { openingState } from './casting.ts';
import { douJun, flowYear, layerOf, liuSeq, NO_LAYERS, xiaoSeq } from './fortune.ts';
import { ZW } from './lib/engine.ts';

/** A man of 丙午: bureau 2, life palace 巳, lunar month 10, hour 午. */
const person = openingState(2026);
const { chart } = person;

test('the ages of a palace come back every twelve years', () => {
  // The birth year's branch is 6, so age 1 stands there; branch 5 lies eleven steps on and starts
  // at 12.
  expect(liuSeq(chart, 6)).toEqual([1, 13, 25, 37, 49]);
  expect(liuSeq(chart, 5)).toEqual([12, 24, 36, 48, 60]);
  const ages = Array.from({ length: 60 }, (_, i) => i + 1);
  for (const { branch } of chart.palaces) {
    // Compares the shortcut with the engine asked for every age from 1 to 60.
    expect(xiaoSeq(chart, branch)).toEqual(ages.filter((age) => ZW.xiaoxian(chart, age).branch === branch));
  }
});

test('the first month counts the birth month and hour forward from the year', () => {
  // 2026 − 4 + 9 for the month + 6 for the hour is 2037, which leaves 9 modulo 12.
  expect(douJun(chart, 2026)).toBe(9);
});

test('each layer stands on its palace and takes its stem from the one above it', () => {
  const pk = { dx: 5, ln: 60, mo: 3, day: 15, hour: 7 } as const;
  const flow = flowYear(person, pk, pk.ln);
  expect(flow).toMatchObject({ gan: 2, limit: 4, monthOne: 9 });
  // Each finer layer counts from the one above: month 9 + 2 = 11, day 11 + 14 = 25, so 1, and hour
  // 1 + 7 = 8.
  expect(flow.layers.map(({ word, branch, gan }) => [word, branch, gan])).toEqual([
    ['大', 10, 4], // 戊戌
    ['年', 6, 2], // 丙午
    ['月', 11, 5], // 亥 in a 丙 year is 己
    ['日', 1, 9],
    ['时', 8, 5],
  ]);
  expect([...(flow.layers[1].hua ?? [])]).toEqual([
    ['天同', '禄'],
    ['天机', '权'],
    ['文昌', '科'],
    ['廉贞', '忌'],
  ]);
});

test('a year chosen alone names its decade, which then sets no stars', () => {
  const [decade] = flowYear(person, { ...NO_LAYERS, ln: 60 }, 60).layers;
  expect(decade).toMatchObject({ branch: 10, gan: null });
  expect(decade.hua.size).toBe(0);
  // Age 1 comes before the first decade and computes to −1; it is raised to 0, so the life palace
  // 5 answers.
  const [childhood] = flowYear(person, { ...NO_LAYERS, ln: 0 }, 0).layers;
  expect(childhood.branch).toBe(5);
});

test.each([
  [{}, null],
  [{ dx: -1 }, null],
  [{ dx: 2 }, 7],
  [{ dx: 2, ln: 60 }, 6],
  [{ dx: 2, ln: 60, mo: 3 }, 11],
  [{ mo: 3 }, null],
])('the deepest layer of %j stands on %s', (chosen, branch) => {
  expect(layerOf(person, { ...NO_LAYERS, ...chosen })).toBe(branch);
});
