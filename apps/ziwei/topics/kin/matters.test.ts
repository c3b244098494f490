import { describe, expect, test } from 'vitest';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { familyTrade } from './family-trade.ts';
import { kinTopicNote } from './matters.ts';

const note = (who: '父' | '母' | '配偶' | '子女', topic: '事业' | '财运' | '健康', q = '', chart = CHART) =>
  kinTopicNote(chart, { liunianYear: 2026 }, who, topic, { q });

test('matters are counted from the relative’s palace', () => {
  const palaces = (['父', '母', '配偶', '子女'] as const).map((who) =>
    (['事业', '财运', '健康'] as const).map((topic) => note(who, topic).palace).join(' '),
  );
  expect(palaces).toEqual(['交友 子女 财帛', '田宅 疾厄 迁移', '福德 迁移 交友', '父母 交友 官禄']);
});

describe('the year that the question names', () => {
  // 丙 of 2026: 天同 天机 文昌 廉贞; 丁 of 2027: 太阴 天同 天机 巨门. The father's money is in 子女, opposite 田宅.
  const chart = withStars({
    天同: '子女',
    天机: '命宫',
    文昌: '命宫',
    廉贞: '命宫',
    太阴: '命宫',
    巨门: '田宅',
  });
  test.each([
    ['今年', '今年天同化禄进来，是能进钱的年份。'],
    ['明年', '2027 年有巨门化忌压在这一宫，进项会紧。'],
    ['2028年', '2028 年没有四化落到这一宫，按常年的路子走。'],
  ])('%s', (q, said) => expect(note('父', '财运', q, chart).head).toContain(said));
});

test('a family business shows in the father’s work and money', () => {
  const { guan, cai, bizScore, level } = familyTrade(CHART);
  expect([guan.name, cai.name]).toEqual(['交友', '子女']);
  // Born of 庚: 太阳 武曲 太阴 天同, which reach 子女 from inside, across and a triangle.
  const reached = withStars({ 天同: '田宅' });
  const freed = withStars({ 天同: '财帛' });
  expect(familyTrade(reached).bizScore).toBeCloseTo(familyTrade(freed).bizScore - 0.7, 5);
  expect(level !== '' && Number.isFinite(bizScore)).toBe(true);
});
