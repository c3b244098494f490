/*
 * Checks centreView on the shared test chart: the heading, the titles of the transformation groups
 * and the year in which the running decade changes.
 */
import { expect, test } from 'vitest';
import { CHART } from '../../../chart/test-charts.ts';
import { xianContext } from '../../shared/layers.ts';
import { initialState } from '../../shared/state.ts';
import { centreView } from './centre.ts';

test('the centre says whose chart it is and which decade of the pillars runs', () => {
  const at = (lnYear: number) =>
    centreView(CHART, xianContext(CHART, { ...initialState(), lnYear, dxBranch: 5 }));
  const view = at(2027);
  expect(view).toMatchObject({ name: '无名氏', kind: '阳男', born: '庚午年 · 属马 · 辰时', sun: '' });
  expect(view.sihua.map(({ title }) => title)).toEqual([
    '生年 1990庚午',
    '大限 35–44',
    '流年 2027 丁未·38岁',
  ]);
  const decades = view.pillars?.decades ?? [];
  const [first, second] = decades;
  expect(decades).toHaveLength(9);
  // Age counts the birth year as one, so the label 35岁 stands for 1989 + 35 = 2024; parseInt stops
  // at the 岁.
  const yearOf = (label = '') => 1989 + Number.parseInt(label, 10);
  // One year earlier the first decade still runs; findIndex would give -1 if none did.
  expect(at(yearOf(second?.label) - 1).pillars?.decades.findIndex(({ current }) => current)).toBe(0);
  expect(at(yearOf(second?.label)).pillars?.decades.findIndex(({ current }) => current)).toBe(1);
  expect(first?.title).toContain('\u3000');
});
