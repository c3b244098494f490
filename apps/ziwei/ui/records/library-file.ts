import { isRecord, parseJson } from '../../../shared/device-store.ts';
import type { Library } from './lists.ts';
import { isSavedRecord, libraryId } from './record.ts';
import type { TextFile } from './send-file.ts';

/** The library as a file: what a user keeps, and what comes back from anywhere. */

export const libraryFile = (records: Library, now: Date): TextFile => ({
  name: `紫微斗数命例库-${now.toISOString().slice(0, 10)}.json`,
  type: 'application/json',
  text: JSON.stringify({ app: 'ziwei', version: 1, records }, null, 2),
});

export interface Merge {
  library: Library;
  added: number;
  /** Records that can't be a saved chart: no id, an impossible date, a text that is no text. */
  bad: number;
}

/** Null when the text holds no records at all. */
export function mergeFile(library: Library, text: string, now: Date): Merge | null {
  const file = parseJson(text);
  const records = isRecord(file) ? file.records : file;
  if (!Array.isArray(records)) return null;

  const known = new Set(library.map((record) => record.id));
  const taken = new Set(known);
  const added: Library = [];
  let bad = 0;
  for (const record of records) {
    if (!isSavedRecord(record)) {
      bad++;
    } else if (!known.has(record.id)) {
      // Deleting goes by id: two records of a file under one id would vanish together.
      const id = taken.has(record.id) ? `${libraryId(now)}-${added.length}` : record.id;
      taken.add(id);
      added.push({ ...record, id });
    }
  }
  return { library: [...added.reverse(), ...library], added: added.length, bad };
}
