/*
 * Checks the span text, the gate, the lean towards sons or daughters and the yearly picks. Most
 * cases go through the public ZWINF entry, while bandTxt and childSex are called directly. The
 * charts are all made from the one test chart by moving stars or changing the gender, so a change
 * to that chart can upset several expectations at once.
 */
import { expect, test } from 'vitest';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { ZWFORM } from '../../formula/index.ts';
import { ZWINF } from '../infer.ts';
import { bandTxt } from '../shared/year-picks.ts';
import { childSex } from './lean.ts';

test.each([
  [[2033, 2027, 2029], '2027–2029、2033'],
  [[2026], '2026'],
  [[], ''],
])('years as spans: %j', (years, text) => expect(bandTxt(years)).toBe(text));

test.each([
  [
    'a chart without children in it',
    { 太阳: '兄弟', 巨门: '兄弟' },
    '盘内子女宫空、对宫亦无主星，全盘无子女之象',
  ],
  // 丁 of 子女 has 忌 in 巨门, birth has it in 天同.
  ['a thin bond', { 巨门: '命宫', 天同: '子女' }, '盘内子女缘偏薄，不作子女论'],
  ['as it is', {}, ''],
] as const)('whether to speak of children: %s', (_, moves, why) => {
  // An empty reason stands for an open gate, so one column serves both expectations.
  expect(ZWINF.childGate(withStars(moves))).toMatchObject({ ok: why === '', why });
});

test('no formula that speaks of children keeps the gate shut', () => {
  const result = ZWFORM.evaluate(CHART, { liunianYear: 2026 });
  expect(ZWINF.childGate(CHART, result).ok).toBe(true);
  // Everything but the items is as in the passing call above, so only the formula check can have
  // shut the gate; the bond is still reported.
  expect(ZWINF.childGate(CHART, { ...result, items: [] })).toMatchObject({
    ok: false,
    why: '盘内四化公式未见子女之象',
    bond: '中等',
  });
});

test('sons by yang stars, daughters by yin ones, as bright as they are', () => {
  const star = (name: string, type: 'main' | 'soft', brightness: '庙' | '陷' | '') => ({
    name,
    type,
    brightness,
  });
  // 太阳 as a bright main star adds 1. 文曲 has no brightness and is a minor star, so it takes away
  // 0.5 × 0.35 = 0.175, leaving 0.825. 天马 is in neither list and is not named.
  expect(
    childSex({ stars: [star('太阳', 'main', '庙'), star('文曲', 'soft', ''), star('天马', 'soft', '')] }),
  ).toEqual({
    score: 1 - 0.5 * 0.35,
    who: ['太阳（阳）', '文曲（阴）'],
  });
});

test('only years still to come, within the years of having children', () => {
  const yearsOf = (chart: typeof CHART, liunianYear: number) => {
    const { top = [], low = [] } = ZWINF.child(chart, { liunianYear }) ?? {};
    return [...top, ...low];
  };
  // Both levels are copied, so CHART itself stays unchanged for the other expectations.
  const woman = { ...CHART, input: { ...CHART.input, gender: 'f' as const } };
  expect(Math.min(...yearsOf(CHART, 2026).map(({ year }) => year))).toBeGreaterThanOrEqual(2026);
  expect(Math.max(...yearsOf(woman, 2026).map(({ age }) => age))).toBeLessThanOrEqual(50);
  // With no years left the reading is still returned, with empty lists, and soft must not claim
  // weak years.
  expect(ZWINF.child(woman, { liunianYear: 2045 })).toMatchObject({
    top: [],
    low: [],
    soft: false,
    band: '',
  });
});
