/*
 * Checks where the layer menu is placed, what its rows say and which layer counts as active. The
 * expected positions follow from the fixed width, edge and gap in items.ts.
 */
import { expect, test } from 'vitest';
import { CHART } from '../../../chart/test-charts.ts';
import { xianContext } from '../../shared/layers.ts';
import { initialState } from '../../shared/state.ts';
import { activeLayer, layerItems, placePop } from './items.ts';

// With a width of 168 the right limit is 320 − 168 − 8 = 144, so 318 gives 144 instead of 150; 310
// gives 142, and 150 would give −18 but stops at 8.
test.each([
  ['inside the window', 318, 144],
  ['under its button', 310, 142],
  ['not past the left edge', 150, 8],
])('the layer menu stands %s', (_, right, left) => {
  expect(placePop({ right, bottom: 100 }, 300, { width: 320, height: 640, top: 8 })).toEqual({
    left,
    top: 106,
  });
});

test('the layer menu moves up where the window ends, never over the top bar', () => {
  const room = { width: 320, height: 640, top: 60 };
  // Under the button would be 506, but the lowest fit is 640 − 300 − 8 = 332.
  expect(placePop({ right: 300, bottom: 500 }, 300, room).top).toBe(332);
  // Here the lowest fit is 12, and the bar's limit of 60 wins.
  expect(placePop({ right: 300, bottom: 500 }, 620, room).top).toBe(60);
});

test('each layer says what is chosen there or what going there would choose', () => {
  const state = { ...initialState(), lnYear: 2027, lyMonth: 6 };
  const notes = layerItems(xianContext(CHART, state), 'ly').map(({ note }) => note);
  expect(notes).toEqual([
    '生年四化',
    '未选 · 自动取当前限',
    '2027 丁未',
    expect.stringMatching(/^六月·未月 · /),
    '未选 · 补 1 日',
    '未选 · 补出生时辰',
  ]);
  // The year as source counts only once a year or a decade is chosen.
  expect(activeLayer({ lnSrc: 'ln', dxBranch: null, lnYear: null })).toBe('ben');
});
