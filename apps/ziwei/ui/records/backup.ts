import { type DeviceStore, isRecord, readJson, writeJson } from '../../../shared/device-store.ts';
import type { Library } from './lists.ts';
import { isListed } from './record.ts';

/** Remembers what the last export held, so that the page can tell whether the library is backed up. */

const MARKER = 'zw.lib.bak.v1';

interface Marker {
  at: string;
  n: number;
  sig: string;
}

/** Equal for libraries with the same records, whatever their order. Only listed records count. */
const bakSig = (library: Library): string =>
  library
    .filter(isListed)
    .map((record) => record.id)
    .sort()
    .join('|');

export const markBackedUp = (store: DeviceStore, library: Library, now: Date): boolean =>
  writeJson(store, MARKER, {
    at: now.toISOString(),
    n: library.filter(isListed).length,
    sig: bakSig(library),
  } satisfies Marker);

export interface BackupView {
  /** Whether the library button carries its red dot. */
  due: boolean;
  tone: 'red' | 'amber' | 'green';
  /** The number stands out between the two texts. */
  text: [before: string, count: number, after: string];
  action: 'import' | 'export' | null;
}

/** What to tell about the backup; null when there is nothing to tell. */
export function backupView(store: DeviceStore, library: Library): BackupView | null {
  const marker = readJson(store, MARKER);
  const { at, n, sig } = isRecord(marker) ? marker : {};
  const count = library.filter(isListed).length;
  const exported = Number(n) || 0;
  if (!count) {
    if (!exported) return null;
    return {
      due: false,
      tone: 'red',
      text: ['命例库是空的，但这台设备曾存过 ', exported, ' 条。若是被系统清理了，可从备份文件恢复。'],
      action: 'import',
    };
  }
  if (sig !== bakSig(library)) {
    return {
      due: true,
      tone: 'amber',
      text: ['你存了 ', count, ' 条命例，还没备份到文件。手机更新/系统清理可能清空本地数据，建议导出一份。'],
      action: 'export',
    };
  }
  return {
    due: false,
    tone: 'green',
    text: ['已备份 ', exported, ` 条（${exportDay(at)}）。数据只在本机，换机或重装前记得重新导出。`],
    action: null,
  };
}

function exportDay(at: unknown): string {
  const day = new Date(typeof at === 'string' ? at : '');
  return Number.isNaN(day.getTime()) ? '上次' : `${day.getMonth() + 1}月${day.getDate()}日`;
}
