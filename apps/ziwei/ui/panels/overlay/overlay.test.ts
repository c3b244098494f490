/*
 * Checks the overlay's geometry without a page: a hand-made board stands in for `measure`, and
 * charts with stars moved to known palaces decide which arrows and curves must appear. The last
 * test covers the scaling of the grid.
 */
import { expect, test } from 'vitest';
import { CHART, withStars } from '../../../chart/test-charts.ts';
import { ZWF } from '../../../flights/feixing/index.ts';
import { fitOf } from '../grid/fit.ts';
import { palaceLines } from '../lines/lines.ts';
import { selfArrows, shootArrows } from './arrows.ts';
import { flightCurves, layerCurves } from './curves.ts';
import type { Board, Place } from './geometry.ts';

/** Cells of 160 × 120 in a row are enough to see how arrows and curves keep apart. */
const boardOf = (halfHeight = 60): Board => {
  // Four cells to a row: branch 5 has its centre at x = 80 + 160 = 240 and y = 60 + 120 = 180. A
  // smaller half height shortens the border but leaves the centres where they are.
  const place = (branch: number): Place => ({
    x: 80 + 160 * (branch % 4),
    y: 60 + 120 * Math.floor(branch / 4),
    halfWidth: 80,
    halfHeight,
    outward: { x: -1, y: 0 },
  });
  const places = new Map(CHART.palaces.map(({ branch }) => [branch, place(branch)]));
  return { width: 640, height: 360, places, centre: { x: 320, y: 180 } };
};

/** The life palace has the stem 戊: 贪狼 太阴 右弼 天机. All four now stand in it. */
const FULL = ZWF.build(withStars({ 贪狼: '命宫', 太阴: '命宫', 右弼: '命宫', 天机: '命宫' }));

test.each([60, 24])(
  'arrows that leave one palace never coincide, however short its border (%d)',
  (halfHeight) => {
    // The arrows point left, so their room is the half height less 18. At 60 that is 42 and the
    // step stays at its limit of 22; at 24 it is 6 and the step shrinks to 2 × 6 / 3 = 4.
    const own = selfArrows(FULL, boardOf(halfHeight)).filter(({ title }) => title.startsWith('命宫'));
    expect(own).toHaveLength(4);
    expect(new Set(own.map(({ head }) => head)).size).toBe(4);
  },
);

test('a 忌 sent to the opposite palace points inward only', () => {
  const fx = ZWF.build(withStars({ 天机: '迁移' }));
  expect(shootArrows(fx, boardOf()).map(({ title }) => title)).toContainEqual(
    expect.stringMatching(/^命宫：天机化忌射出，气往外冲对宫（迁移宫）/),
  );
  // `selfArrows` leaves out a 忌 in the opposite palace, so the same flight is not drawn twice.
  expect(
    selfArrows(fx, boardOf()).some(({ title }) => title.includes('化忌') && title.startsWith('命宫')),
  ).toBe(false);
});

test('two lines into one palace end side by side, and the picked one stands out', () => {
  const fx = ZWF.build(withStars({ 贪狼: '财帛', 太阴: '财帛', 右弼: '命宫', 天机: '官禄' }));
  const lines = palaceLines(fx, 2);
  expect(lines.map(({ j, jn }) => [j, jn])).toEqual([
    [0, 2],
    [1, 2],
    [0, 1],
    [0, 1],
  ]);
  // 右弼 falls back into its own palace and has no curve, so four lines give three. The first two
  // end 8.5 to either side of the same point, 17 apart.
  const curves = layerCurves(lines, 2, boardOf(), '权|太阴');
  const ends = curves.map(({ ends }) => ends?.[1]);
  expect(curves).toHaveLength(3);
  expect(
    Math.hypot((ends[0]?.x ?? 0) - (ends[1]?.x ?? 0), (ends[0]?.y ?? 0) - (ends[1]?.y ?? 0)),
  ).toBeCloseTo(17);
  expect(curves.map(({ opacity }) => opacity)).toEqual([0.12, 1, 0.12]);
  expect(flightCurves(lines, 2, boardOf(), null)).toHaveLength(3);
});

test('a board that is too wide is scaled down as a whole', () => {
  // 600 × 500 / 700 is 428.6, rounded to 429. One pixel too many is not worth scaling and gives
  // null.
  expect(fitOf({ width: 700, height: 600 }, 500)).toEqual({ scale: 500 / 700, height: 429 });
  expect(fitOf({ width: 501, height: 600 }, 500)).toBe(null);
});
