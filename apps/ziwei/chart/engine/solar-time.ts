import { clockText } from '../../../shared/format.ts';
import { dateOfJdn, hourZhiOf, jdn, mod } from '../../core/ganzhi.ts';
import type { TrueSolarResult } from '../../core/types.ts';
import { zoneOffsetForWall, zoneStandardOffset } from './zones.ts';

/** True solar time: where the Sun stands at a place, whatever its clocks show. */

const RADIANS = Math.PI / 180;

export const dayOfYear = (y: number, m: number, d: number): number => jdn(y, m, d) - jdn(y, 1, 1) + 1;

/** How far the year has come, as an angle. */
const yearAngle = (y: number, m: number, d: number, hour: number): number =>
  ((2 * Math.PI) / 365) * (dayOfYear(y, m, d) - 1 + (hour - 12) / 24);

/** Equation of time in minutes, positive when the Sun runs ahead of the clock (Spencer's series). */
export function eqTime(y: number, m: number, d: number, hour = 0): number {
  const g = yearAngle(y, m, d, hour);
  const sum =
    0.000075 +
    0.001868 * Math.cos(g) -
    0.032077 * Math.sin(g) -
    0.014615 * Math.cos(2 * g) -
    0.040849 * Math.sin(2 * g);
  return 229.18 * sum;
}

/** The Sun's declination in radians (Spencer's series). */
export function sunDecl(y: number, m: number, d: number, hour = 0): number {
  const g = yearAngle(y, m, d, hour);
  return (
    0.006918 -
    0.399912 * Math.cos(g) +
    0.070257 * Math.sin(g) -
    0.006758 * Math.cos(2 * g) +
    0.000907 * Math.sin(2 * g) -
    0.002697 * Math.cos(3 * g) +
    0.00148 * Math.sin(3 * g)
  );
}

/** A number, or what a form holds of one; nothing and the empty text mean the default. */
type Given = number | string | null | undefined;

export interface SolarTimeOptions {
  y: number | string;
  m: number | string;
  d: number | string;
  hh?: Given;
  mm?: Given;
  /** Degrees, east positive; 120 by default. */
  lng?: Given;
  /** Degrees, north positive. */
  lat?: Given;
  /** Hours east of UTC, 8 by default. */
  tz?: Given;
  /** IANA name; when it is known, its offset at the clock time replaces `tz`. */
  zone?: string | null | undefined;
}

export function trueSolar(options: SolarTimeOptions): TrueSolarResult {
  const y = Number(options.y);
  const m = Number(options.m);
  const d = Number(options.d);
  const hh = clockPart(options.hh, 23);
  const mm = clockPart(options.mm, 59);
  const lng = numberOr(options.lng, 120);
  const lat = numberOr(options.lat, 0);
  const zone = options.zone ?? '';

  const zoneTz = zoneOffsetForWall(zone, y, m, d, hh, mm);
  const tz = zoneTz ?? numberOr(options.tz, 8);
  const standard = zoneTz === null ? null : zoneStandardOffset(zone, y);
  const dstAdd = standard === null ? 0 : Math.round((tz - standard) * 60) / 60;

  // The Sun takes four minutes for each degree from the meridian that the clocks keep.
  const lngMin = (lng - 15 * tz) * 4;
  const eotMin = eqTime(y, m, d, hh + mm / 60);
  const totalMin = lngMin + eotMin;

  const minutes = hh * 60 + mm + Math.round(totalMin);
  const dayShift = Math.floor(minutes / 1440);
  const date = dateOfJdn(jdn(y, m, d) + dayShift);
  const time = timeOf(minutes);

  return {
    tz,
    lng,
    lat,
    zone,
    dstAdd,
    clock: { y, m, d, hh, mm },
    lngMin,
    eotMin,
    totalMin,
    ...date,
    ...time,
    dayShift,
    hourZhi: hourZhiOf(time.hh, time.mm),
    timeText: clockText(time),
    ...daylight(lat, sunDecl(y, m, d, hh), lngMin),
  };
}

const numberOr = (value: Given, fallback: number): number =>
  value == null || value === '' ? fallback : Number(value);

const clockPart = (value: Given, max: number): number =>
  Math.min(Math.max(Math.round(numberOr(value, 0)) || 0, 0), max);

const timeOf = (minutes: number) => ({ hh: Math.floor(mod(minutes, 1440) / 60), mm: mod(minutes, 60) });

/** The Sun's upper edge on the horizon, refraction included. */
const HORIZON = Math.cos(90.833 * RADIANS);

/** Sunrise and sunset by the place's clocks, or the reason why there is none. */
function daylight(
  lat: number,
  declination: number,
  lngMin: number,
): Pick<TrueSolarResult, 'sunrise' | 'sunset' | 'polar'> {
  const latitude = lat * RADIANS;
  const cosHalfDay =
    (HORIZON - Math.sin(latitude) * Math.sin(declination)) / (Math.cos(latitude) * Math.cos(declination));
  if (cosHalfDay > 1) return { sunrise: null, sunset: null, polar: 'night' };
  if (cosHalfDay < -1) return { sunrise: null, sunset: null, polar: 'day' };
  const halfDay = (Math.acos(cosHalfDay) / RADIANS) * 4;
  const clock = (solarMinutes: number) => clockText(timeOf(Math.round(mod(solarMinutes - lngMin, 1440))));
  return { sunrise: clock(720 - halfDay), sunset: clock(720 + halfDay), polar: '' };
}
