/** The page's one state record: events write it, the render reads it. */
import type { Branch, Gender } from '../../ziwei/core/types.ts';
import type { PairPersonInput, PairResult } from '../reading/index.ts';
import type { Untold } from './adults.ts';
import { type Birth, birthAt, YEARS } from './picker.ts';

export type Prefix = 'a' | 'b';

export interface Entry extends Birth {
  name: string;
  gender: Gender;
}

export const FALLBACK = { a: '第一位', b: '第二位' } satisfies Record<Prefix, string>;

export type Shown =
  | { kind: 'nothing' }
  /** With the year whose signals are shown. */
  | { kind: 'result'; result: PairResult; year: number | null }
  | { kind: 'untold'; untold: Untold }
  | { kind: 'error'; message: string };

export interface PageState {
  a: Entry;
  b: Entry;
  /** The year from which the marriage years are read. */
  baseYear: string;
  shown: Shown;
  /** Whether the paragraph was copied just now. */
  copied: boolean;
}

const entry = (prefix: Prefix, gender: Gender, now: Date): Entry => ({
  name: FALLBACK[prefix],
  gender,
  ...birthAt(now),
});

export const freshState = (now: Date): PageState => ({
  a: entry('a', 'm', now),
  b: entry('b', 'f', now),
  baseYear: String(now.getFullYear()),
  shown: { kind: 'nothing' },
  copied: false,
});

export function readPerson(state: PageState, prefix: Prefix): PairPersonInput {
  const { name, gender, calendar, pick } = state[prefix];
  const hourZhi = pick.Hour === '' ? null : (Number(pick.Hour) as Branch);
  return {
    name: name.trim() || FALLBACK[prefix],
    gender,
    calendar,
    leap: calendar === 'lunar' && pick.Leap === '1',
    solar: { y: Number(pick.Y), m: Number(pick.M), d: Number(pick.D) },
    hourZhi,
    ...(hourZhi !== null && { hh: 2 * hourZhi }),
    mm: 0,
  };
}

/** A year that isn't offered gives way to the current one. */
export function setBaseYear(state: PageState, year: string, now: Date): void {
  state.baseYear = YEARS.some(([offered]) => offered === year) ? year : String(now.getFullYear());
}
