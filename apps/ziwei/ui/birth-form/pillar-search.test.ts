/*
 * Checks the search for births against fake reverse searches: first which spans of years are tried
 * and how their births are joined, then which message an empty result, a refusal or a rejection
 * ends in.
 */
import { expect, test } from 'vitest';
import type { BirthCandidate, ReverseResult, SearchOptions } from '../../pillars/rec-reverse/index.ts';
import { findBirths, type Pillars } from './pillar-search.ts';

const PILLARS: Pillars = ['丙申', '', '', ''];
const { signal } = new AbortController();

/** A search that knows one birth in each of the given years. */
const births =
  (...years: number[]) =>
  async ({ y1, y2 }: SearchOptions): Promise<ReverseResult> => {
    const results = years
      .filter((year) => year >= Number(y1) && year <= Number(y2))
      .map((year) => ({ year }) as BirthCandidate);
    return { ok: true, truncated: false, mode: 'bazi', scanned: 0, years: 0, results };
  };

// With 1956, 1980 and 2016 known, the first search from 1960 to 2015 finds 1980 and ends there.
// Without 1980 it finds nothing, so 1900 to 1959 and 2016 to 2026 follow, joined in that order.
test.each([
  ['the usual years are enough', [1956, 1980, 2016], [1980]],
  ['otherwise all others are searched', [1956, 2016], [1956, 2016]],
])('%s', async (_, known, expected) => {
  const found = await findBirths(births(...known), PILLARS, 2026, signal);
  expect(found.births.map(({ year }) => year)).toEqual(expected);
});

test.each([
  ['nothing found', births(), '这四柱没找到对应日期，检查一下月柱、时柱是否填对'],
  ['a refusal', async () => ({ ok: false, error: '八字模块未加载' }) as const, '八字模块未加载'],
  ['a failure', () => Promise.reject(new Error('排盘引擎未加载')), '八字反查失败：排盘引擎未加载'],
])('%s is told', (_, reverse, message) =>
  expect(findBirths(reverse, PILLARS, 2026, signal)).rejects.toThrow(message),
);
