import { expect, test } from 'vitest';
import { CHART } from '../../../chart/test-charts.ts';
import { repeated } from '../../../fxvoice/sentences.fixture.ts';
import { ZWWL } from '../../../years/wholelife/index.ts';
import { lifeOf, lifeSteps } from '../shared/life.ts';
import { ageAtHand, agesFrom, gistsOf, yearReading } from './reading.ts';

test.each([
  ['', '', 6, 90],
  ['0', '200', 1, 120],
  ['40', '30', 40, 40],
  ['abc', ' 50 岁', 6, 50],
])('ages typed as "%s" and "%s"', (from, to, first, last) =>
  expect(agesFrom(from, to)).toEqual({ from: first, to: last }),
);

test('a life put together from its decades is the life told at once', () => {
  for (const ages of [
    { from: 6, to: 90 },
    { from: 18, to: 37 },
  ]) {
    expect(lifeOf(CHART, ages)).toEqual(ZWWL.build(CHART, ages));
    expect([...lifeSteps(CHART, ages)]).toHaveLength(lifeOf(CHART, ages).length);
  }
  expect(lifeOf(CHART, { from: 1, to: 2 })).toEqual([]);
});

test('the card opens at the chosen year, or else at the present', () => {
  const ages = { from: 6, to: 50 };
  const now = new Date(2026, 5, 15);
  const age = (year: number | null) => ageAtHand(CHART, year, ages, now);
  expect([age(null), age(2030), age(2080)]).toEqual([37, 41, 37]);
});

test('no two years of a decade are told alike', () => {
  for (const decade of lifeOf(CHART, { from: 6, to: 90 })) {
    const gists = gistsOf(decade, 2026);
    expect(gists).toHaveLength(decade.years.length);
    expect([repeated(gists), gists.includes('')]).toEqual([[], false]);
  }
});

test('a year speaks plainly of its themes', () => {
  const years = lifeOf(CHART, { from: 6, to: 90 }).flatMap((decade) => decade.years);
  const readings = years.map((year) => ({ age: year.age, ...yearReading(year, 2026) }));
  const pupil = readings.find(({ age }) => age === 14);
  expect(pupil?.themes.map(({ name }) => name)).toEqual(expect.arrayContaining(['学业', '桃花']));
  expect(JSON.stringify(readings)).not.toMatch(/原句|【/);
});

test('advice is for years that may still come', () => {
  const [year] = lifeOf(CHART, { from: 40, to: 40 })[0]?.years ?? [];
  if (!year) throw new Error('no such year');
  const said = (now: number) =>
    yearReading(year, now).themes.flatMap(({ rows }) => rows.map(({ say }) => say).join(''));
  const [before, after] = [said(year.year), said(year.year + 1)];
  expect(after.join('').length).toBeLessThan(before.join('').length);
  expect(after).toHaveLength(before.length);
});
