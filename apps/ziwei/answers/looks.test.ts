/*
 * Checks two descriptions of a person's looks: one from the main stars on the life axis, the other
 * from the day master and its strength. `facing` builds the star charts, and the expected
 * sentences are mostly put together from the published tables, so rewording a table entry doesn't
 * break those cases.
 */
import { expect, test } from 'vitest';
import { CHART, withStars } from '../chart/test-charts.ts';
import { MAIN_STARS } from '../core/main-stars.ts';
import type { Chart, PalaceName, Twelve } from '../core/types.ts';
import { ZWBZ } from '../pillars/bazi-fusion/index.ts';
import { ZWSXIANG } from './sanhe-xiang/index.ts';
import { ZWXIANG } from './xiang.ts';

/** Only these main stars stand at the two ends of the life axis. */
function facing(life: readonly string[], opposite: readonly string[]): Chart {
  // Every main star is first sent to 田宅, away from both ends of the axis. The later spreads
  // override that for the chosen stars, so their order in the call below matters.
  const away = Object.fromEntries(MAIN_STARS.map((star) => [star, '田宅' as PalaceName]));
  const at = (stars: readonly string[], palace: PalaceName) =>
    Object.fromEntries(stars.map((star) => [star, palace]));
  return withStars({ ...away, ...at(life, '命宫'), ...at(opposite, '迁移') });
}

const { SHAPE, COMBO } = ZWSXIANG;

// The pair 紫微, 天府 is given in that order but expected with 天府 first, which pins the sorting. A
// pair found in `COMBO` gives one joint sentence instead of two.
test.each([
  ['one star', ['天相'], [], `${SHAPE.天相.lead}。`],
  [
    'two stars, ordered by their characters',
    ['紫微', '天府'],
    [],
    `${SHAPE.天府.lead}；${SHAPE.紫微.lead}。`,
  ],
  ['a pair with a look of its own', ['武曲', '七杀'], [], `${COMBO['武曲+七杀']?.lead}。`],
  [
    'an empty life palace borrows',
    [],
    ['太阳', '太阴'],
    `命宫无主星，借对宫看：${COMBO['太阳+太阴']?.lead}。`,
  ],
])('a face from %s', (_, life, opposite, lead) => {
  const note = ZWSXIANG.of(facing(life, opposite));
  expect(note?.lead).toBe(lead);
  // Borrowing depends on the life palace alone: it is expected exactly when no star was placed
  // there, and the first basis line must then say so.
  expect(note?.borrowed).toBe(life.length === 0);
  expect(note?.basis[0].endsWith('（借对宫）')).toBe(life.length === 0);
});

test('no face without a main star at either end, nor without a chart', () => {
  expect(ZWSXIANG.of(facing([], []))).toBeNull();
  expect(ZWSXIANG.of(null)).toBeNull();
});

test('the brightness says how clearly a feature shows', () => {
  const star = { name: '太阴', type: 'main', brightness: '得' } as const;
  const rest = CHART.palaces.slice(1);
  // One palace is replaced and the rest kept, so the brightness 得 of a single star decides the
  // line.
  const chart = {
    palaces: [{ ...CHART.palaces[0], stars: [star] }, ...rest] as unknown as Twelve<Chart['palaces'][0]>,
  };
  expect(ZWSXIANG.of(chart)?.basis[0]).toBe('命宫主星：太阴 （庙旺）特征比较明显');
});

test('a build from the day master and its strength', () => {
  const dayMaster = { name: '丙', wxName: '火' } as const;
  expect(ZWXIANG.of({ dayMaster, wang: { level: '偏弱', score: -1.2 } })?.lead).toBe(
    '传统说法里，火形人多丰润有神；你这一盘偏清瘦单薄。',
  );
  // A score of 0 must still be printed, not treated as absent.
  expect(ZWXIANG.of({ dayMaster, wang: { level: '中和', score: 0 } })?.basis[1]).toBe('旺衰：中和（0 分）');
  expect(ZWXIANG.of(ZWBZ.chart({ y: 1990, m: 6, d: 9, hh: 8, mm: 0, gender: 'm' }))?.basis).toHaveLength(4);
  // An object without a day master counts as no chart.
  expect([ZWXIANG.of(null), ZWXIANG.of({})]).toEqual([null, null]);
});
