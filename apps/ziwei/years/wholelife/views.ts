/** 立太极: which palace a theme is read from, and what palaces are called under another base. */

import { ROLES, relative } from '../../core/palaces.ts';
import type { Chart, Role } from '../../core/types.ts';
import { pivotChecked } from '../../flights/palhua/pivot.ts';
import { ZWFORM } from '../../formula/index.ts';
import type { ThemeView, ViewDef } from './types.ts';

const { ROLE_FULL, IDX } = ZWFORM;

export const baseName = (role: Role): string => (role === '命' ? role : ROLE_FULL[role]);
const shortName = (role: Role): string => (role === '奴' ? '友' : role);

/** 交友之财 for a landing on 父 under the base 奴. */
export function relUnder(toRole: Role, base: Role): string {
  const steps = relative(IDX[toRole], -IDX[base]);
  return steps === 0 ? baseName(base) : `${baseName(base)}之${shortName(ROLES[steps])}`;
}

export function viewOf(chart: Chart | null | undefined, def: ViewDef): ThemeView | null {
  const found = pivotChecked(chart, ROLE_FULL[def.base], ROLE_FULL[def.rel]);
  if (!found) return null;
  const role = ROLES[found.palace.index];
  return {
    base: def.base,
    rel: def.rel,
    say: def.say ?? role,
    who: def.who ?? '',
    role,
    label: `${baseName(def.base)}之${shortName(def.rel)}`,
    pal: found.name,
    branch: found.branch,
  };
}
