import { branchOf } from '../../core/ganzhi.ts';
import type { Hua, Role, RoleIndex, Twelve } from '../../core/types.ts';

/** 立太极: any palace can be taken as the life palace of a relative or a matter, and the others counted from it. */

export type FullName =
  | '命宫'
  | '兄弟宫'
  | '夫妻宫'
  | '子女宫'
  | '财帛宫'
  | '疾厄宫'
  | '迁移宫'
  | '交友宫'
  | '官禄宫'
  | '田宅宫'
  | '福德宫'
  | '父母宫';

export const ROLE: Twelve<Role> = ['命', '兄', '夫', '子', '财', '疾', '迁', '奴', '官', '田', '福', '父'];
export const PAL: Twelve<FullName> = [
  '命宫',
  '兄弟宫',
  '夫妻宫',
  '子女宫',
  '财帛宫',
  '疾厄宫',
  '迁移宫',
  '交友宫',
  '官禄宫',
  '田宅宫',
  '福德宫',
  '父母宫',
];
export const TYPE: readonly Hua[] = ['禄', '权', '科', '忌'];

/** Roles count round in twelve, as branches do. */
export const roleAt: (n: number) => RoleIndex = branchOf;

const INNER: readonly RoleIndex[] = [0, 4, 5, 8, 9, 10];
export const isNei = (idx: number): boolean => INNER.includes(roleAt(idx));

export const roleName = (k: number): FullName => PAL[roleAt(k)];

/** What the target is called when the base is the life palace: 父之夫. */
export const relOf = (base: number, target: number): string =>
  `${ROLE[roleAt(base)]}之${ROLE[roleAt(target - base)]}`;

const roles: readonly string[] = ROLE;
/** −1 for anything but a role's one character. */
export const indexOfRole = (text: string): number => roles.indexOf(text);

/** The palace that a rotation term lands on: every further part counts on from the one before. */
export function calcRel(term: unknown): RoleIndex | null {
  const parts = String(term ?? '')
    .replace(/[<＜>＞\s]/g, '')
    .split('之')
    .map(indexOfRole);
  if (parts.length < 2 || parts.includes(-1)) return null;
  return roleAt(parts.reduce((sum, role) => sum + role, 0));
}

const bare = (name: string): string => name.replace(/宫$/, '');

/** The index of a palace named with or without 宫; −1 when there is none. */
export const palIdx = (name: string | null | undefined): RoleIndex | -1 =>
  PAL.findIndex((full) => name && bare(full) === bare(name)) as RoleIndex | -1;
