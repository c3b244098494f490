/** What kind of event a flight of the chart speaks of. The first rule that fits holds. */

import type { Hua, Role } from '../../../core/types.ts';
import type { WholeLifeLine } from '../../../years/wholelife/index.ts';
import type { EventKind } from './kinds.ts';

/**
 * Roles and transformations are single characters, so a string such as 财田官 names three of them and
 * is searched with includes.
 */
interface FlightRule {
  from: Role;
  /** The roles it may land on; every one when none are named. */
  to?: string;
  /** The transformations; every one when none are named. */
  by?: string;
  /** The palace through which the matter was found. */
  base?: Role;
  kind: EventKind;
}

/**
 * The order matters where rules overlap. 官 to 父 by 科 or 禄 must come before the same flight without
 * a transformation, and 官 to 官 through 奴 before 事业, or the narrower rule would never be reached.
 */
const IN_A_YEAR: readonly FlightRule[] = [
  { from: '命', to: '命官', kind: '自身' },
  { from: '夫', to: '夫命', kind: '感情' },
  { from: '官', to: '父', by: '科禄', kind: '考运' },
  { from: '官', to: '父', kind: '学业' },
  { from: '官', to: '官', base: '奴', kind: '合伙' },
  { from: '官', to: '官命', kind: '事业' },
  { from: '官', to: '财', kind: '开店' },
  { from: '财', to: '财田官', kind: '财运' },
  { from: '田', to: '财田命', kind: '田宅' },
  { from: '疾', to: '疾', kind: '健康' },
  { from: '父', to: '父命', kind: '父母' },
  { from: '兄', to: '父兄命', kind: '双亲' },
  { from: '奴', to: '奴命', kind: '朋友' },
  { from: '子', to: '子', kind: '子女' },
  { from: '迁', to: '迁', kind: '出外' },
  { from: '福', to: '福', kind: '福德' },
];

/**
 * Only 科 makes 官 to 父 an exam here, while 禄 gives 学业. The two rules for 健康 work as an either-or: 疾
 * to 财 by 忌 fits the first, by 禄 it fits neither and gives null.
 */
const IN_A_DECADE: readonly FlightRule[] = [
  { from: '命', to: '命官', kind: '自身' },
  { from: '夫', to: '夫命', kind: '感情' },
  { from: '官', to: '父', by: '科', kind: '考运' },
  { from: '官', to: '父', kind: '学业' },
  { from: '官', to: '官命', kind: '事业' },
  { from: '奴', to: '财官命', kind: '合伙' },
  { from: '财', to: '财田命官', kind: '财运' },
  { from: '田', to: '财田命', kind: '田宅' },
  { from: '疾', by: '忌', kind: '健康' },
  { from: '疾', to: '疾命', kind: '健康' },
  { from: '父', to: '父命', kind: '父母' },
  { from: '兄', to: '父兄命', kind: '双亲' },
  { from: '奴', to: '奴', kind: '朋友' },
  { from: '子', to: '子命', kind: '子女' },
  { from: '迁', to: '迁命', kind: '出外' },
  { from: '福', to: '福命', kind: '福德' },
];

interface Flight {
  from: Role;
  to: Role;
  type: Hua;
  base?: Role;
}

/**
 * A condition that a rule leaves out fits everything, but a named base fails a flight that has
 * none. Callers must expect null for a flight that no rule covers.
 */
const kindBy = (rules: readonly FlightRule[], { from, to, type, base }: Flight): EventKind | null =>
  rules.find(
    (rule) =>
      rule.from === from &&
      (rule.to?.includes(to) ?? true) &&
      (rule.by?.includes(type) ?? true) &&
      (!rule.base || rule.base === base),
  )?.kind ?? null;

export const zwKind = ({
  rel,
  toRole,
  type,
  base,
}: Pick<WholeLifeLine, 'rel' | 'toRole' | 'type' | 'base'>) =>
  kindBy(IN_A_YEAR, { from: rel, to: toRole, type, base });

/**
 * No base is passed on, so a rule in the decade table that named one could never fit.
 */
export const dxKind = (from: Role, to: Role, type: Hua) => kindBy(IN_A_DECADE, { from, to, type });
