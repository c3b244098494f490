/** Whom a passing year or hour touches, beside the lifelong base. */

import { ZW } from '../../chart/engine/index.ts';
import { fullName, opposite, palaceAt } from '../../core/palaces.ts';
import { type Landed, landed } from '../../core/sihua.ts';
import type { Chart, Hua, PalaceName, SihuaEntry } from '../../core/types.ts';
import type { KinKey } from './lines.ts';

/** Whom a transformation touches where it lands. */
const KIN_PAL_ROWS: Readonly<Partial<Record<PalaceName, readonly KinKey[]>>> = {
  父母: ['父', '母', '领'],
  夫妻: ['夫'],
  子女: ['子', '婆'],
  兄弟: ['兄', '公'],
  交友: ['友', '同'],
  官禄: ['领', '同'],
};

/**
 * Weights for landing in the palace itself; PRESSING holds those for acting from opposite. 权
 * changes sign between the two: 2 where it lands, -1.5 across.
 */
const KIN_YW = { 禄: 3, 权: 2, 科: 1.5, 忌: -3 } satisfies Record<Hua, number>;
const PRESSING: Readonly<Partial<Record<Hua, number>>> = { 权: -1.5, 忌: -2 };

export interface KinTouch extends SihuaEntry {
  pal: string;
  /** It presses from the palace opposite. */
  opp?: true;
}

/**
 * Good and pressing sums are kept apart so that one can't hide the other. Both are 0 or more: dn
 * holds the size of the pressure, without its sign.
 */
export interface Touched {
  up: Partial<Record<KinKey, number>>;
  dn: Partial<Record<KinKey, number>>;
  notes: KinTouch[];
}

export interface KinYearRecord extends Touched {
  year: number;
  ganzhi: string;
  hit: Partial<Record<KinKey, number>>;
}

interface Touch {
  keys: readonly KinKey[];
  w: number;
  note: KinTouch;
}

/**
 * A key gets an entry even when its value adds 0, so readers must test the number and not whether
 * the key exists.
 */
function sumsOf(touches: readonly Touch[], value: (w: number) => number): Partial<Record<KinKey, number>> {
  const sums: Partial<Record<KinKey, number>> = {};
  for (const { keys, w } of touches) for (const key of keys) sums[key] = (sums[key] ?? 0) + value(w);
  return sums;
}

const inside = ({ star, type, home }: Landed): Touch | null => {
  const keys = KIN_PAL_ROWS[home.name];
  return keys ? { keys, w: KIN_YW[type], note: { pal: home.name, star, type } } : null;
};

/**
 * Asks who belongs to the palace facing the landing place. A 忌 in 疾厄 names nobody there but faces
 * 父母, so 父, 母 and 领 get -2 each. The note keeps the palace where the star landed, not the one it
 * presses.
 */
function fromOpposite(chart: Chart, { star, type, home }: Landed): Touch | null {
  const keys = KIN_PAL_ROWS[palaceAt(chart, opposite(home.branch)).name];
  const w = PRESSING[type];
  return keys && w ? { keys, w, note: { pal: fullName(home.name), star, type, opp: true } } : null;
}

/**
 * Splits by sign before summing: 3 and -3 on one person give up 3 and dn 3, while hit in kinYear
 * comes to 0.
 */
const touched = (touches: readonly Touch[]): Touched => ({
  up: sumsOf(touches, (w) => Math.max(w, 0)),
  dn: sumsOf(touches, (w) => Math.max(-w, 0)),
  notes: touches.map(({ note }) => note),
});

export function kinYear(chart: Chart, year: number): KinYearRecord | null {
  const { ganzhi, sihua } = ZW.liunian(chart, year);
  // The opposite palace is tried only when the landing palace names nobody, so a 忌 in 夫妻 touches 夫
  // and doesn't also press on 官禄.
  const touches = landed(chart, sihua).flatMap((hua) => inside(hua) ?? fromOpposite(chart, hua) ?? []);
  if (touches.length === 0) return null;
  return { year, ganzhi, hit: sumsOf(touches, (w) => w), ...touched(touches) };
}

/** An hour only touches whom it lands on. */
export function kinHour(chart: Chart, sihua: readonly SihuaEntry[]): Touched | null {
  const touches = landed(chart, sihua).flatMap((hua) => inside(hua) ?? []);
  return touches.length > 0 ? touched(touches) : null;
}

/**
 * Notes from inside carry the bare palace name and those from fromOpposite the full one, so 宫 is
 * added only where it is missing.
 */
export const notesText = (notes: readonly KinTouch[]): string =>
  notes.map(({ star, type, pal }) => `${star}化${type}入${pal.endsWith('宫') ? pal : `${pal}宫`}`).join('、');
