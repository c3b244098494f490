/** The six layers of time, from the lasting to the passing, and which may act on which. */

import { PALACES, roleOn } from '../../core/palaces.ts';
import type { Branch, PalaceName } from '../../core/types.ts';

/** Birth, decade, year, month, day and hour. */
export type LawKey = 'tian' | 'di' | 'ren' | 'yue' | 'ri' | 'shi';

export const LAYER_KEYS = ['tian', 'di', 'ren', 'yue', 'ri', 'shi'] as const satisfies readonly LawKey[];

export const LAYER_ORDER = { tian: 0, di: 1, ren: 2, yue: 3, ri: 4, shi: 5 } satisfies Record<LawKey, number>;

const isLayer = (key: string): key is LawKey => Object.hasOwn(LAYER_ORDER, key);

/** Every layer reaches the birth chart, itself and what is finer; the birth chart stays with itself. */
export function canAffect(src: string, dst: string): boolean {
  if (!isLayer(src) || !isLayer(dst)) return false;
  if (src === 'tian' || dst === 'tian') return dst === 'tian';
  return LAYER_ORDER[dst] >= LAYER_ORDER[src];
}

export type AffectMatrix = Record<LawKey, Record<LawKey, boolean>>;

export const byLayer = <T>(of: (key: LawKey) => T): Record<LawKey, T> => ({
  tian: of('tian'),
  di: of('di'),
  ren: of('ren'),
  yue: of('yue'),
  ri: of('ri'),
  shi: of('shi'),
});

export const affectMatrix = (): AffectMatrix => byLayer((src) => byLayer((dst) => canAffect(src, dst)));

/** What a branch is called once a layer has its life palace. */
export const roleAt = (
  anchor: Branch | null | undefined,
  branch: Branch | null | undefined,
): PalaceName | '' => (anchor == null || branch == null ? '' : PALACES[roleOn(anchor, branch)]);
