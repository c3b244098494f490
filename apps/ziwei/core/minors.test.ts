import { expect, test } from 'vitest';
import { forMinors, isMinor } from './minors.ts';

test.each([
  ['the day before the eighteenth birthday', [2026, 5, 11], true],
  ['the eighteenth birthday', [2026, 5, 12], false],
] as const)('%s', (_, [y, m, d], minor) => {
  expect(isMinor({ solar: { y: 2008, m: 6, d: 12 } }, new Date(y, m, d))).toBe(minor);
});

test.each([
  ['功课有进步。桃花也旺；多喝水。', '功课有进步。多喝水。'],
  ['父母感情好，家里暖和。', '父母感情好，家里暖和。'],
  ['另一半对你好', ''],
])('a minor reads of %s only %s', (text, told) => expect(forMinors(text)).toBe(told));
