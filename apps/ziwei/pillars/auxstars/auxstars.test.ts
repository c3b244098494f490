/*
 * Checks that line gives the empty text for stars that of does not know, and that all sentences
 * keep one written form.
 */
import { expect, test } from 'vitest';
import { ZWAX } from './index.ts';

test('the course speaks as it is, tradition is marked, and other stars are silent', () => {
  expect(ZWAX.line('擎羊')).toBe(ZWAX.AUX.擎羊?.say);
  expect(ZWAX.line('天月')).toBe(`${ZWAX.AUX.天月?.say}（传统）`);
  // toString guards against taking an inherited object property for an entry.
  for (const star of ['紫微', '截路', '', 'toString']) {
    expect(ZWAX.of(star)).toBeNull();
    expect(ZWAX.line(star)).toBe('');
  }
});

test('a sentence names its theme', () => {
  const form = /^[一-龥]{1,10}：[^，；：。]+([，；][^，；：。]+){0,2}$/;
  expect(Object.values(ZWAX.AUX).filter(({ say }) => !form.test(say))).toEqual([]);
});
