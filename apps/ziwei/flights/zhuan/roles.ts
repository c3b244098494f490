import { twelve } from '../../core/ganzhi.ts';
import { type FullName, fullName, indexOfRole, PALACES, ROLES, relative } from '../../core/palaces.ts';
import type { RoleIndex, Twelve } from '../../core/types.ts';

/** 立太极: any palace can be taken as the life palace of a relative or a matter, and the others counted from it. */

export const PAL: Twelve<FullName> = twelve((index) => fullName(PALACES[index]));

const INNER: readonly RoleIndex[] = [0, 4, 5, 8, 9, 10];
export const isNei = (idx: number): boolean => INNER.includes(relative(idx));

export const roleName = (k: number): FullName => PAL[relative(k)];

/** What the target is called when the base is the life palace: 父之夫. */
export const relOf = (base: number, target: number): string =>
  `${ROLES[relative(base)]}之${ROLES[relative(target, -base)]}`;

/** The palace that a rotation term lands on: every further part counts on from the one before. */
export function calcRel(term: unknown): RoleIndex | null {
  const parts = String(term ?? '')
    .replace(/[<＜>＞\s]/g, '')
    .split('之')
    .map(indexOfRole);
  const known = parts.filter((part) => part !== null);
  return parts.length > 1 && known.length === parts.length ? relative(...known) : null;
}

const bare = (name: string): string => name.replace(/宫$/, '');

/** The index of a palace named with or without 宫; −1 when there is none. */
export const palIdx = (name: string | null | undefined): RoleIndex | -1 =>
  PAL.findIndex((full) => name && bare(full) === bare(name)) as RoleIndex | -1;
