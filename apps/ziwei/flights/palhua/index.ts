import { publish } from '../../fxvoice/publish.ts';
import { COMBO_SAY } from './combos.ts';
import { KIN_PAIR, REL_ACT, TARGET_WHO, TOWARD_ACT } from './flight-words.ts';
import { allPairs, flyBetween, pairOf, relSay } from './flights.ts';
import { PAL_HUA, PAL_ROLE, PERSON, SELF_SAY } from './palace-texts.ts';
import {
  aliasesOf,
  oppositeOf,
  palaceOfLayer,
  pivotChecked,
  pivotPal,
  ROLE_FULL,
  selfHuaOf,
  TREAT_OF,
  TREAT_WHO,
} from './pivot.ts';
import { QUESTIONS } from './question-rows.ts';
import { questionHua, questionViews, roleUnderBase } from './questions.ts';
import { comboOf, isKin, say, who } from './sentences.ts';
import { BODY_EVENT, EVENT_BY_PAL, STAR_EVENT, STAR_PERSON } from './star-texts.ts';

export type { KinPair } from './flight-words.ts';
export type { KinPairView, PalaceFlight, RelSayOptions } from './flights.ts';
export type { PalaceState } from './palace-texts.ts';
export type { PalaceAlias, PivotPalace } from './pivot.ts';
export type { Question } from './question-rows.ts';
export type { QuestionFlight, QuestionView } from './questions.ts';
export type { StarCombo } from './sentences.ts';

/** Palaces, their stars and transformations as plain sentences about people and matters. */
export const ZWPX = publish(
  'ZWPX',
  {
    say,
    who,
    isKin,
    PERSON,
    STAR_PERSON,
    STAR_EVENT,
    BODY_EVENT,
    EVENT_BY_PAL,
    SELF_SAY,
    PAL_ROLE,
    TREAT_OF,
    TREAT_WHO,
    ROLE_FULL,
    aliasesOf,
    pivotPal,
    pivotChecked,
    palaceOfLayer,
    comboOf,
    COMBO_SAY,
    REL_ACT,
    TOWARD_ACT,
    KIN_PAIR,
    ROLE_ORDER: ROLE_FULL,
    QUESTIONS,
    questionViews,
    questionHua,
    roleUnderBase,
    oppositeOf,
    TARGET_WHO,
    selfHuaOf,
    flyBetween,
    relSay,
    pairOf,
    allPairs,
    PAL_HUA,
  },
  ['relSay', 'questionViews', 'questionHua', 'flyBetween', 'allPairs'],
);
