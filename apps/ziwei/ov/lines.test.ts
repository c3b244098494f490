/*
 * Checks the end points of the lines and arrows over the board, in unscaled units with cells of
 * 161 by 131. Charts are reduced to a single palace with its flights.
 */
import { expect, test } from 'vitest';
import type { Branch, Chart, FlyEntry, Hua } from '../core/types.ts';
import { oppositeArrows, sanheLines, selfArrows } from './lines.ts';

/**
 * The cast hides the absent fields, so code that reads more of a chart than branch and flights
 * would fail here. The self flag is derived from the landing, keeping both consistent.
 */
const chartOf = (branch: Branch, flights: [Hua, Branch | null][]): Chart =>
  ({
    palaces: [
      {
        branch,
        feixing: flights.map(([type, to]): Partial<FlyEntry> => ({ type, to, self: to === branch })),
      },
    ],
  }) as unknown as Chart;

const near = (x: number, y: number) => ({ x: expect.closeTo(x, 1), y: expect.closeTo(y, 1) });

test('a picked corner palace is joined to its partners and its opposite', () => {
  // Centres are clamped to the middle square: branch 9 has its centre at 563.5, 196.5 and so meets
  // the edge at 483, 196.5.
  const [si, you, chou, hai] = [near(161, 131), near(483, 196.5), near(241.5, 393), near(483, 393)];
  expect(sanheLines(5)).toEqual([
    { from: si, to: you },
    { from: si, to: chou },
    { from: si, to: hai },
    { from: you, to: chou },
  ]);
});

test('禄, 权 and 忌 that land opposite point there; 科 and other landings do not', () => {
  const flights: [Hua, Branch | null][] = [
    ['禄', 11],
    ['权', 3],
    ['科', 11],
    ['忌', null],
  ];
  expect(oppositeArrows(chartOf(5, flights))).toEqual([
    { hua: '禄', from: near(161, 131), to: near(174.96, 142.36) },
  ]);
  // Branch 0 lies 161 right and 327.5 down, about 365 away, so 18 units of arrow move the tip by
  // 7.94 and 16.15.
  expect(oppositeArrows(chartOf(6, [['忌', 0]]))[0]?.to).toEqual(near(249.44, 147.15));
});

test('self-transformations point away from the board, side by side', () => {
  expect(selfArrows(chartOf(0, [['禄', 0]]))).toEqual([
    { hua: '禄', from: near(402.5, 525), to: near(402.5, 543) },
  ]);
  // Spacing counts just the two flights that stay home, so they sit 5 units either side of the
  // middle, 196.5.
  expect(
    selfArrows(
      chartOf(4, [
        ['禄', 4],
        ['权', 1],
        ['科', null],
        ['忌', 4],
      ]),
    ),
  ).toEqual([
    { hua: '禄', from: near(-1, 191.5), to: near(-19, 191.5) },
    { hua: '忌', from: near(-1, 201.5), to: near(-19, 201.5) },
  ]);
  // At a corner the 18 units run diagonally, about 12.7 along each axis.
  expect(selfArrows(chartOf(5, [['权', 5]]))[0]).toMatchObject({
    from: near(-1, -1),
    to: near(-13.7, -13.7),
  });
});
