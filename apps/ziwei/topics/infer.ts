/** Readings of a chart, topic by topic. This file only puts the module together: a folder holds each topic. */

import { opposite, PAL_LIFE } from '../core/palaces.ts';
import { FAMILY_BIZ_Q, pickKin } from '../core/questions.ts';
import type { Chart } from '../core/types.ts';
import type { FormulaResult, ZWFORM } from '../formula/index.ts';
import { publish } from '../fxvoice/publish.ts';
import { forTopic } from './answer/for-topic.ts';
import type { TopicOptions } from './answer/routes.ts';
import { birth } from './birth-check/birth.ts';
import { childGate } from './children/bond.ts';
import { child } from './children/child.ts';
import { exam } from './exam/exam.ts';
import { fxAlerts } from './fortune/alerts.ts';
import { yunCombo } from './fortune/combos.ts';
import { kinCaiBase } from './fortune/kin-money.ts';
import { yunPoints } from './fortune/points.ts';
import { YUN_TOPICS } from './fortune/topics.ts';
import { yunWeight } from './fortune/weights.ts';
import { yunOf } from './fortune/yun.ts';
import { health } from './health/health.ts';
import { familyTrade } from './kin/family-trade.ts';
import { kin } from './kin/kin.ts';
import { kinTopicNote } from './kin/matters.ts';
import { kinTrade } from './kin/trade.ts';
import { lawOf } from './law/law.ts';
import { affectMatrix, canAffect, LAYER_ORDER, roleAt } from './law/layers.ts';
import { layerRowsOf } from './law/rows.ts';
import { LAYER_LABEL } from './law/texts.ts';
import { peach } from './love/peach.ts';
import { marriage } from './marriage/marriage.ts';
import { eduSpan } from './schooling/bands.ts';
import { edu } from './schooling/edu.ts';
import { eduTiming } from './schooling/timing.ts';
import { eduYears } from './schooling/years.ts';
import { hrelOf, relOf, triad } from './shared/chart.ts';
import type { AskOptions } from './shared/insight.ts';
import { setJiaocai } from './shared/wording.ts';
import { almanac } from './shop/almanac.ts';
import { baziOf } from './shop/owner.ts';
import { shop } from './shop/shop.ts';
import { jcHits } from './teaching/hits.ts';
import { jcRead } from './teaching/reading.ts';
import { JC_SAY } from './teaching/says.ts';
import { JC_CFG } from './teaching/topics.ts';
import { careerPick } from './trades/career.ts';
import { industry, pickIndustry } from './trades/fit.ts';
import { IND_JOB, INDUSTRY } from './trades/trades.ts';
import { wealthStyle } from './wealth/style.ts';
import { wealth } from './wealth/wealth.ts';
import { job } from './work/job.ts';
import { venture } from './work/venture.ts';
import { flowYear } from './year/flow.ts';
import { FLOW_SAY, HUA_WORD } from './year/words.ts';
import { yearly } from './year/yearly.ts';

export type { TopicAnswer } from './answer/for-topic.ts';
export type { TopicOptions } from './answer/routes.ts';
export type { YunTopicResult } from './fortune/blocks.ts';
export type { YunHit } from './fortune/hits.ts';
export type { YunKey } from './fortune/topics.ts';
export type { YunRecord } from './fortune/yun.ts';
export type { LawOptions } from './law/frame.ts';
export type { LawKey } from './law/layers.ts';
export type { LawCross, LawItem, LawLayer, LawRecord } from './law/record.ts';
export type { LayerRow } from './law/rows.ts';
export type { JcHit } from './teaching/hits.ts';
export type { JcReading } from './teaching/reading.ts';

/** Lets a reading be asked before there is a chart. */
const withChart =
  <Rest extends unknown[], Result>(reading: (chart: Chart, ...rest: Rest) => Result) =>
  (chart: Chart | null | undefined, ...rest: Rest): Result | null =>
    chart ? reading(chart, ...rest) : null;

/** Callers outside hand over the formula engine third, whether or not a reading needs it. */
const withEngine =
  <Subject, Hits, Rest extends unknown[], Result>(
    reading: (chart: Subject, result: Hits, ...rest: Rest) => Result,
  ) =>
  (chart: Subject, result: Hits, _engine: unknown, ...rest: Rest): Result =>
    reading(chart, result, ...rest);

