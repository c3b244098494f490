import type { CellView } from './cells.ts';

/** On a phone the names are larger, and a cell of more than nine stars may need a second row of them. */

const IN_ROW = 9;
/** The widths of a name and of a star that a layer sets, which stand along the cell's right side (face.css). */
const NAME = 17;
const FLOW_STAR = 10;
const FLOW_STARS_END = 142;

/** A place below a transformed star stays empty, and the rest of the row must not meet what the layers add. */
export function hasSecondRow({ stars, body }: Pick<CellView, 'stars' | 'body'>): boolean {
  const second = stars.slice(IN_ROW);
  if (!second.length) return false;
  if (body.kind === 'natal' || body.kind === 'decade') return true;

  const first = stars.slice(0, IN_ROW);
  const places = first.flatMap(({ boxes }, i) => (boxes.length ? [] : [i + 1]));
  const last = places[second.length - 1];
  if (last === undefined || second.some(({ boxes }) => boxes.length)) return false;
  // The year's roles begin right below the names.
  if (body.kind === 'year' && second.some(({ brightness }, i) => brightness && (places[i] ?? 0) > 3)) {
    return false;
  }
  const deepest = first.findLastIndex(({ boxes }) => boxes.length > 1) + 1;
  return NAME * Math.max(last, deepest) <= FLOW_STARS_END - FLOW_STAR * body.flowStars.length;
}
