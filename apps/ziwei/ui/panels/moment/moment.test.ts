/*
 * Checks how a chosen month, day or hour is titled and which topics are told at which age. Each
 * case reads the year 2027 for a chart that differs only in its birth year.
 */
import { expect, test } from 'vitest';
import { ZW } from '../../../chart/engine/index.ts';
import type { Chart } from '../../../core/types.ts';
import { ZWFORM } from '../../../formula/index.ts';
import { xianContext } from '../../layers.ts';
import { initialState } from '../../state.ts';
import { momentOf } from './moment.ts';

const bornIn = (y: number): Chart => ZW.chartFromSolar({ y, m: 10, d: 9, hourZhi: 1, gender: 'f' });

/**
 * The formulas are passed as a function, which momentOf calls only once a month, day or hour is
 * chosen.
 */
function at(chart: Chart, choice: { lyMonth?: number; lrDay?: number; lsHour?: 3 }) {
  const state = { ...initialState(), lnYear: 2027, ...choice };
  const formulas = () => ZWFORM.evaluate(chart, { liunianYear: 2027, daxianBranch: null });
  return momentOf(chart, xianContext(chart, state), formulas, state);
}

test('a chosen month, day or hour is named by the wall calendar', () => {
  const chart = bornIn(1989);
  expect(at(chart, {})).toBeNull();
  expect(at(chart, { lyMonth: 5 })?.title).toBe('2027 年 6/5–7/3（农历五月）');
  expect(at(chart, { lyMonth: 5, lrDay: 6 })?.title).toBe('2027 年 6/10（农历五月初六）');
  expect(at(chart, { lyMonth: 12, lrDay: 30, lsHour: 3 })?.title).toMatch(/卯时$/);
});

test('a month speaks of what its reader lives with', () => {
  // A single month shows three lines at the most, so the names are gathered over all twelve.
  const names = (chart: Chart) =>
    new Set(
      Array.from({ length: 12 }, (_, i) => at(chart, { lyMonth: i + 1 })?.lines ?? [])
        .flat()
        .map(({ name }) => name),
    );
  // Born in 2018, the reader is 10 by nominal age: too young for 工作 and 钱, from 22, and for 感情,
  // from 18.
  for (const word of ['工作', '钱', '感情']) expect(names(bornIn(2018)).has(word)).toBe(false);
  // At 83 the reader is past 工作 and 父母, which end at 60, and 读书, which ends at 21.
  for (const word of ['工作', '读书', '父母']) expect(names(bornIn(1945)).has(word)).toBe(false);
  expect(names(bornIn(1989)).has('工作')).toBe(true);
});
