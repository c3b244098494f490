import { dateOfJdn, jdn } from '../../core/ganzhi.ts';

/** False for dates such as 29 February of a common year. */
export function isDate(y: number, m: number, d: number): boolean {
  const date = dateOfJdn(jdn(y, m, d));
  return date.y === y && date.m === m && date.d === d;
}
