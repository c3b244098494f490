import { RELEASE } from '../../../../release.ts';
import { type DeviceStore, isRecord, readJson, writeJson } from '../../../shared/device-store.ts';

/** What the download host's version file says about the newest release. */
export interface Release {
  code: number | string;
  name: string;
  notes: string;
  /** Where to get it; null when the file names no address that a browser may open. */
  address: string | null;
}

const text = (value: unknown): string => (typeof value === 'string' ? value : '');

/** Only web addresses: what comes from outside must not run anything. */
export const webAddress = (value: unknown): string | null =>
  typeof value === 'string' && /^https?:\/\//i.test(value) ? value : null;

/** Null for a release that isn't newer than this one, or that can't be read. */
export function newerRelease(info: unknown): Release | null {
  if (!isRecord(info)) return null;
  const { code } = info;
  if ((typeof code !== 'number' && typeof code !== 'string') || !(Number(code) > RELEASE.version.code))
    return null;
  return {
    code,
    name: text(info.name),
    notes: text(info.notes),
    address: webAddress(info.page) ?? webAddress(info.apk),
  };
}

/** Says whether to show a release now, and remembers it: each one shows once a day. */
export function isDue(store: DeviceStore, { code }: Release, now: Date): boolean {
  const day = now.toISOString().slice(0, 10);
  const last = readJson(store, 'zw.upd.v1');
  if (isRecord(last) && last.code === code && last.day === day) return false;
  writeJson(store, 'zw.upd.v1', { code, day });
  return true;
}
