import { expect, test } from 'vitest';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { ZWINF } from '../infer.ts';

// 官禄 壬 sends 禄 with 天梁 and 权 with 紫微, 交友 癸 with 破军 and 巨门.
const ELSEWHERE = { 天梁: '兄弟', 紫微: '兄弟', 破军: '兄弟', 巨门: '兄弟' } as const;

test.each([
  ['nothing reaches the purse', {}, '官禄与交友的禄权没送进命、财、官，按本职常规拿'],
  ['into the home it is no income, yet leads', { 天梁: '田宅', 破军: '财帛' }, '官禄的禄入田宅，不算收入'],
  ['work turns its own star', { 天梁: '官禄' }, '官禄自化禄，钱过手不留'],
  ['friends keep theirs to themselves', { 破军: '交友', 巨门: '命宫' }, '交友的权入自己身上，自己挣'],
] as const)('income: %s', (_, moves, say) => {
  const reading = ZWINF.wealth(withStars({ ...ELSEWHERE, ...moves }));
  expect(reading?.head).toContain(`收入：${say}；`);
});

test('gain and loss are told apart, from fourteen on', () => {
  const { all = [], top = [], low = [] } = ZWINF.wealth(CHART) ?? {};
  expect(all[0]?.age).toBe(14);
  for (const { gain, loss, net, tone } of all) {
    expect(net).toBeCloseTo(gain - loss);
    expect(tone).toBe(net >= 1 ? 'net-in' : net <= -1 ? 'net-out' : 'net-flat');
  }
  const marked = [...top, ...low].map(({ score }) => score);
  expect(Math.min(...marked)).toBeGreaterThanOrEqual(2);
  expect(top.map(({ score }) => score)).toEqual(top.map(({ score }) => score).toSorted((a, b) => b - a));
});

test('the decade’s 忌 against the year’s money makes a year of loss by itself', () => {
  // From 15 to 24 money stands in 亥; its 忌 falls in 巳 and strikes back at 亥, the money of years of 卯.
  const year = ZWINF.wealth(CHART)?.all.find(({ year }) => year === 2011);
  expect(year?.loss).toBeGreaterThanOrEqual(4);
  expect(year?.lWhy).toContainEqual(expect.stringMatching('大运财帛化忌冲流年财帛'));
});

test('the style goes by the money palace, and only then by the life palace', () => {
  expect(ZWINF.wealthStyle(CHART)).toMatchObject({ t: '正财为主', w: 3 });
  // 紫微 in the life palace has no style, 天府 beside it does.
  const borrowed = ZWINF.wealthStyle(withStars({ 武曲: '兄弟' }));
  expect(borrowed).toMatchObject({ d: expect.stringContaining('攒钱'), w: 1 });
});
