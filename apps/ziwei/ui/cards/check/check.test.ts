/*
 * Checks how the present and the choices of the reader shape the chart check: which branches the
 * layers get, which section is marked, and what a minor is spared. The clock is passed in as NOW,
 * so results don't depend on the day of the run. Sections come from checkSteps, a generator that
 * whole runs to its end.
 */
import { afterEach, expect, test } from 'vitest';
import { ZW } from '../../../chart/engine/index.ts';
import { CHART } from '../../../chart/test-charts.ts';
import { whole } from '../../../core/steps.ts';
import { ZWFORM } from '../../../formula/index.ts';
import { initialState } from '../../shared/state.ts';
import { layerOptOf } from './layer-option.ts';
import { checkSteps } from './reading.ts';

// The month mode belongs to the shared engine, not to a chart; without this reset the jieqi of the
// first test would carry over into the others.
afterEach(() => void ZW.setMonthMode('lunar'));

/** The first day of the fifth lunar month. */
const NOW = new Date(2026, 5, 15);
const NOTHING = { lnYear: null, lyMonth: null, lrDay: null, lsHour: null };

test('what nobody chose is the present, in the calendar of the months', () => {
  const dayAfterMonth = () => {
    const { monthBranch, dayBranch } = layerOptOf(CHART, NOTHING, 'lr', NOW);
    return ZW.mod((dayBranch ?? 0) - (monthBranch ?? 0), 12);
  };
  expect(dayAfterMonth()).toBe(0);
  ZW.setMonthMode('jieqi');
  // By solar terms the day is the date itself, 15, which lies 14 branches past the first: 14 mod
  // 12 is 2. In the lunar mode it was day 1, hence 0.
  expect(dayAfterMonth()).toBe(2);
});

test('the decade stays that of today, whatever year is chosen', () => {
  const today = layerOptOf(CHART, NOTHING, 'ben', NOW);
  const later = layerOptOf(CHART, { ...NOTHING, lnYear: 2046 }, 'ben', NOW);
  expect([today.year, later.year]).toEqual([2026, 2046]);
  expect(later.dxBranch).toBe(today.dxBranch);
  expect(layerOptOf(CHART, NOTHING, 'ben', new Date(1992, 5, 1)).dxBranch).toBeNull();
});

test('six sections without remarks; the year stands out once it is chosen', () => {
  const formulas = ZWFORM.evaluate(CHART, { liunianYear: 2027 });
  const chosen = (lnYear: number | null) =>
    whole(checkSteps(CHART, formulas, { ...initialState(), lnYear }, NOW)).map(({ isChosen }) => isChosen);
  expect(chosen(2027)).toEqual([false, false, false, false, false, true]);
  // The last section then tells 2026, the year of NOW, but a year that was only filled in isn't
  // marked.
  expect(chosen(null)).not.toContain(true);
  const lines = whole(checkSteps(CHART, formulas, initialState(), NOW)).flatMap((section) => section.lines);
  expect(lines.filter((line) => /[（）：]/.test(line))).toEqual([]);
});

test('a minor reads nothing of love, and no sentence without its opening', () => {
  // Each number serves as month and as double-hour; as const keeps them literal instead of
  // widening to number.
  for (const month of [2, 5, 9] as const) {
    const child = ZW.chartFromSolar({ y: 2014, m: month, d: 8, hourZhi: month, gender: 'f' });
    const formulas = ZWFORM.evaluate(child, { liunianYear: 2026 });
    const sections = whole(checkSteps(child, formulas, initialState(), NOW));
    expect(sections.map(({ title }) => title.slice(0, 4))).toEqual([
      '你这个人',
      '家里人',
      '工作和钱',
      '身体',
      '2026',
    ]);
    const lines = sections.flatMap((section) => section.lines);
    // 孩子气 is a trait and may stay. The last alternative catches a line that lost its opening and
    // now begins with punctuation.
    expect(lines.filter((line) => /另一半|感情|桃花|孩子(?!气)|^[；，。]/.test(line))).toEqual([]);
  }
});
