/*
 * Checks on which days a birth date counts as a minor's, and what is left of texts and records
 * once the sentences unfit for a minor are gone.
 */
import { expect, test } from 'vitest';
import { forMinors, isMinor, recordForMinors } from './minors.ts';

test.each([
  ['the day before the eighteenth birthday', [2026, 5, 11], true],
  ['the eighteenth birthday', [2026, 5, 12], false],
  ['the day of birth, on which the page opens', [2008, 5, 12], false],
  ['the day after', [2008, 5, 13], true],
] as const)('%s', (_, [y, m, d], minor) => {
  // Date counts months from 0 and the chart from 1, so 5 in the table is June, the birth month 6.
  expect(isMinor({ solar: { y: 2008, m: 6, d: 12 } }, new Date(y, m, d))).toBe(minor);
});

test.each([
  ['功课有进步。桃花也旺；多喝水。', '功课有进步。多喝水。'],
  ['父母感情好，家里暖和。', '父母感情好，家里暖和。'],
  ['另一半对你好', ''],
  ['慢性病拖成老毛病。性病。', '慢性病拖成老毛病。'],
  ['有点孩子气。陪孩子的时间少了。', '有点孩子气。'],
])('a minor reads of %s only %s', (text, told) => expect(forMinors(text)).toBe(told));

test('a row goes with a text that it loses, and a heading with the last of its rows', () => {
  const groups = [
    { kind: '学业', rows: [{ say: '恋爱分心' }, { say: '读书顺' }], why: ['恋爱', ''], n: 1 },
    { kind: '家里', rows: [{ say: '添丁' }] },
  ];
  // The empty text in why stays because it was empty before; only 恋爱, emptied by the filter,
  // leaves.
  expect(recordForMinors(groups)).toEqual([{ kind: '学业', rows: [{ say: '读书顺' }], why: [''], n: 1 }]);
});
