/*
 * Checks the wording of the line and flight legends on one sample chart. The helper builds state,
 * context and view in that order and returns both legends, so a test names only the state fields
 * that it changes.
 */
import { expect, test } from 'vitest';
import '../../../flights/feixing/index.ts';
import { CHART } from '../../../chart/test-charts.ts';
import { xianContext } from '../../shared/layers.ts';
import { initialState } from '../../shared/state.ts';
import { viewOf } from '../../shared/view.ts';
import { flightLegend, lineLegend } from './legend.ts';

/** The man of 庚午 with his life palace at 寅, in 2027, a year of 丁未. */
function legend(change = {}) {
  // The change is spread last, so a test can override the year as well.
  const state = { ...initialState(), lnYear: 2027, ...change };
  const view = viewOf(CHART, xianContext(CHART, state), state, false);
  return { lines: lineLegend(view, state), flights: flightLegend(view.fx, state) };
}

test('the legend names the layer, its transformations and where they land', () => {
  const { lines } = legend();
  expect(lines.title).toBe('本命 庚午 · 生年四化');
  expect(lines.chips.map(({ name }) => name)).toEqual(['命禄 太阳', '命权 武曲', '命科 太阴', '命忌 天同']);
  // A picked line is named by type and star joined with a bar, the same key that its chip carries.
  const year = legend({ lnSrc: 'ln', lnHi: '忌|巨门' }).lines;
  expect(year.title).toBe('流年 2027 丁未');
  expect(year.chips.at(-1)).toMatchObject({ name: '流忌 巨门', on: true });
  expect(year.chips.at(-1)?.title).toMatch(/^流年 丁未 年干四化：巨门化忌，入/);
});

test('the other mode shows the flights of the layer’s life palace', () => {
  const { lines } = legend({ lnMode: 'gong' });
  expect(lines.title).toBe('本命 庚午 · 命宫飞化');
  expect(lines.chips[0]).toMatchObject({ name: '命禄 贪狼' });
  // For the natal layer the origin names the branch and stem of the life palace, not the birth
  // year's 庚午.
  expect(lines.chips[0]?.title).toMatch(/^本命命宫（寅宫 戊寅）宫干飞化：贪狼化禄，/);
});

test('a layer without a stem of its own takes that of the palace it stands on', () => {
  const day = legend({ lnSrc: 'lr', lyMonth: 1, lrDay: 1 }).lines;
  expect(day.title).toMatch(/^流日 1 日 · .宫$/);
  expect(day.modes.map(({ text }) => text)).toEqual(['宫干四化', '命宫飞化']);
});

test('a palace’s own flights', () => {
  // Branch 2 is 寅, the life palace. With no palace selected and none under the pointer, the flight
  // legend is null.
  expect(legend({ selectedBranch: 2 }).flights).toMatchObject({ name: '命宫', hint: '点年份看该年四化线' });
  expect(legend().flights).toBe(null);
});
