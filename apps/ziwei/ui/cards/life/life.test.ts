/*
 * Holds the parts of the life card to one sample chart. The typed ages, the opening age and the
 * readings of single years are each checked against known results. The last test runs the same
 * readings as for a child and searches them for words a child should not meet.
 */
import { expect, test } from 'vitest';
import { CHART } from '../../../chart/test-charts.ts';
import { ZWWL } from '../../../years/wholelife/index.ts';
import { lifeOf } from '../shared/life.ts';
import { ageAtHand, agesFrom, keysOf, lifeSum, yearReading } from './reading.ts';

// An empty field takes 6 or 90. 0 is raised to 1 and 200 lowered to 120, while a second age below
// the first is raised to it, so 40 and 30 give 40 to 40. Text after the digits is ignored.
test.each([
  ['', '', 6, 90],
  ['0', '200', 1, 120],
  ['40', '30', 40, 40],
  ['abc', ' 50 岁', 6, 50],
])('ages typed as "%s" and "%s"', (from, to, first, last) =>
  expect(agesFrom(from, to)).toEqual({ from: first, to: last }),
);

test('a life put together from its years is the life told at once', () => {
  for (const ages of [
    { from: 6, to: 90 },
    { from: 18, to: 37 },
  ]) {
    expect(lifeOf(CHART, ages)).toEqual(ZWWL.build(CHART, ages));
  }
  expect(lifeOf(CHART, { from: 1, to: 2 })).toEqual([]);
});

test('the card opens at the chosen year, or else at the present', () => {
  const ages = { from: 6, to: 50 };
  const now = new Date(2026, 5, 15);
  const age = (year: number | null) => ageAtHand(CHART, year, ages, now);
  // 2030 gives 41, which lies within 6 to 50. 2080 falls outside, so it ends like no choice at
  // all: at 37, the age in 2026.
  expect([age(null), age(2030), age(2080)]).toEqual([37, 41, 37]);
});

test('a year names its themes, and tells each with its months', () => {
  const life = lifeOf(CHART, { from: 37, to: 37 });
  const [year] = life[0]?.years ?? [];
  if (!year) throw new Error('no such year');
  expect(keysOf(year, false)).toMatch(/^财运 \/ 事业 \/ .* \/ 大限应期$/);
  const { themes, bridges } = yearReading(year, false);
  expect(themes.map(({ key }) => key)).toEqual(year.themes.map(({ k }) => k));
  for (const { rows, basis } of themes) {
    expect(rows.map(({ say, months }) => [say.endsWith('。'), months !== ''])).toEqual(
      rows.map(() => [true, true]),
    );
    expect(basis).toMatch(/^落点｜流年.+。$/);
  }
  expect(bridges).toHaveLength(year.daLines.length);
  expect(lifeSum(life)).toMatch(/^1 年 · \d+ 条象$/);
});

test('a child reads of no marriage, whatever the year', () => {
  const years = lifeOf(CHART, { from: 6, to: 90 }).flatMap((decade) => decade.years);
  const readings = years.map((year) => yearReading(year, true));
  const told = [years.map((year) => keysOf(year, true)), readings];
  expect(JSON.stringify(told)).not.toMatch(/夫妻|桃花|另一半|怀孕/);
  const inventories = readings.flatMap(({ themes }) => themes.map(({ basis }) => basis));
  // An empty basis passes, since a theme may lose its whole inventory to the filter.
  expect(inventories.filter((basis) => !/^(?:落点｜.+)?$/.test(basis))).toEqual([]);
});
