import type { ClockTime } from '../../shared/format.ts';
import type { Branch } from '../core/types.ts';
import { hasDecade, type Pager, type Person } from './fortune.ts';
import type { Picker } from './picker.ts';

/** The face's one state record: events write it, a drawing reads it. */

export type LayerName = '大限' | '流年' | '流月' | '流日' | '流时';

/** Which layers are chosen, and which of them the board shows; an empty name means the finest. */
export interface Choice {
  pk: Pager;
  layer: LayerName | '';
}

export interface FaceState extends Person, Choice {
  /** What the clock showed at birth; null when only the double-hour is known. */
  clock: ClockTime | null;
  sel: Branch | null;
  /** False for the selection that the tool makes by itself. */
  ovPicked: boolean;
  picker: Picker | null;
}

export function finestLayer(pk: Pager): LayerName | '' {
  if (pk.hour !== null) return '流时';
  if (pk.day !== null) return '流日';
  if (pk.mo !== null) return '流月';
  if (pk.ln !== null) return '流年';
  return hasDecade(pk) ? '大限' : '';
}
