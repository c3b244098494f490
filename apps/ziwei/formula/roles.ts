/** The twelve palaces as formulas write them, and where they fall once a layer has its life palace. */

import { branchOfRole, indexOfRole, opposite, ROLES, relative, roleOn } from '../core/palaces.ts';
import { SIHUA_LABEL } from '../core/sihua.ts';
import { entryOf } from '../core/table.ts';
import type { Branch, Hua, PalaceName, Role, RoleIndex } from '../core/types.ts';
import type { Layer } from './types.ts';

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
} satisfies Record<Role, PalaceName>;

/** The older name of the 交友 palace. */
export const ROLE_ALT = { 奴: '奴仆' };

export const TYPES: readonly Hua[] = SIHUA_LABEL;

/** From the lasting to the passing. */
export const LV: readonly Layer[] = ['本', '大', '流'];

const SELECTIONS: readonly (readonly Layer[])[] = [
  [],
  ['本'],
  ['大'],
  ['本', '大'],
  ['流'],
  ['本', '流'],
  ['大', '流'],
  LV,
];

/** The layers of which something is true. The thousands of hits of a life share these few lists. */
export const layersWhere = (is: (lv: Layer) => boolean): readonly Layer[] =>
  SELECTIONS[(is('本') ? 1 : 0) + (is('大') ? 2 : 0) + (is('流') ? 4 : 0)] ?? LV;
export const LV_NAME = { 本: '本命', 大: '大限', 流: '流年' } satisfies Record<Layer, string>;

function stepOf(part: string): RoleIndex {
  const index = indexOfRole(part);
  if (index === null) throw new Error(`未知宫位：${part}`);
  return index;
}

export const roleIdx = (role: string): RoleIndex => relative(...role.split('之').map(stepOf));

export const brOf = (anchor: Branch, role: string): Branch => branchOfRole(anchor, roleIdx(role));

export const roleAt = (anchor: Branch, branch: Branch): Role => ROLES[roleOn(anchor, branch)];

const partLabel = (part: string): string => entryOf(ROLE_FULL, part) ?? part;

export const roleLabel = (role: string): string =>
  role.length === 1 ? partLabel(role) : role.split('之').map(partLabel).join('之');

export const oppRole = (role: Role): Role => ROLES[opposite(IDX[role])];
