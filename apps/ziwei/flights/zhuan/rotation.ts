import type { FullName } from '../../core/palaces.ts';
import { indexOfRole, ROLES, relative } from '../../core/palaces.ts';
import type { RoleIndex } from '../../core/types.ts';
import { isNei, relOf, roleName } from './roles.ts';
import { type AliasSource, ROTATION_ROWS } from './rotation-rows.ts';

/** What the palaces stand for once another one is taken as the life palace. */

export interface RotationAlias {
  rel: string;
  sense: string;
  src: AliasSource;
  /** The palace from which the term is read. */
  from: RoleIndex;
}

export interface RotationCell {
  role: RoleIndex;
  name: FullName;
  rel: string;
  sense: string;
  isNei: boolean;
}

const ENTRIES = ROTATION_ROWS.map(([landing, rel, sense, src]) => {
  const from = indexOfRole(rel.charAt(0)) ?? 0;
  return { landing, alias: { rel, sense, src, from } };
});

function groupedBy(keyOf: (entry: (typeof ENTRIES)[number]) => string): Record<string, RotationAlias[]> {
  const groups: Record<string, RotationAlias[]> = {};
  for (const entry of ENTRIES) {
    const key = keyOf(entry);
    groups[key] = [...(groups[key] ?? []), entry.alias];
  }
  return groups;
}

/** By base and landing, as "11-1". */
export const SENSE = groupedBy(({ landing, alias }) => `${alias.from}-${landing}`);
/** By landing. */
export const ALIAS = groupedBy(({ landing }) => String(landing));

export const senseOf = (base: number, target: number): string =>
  (SENSE[`${relative(base)}-${relative(target)}`] ?? []).map((alias) => alias.sense).join('；');

export const aliasOf = (landing: number): readonly RotationAlias[] => ALIAS[relative(landing)] ?? [];

/** Kept out of short lists, which also reach questions that have nothing to do with it. */
const BAD_SENSE = /性关系|性能力|做爱|嫖|性欲|生殖器官/;

/** The first formal names of a palace. */
export const aliasBrief = (idx: number, n?: number): { rel: string; sense: string }[] =>
  aliasOf(idx)
    .filter((alias) => alias.src === 'p01' && !BAD_SENSE.test(alias.sense))
    .slice(0, n || 3)
    .map(({ rel, sense }) => ({ rel, sense }));

/** The twelve cells as the base sees them, in the order of its own roles. */
export const table = (base: number): RotationCell[] =>
  ROLES.map((_, k) => ({
    role: relative(k),
    name: roleName(base + k),
    rel: relOf(base, base + k),
    sense: senseOf(base, base + k),
    isNei: isNei(base + k),
  }));
