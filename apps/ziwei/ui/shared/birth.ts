import { isRecord } from '../../../shared/device-store.ts';
import type { ClockTime } from '../../../shared/format.ts';
import { ZW } from '../../chart/engine/index.ts';
import type { Branch, Gender, SolarDate } from '../../core/types.ts';
import { resetForNewChart } from './layer-choice.ts';
import type { TrueSolarInput, UiState } from './state.ts';

/**
 * Birth data from outside the form: a saved record, a library file, a link, the search by pillars. They are
 * checked whole before anything takes them over, and one function writes them into the state.
 */

export interface Birth {
  name: string;
  gender: Gender;
  solar: SolarDate;
  hourZhi: Branch;
  subHour: 0 | 1;
  /** The clock time, when it is known to the minute. */
  clock: ClockTime | null;
  /** Null casts by the clock, without a correction. */
  tst: TrueSolarInput | null;
}

export const isWhole = (value: unknown, from: number, to: number): value is number =>
  Number.isInteger(value) && Number(value) >= from && Number(value) <= to;

export const isBranch = (value: unknown): value is Branch => isWhole(value, 0, 11);

export const isGender = (value: unknown): value is Gender => value === 'm' || value === 'f';

export const isClockTime = (value: Record<'hh' | 'mm', unknown>): value is ClockTime =>
  isWhole(value.hh, 0, 23) && isWhole(value.mm, 0, 59);

/** Longer than any name: what fills the screen and the device's storage is no birth data. */
const LONGEST_TEXT = 200;

/** Text, or nothing, which counts as empty text. */
export const isTextOrMissing = (value: unknown): value is string | null | undefined =>
  value === null || value === undefined || (typeof value === 'string' && value.length <= LONGEST_TEXT);

const isWithin = (value: unknown, limit: number): value is number =>
  Number.isFinite(value) && Math.abs(Number(value)) <= limit;

export const isLongitude = (value: unknown): value is number => isWithin(value, 180);
export const isLatitude = (value: unknown): value is number => isWithin(value, 90);
/** Local mean time once put some clocks further from UTC than any zone is today. */
const isOffset = (value: unknown): value is number => isWithin(value, 16);

/** A date that stands in the calendar and that a chart can be cast for, or null. */
export function checkedDate(value: unknown): SolarDate | null {
  if (!isRecord(value)) return null;
  const { y, m, d } = value;
  if (!isWhole(y, 1900, 2100) || !isWhole(m, 1, 12) || !isWhole(d, 1, 31)) return null;
  try {
    ZW.solarToLunar(y, m, d);
    return { y, m, d };
  } catch {
    return null;
  }
}

/** A clock time that exists, or null. */
export function checkedTime(value: unknown): ClockTime | null {
  if (!isRecord(value)) return null;
  const time = { hh: value.hh, mm: value.mm };
  return isClockTime(time) ? time : null;
}

/** The zone of most births. A device's first answer about zones is slow, and about this one it isn't asked. */
const CHINA = 'Asia/Shanghai';

const isKnownZone = (zone: string): boolean => zone === CHINA || ZW.zoneStandardOffset(zone, 2000) !== null;

/** A true-solar-time input with every field in bounds, or null. */
export function checkedSolarTime(value: unknown): TrueSolarInput | null {
  if (!isRecord(value)) return null;
  const { lng, lat, tz, hh, mm, city, zone } = value;
  const time = { hh, mm };
  if (!isLongitude(lng) || !isLatitude(lat) || !isOffset(tz) || !isClockTime(time)) return null;
  if (!isTextOrMissing(city) || !isTextOrMissing(zone)) return null;
  return {
    on: Boolean(value.on),
    lng,
    lat,
    tz,
    ...time,
    city: city ?? '',
    manual: Boolean(value.manual),
    dst: Boolean(value.dst),
    // A zone that this device doesn't know tells nothing; the offset beside it does.
    zone: zone && isKnownZone(zone) ? zone : '',
  };
}

/** The clock time that stands for a double-hour alone: its middle, and that of its late half for a late 子. */
export const middleOf = (hourZhi: Branch, subHour: 0 | 1): ClockTime =>
  hourZhi === 0 && subHour === 1 ? { hh: 23, mm: 30 } : { hh: ZW.hourZhiMid(hourZhi), mm: 0 };

/** The birth time as far as it is known to the minute; otherwise the input holds the middle of the double-hour. */
export const knownTime = ({ manual, hh, mm }: TrueSolarInput): ClockTime | null =>
  manual ? { hh, mm } : null;

/** Known by the time alone, which is that of the clock. */
export const isLateZi = ({ hh }: ClockTime): boolean => hh === 23;

/** One birth has one time: the form's, its double-hour and the one that the correction starts from. */
export function setBirthTime(state: UiState, { hh, mm }: ClockTime): void {
  state.birthHH = hh;
  state.birthMM = mm;
  state.hourZhi = ZW.hourZhiOf(hh, mm);
  state.subHour = isLateZi({ hh, mm }) ? 1 : 0;
  Object.assign(state.tst, { hh, mm, manual: true });
}

/** Casting is left to the caller; the form shows what the state holds. */
export function loadBirth(state: UiState, birth: Birth): void {
  const { year, month, day, leap } = ZW.solarToLunar(birth.solar.y, birth.solar.m, birth.solar.d);
  const { tst } = birth;
  // A correction that starts from a typed time knows the birth to the minute.
  const clock = tst?.manual ? tst : birth.clock;
  const time = clock ?? middleOf(birth.hourZhi, birth.subHour);
  state.calendar = 'solar';
  state.name = birth.name;
  state.gender = birth.gender;
  state.solar = { ...birth.solar };
  state.lunar = { year, month, day, leap };
  state.hourZhi = tst ? ZW.hourZhiOf(tst.hh, tst.mm) : birth.hourZhi;
  state.subHour = state.hourZhi === 0 && isLateZi(time) ? 1 : 0;
  state.birthHH = clock?.hh ?? null;
  state.birthMM = clock?.mm ?? null;
  // One birth has one time: a clock time left from the last chart would correct this one by it.
  Object.assign(state.tst, tst ?? { on: false, ...time, manual: clock !== null });
  resetForNewChart(state);
}
