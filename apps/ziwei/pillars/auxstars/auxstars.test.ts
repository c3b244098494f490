import { expect, test } from 'vitest';
import { ZWAX } from './index.ts';

test('the course speaks as it is, tradition is marked, and other stars are silent', () => {
  expect(ZWAX.line('擎羊')).toBe(ZWAX.AUX.擎羊?.say);
  expect(ZWAX.line('天月')).toBe(`${ZWAX.AUX.天月?.say}（传统）`);
  for (const star of ['紫微', '截路', '', 'toString']) {
    expect(ZWAX.of(star)).toBeNull();
    expect(ZWAX.line(star)).toBe('');
  }
});

test('a sentence names its theme and stays short', () => {
  const misshapen = Object.entries(ZWAX.AUX).filter(([, { say, src }]) => {
    const [min, max] = src === 'JC' ? [21, 43] : [8, 18];
    return (
      !/^[一-龥]{1,10}：[^，；：。]+([，；][^，；：。]+){0,2}$/.test(say) ||
      say.length < min ||
      say.length > max
    );
  });
  expect(misshapen).toEqual([]);
});
