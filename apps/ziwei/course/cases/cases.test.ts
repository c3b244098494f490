/*
 * Pins the course's case library to exact figures, so that a changed case, clause or engine result
 * can show up as a different count. The tests go from the stock of cases through the overall score
 * to single checks, and call summary and verify directly where they pass in a year or an altered
 * case.
 */
import { expect, test } from 'vitest';
import { ZWCASE } from './index.ts';
import { summary, verify } from './verify.ts';

/**
 * Throws rather than passing null on, because verify accepts null and a mistyped id would look
 * like a case without a chart.
 */
const byId = (id: string) => {
  const found = ZWCASE.byId(id);
  if (!found) throw new Error(`no case ${id}`);
  return found;
};

test('the cases are as many, and of as many kinds, as the course announces', () => {
  const { CASES } = ZWCASE;
  const clauses = CASES.flatMap(({ rules }) => rules);
  expect([clauses.length, new Set(clauses).size]).toEqual([41, 37]);
  expect(CASES.filter(({ birth }) => birth.gender === 'm')).toHaveLength(18);
  expect(CASES.filter(({ year }) => year !== null)).toHaveLength(10);
  expect(ZWCASE.tags().map((tag) => tag + ZWCASE.list(tag).length)).toEqual(
    '感情4 断法5 事业11 财运6 六亲5 不动产2 健康2 灾厄1 个性10 共盘4 出外1'.split(' '),
  );
  expect([ZWCASE.list('全部').length, ZWCASE.list().length, ZWCASE.list('none').length]).toEqual([29, 29, 0]);
  expect(CASES.filter(({ caveat }) => !caveat.startsWith('虚构命例'))).toEqual([]);
  expect(ZWCASE.byId('constructor')).toBeNull();
});

test('most clauses hold on their charts, and the two that do not are shown as missing', () => {
  for (const thisYear of [2026, 2031, 2036]) {
    // 16 of 18 is 88.9 percent, rounded to 89; the 16 cases without a chart add no clauses to the
    // 18.
    expect(summary(thisYear)).toMatchObject({ cases: 29, charts: 13, rules: 18, hit: 16, rate: 89 });
  }
  const missed = ZWCASE.summary().detail.flatMap(({ id, rows }) =>
    rows.filter(({ hit }) => !hit).map(({ cl, pending }) => [id, cl, pending]),
  );
  // S08 is pending because its case names no year; S05 names one, so its miss isn't marked.
  expect(missed).toEqual([
    ['S05', '财射出忌', undefined],
    ['S08', '命冲官', true],
  ]);
});

test('a check says what it could not look at', () => {
  expect(ZWCASE.verify(byId('S02'))).toMatchObject({ chart: null, year: null, anchors: null, total: 0 });
  expect(ZWCASE.verify(null)).toMatchObject({ chart: null, rows: [] });
  expect(ZWCASE.verify(byId('B02'))).toMatchObject({ total: 0, rows: [] });
  // Before the first decade there is none to test.
  const infant = { ...byId('S03'), year: 1985 };
  // The empty object accepts a second row of whatever content, but toMatchObject still requires
  // exactly two rows.
  expect(verify(infant)).toMatchObject({
    anchors: { 大: null },
    rows: [{ cl: '大官禄入流财', hit: false }, {}],
  });
  const unreadable = { ...byId('S01'), rules: ['?'] };
  expect(verify(unreadable)).toMatchObject({ hit: 0, total: 1 });
});

test('a birth in one line', () => {
  expect(ZWCASE.birthText(byId('S03'))).toBe('1984-06-25 14:48 · 男');
  expect(ZWCASE.birthText(byId('S04'))).toBe('1974-01-26 · 时辰未给 · 女');
  expect(ZWCASE.birthText(null)).toBe('未给出生资料');
});
