/*
 * Checks the business verdict and the work reading through ZWINF, on a test chart whose stars are
 * moved from palace to palace. ELSEWHERE first parks the four deciding stars in 兄弟, and each case
 * then brings back just those it needs, so a score can be traced to its drives. The later tests
 * hold the wording and order of the reading.
 */
import { expect, test } from 'vitest';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { ZWINF } from '../infer.ts';

// Into 官禄: its own 权 紫微 and 忌 武曲, the 权 太阴 of 命宫, the 禄 天同 of 财帛. Birth: 权 武曲, 忌 天同.
const ELSEWHERE = { 紫微: '兄弟', 武曲: '兄弟', 太阴: '兄弟', 天同: '兄弟' } as const;

test.each([
  ['no drive', {}, false, 0, ''],
  ['work makes its own star strong', { 紫微: '官禄' }, true, 3, ''],
  ['the wish comes from oneself', { 太阴: '官禄' }, true, 2.5, ''],
  [
    'money drawn to work, and birth laid trouble there',
    { 天同: '官禄', 紫微: '官禄' },
    false,
    5,
    '生年天同化忌在官禄宫',
  ],
  ['work that one wants to close', { 武曲: '官禄', 紫微: '官禄' }, false, 5, '官禄宫自化忌'],
  ['trouble with oneself', { 天同: '命宫', 紫微: '官禄' }, false, 3, '生年天同化忌在命宫'],
] as const)('a business of one’s own: %s', (_, moves, ok, score, bad) => {
  const result = ZWINF.venture(withStars({ ...ELSEWHERE, ...moves }));
  expect(result).toMatchObject({ ok, score });
  expect(result.bad).toMatch(new RegExp(`^${bad}`));
});

test('the headline tells two ways, the lines begin with what holds on', () => {
  const { head, lines = [] } = ZWINF.job(CHART) ?? {};
  expect(head).toBe('工作这条线：工作与客户、同事有关，钱也从那边来；自己愿意往兴趣、享受投。');
  // Both 忌 weigh 4.5 and come before both 禄 at 3; within a tie 官禄 stays ahead of 命宫.
  expect(lines.map(({ t }) => t.split(' →')[0])).toEqual([
    '官禄壬干 武曲化忌入财帛宫',
    '命宫戊干 天机化忌入兄弟宫',
    '官禄壬干 天梁化禄入交友宫',
    '命宫戊干 贪狼化禄入福德宫',
  ]);
});

test.each([
  ['官禄', /^以动为主：天马在官禄宫/],
  ['兄弟', /^以静为主：命三方不见天马，迁移宫坐七杀/],
] as const)('moving or staying: 天马 in %s', (palace, detail) => {
  expect(ZWINF.job(withStars({ 天马: palace }))?.detail).toMatch(detail);
});
