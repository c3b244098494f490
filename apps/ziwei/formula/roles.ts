/** The twelve palaces as formulas write them, and where they fall once a layer has its life palace. */

import { branchOf } from '../core/ganzhi.ts';
import type { Branch, Hua, Role, RoleIndex, Twelve } from '../core/types.ts';
import type { Layer } from './types.ts';

export const ROLES: Twelve<Role> = ['命', '兄', '夫', '子', '财', '疾', '迁', '奴', '官', '田', '福', '父'];

export const IDX = Object.fromEntries(ROLES.map((role, index) => [role, index])) as Record<Role, RoleIndex>;

export const ROLE_FULL = {
  命: '命宫',
  兄: '兄弟',
  夫: '夫妻',
  子: '子女',
  财: '财帛',
  疾: '疾厄',
  迁: '迁移',
  奴: '交友',
  官: '官禄',
  田: '田宅',
  福: '福德',
  父: '父母',
} satisfies Record<Role, string>;

/** The older name of the 交友 palace. */
export const ROLE_ALT = { 奴: '奴仆' };

export const TYPES: readonly Hua[] = ['禄', '权', '科', '忌'];

/** From the lasting to the passing. */
export const LV: readonly Layer[] = ['本', '大', '流'];
export const LV_NAME = { 本: '本命', 大: '大限', 流: '流年' } satisfies Record<Layer, string>;

const isRole = (part: string): part is Role => Object.hasOwn(IDX, part);

/** A之B is the B of A: 兄之财 falls on 疾. */
export function roleIdx(role: string): RoleIndex {
  if (isRole(role)) return IDX[role];
  const sum = role.split('之').reduce((index, part) => {
    if (!isRole(part)) throw new Error(`未知宫位：${part}`);
    return index + IDX[part];
  }, 0);
  return branchOf(sum);
}

export const brOf = (anchor: Branch, role: string): Branch => branchOf(anchor - roleIdx(role));

export const roleAt = (anchor: Branch, branch: Branch): Role => ROLES[branchOf(anchor - branch)];

const partLabel = (part: string): string => (isRole(part) ? ROLE_FULL[part] : part);

export const roleLabel = (role: string): string =>
  role.length === 1 ? partLabel(role) : role.split('之').map(partLabel).join('之');

export const oppRole = (role: Role): Role => ROLES[branchOf(IDX[role] + 6)];
