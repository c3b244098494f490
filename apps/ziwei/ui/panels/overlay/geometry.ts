import type { Branch } from '../../../core/types.ts';

/** Where the palaces lie on the board, in the pixels in which it is laid out. */

export interface Point {
  x: number;
  y: number;
}

export interface Place extends Point {
  halfWidth: number;
  halfHeight: number;
  /** The side on which the palace touches the board's edge, as seen from its centre. */
  outward: Point;
}

export interface Board {
  width: number;
  height: number;
  places: ReadonlyMap<Branch, Place>;
  centre: Point;
}

export const add = (a: Point, b: Point, times = 1): Point => ({ x: a.x + b.x * times, y: a.y + b.y * times });

export function towards(from: Point, to: Point): Point {
  const length = Math.hypot(to.x - from.x, to.y - from.y) || 1;
  return { x: (to.x - from.x) / length, y: (to.y - from.y) / length };
}

export const across = ({ x, y }: Point): Point => ({ x: -y, y: x });

/** From a palace's centre to its border along a direction. */
export const reach = ({ halfWidth, halfHeight }: Place, { x, y }: Point): number =>
  Math.min(halfWidth / Math.max(Math.abs(x), 1e-6), halfHeight / Math.max(Math.abs(y), 1e-6));

export const written = ({ x, y }: Point): string => `${x.toFixed(1)},${y.toFixed(1)}`;

/** A curve that bows away from the middle of the board. */
export function bowed(from: Point, to: Point, bow: number, centre: Point): string {
  const middle = { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 };
  const side = across(towards(from, to));
  const inward = (centre.x - middle.x) * side.x + (centre.y - middle.y) * side.y > 0;
  return `M${written(from)} Q${written(add(middle, side, inward ? -bow : bow))} ${written(to)}`;
}

const OUTWARD = { l: { x: -1, y: 0 }, r: { x: 1, y: 0 }, t: { x: 0, y: -1 }, b: { x: 0, y: 1 } };

/** Null while the board has no size, as in a folded card. */
export function measure(board: HTMLElement): Board | null {
  const { offsetWidth: width, offsetHeight: height } = board;
  if (!width || !height) return null;
  const places = new Map<Branch, Place>();
  for (const cell of board.querySelectorAll<HTMLElement>('.cell')) {
    const side = (/edge-([lrtb])/.exec(cell.className)?.[1] ?? 't') as keyof typeof OUTWARD;
    const [halfWidth, halfHeight] = [cell.offsetWidth / 2, cell.offsetHeight / 2];
    places.set(Number(cell.dataset.b) as Branch, {
      x: cell.offsetLeft + halfWidth,
      y: cell.offsetTop + halfHeight,
      halfWidth,
      halfHeight,
      outward: OUTWARD[side],
    });
  }
  return { width, height, places, centre: { x: width / 2, y: height / 2 } };
}
