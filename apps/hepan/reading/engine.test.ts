/*
 * Pins down how the pair page's engine differs from a full one: what it keeps of the birth, which
 * entries it offers, and how it treats a second twin.
 */
import { expect, test } from 'vitest';
import { ZW } from './engine.ts';

const birth = { year: 1990, month: 5, day: 17, hourZhi: 4, gender: 'm', hh: 8, mm: 30 } as const;

test('a chart keeps no clock time, and the engine has no switches', () => {
  expect(Object.keys(ZW.chartFromLunar(birth).input).join(' ')).toBe(
    'name gender hourZhi lunarYear lunarMonth lunarDay leap',
  );
  // Adding or removing an engine entry changes this number on purpose.
  expect(Object.keys(ZW)).toHaveLength(58);
});

test('a second twin keeps the stars, and the palaces move back by one', () => {
  const first = ZW.chartFromLunar(birth);
  const second = ZW.chartFromLunar({ ...birth, twin: 'second' });
  expect(second).toMatchObject({
    mingBranch: 1,
    shenBranch: 9,
    mingGanzhi: '己丑',
    ju: first.ju,
    ziweiBranch: 2,
  });
  expect(second.palaces[0].daxian).toEqual([5, 14]);
  // Lists each star with its branch. Four stars are left out of the comparison, and sorting
  // removes the order of the palaces, which differs between twins.
  const fixedStars = (chart: typeof first) =>
    chart.palaces
      .flatMap((p) => p.stars.map((s) => `${s.name}${p.branch}`))
      .filter((star) => !/天伤|天使|天才|天寿/.test(star))
      .sort();
  expect(fixedStars(second)).toEqual(fixedStars(first));
});
