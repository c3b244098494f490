import { clockText, dateStr } from '../../../shared/format.ts';
import { ZW } from '../../chart/engine/index.ts';
import type { Branch } from '../../core/types.ts';
import { birthKeys, type Library } from './lists.ts';
import { type HistoryEntry, histKey, isListed, type SavedRecord, type Stored, UNNAMED } from './record.ts';

/** What the two lists of saved charts show of each entry. */
export interface Row<Entry extends SavedRecord = SavedRecord> {
  record: Entry;
  name: string;
  born: string;
  /** The corrected hour and time, when the chart was cast with a correction. */
  corrected: string;
  chart: string;
}

export interface HistoryRow extends Row<HistoryEntry> {
  /** The chart cast last. */
  current: boolean;
  hits: string;
  seen: string;
  kept: boolean;
}

/** Stored data may hold an hour that doesn't exist, or a name that is no text. */
const hourLabel = (hour: Branch): string | undefined => ZW.SHICHEN[hour]?.label;

function birthTime({ hourZhi, clock, subHour }: SavedRecord): string {
  const hour = `${subHour ? '晚' : ''}${hourLabel(hourZhi) ?? hourZhi ?? '—'}`;
  return clock ? `${hour} ${clockText(clock)}` : hour;
}

function row<Entry extends SavedRecord>(record: Entry): Row<Entry> {
  const { tst, tstHourZhi, tstTime } = record;
  const corrected = tst && typeof tstHourZhi === 'number' ? hourLabel(tstHourZhi) : undefined;
  return {
    record,
    name: String(record.name || UNNAMED),
    born: `${dateStr(record.solar)} ${birthTime(record)}`,
    corrected: corrected ? `→${corrected} ${tstTime ?? ''}` : '',
    chart: [record.gender === 'm' ? '男' : '女', record.ming ?? '', ...(record.ju ? [record.ju] : [])].join(
      ' · ',
    ),
  };
}

export const libraryRows = (library: Library, most: number): { shown: Row[]; count: number } => {
  const listed = library.filter(isListed);
  return { shown: listed.slice(0, most).map(row), count: listed.length };
};

export const historyRows = (
  history: Stored<HistoryEntry>[],
  library: Library,
  current: string | null,
  now: Date,
): HistoryRow[] => {
  const births = birthKeys(library);
  return history.filter(isListed).map((entry) => ({
    ...row(entry),
    current: histKey(entry) === current,
    hits: (entry.hits ?? 1) > 1 ? `×${entry.hits}` : '',
    seen: whenTxt(entry.seenAt ?? entry.addedAt ?? '', now),
    kept: births.has(histKey(entry)),
  }));
};

/** The time for today, the day for any other. */
export function whenTxt(iso: string, now: Date): string {
  const then = new Date(iso);
  if (Number.isNaN(then.getTime())) return '';
  if (then.toDateString() === now.toDateString())
    return clockText({ hh: then.getHours(), mm: then.getMinutes() });
  return `${then.getMonth() + 1}-${then.getDate()}`;
}
