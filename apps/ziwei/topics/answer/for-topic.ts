/** Answers a question whose topic is known, with what else the chart has to say on it. */

import { attempt } from '../../core/attempt.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart, PalaceName } from '../../core/types.ts';
import type { FormulaResult, ZWFORM } from '../../formula/index.ts';
import { type RegionNote, regionNote } from '../birthplace/region.ts';
import { type TradeEntry, tradeEntry } from '../kin/trade.ts';
import { lawOf } from '../law/law.ts';
import type { LawRecord } from '../law/record.ts';
import { askAgeGate, type TopicGate, teenGuard } from './gates.ts';
import { type RiskRow, risks } from './risks.ts';
import { type Asked, aboutAsker, aboutFamily, type TopicOptions } from './routes.ts';
import { type StackRow, schoolDecade, stackOf } from './stack.ts';

/** Told beside a reading, each only when it has something to say. */
export interface AddOns {
  stack?: StackRow[];
  region?: RegionNote;
  risks?: readonly RiskRow[];
  law?: LawRecord;
  trade?: TradeEntry | null;
}

/**
 * Whatever either route can return, without null; the add-ons are then laid over this shape.
 */
type Reading = NonNullable<ReturnType<typeof aboutAsker> | ReturnType<typeof aboutFamily>>;
export type TopicAnswer = (Reading & AddOns) | TopicGate;

/**
 * The palace in which a topic's line of work is looked up. A topic that is not listed here gets no
 * trade.
 */
const TRADE_PAL: Readonly<Record<string, PalaceName>> = {
  学业: '官禄',
  事业: '官禄',
  财运: '财帛',
  健康: '疾厄',
  感情: '夫妻',
  家庭: '父母',
  子女: '子女',
  出外: '迁移',
  是非: '交友',
};

/** Schooling lies in the past: only birth and its own decade count. */
function lawFor({ chart, result, topic, options: { lyMonth, lrDay, lsHour } }: Asked): LawRecord | null {
  const isSchool = topic === '学业';
  // Only schooling passes a decade of its own; for the other topics dxBranch stays undefined. A
  // chart without a school decade also gives undefined.
  const dxBranch = isSchool ? schoolDecade(chart)?.branch : undefined;
  return lawOf(chart, result, { dxBranch, noRen: isSchool, lyMonth, lrDay, lsHour });
}

/**
 * Each part is worked out in an attempt of its own, apart from the others. The spreads leave out
 * the key of a part that came back empty, so a reader can test for the key alone.
 */
function addOns(asked: Asked, reading: Reading): AddOns {
  const { chart, result, topic, options } = asked;
  const stack = attempt(() => stackOf(chart, result, topic, options));
  const region = attempt(() => regionNote(chart, topic, options));
  const risky = attempt(() => risks(chart, topic));
  const law = attempt(() => lawFor(asked));
  const palace = entryOf(TRADE_PAL, topic);
  // A reading that already tells a trade keeps it, and tradeEntry is not called. A trade of null
  // counts as not told, so the palace is still asked.
  const isTold = 'trade' in reading && reading.trade !== null;
  const trade = palace && !isTold ? attempt(() => tradeEntry(chart, palace)) : null;
  return {
    ...(stack?.length && { stack }),
    ...(region && { region }),
    ...(risky?.length && { risks: risky }),
    ...(law && { law }),
    ...(trade && { trade }),
  };
}

function answerTo(asked: Asked): TopicAnswer | null {
  const { chart, result, topic, q } = asked;
  // The guard goes first, before the question is tried as a family matter, so no reading can take
  // the place of its answer.
  const guard = teenGuard(chart, result, topic, q);
  if (guard) return guard;
  // A child may ask what its father does for a living.
  const ofFamily = aboutFamily(asked);
  // The gate goes by the asker's own age, so it is passed over once the question has proved to be
  // about a relative.
  const gate = ofFamily ? null : askAgeGate(chart, result, topic, q);
  if (gate) return gate;
  const reading = ofFamily ?? aboutAsker(asked);
  // A reading that is itself an age gate goes out bare. In the others an add-on replaces a field
  // of the same name, because it is spread last.
  return reading && !('ageGate' in reading) ? { ...reading, ...addOns(asked, reading) } : reading;
}

export function forTopic(
  chart: Chart,
  result: FormulaResult,
  engine: typeof ZWFORM,
  topic: string,
  options: TopicOptions = {},
): TopicAnswer | null {
  return attempt(() => answerTo({ chart, result, engine, topic, q: options.q ?? '', options }));
}
