/*
 * Checks the yearly crux through its published object, on a sample chart whose stars are moved to
 * force each case. The tests cover where the 忌 lands, the month that belongs to the crux, the
 * range of years and the texts for minors.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { ZWCRUX } from './index.ts';

const { NAME, of } = ZWCRUX;

// In 2026 the year's life palace is the natal 官禄 on 午; its stem 壬 turns 武曲 into 忌.
describe('where the 忌 of 2026 lands', () => {
  test.each([
    [
      'in the palace that sends it',
      '官禄',
      { self: true, lnName: '命宫', benName: '官禄' },
      /落回本宫（自化忌）/,
      /又落回自己这一块。$/,
    ],
    [
      'opposite the palace that sends it',
      '夫妻',
      { self: false, lnName: '命宫', benName: '官禄' },
      /落流年迁移宫，冲流年命宫；/,
      /命宫，也就是你自己。$/,
    ],
    [
      'elsewhere',
      '命宫',
      { self: false, lnName: '福德', benName: '迁移' },
      /落流年财帛宫，冲流年福德宫；/,
      /冲的正是福德这一块。$/,
    ],
  ] as const)('%s', (_, home, crux, proof, why) => {
    // Moving 武曲 alone steers the landing. On natal 官禄 it stays with its sender; on 夫妻, opposite,
    // it strikes back at 官禄; on 命宫 it strikes 迁移, which is the year's 福德.
    const found = of(withStars({ 武曲: home }), 2026);
    expect(found).toMatchObject({ ...crux, jiStar: '武曲', fromGanzhi: '壬午', monthHit: 1 });
    expect(found?.proof).toMatch(proof);
    expect(found?.why).toMatch(why);
  });
});

test('the month is the one whose life palace stands on the crux', () => {
  const found = of(CHART, 2026);
  expect(ZW.liuyue(CHART, ZW.liunian(CHART, 2026), found?.month ?? 0).branch).toBe(found?.branch);
  expect(found?.when).toBe(`要格外留意的时段：${found?.monthText}。`);
});

test('a year must lie within reach', () => {
  // Both limits are exclusive: 1900 and 2200 fail, while their inner neighbours pass.
  expect([1900, 1901, 2199, 2200].map((year) => of(CHART, year) !== null)).toEqual([
    false,
    true,
    true,
    false,
  ]);
  expect(of(null, 2026)).toBeNull();
});

test('a minor is spoken to about a minor’s matters', () => {
  const forMinors = (age: number) => {
    // Nominal age counts the birth year as one, so 2027 minus 15 gives a birth in 2012 and age 15
    // in 2026.
    const chart = ZW.chartFromLunar({ year: 2027 - age, month: 5, day: 17, hourZhi: 4, gender: 'f' });
    const star = of(chart, 2026)?.jiStar ?? '';
    // The star that turns into 忌 is put in each palace in turn, so that the crux moves round the
    // chart; placements without a crux are dropped.
    const found = NAME.flatMap((home) => of(withStars({ [star]: home }, chart), 2026) ?? []);
    return NAME.filter((name) => found.some(({ kid, lnName }) => kid && lnName === name));
  };
  expect(forMinors(15)).toEqual(['兄弟', '夫妻', '子女', '财帛', '交友', '官禄', '父母']);
  // 子女 and 财帛 speak to a minor up to 15, the others up to 17, hence two fewer here and none at 18.
  expect(forMinors(16)).toEqual(['兄弟', '夫妻', '交友', '官禄', '父母']);
  expect(forMinors(18)).toEqual([]);
});
