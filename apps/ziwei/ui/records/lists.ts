import {
  type DeviceStore,
  isRecord,
  parseJson,
  readText,
  writeJson,
  writeText,
} from '../../../shared/device-store.ts';
import { type HistoryEntry, histKey, isListed, type SavedRecord, type Stored } from './record.ts';

/** The two lists of saved charts as storage holds them: read, changed and written back whole. */

const LIBRARY = 'zw.library.v1';
const HISTORY = 'zw.hist.v1';
const HISTORY_MAX = 60;

export type Library = Stored<SavedRecord>[];
export type History = Stored<HistoryEntry>[];

/** Null for text that is no list. An entry's birth data are checked when it is loaded. */
function parseList<Entry extends SavedRecord>(text: string | null): Stored<Entry>[] | null {
  const list = text === null ? [] : parseJson(text);
  return Array.isArray(list) ? (list.filter(isRecord) as Stored<Entry>[]) : null;
}

export const loadLib = (store: DeviceStore): Library => parseList(readText(store, LIBRARY)) ?? [];

export const loadHist = (store: DeviceStore): History => parseList(readText(store, HISTORY)) ?? [];

/** Says whether the library is stored. Text that couldn't be read is set aside first, never overwritten. */
export function saveLib(store: DeviceStore, library: Library, now: Date): boolean {
  const old = readText(store, LIBRARY);
  if (old !== null && !parseList(old) && !writeText(store, `${LIBRARY}.unread.${now.getTime()}`, old)) {
    return false;
  }
  return writeJson(store, LIBRARY, library);
}

/** The oldest entries beyond the limit fall off. */
export const saveHist = (store: DeviceStore, history: History): boolean =>
  writeJson(store, HISTORY, history.slice(0, HISTORY_MAX));

export const without = <Entry extends { id?: string }>(list: Entry[], id: string): Entry[] =>
  list.filter((entry) => entry.id !== id);

/** The births of a list, to look many records up among them. */
export const birthKeys = (list: Library): ReadonlySet<string> => new Set(list.filter(isListed).map(histKey));

export const holds = (list: Library, record: SavedRecord): boolean => birthKeys(list).has(histKey(record));

/** The history with a chart at its front; seen before, it keeps its first id and date and counts on. */
export function seen(history: History, record: SavedRecord, now: Date, random: () => number): History {
  const key = histKey(record);
  const before = history.filter(isListed).find((entry) => histKey(entry) === key);
  const at = now.toISOString();
  const entry: HistoryEntry = {
    ...record,
    id: before?.id ?? `h${now.getTime().toString(36)}${random().toString(36).slice(2, 5)}`,
    addedAt: before?.addedAt ?? at,
    seenAt: at,
    hits: before ? (before.hits ?? 1) + 1 : 1,
    pinned: Boolean(before?.pinned),
  };
  return [entry, ...history.filter((other) => other !== before)];
}

/** A history entry as a library record of its own. */
export function kept(entry: HistoryEntry, id: string): SavedRecord {
  const { hits, seenAt, pinned, ...record } = entry;
  return { ...record, id };
}
