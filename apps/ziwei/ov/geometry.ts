import type { Branch, Twelve } from '../core/types.ts';

/** The board's fixed places, in units of the unscaled page; the page area is scaled as one piece. */

export const CELL = { width: 161, height: 131 };
export const BOARD = { width: 4 * CELL.width, height: 4 * CELL.height };

export interface Point {
  x: number;
  y: number;
}

/** Column and row of each branch: the twelve run around the centre from 子 in the bottom row. */
export const PLACE: Twelve<readonly [column: number, row: number]> = [
  [2, 3],
  [1, 3],
  [0, 3],
  [0, 2],
  [0, 1],
  [0, 0],
  [1, 0],
  [2, 0],
  [3, 0],
  [3, 1],
  [3, 2],
  [3, 3],
];

export const originOf = (branch: Branch): Point => {
  const [column, row] = PLACE[branch];
  return { x: column * CELL.width, y: row * CELL.height };
};
