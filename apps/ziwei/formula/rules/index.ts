/** The formula tables in the order in which their rules are numbered. */

import type { RuleTable } from '../types.ts';
import { accidents } from './accidents.ts';
import { birth } from './birth.ts';
import { cashFlow } from './cash-flow.ts';
import { conflicting } from './conflicting.ts';
import { disputes } from './disputes.ts';
import { examsGood } from './exams-good.ts';
import { examsHard } from './exams-hard.ts';
import { familyBusiness } from './family-business.ts';
import { homeBuying } from './home-buying.ts';
import { homeInfluence } from './home-influence.ts';
import { illness } from './illness.ts';
import { income } from './income.ts';
import { investGain } from './invest-gain.ts';
import { investLoss } from './invest-loss.ts';
import { jobChange } from './job-change.ts';
import { loveMarriage } from './love-marriage.ts';
import { loveOutside } from './love-outside.ts';
import { loveRomance } from './love-romance.ts';
import { loveTreatment } from './love-treatment.ts';
import { parents } from './parents.ts';
import { partnerChance } from './partner-chance.ts';
import { partnerMixed } from './partner-mixed.ts';
import { partnerMoney } from './partner-money.ts';
import { partnerNature } from './partner-nature.ts';
import { promotion } from './promotion.ts';
import { property } from './property.ts';
import { running } from './running.ts';
import { scale } from './scale.ts';
import { shopLoss } from './shop-loss.ts';
import { shopOther } from './shop-other.ts';
import { shopProfit } from './shop-profit.ts';
import { shopTiming } from './shop-timing.ts';
import { spending } from './spending.ts';
import { startBusiness } from './start-business.ts';
import { strategy } from './strategy.ts';
import { studyTalent } from './study-talent.ts';
import { superiors } from './superiors.ts';
import { temper } from './temper.ts';
import { turnedJi } from './turned-ji.ts';
import { workAway } from './work-away.ts';

/**
 * Position matters here: a rule's id is its place in the whole rule base, so moving a table, or
 * adding a row to one, renumbers the rules behind it. A fourth row in shopOther, for example,
 * shifts the ids from partnerNature onward by one, while a table appended at the end leaves the
 * earlier ids as they are. Order also counts where rules of one category share their clauses: they
 * are told under the first one's name, and the themes in years.ts look at that first rule's cat
 * and sub alone.
 */
export const TABLES: readonly RuleTable[] = [
  startBusiness,
  income,
  workAway,
  scale,
  running,
  promotion,
  superiors,
  jobChange,
  familyBusiness,
  studyTalent,
  examsHard,
  examsGood,
  shopTiming,
  shopProfit,
  shopLoss,
  shopOther,
  partnerNature,
  partnerChance,
  partnerMoney,
  partnerMixed,
  loveTreatment,
  loveRomance,
  loveMarriage,
  loveOutside,
  homeBuying,
  property,
  homeInfluence,
  investGain,
  investLoss,
  spending,
  illness,
  birth,
  parents,
  disputes,
  accidents,
  cashFlow,
  temper,
  strategy,
  turnedJi,
  conflicting,
];
