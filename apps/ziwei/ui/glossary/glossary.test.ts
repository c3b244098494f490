/*
 * Checks the glossary search and the landing text of rotation terms against the real tables.
 */
import { expect, test } from 'vitest';
import { FIRST_CHOICE, landing } from './landing.ts';
import { findTerms } from './search.ts';

test('a keyword finds terms and explanations, and drops the groups without any', () => {
  expect(findTerms('均时差').map(({ items }) => items.map(([term]) => term))).toEqual([['均时差']]);
  expect(findTerms('不存在的词')).toEqual([]);
  expect(findTerms('<A之B>')).not.toEqual([]);
});

test('a rotation term names the palace it lands on', () => {
  // Here 11+1 reaches 12 and wraps round to 0, while 3+6 below stays at 9.
  expect(landing(FIRST_CHOICE)).toBe('<父之兄> → 命宫　(11+1)%12=0');
  expect(landing({ from: 3, to: 6, palace: 0 })).toBe('<子之迁> → 田宅宫　(3+6)%12=9');
});
