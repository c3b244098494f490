import { isRecord } from '../../../shared/device-store.ts';
import { type ClockTime, clockText } from '../../../shared/format.ts';
import type { Branch, Chart, Gender, LunarDay, SolarDate } from '../../core/types.ts';
import {
  type Birth,
  checkedDate,
  checkedSolarTime,
  checkedTime,
  isBranch,
  isGender,
  isLateZi,
  isTextOrMissing,
  knownTime,
} from '../shared/birth.ts';
import type { TrueSolarInput } from '../shared/state.ts';

/** One saved chart, as storage and the library file hold it. */
export interface SavedRecord {
  id: string;
  name: string;
  gender: Gender;
  /** Date and double-hour as the clock showed them. */
  solar: SolarDate;
  hourZhi: Branch;
  /** The clock time, when it is known to the minute. */
  clock?: ClockTime | null;
  /** 1 for a late 子. */
  subHour?: 0 | 1;
  lunar?: LunarDay;
  ming?: string;
  ju?: string;
  /** The solar-time input, when the chart was cast with a correction. */
  tst?: (Omit<TrueSolarInput, 'on'> & { on: 1 }) | null;
  tstHourZhi?: Branch | null;
  tstTime?: string | null;
  addedAt?: string;
}

export interface HistoryEntry extends SavedRecord {
  seenAt?: string;
  hits?: number;
  pinned?: boolean;
}

/** Entries without a date stay in storage, but nothing lists or loads them. */
export type Stored<Entry extends SavedRecord> = Entry | { id?: string; solar?: undefined };

export const isListed = <Entry extends SavedRecord>(entry: Stored<Entry>): entry is Entry =>
  isRecord(entry.solar);

export const UNNAMED = '无名氏';

export const libraryId = (now: Date): string => `r${now.getTime()}`;

export function recordOf(chart: Chart, input: TrueSolarInput, now: Date): SavedRecord {
  const corrected = chart.tst ?? null;
  return {
    id: libraryId(now),
    name: chart.input.name || UNNAMED,
    gender: chart.input.gender,
    solar: { ...(chart.solarClock ?? chart.solar) },
    hourZhi: chart.hourZhiClock ?? chart.input.hourZhi,
    clock: knownTime(input),
    subHour: isLateZi(input) ? 1 : 0,
    lunar: chart.lunar,
    ming: chart.mingGanzhi,
    ju: chart.juName,
    tst: corrected && { ...input, tz: corrected.tz, on: 1 },
    tstHourZhi: corrected?.hourZhi ?? null,
    tstTime: corrected?.timeText ?? null,
    addedAt: now.toISOString(),
  };
}

/** The minute and the late 子 change the pillars, so a birth that is known better is another one to keep. */
function timeKey({ clock, subHour, tst }: SavedRecord): string {
  // Older records hold a typed time in their correction alone.
  const time = clock ?? (tst?.manual ? tst : null);
  return time ? clockText(time) : subHour ? '晚子' : '';
}

const birthKey = (record: SavedRecord): string => {
  const { name, gender, solar, hourZhi } = record;
  return [name, gender, solar.y, solar.m, solar.d, hourZhi, timeKey(record)].join('|');
};

export const sameBirth = (a: SavedRecord, b: SavedRecord): boolean => birthKey(a) === birthKey(b);

/** Records with equal keys are the same chart: the same birth, cast with the same corrected hour. */
export const histKey = (record: SavedRecord): string =>
  `${birthKey(record)}|${record.tst ? `corrected ${record.tstHourZhi ?? ''}` : ''}`;

/** The birth data of a record from storage, a file or a case, or null when any of them can't be true. */
export function birthOf(record: unknown): Birth | null {
  if (!isRecord(record)) return null;
  const { name, gender, hourZhi } = record;
  const solar = checkedDate(record.solar);
  const tst = record.tst ? checkedSolarTime(record.tst) : null;
  if (!solar || !isGender(gender) || !isBranch(hourZhi) || !isTextOrMissing(name)) return null;
  if (record.tst && !tst) return null;
  const clock = record.clock ? checkedTime(record.clock) : null;
  if (record.clock && !clock) return null;
  return {
    name: name && name !== UNNAMED ? name : '',
    gender,
    solar,
    hourZhi,
    subHour: record.subHour === 1 ? 1 : 0,
    clock,
    tst: tst && { ...tst, on: true },
  };
}

/** A record that the library can take over as it stands. */
export function isSavedRecord(value: unknown): value is SavedRecord {
  if (!isRecord(value) || typeof value.id !== 'string' || !value.id) return false;
  const { ming, ju, tstHourZhi, tstTime, addedAt } = value;
  const hourKnown = tstHourZhi === null || tstHourZhi === undefined || isBranch(tstHourZhi);
  return hourKnown && [ming, ju, tstTime, addedAt].every(isTextOrMissing) && birthOf(value) !== null;
}
