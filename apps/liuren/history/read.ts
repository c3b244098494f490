/** Checks what stands in the device's storage and fills in what an entry lacks. */
import { isRecord } from '../../shared/device-store.ts';
import { dayPillar } from '../casting/calendar.ts';
import type { Branch, LrCfg, Mode, Reported } from '../types.ts';
import { type LrSnap, snapOf } from './snapshot.ts';

export interface LrHistEntry {
  id: string;
  ts: number;
  /** The cast's time label. */
  t: string;
  cfg: LrCfg;
  /** Whether it came true; null while unmarked. */
  y: Mark | null;
  /** The latest mark. */
  at?: number;
  /** The verdict palace as it was at the first mark. */
  snap?: LrSnap;
}

export type Mark = 'ok' | 'no';

type Stored = Record<string, unknown>;

const text = (value: unknown): string => (typeof value === 'string' ? value : '');

const whole = (value: unknown, from: number, to: number): number | undefined =>
  Number.isInteger(value) && Number(value) >= from && Number(value) <= to ? Number(value) : undefined;

const MODES: readonly unknown[] = ['ritime', 'shike', 'number'] satisfies Mode[];

function readNum(value: unknown): Reported {
  if (typeof value === 'string' && /^\d+$/.test(value)) return value;
  return whole(value, 1, Number.MAX_SAFE_INTEGER) ?? 1;
}

function readCfg(stored: Stored): LrCfg {
  const mode = MODES.includes(stored.mode) ? (stored.mode as Mode) : 'zeji';
  const day = isRecord(stored.dayGZ) ? whole(stored.dayGZ.idx, 0, 59) : undefined;
  return {
    mode,
    zhi: (whole(stored.zhi, 0, 11) ?? 0) as Branch,
    ke: (whole(stored.ke, 0, 11) ?? 0) as Branch,
    cat: text(stored.cat),
    fmt: text(stored.fmt) || 'auto',
    ask: text(stored.ask),
    question: text(stored.question),
    timeLabel: text(stored.timeLabel),
    ...((mode === 'ritime' || mode === 'zeji') && { day: whole(stored.day, 1, 30) ?? 1 }),
    ...(mode === 'zeji' && { month: whole(stored.month, 1, 12) ?? 1 }),
    ...(mode === 'number' && { num: readNum(stored.num) }),
    lunarText: text(stored.lunarText),
    lunarMonth: whole(stored.lunarMonth, 1, 12) ?? 1,
    ...(day !== undefined && { dayGZ: dayPillar(day) }),
  };
}

/** The stored snapshot, with what it lacks taken from the cast itself. */
function readSnap(stored: Stored, cfg: LrCfg): LrSnap {
  const fresh = snapOf(cfg);
  const kept = Object.entries(fresh).filter(([key, value]) => typeof stored[key] === typeof value);
  return { ...fresh, ...Object.fromEntries(kept.map(([key]) => [key, stored[key]])) };
}

/** Null for a value that holds no cast. The id may still be empty. */
export function readEntry(value: unknown): LrHistEntry | null {
  if (!isRecord(value) || !isRecord(value.cfg)) return null;
  const cfg = readCfg(value.cfg);
  return {
    id: text(value.id),
    ts: Number(value.ts) || 0,
    t: text(value.t),
    cfg,
    y: value.y === 'ok' || value.y === 'no' ? value.y : null,
    ...(typeof value.at === 'number' && { at: value.at }),
    ...(isRecord(value.snap) && { snap: readSnap(value.snap, cfg) }),
  };
}
