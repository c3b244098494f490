/** Counting on the six palaces. */
import { mod } from '../../ziwei/core/ganzhi.ts';
import type { Palace, Six } from '../types.ts';

/**
 * Counts may be negative: layFrom asks for palace 0 from start 2 as -2, which must wrap to 4.
 */
export const palaceAt = (n: number): Palace => mod(n, 6) as Palace;

export const PALACES: Six<Palace> = [0, 1, 2, 3, 4, 5];

export const eachPalace = <T>(of: (palace: Palace) => T): Six<T> => [
  of(0),
  of(1),
  of(2),
  of(3),
  of(4),
  of(5),
];
