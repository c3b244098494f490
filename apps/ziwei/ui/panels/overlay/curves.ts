import type { Branch, Hua } from '../../../core/types.ts';
import type { FlyHover, UiState } from '../../shared/state.ts';
import type { SihuaLine } from '../lines/lines.ts';
import { across, add, type Board, bowed, type Place, type Point, reach, towards } from './geometry.ts';

/** The curves across the board: the lines of a layer, or the flights of one palace. */

export interface Curve {
  type: Hua;
  path: string;
  width: number;
  opacity: number;
  dashed: boolean;
  /** Lines begin with a ring and end with a dot. */
  ends: [from: Point, to: Point] | null;
  /** The one that is picked; the others step back. */
  strong: boolean;
}

interface Way {
  line: SihuaLine;
  i: number;
  from: Place;
  to: Place;
  along: Point;
  distance: number;
}

/** What falls back into its own palace, or nowhere, has no way across the board. */
function waysOf(lines: readonly SihuaLine[], source: Branch, { places }: Board): Way[] {
  const from = places.get(source);
  return lines.flatMap((line, i) => {
    const to = line.to === null ? undefined : places.get(line.to);
    if (!from || !to || line.self) return [];
    return [
      { line, i, from, to, along: towards(from, to), distance: Math.hypot(to.x - from.x, to.y - from.y) },
    ];
  });
}

/** Side by side along the border, 禄 first, on the same side whichever way they come. */
const landing = ({ line, to, along }: Way, part: number, apart: number): Point =>
  add(
    add(to, along, -reach(to, along) * part),
    across(along),
    (line.j - (line.jn - 1) / 2) * apart * (along.x >= 0 ? 1 : -1),
  );

export function layerCurves(
  lines: readonly SihuaLine[],
  source: Branch,
  board: Board,
  lnHi: UiState['lnHi'],
): Curve[] {
  return waysOf(lines, source, board).map((way) => {
    const { line, i, from, along, distance } = way;
    const picked = lnHi === `${line.type}|${line.star}`;
    const start = add(add(from, along, 11 + 1.8 * i), across(along), (i - (lines.length - 1) / 2) * 6.5);
    const end = landing(way, line.kind === 'opposite' ? 0.98 : 0.9, 17);
    return {
      type: line.type,
      path: bowed(start, end, Math.min(distance * 0.15, 20) + 5.5 * i + 12 * line.j, board.centre),
      width: picked ? 2.6 : 1.9,
      opacity: picked ? 1 : lnHi ? 0.12 : 0.88,
      dashed: line.from === 'gong',
      ends: [start, end],
      strong: picked,
    };
  });
}

export const flightCurves = (
  lines: readonly SihuaLine[],
  source: Branch,
  board: Board,
  hl: FlyHover | null,
): Curve[] =>
  waysOf(lines, source, board).map((way) => {
    const { line, i, from, along } = way;
    const picked = hl?.type === line.type;
    const start = add(add(from, along, reach(from, along) * 0.9), across(along), (i - 1.5) * 5);
    const end = landing(way, 0.92, 16);
    const length = Math.hypot(end.x - start.x, end.y - start.y);
    return {
      type: line.type,
      path: bowed(start, end, Math.min(length * 0.22, 30 + 16 * i) + 10 * line.j, board.centre),
      width: picked ? 2.4 : 1.35,
      opacity: picked ? 1 : hl ? 0.22 : 0.85,
      dashed: line.kind === 'opposite',
      ends: null,
      strong: picked,
    };
  });
