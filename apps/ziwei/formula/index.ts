/** The formula engine: 602 formulas of flying transformations, tested on a chart in every layer. */

import { ROLES } from '../core/palaces.ts';
import { publish } from '../fxvoice/publish.ts';
import { base, flyTo } from './base.ts';
import { parseClause } from './clause.ts';
import { evaluate } from './evaluate.ts';
import { ready } from './found.ts';
import { describe, hitFocus, hitLv, hitLvs, testClause, testRule } from './match.ts';
import { ORGAN } from './organ.ts';
import { allowFlowToDa, FLOW_DA_ALLOW, PAIRS } from './reach.ts';
import {
  brOf,
  IDX,
  LV,
  LV_NAME,
  oppRole,
  ROLE_ALT,
  ROLE_FULL,
  roleAt,
  roleIdx,
  roleLabel,
  TYPES,
} from './roles.ts';
import { G, RULES, SWAP_SKIP, swapClause } from './rule-base.ts';
import type { RuleMatch } from './types.ts';
import { daFlow, daxianList, rank, THEME_KEY, THEMES, themeOf, yearsOfDaxian } from './years.ts';

export type * from './types.ts';

export const ZWFORM = publish(
  'ZWFORM',
  {
    ROLES,
    IDX,
    ROLE_FULL,
    ROLE_ALT,
    TYPES,
    LV,
    LV_NAME,
    ORGAN,
    oppRole,
    brOf,
    roleAt,
    roleIdx,
    roleLabel,
    base,
    flyTo,
    parseClause,
    testClause,
    testRule,
    describe: (_base: unknown, match: RuleMatch) => describe(match),
    PAIRS,
    allowFlowToDa,
    FLOW_DA_ALLOW,
    hitLv,
    hitLvs,
    hitFocus,
    daFlow,
    SWAP_SKIP,
    swapClause,
    RULES,
    G,
    ready,
    evaluate,
    daxianList,
    THEMES,
    THEME_KEY,
    themeOf,
    rank,
    yearsOfDaxian,
  },
  ['describe'],
);

declare module '../core/registry.ts' {
  interface Optional {
    ZWFORM: typeof ZWFORM;
  }
}
