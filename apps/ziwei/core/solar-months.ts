/** The twelve months of the solar year; each opens when the Sun reaches a longitude. */
import { branchOf, jdn, mod } from './ganzhi.ts';
import { julianDate, sunCrossing, sunLongitude } from './sun.ts';
import type { Branch, Twelve } from './types.ts';

export const JIE_NAME: Twelve<string> = [
  '立春',
  '惊蛰',
  '清明',
  '立夏',
  '芒种',
  '小暑',
  '立秋',
  '白露',
  '寒露',
  '立冬',
  '大雪',
  '小寒',
];
/** Degrees of solar longitude. */
export const JIE_LAMBDA: Twelve<number> = [315, 345, 15, 45, 75, 105, 135, 165, 195, 225, 255, 285];

/** 0 for the month that 立春 opens … 11 for that of 小寒. */
export type SolarMonth = Branch;

export const solarMonthAt = (jd: number): SolarMonth =>
  Math.floor(mod(sunLongitude(jd) - JIE_LAMBDA[0], 360) / 30) as SolarMonth;

/** The instants at which the solar month of a moment began and will end. */
export const termBefore = (jd: number): number => sunCrossing(jd - 1, JIE_LAMBDA[solarMonthAt(jd)]);
export const termAfter = (jd: number): number =>
  sunCrossing(jd + 1, JIE_LAMBDA[branchOf(solarMonthAt(jd) + 1)]);

const CHINA_HOURS = 8;

/** The day number on which a solar month of a four-pillar year begins in China. */
export function jieJdn(gy: number, idx: number): number {
  const month = mod(idx, 12) as SolarMonth;
  const guess = julianDate(gy, 2, 4, 12) + 30.4375 * month;
  return Math.floor(sunCrossing(guess, JIE_LAMBDA[month]) + CHINA_HOURS / 24 + 0.5);
}

/** The four-pillar year and the solar month that a date lies in. */
export function jieMonthOf(y: number, m: number, d: number): { gy: number; idx: SolarMonth } {
  const day = jdn(y, m, d);
  const gy = day < jieJdn(y, 0) ? y - 1 : y;
  let idx = 11;
  while (day < jieJdn(gy, idx)) idx--;
  return { gy, idx: idx as SolarMonth };
}
