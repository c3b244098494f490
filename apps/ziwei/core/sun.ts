/** Where the Sun stands among the stars as seen from the Earth, and when it gets there. */
import { jdn, mod } from './ganzhi.ts';

const RADIANS = Math.PI / 180;
const DEGREES_A_DAY = 0.9856473;

/** The Julian date of a clock time in universal time; Julian days begin at noon. */
export const julianDate = (y: number, m: number, d: number, hh = 0, mm = 0): number =>
  jdn(y, m, d) + (60 * hh + mm) / 1440 - 0.5;

/**
 * The Sun's apparent longitude in degrees, 0 at the spring equinox. Meeus's low-accuracy series: within
 * 0.01 degrees, so the Sun is up to a quarter of an hour early or late.
 */
export function sunLongitude(jd: number): number {
  const t = (jd - 2451545) / 36525;
  const mean = 280.46646 + 36000.76983 * t + 0.0003032 * t * t;
  const anomaly = (357.52911 + 35999.05029 * t - 0.0001537 * t * t) * RADIANS;
  const centre =
    (1.914602 - 0.004817 * t - 0.000014 * t * t) * Math.sin(anomaly) +
    (0.019993 - 0.000101 * t) * Math.sin(2 * anomaly) +
    0.000289 * Math.sin(3 * anomaly);
  const node = (125.04 - 1934.136 * t) * RADIANS;
  return mod(mean + centre - 0.00569 - 0.00478 * Math.sin(node), 360);
}

/** The Julian date at which the Sun reaches a longitude, the crossing nearest to the start. */
export function sunCrossing(start: number, longitude: number): number {
  let jd = start;
  for (let step = 0; step < 12; step++) {
    const ahead = mod(longitude - sunLongitude(jd) + 180, 360) - 180;
    jd += ahead / DEGREES_A_DAY;
    if (Math.abs(ahead) < 1e-6) break;
  }
  return jd;
}

/** The Julian date at which the Sun reaches a longitude within a calendar year. */
export function sunCrossingIn(year: number, longitude: number): number {
  const newYear = julianDate(year, 1, 1);
  const ahead = mod(longitude - sunLongitude(newYear), 360);
  return sunCrossing(newYear + ahead / DEGREES_A_DAY, longitude);
}
