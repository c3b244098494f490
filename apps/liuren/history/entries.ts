/** The last casts on this device, newest first, with the marks that say which came true. */
import { type DeviceStore, readJson, writeJson } from '../../shared/device-store.ts';
import { CAT_NAMES, type CatName, catName } from '../casting/categories.ts';
import type { LrCfg } from '../types.ts';
import { type LrHistEntry, type Mark, readEntry } from './read.ts';
import { snapOf } from './snapshot.ts';

export type { LrHistEntry, Mark } from './read.ts';

const KEY = 'xlr_hist';
const KEPT = 20;

export const newId = (now: number, random: () => number): string =>
  now.toString(36) + Array.from({ length: 4 }, () => Math.floor(random() * 36).toString(36)).join('');

/** What else may stand in the storage is checked here, once: the rest of the page can trust an entry. */
export function loadHist(store: DeviceStore): LrHistEntry[] {
  const stored = readJson(store, KEY);
  if (!Array.isArray(stored)) return [];
  const list = stored.flatMap((value) => readEntry(value) ?? []);
  if (list.every((entry) => entry.id)) return list;
  const repaired = list.map((entry) => ({ ...entry, id: entry.id || newId(Date.now(), Math.random) }));
  saveHistRaw(store, repaired);
  return repaired;
}

/** Says whether the list was stored. */
export const saveHistRaw = (store: DeviceStore, list: readonly LrHistEntry[]): boolean =>
  writeJson(store, KEY, list);

/** Says whether the cast was stored. */
export function saveHist(store: DeviceStore, cfg: LrCfg): boolean {
  const ts = Date.now();
  const entry: LrHistEntry = { id: newId(ts, Math.random), ts, t: cfg.timeLabel, cfg, y: null };
  return saveHistRaw(store, [entry, ...loadHist(store)].slice(0, KEPT));
}

/** The entry after a press on one of its two marks; a second press on the same one removes it. */
export function marked(entry: LrHistEntry, mark: Mark, now: number): LrHistEntry {
  if (entry.y === mark) return { ...entry, y: null };
  return { ...entry, y: mark, at: now, snap: entry.snap ?? snapOf(entry.cfg) };
}

export interface HistGroup {
  cat: CatName;
  items: LrHistEntry[];
}

export const histGroups = (list: readonly LrHistEntry[]): HistGroup[] =>
  CAT_NAMES.map((cat) => ({ cat, items: list.filter((entry) => catName(entry.cfg.cat) === cat) })).filter(
    ({ items }) => items.length > 0,
  );
