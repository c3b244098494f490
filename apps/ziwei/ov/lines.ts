import { branchOf } from '../core/ganzhi.ts';
import { opposite } from '../core/palaces.ts';
import type { Branch, Chart, Hua, Palace } from '../core/types.ts';
import { BOARD, CELL, originOf, PLACE, type Point } from './geometry.ts';

/** The lines and arrows over the board: where they start and end, from the palaces' fixed places. */

export interface Line {
  from: Point;
  to: Point;
}

export interface Arrow extends Line {
  hua: Hua;
}

const ARROW_LENGTH = 18;

const clamp = (value: number, low: number, high: number): number => Math.min(Math.max(value, low), high);

const centreOf = (branch: Branch): Point => {
  const { x, y } = originOf(branch);
  return { x: x + CELL.width / 2, y: y + CELL.height / 2 };
};

/** The point of the centre square that is nearest to the palace. */
const edgeOf = (branch: Branch): Point => {
  const { x, y } = centreOf(branch);
  return {
    x: clamp(x, CELL.width, BOARD.width - CELL.width),
    y: clamp(y, CELL.height, BOARD.height - CELL.height),
  };
};

const along = (from: Point, direction: Point, length: number): Point => ({
  x: from.x + direction.x * length,
  y: from.y + direction.y * length,
});

/** The picked palace with its two partners and its opposite, and the side that joins the partners. */
export const sanheLines = (picked: Branch): Line[] =>
  [
    [0, 4],
    [0, 8],
    [0, 6],
    [4, 8],
  ].map(([a = 0, b = 0]) => ({ from: edgeOf(branchOf(picked + a)), to: edgeOf(branchOf(picked + b)) }));

/** Into the centre, towards the opposite palace that the transformed star stands in. 科 gets none. */
export const oppositeArrows = (chart: Chart): Arrow[] =>
  chart.palaces.flatMap((palace) =>
    palace.feixing
      .filter(({ type, to }) => type !== '科' && to !== null && to === opposite(palace.branch))
      .map(({ type }) => {
        const from = edgeOf(palace.branch);
        const aim = centreOf(opposite(palace.branch));
        const distance = Math.hypot(aim.x - from.x, aim.y - from.y);
        const direction = { x: (aim.x - from.x) / distance, y: (aim.y - from.y) / distance };
        return { hua: type, from, to: along(from, direction, ARROW_LENGTH) };
      }),
  );

/** One unit outside the board, beside the palace: at the corner of a corner palace. */
function outside(branch: Branch): { anchor: Point; direction: Point } {
  const [column, row] = PLACE[branch];
  const { x, y } = centreOf(branch);
  const side = (index: number): -1 | 0 | 1 => (index === 0 ? -1 : index === 3 ? 1 : 0);
  const [dx, dy] = [side(column), side(row)];
  const unit = dx && dy ? Math.SQRT1_2 : 1;
  return {
    anchor: {
      x: dx ? x + dx * (CELL.width / 2 + 1) : x,
      y: dy ? y + dy * (CELL.height / 2 + 1) : y,
    },
    direction: { x: dx * unit, y: dy * unit },
  };
}

const selfArrowsOf = (palace: Palace): Arrow[] => {
  const { anchor, direction } = outside(palace.branch);
  const sideways = { x: direction.y, y: -direction.x };
  const own = palace.feixing.filter((fly) => fly.self);
  return own.map(({ type }, i) => {
    const from = along(anchor, sideways, (i - (own.length - 1) / 2) * 10);
    return { hua: type, from, to: along(from, direction, ARROW_LENGTH) };
  });
};

/** Out of the board, from every palace whose own stem transforms a star in it. */
export const selfArrows = (chart: Chart): Arrow[] => chart.palaces.flatMap(selfArrowsOf);
