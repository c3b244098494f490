import { expect, test } from 'vitest';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { ZWINF } from '../infer.ts';

test.each([
  ['开奶茶店行不行', '餐饮'],
  ['做房产中介', '房产'],
  ['软件开发', '技术'],
  ['开发商', '房产'],
  ['学 UI', '设计'],
  ['学 ui', null],
  ['', null],
])('trade in question: %s', (question, trade) => expect(ZWINF.pickIndustry(question)).toBe(trade));

/** 金融 lives in 财帛 and 田宅, by 武曲, 天府 and 禄存. The year's transformations are 太阳 武曲 太阴 天同. */
const away = { 武曲: '兄弟', 天府: '兄弟', 禄存: '兄弟', 太阳: '兄弟', 太阴: '兄弟', 天同: '兄弟' } as const;
/** What the stems of 财帛 and 田宅 transform to 禄 and 忌. */
const still = { ...away, 廉贞: '兄弟', 巨门: '兄弟', 文昌: '兄弟' } as const;

test.each([
  ['birth touches one of its stars, wherever it stands', still, '有引动', 1],
  ['忌 flies from one of its palaces into the other', { ...still, 廉贞: '田宅' }, '有卡点', 2],
  ['忌 of its palaces falls elsewhere', { ...still, 廉贞: '官禄', 文昌: '官禄' }, '有引动', 1],
] as const)('%s', (_, moves, tier, flowN) => {
  expect(ZWINF.industry(withStars(moves), null, null, '金融')).toMatchObject({ tier, flowN, score: 0 });
});

test('an unknown trade, or no chart yet', () => {
  expect(ZWINF.industry(CHART, null, null, 'constructor')).toBeNull();
  expect([ZWINF.industry(null, null, null, '金融'), ZWINF.careerPick(null)]).toEqual([null, null]);
});

test('the career pick names each job once, from trades without a snag where there are any', () => {
  const pick = ZWINF.careerPick(CHART);
  expect(pick?.industries).toHaveLength(2);
  expect(pick?.tiers).not.toContain('有卡点');
  expect(new Set(pick?.jobs).size).toBe(pick?.jobs.length);
  expect(pick?.detail).toContain(`${pick?.industries[0]}（${pick?.tiers[0]}）`);
});