/**
 * Wrappers settle what a reading receives. withChart returns null before the reading runs if the
 * chart is null or undefined; withEngine drops the third argument. Nested for kin, they turn
 * (chart, result, engine, opt) into (chart, result, opt). jcRead, yearly and flowYear have
 * withEngine only, so here nothing checks their chart. industry ignores both arguments between
 * chart and trade. exam requires an engine with evaluate but does not pass it on, whereas forTopic
 * does pass it and drops the intent. Members without a wrapper take their arguments just as the
 * caller gives them.
 */
const readings = {
  edu: withChart(edu),
  eduSpan,
  eduTiming: withChart(eduTiming),
  eduYears,
  wealth: withChart(wealth),
  wealthStyle: withChart(wealthStyle),
  health: withChart(health),
  job: withChart(job),
  venture,
  child: withChart(child),
  childGate,
  shop: withChart(shop),
  baziOf: withChart(baziOf),
  almanac,
  industry: withChart((chart, _result: unknown, _engine: unknown, trade: string) => industry(chart, trade)),
  pickIndustry,
  INDUSTRY,
  careerPick: withChart(careerPick),
  IND_JOB,
  lawOf,
  layerRowsOf,
  roleAt,
  canAffect,
  affectMatrix,
  LAYER_LABEL,
  LAYER_ORDER,
  jcRead: withEngine(jcRead),
  jcHits,
  JC_CFG,
  JC_SAY,
  PAL_LIFE,
  HUA_WORD,
  yearly: withEngine(yearly),
  flowYear: withEngine(flowYear),
  FLOW_SAY,
  exam: withChart(
    (
      chart,
      result: Parameters<typeof exam>[1],
      engine: { evaluate?: unknown } | null | undefined,
      opt?: AskOptions,
    ) => (engine?.evaluate ? exam(chart, result, opt) : null),
  ),
  peach,
  marriage,
  forTopic: withChart(
    (
      chart,
      result: FormulaResult,
      engine: typeof ZWFORM,
      topic: string,
      _intent: unknown,
      options?: TopicOptions,
    ) => forTopic(chart, result, engine, topic, options),
  ),
  pickKin,
  FAMILY_BIZ_Q,
  kin: withChart(withEngine(kin)),
  kinTrade: withChart(kinTrade),
  kinTopicNote: withChart(withEngine(kinTopicNote)),
  familyTrade: withChart(familyTrade),
  birth,
  yunOf,
  YUN_TOPICS,
  yunWeight,
  yunPoints,
  yunCombo,
  fxAlerts,
  // withChart would answer null here, but this reading yields a list, so a missing chart gives an
  // empty one that callers can loop over without a check. That is why it is wrapped by hand, and
  // infer.test.ts holds it to this.
  kinCaiBase: (chart: Chart | null | undefined) => (chart ? kinCaiBase(chart) : []),
  relOf,
  hrelOf,
  oppOf: opposite,
  triad,
  setJiaocai,
};

/**
 * Each name in the list is a key of readings, so renaming a member there means renaming it here as
 * well. The list covers only part of the object: health, kin and exam are absent from it, yet the
 * tests call them on ZWINF all the same. The exported type comes from what publish returns, not
 * from a hand-written interface.
 */
export const ZWINF = publish('ZWINF', readings, [
  'eduSpan',
  'wealthStyle',
  'industry',
  'pickIndustry',
  'yunOf',
  'yunPoints',
  'yunCombo',
  'kinCaiBase',
  'fxAlerts',
  'forTopic',
  'birth',
]);

/**
 * Declaration merging adds ZWINF to the Optional interface of the registry module. It affects
 * types only and emits nothing at run time. The path has to resolve to the same module that
 * declares Optional, or the two interfaces will not merge. typeof ZWINF refers to the constant
 * above, so a new member of readings reaches the registry's type without an edit here.
 */
declare module '../core/registry.ts' {
  interface Optional {
    ZWINF: typeof ZWINF;
  }
}
