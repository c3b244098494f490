/*
 * Checks how counts of ten gods become a sentence on the parents, and what the basis lists.
 */
import { expect, test } from 'vitest';
import { ZWBZ } from '../pillars/bazi-fusion/index.ts';
import { ZWQIN } from './qin.ts';

const BOTH_FAINT = '父母两边都偏淡，你更像自己一路趟过来的，靠自己多于靠家里。';
const EVEN = '父母两边都不算特别浓，相处平淡但安稳，各有各的缘分。';

// Both kinds of a parent's gods are added up: 正财 1 and 偏财 1 make 2, enough to stand out. A sum of
// 1 against 0 is even, not faint.
test.each([
  ['two wealth stars of different kinds bring the father out', { 正财: 1, 偏财: 1, 正印: 1 }, /父亲这一路/],
  ['two of one kind as well', { 偏财: 2, 正印: 1 }, /父亲这一路/],
  ['the mother', { 正财: 1, 偏印: 3 }, /母亲这一路/],
  ['both', { 正财: 2, 正印: 2 }, /两边都稳得住/],
  ['neither clearly', { 正财: 1 }, EVEN],
  ['neither at all', {}, BOTH_FAINT],
])('%s', (_, count, bond) => {
  expect(ZWQIN.of({ tenGods: { count } })?.bond).toMatch(bond);
});

test('the basis counts what the chart holds', () => {
  const chart = ZWBZ.chart({ y: 1990, m: 6, d: 9, hh: 8, mm: 0, gender: 'm' });
  const { 正财 = 0, 偏财 = 0 } = chart.tenGods.count;
  const [wealth, , month] = ZWQIN.of(chart)?.basis ?? [];
  expect(wealth).toBe(`财星（父）：${正财 + 偏财} 处（正财${正财}、偏财${偏财}）`);
  expect(month).toBe(`父母宫（月柱）天干十神：${chart.tenGods.gan.month}`);
  // An empty count still gives a note; only a missing one gives null.
  expect(ZWQIN.of({ tenGods: { count: {} } })?.basis[2]).toMatch(/未见$/);
  expect([ZWQIN.of(null), ZWQIN.of({})]).toEqual([null, null]);
});
