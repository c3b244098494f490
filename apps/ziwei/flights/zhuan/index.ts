import { ROLES } from '../../core/palaces.ts';
import { SIHUA_LABEL } from '../../core/sihua.ts';
import { publish } from '../../fxvoice/publish.ts';
import { basisOf, lookupAll, personOf, relatives } from './bases.ts';
import { LOOKUPS, ZBASIS, ZRELATIVES } from './basis-rows.ts';
import { flySay } from './fly-say.ts';
import { bhuaOf, incoming, judge, natalOf, outgoing } from './judgement.ts';
import { kinView } from './kin-view.ts';
import { IS_PERSON, PLACE_WORD, SUBJ_WORD } from './kin-words.ts';
import { layerMingBranch, layerWordOf } from './layers.ts';
import { calcRel, isNei, PAL, palIdx, relOf, roleName } from './roles.ts';
import { ALIAS, aliasBrief, aliasOf, SENSE, senseOf, table } from './rotation.ts';

export type { PersonBasis, TopicBasis } from './bases.ts';
export type { FlightJudgement, IncomingFlight, OutgoingFlight } from './judgement.ts';
export type { KinView, KinViewFlight, KinViewRow, KinViewTreat } from './kin-view.ts';
export type { RotationAlias, RotationCell } from './rotation.ts';

/** The rotation of palaces. */
export const ZWZ = publish('ZWZ', {
  ROLE: ROLES,
  PAL,
  TYPE: SIHUA_LABEL,
  SENSE,
  ALIAS,
  relOf,
  senseOf,
  roleName,
  table,
  calcRel,
  aliasOf,
  palIdx,
  aliasBrief,
  isNei,
  bhuaOf,
  natalOf,
  outgoing,
  incoming,
  judge,
  LOOKUPS,
  ZBASIS,
  ZRELATIVES,
  basisOf,
  personOf,
  lookupAll,
  relatives,
  kinView,
  flySay,
  layerMingBranch,
  layerWordOf,
  PLACE_WORD,
  SUBJ_WORD,
  IS_PERSON,
});
