import { jdn } from '../../core/ganzhi.ts';
import type { SolarDate } from '../../core/types.ts';

/** The Gregorian date of a Julian Day Number. */
export function dateOfJdn(day: number): SolarDate {
  const a = day + 32044;
  const century = Math.floor((4 * a + 3) / 146097);
  const inCentury = a - Math.floor((146097 * century) / 4);
  const year = Math.floor((4 * inCentury + 3) / 1461);
  const inYear = inCentury - Math.floor((1461 * year) / 4);
  const month = Math.floor((5 * inYear + 2) / 153);
  return {
    y: 100 * century + year - 4800 + Math.floor(month / 10),
    m: month + 3 - 12 * Math.floor(month / 10),
    d: inYear - Math.floor((153 * month + 2) / 5) + 1,
  };
}

/** False for dates such as 29 February of a common year. */
export function isDate(y: number, m: number, d: number): boolean {
  const date = dateOfJdn(jdn(y, m, d));
  return date.y === y && date.m === m && date.d === d;
}
