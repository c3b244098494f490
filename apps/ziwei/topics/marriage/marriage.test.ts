/*
 * Checks the marriage reading as a whole through `ZWINF.marriage`, and its two parts, `tendencyOf`
 * and `weddingYear`, on their own. The cases vary one fixed chart by moving named stars into named
 * palaces, so that a single landing can be switched on and its points compared. The expected
 * totals repeat the weights in the rule tables, so a change of weight there has to be carried over
 * here.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { palaceOf } from '../../core/palaces.ts';
import { scoreOf, textsOf } from '../../core/score.ts';
import type { PalaceName } from '../../core/types.ts';
import { ZWINF } from '../infer.ts';
import { tendencyOf } from './tendency.ts';
import { weddingYear } from './years.ts';

/** Born in 1990: nominal age 37 in 2026. */
const page = { liunianYear: 2026 };
/**
 * Plays the formula engine's `rank`: it ignores its arguments and returns the years in the order
 * given, best first. Bare `{ year }` objects are enough, because the reading takes nothing else
 * from them.
 */
const rankOf =
  (...years: number[]) =>
  () =>
    years.map((year) => ({ year }) as never);

// The age is there only for the test's title. The limits are 18 for a wedding and 12 for love, and
// a gated answer is known by its `ageGate` key.
test.each([
  [2006, false, 17, true],
  [2006, true, 17, false],
  [2007, false, 18, false],
  [2000, true, 11, true],
  [2001, true, 12, false],
])('asked in %i with romance %s at age %i: too early %s', (liunianYear, romance, _, tooEarly) =>
  expect('ageGate' in (ZWINF.marriage(CHART, { liunianYear }, null, { romance }) ?? {})).toBe(tooEarly),
);

describe('early or late', () => {
  const stars = ZW.sihuaFor(CHART, palaceOf(CHART, '夫妻').gan).map(({ star }) => star);
  const [birthLu] = CHART.sihua;
  const tendency = (...palaces: PalaceName[]) => {
    // The birth year's stars go to 田宅 first, so that none of them adds points in the partner
    // palace; the later spread then places the stem's stars by position.
    const born = Object.fromEntries(CHART.sihua.map(({ star }) => [star, '田宅' as const]));
    const { tend, reasons } = tendencyOf(
      withStars({ ...born, ...Object.fromEntries(stars.map((star, i) => [star, palaces[i] ?? '田宅'])) }),
    );
    return `${scoreOf(reasons)} ${tend}`;
  };

  test('by where the partner palace sends its stars', () => {
    // All four stars land elsewhere: 0.5 + 0.5 + 0.5 + 1 = 2.5, which just reaches the limit for
    // late.
    expect(tendency()).toBe('2.5 偏晚婚');
    expect(tendency('夫妻')).toBe('0.5 中平');
    expect(tendency('命宫')).toBe('0.5 中平');
    // The fourth star carries 忌, which weighs 2 in the life palace instead of 1.
    expect(tendency('田宅', '田宅', '田宅', '命宫')).toBe('3.5 偏晚婚');
  });

  test('and by what the birth year put there', () => {
    const { reasons } = tendencyOf(withStars({ [birthLu.star]: '夫妻' }));
    expect(reasons[0]).toMatchObject({ points: 1.5, text: expect.stringMatching(/^生年.+化禄坐夫妻宫：/) });
  });
});

describe('the years', () => {
  // The partner palace stands on 子, like 2032, whose 禄 star is 天梁.
  test('a year that enters the partner palace with its 禄', () => {
    // The year's life palace and the partner palace are the same here, so one 禄 star earns both
    // landing texts.
    const { reasons, isHard } = weddingYear(withStars({ 天梁: '夫妻' }), 2032, false);
    expect(textsOf(reasons)).toEqual(
      expect.arrayContaining(['流年命宫走进本命夫妻宫', '流年天梁化禄入夫妻宫', '流年天梁化禄入流年命宫']),
    );
    expect(isHard).toBe(true);
  });

  test('hard stars count twice at most', () => {
    const away = { 擎羊: '夫妻', 陀罗: '夫妻', 火星: '夫妻' } as const;
    // In 2034, of 寅, the year's partner palace stands on 子.
    const { reasons } = weddingYear(withStars(away), 2034, false);
    // Three stars at -2 stop at two counts, yet the text names all three.
    expect(reasons).toContainEqual({ points: -4, text: '流年夫妻宫坐擎羊、陀罗、火星' });
  });

  test('named ones are to come, up to 48, with what speaks for them', () => {
    const reading = ZWINF.marriage(CHART, page);
    const top = reading?.top ?? [];
    expect(top.length).toBeGreaterThan(0);
    expect(top.filter(({ year, age }) => year < 2025 || age > 48)).toEqual([]);
    expect(top.map(({ score }) => score)).toEqual(top.map(({ score }) => score).toSorted((a, b) => b - a));
    expect(reading?.all).toHaveLength(85 - 18 + 1);
    // Asked in 2050, the years ahead lie past 48, so none is named, and without a named year
    // nothing is soft.
    expect(ZWINF.marriage(CHART, { liunianYear: 2050 })).toMatchObject({ top: [], soft: false });
  });

  test('the mildest of the pressed years are told', () => {
    const { low = [], all = [] } = ZWINF.marriage(CHART, page) ?? {};
    const pressed = all.filter(({ year, score }) => year >= 2025 && score <= -2).map(({ score }) => score);
    expect(low.map(({ score }) => score)).toEqual(pressed.toSorted((a, b) => b - a).slice(0, 2));
  });

  test('the formulas’ ranking moves the first and the last quarter', () => {
    const scores = (rank?: () => never[]) =>
      new Map(ZWINF.marriage(CHART, page, rank && { rank })?.all.map(({ year, score }) => [year, score]));
    const plain = scores();
    const moved = (...years: number[]) => {
      const ranked = scores(rankOf(...years));
      return years.map((year) => (ranked.get(year) ?? 0) - (plain.get(year) ?? 0));
    };
    // Six years give a quarter of round(1.5) = 2 at each end; three years are too few to count.
    expect(moved(2030, 2031, 2032, 2033, 2034, 2035)).toEqual([2, 2, 0, 0, -2, -2]);
    expect(moved(2030, 2031, 2032)).toEqual([0, 0, 0]);
  });
});
