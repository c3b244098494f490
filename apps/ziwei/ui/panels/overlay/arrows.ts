import { fullName, opposite, palaceAt } from '../../../core/palaces.ts';
import type { Hua } from '../../../core/types.ts';
import type { FlyChart } from '../../../flights/feixing/index.ts';
import { across, add, type Board, type Place, type Point, reach, towards, written } from './geometry.ts';

/** The short arrows at the border of a palace that stay whatever is chosen. */

export interface Arrow {
  type: Hua;
  shaft: string;
  head: string;
  dashed: boolean;
  title: string;
}

const APART = 22;

/** Arrows of one palace stand side by side, closer together where its border is short. */
const shiftOf = (j: number, count: number, room: number): number =>
  (j - (count - 1) / 2) * Math.min(APART, (2 * room) / Math.max(1, count - 1));

function arrowAt(place: Place, direction: Point, shift: number): Pick<Arrow, 'shaft' | 'head'> {
  const side = across(direction);
  const tip = add(add(place, direction, reach(place, direction) + 3), side, shift);
  const base = add(tip, direction, -5);
  return {
    shaft: `M${written(add(tip, direction, -9))} L${written(base)}`,
    head: `M${written(tip)} L${written(add(base, side, 2.1))} L${written(add(base, side, -2.1))} Z`,
  };
}

/** Out of the board: a palace transforms a star of its own, or one that stands opposite. */
export const selfArrows = ({ rows }: FlyChart, { places }: Board): Arrow[] =>
  rows.flatMap(({ branch, name, items }) => {
    const place = places.get(branch);
    const own = items.filter(({ kind, type }) => kind === 'self' || (kind === 'opposite' && type !== '忌'));
    if (!place) return [];
    const { outward, halfWidth, halfHeight } = place;
    const room = (outward.x ? halfHeight : halfWidth) - 18;
    return own.map(({ type, star, kind }, j) => ({
      type,
      ...arrowAt(place, outward, shiftOf(j, own.length, room)),
      dashed: kind === 'opposite',
      title:
        kind === 'self'
          ? `${name}宫干：${star}自化${type}，气往外射`
          : `${name}宫干：${star}落对宫，视同自化${type}`,
    }));
  });

/** 射出忌, towards the opposite palace. */
export const shootArrows = ({ chart, rows }: FlyChart, { places }: Board): Arrow[] =>
  rows.flatMap(({ branch, name, get }) => {
    const ji = get('忌');
    const place = places.get(branch);
    const aim = places.get(opposite(branch));
    if (ji?.kind !== 'opposite' || !place || !aim) return [];
    const facing = fullName(palaceAt(chart, opposite(branch)).name);
    const title = `${fullName(name)}：${ji.star}化忌射出，气往外冲对宫（${facing}）＝自冲。教材：自化忌气往外射、会冲对宫；自化权不冲。`;
    return [{ type: '忌', ...arrowAt(place, towards(place, aim), 0), dashed: true, title }];
  });
