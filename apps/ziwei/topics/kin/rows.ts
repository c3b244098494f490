/** One row for each person: how close, what they help with, and why. */

import { fullName } from '../../core/palaces.ts';
import type { Chart } from '../../core/types.ts';
import { isMale } from '../shared/chart.ts';
import { type KinKey, type KinLevel, lineOf } from './lines.ts';
import type { KinDef } from './people.ts';
import { kinScore } from './score.ts';
import { type KinSignal, type TradeEntry, tradeEntry } from './trade.ts';

export interface KinRow {
  key: KinKey;
  name: string;
  note: string;
  /** How much stays with this person: closeness, not good or bad. */
  level: KinLevel;
  /** Ranks those who help. */
  score: number;
  /**
   * True exactly when help is not empty, so the two can't disagree.
   */
  boost: boolean;
  help: string;
  why: string[];
  trade: Omit<TradeEntry, 'pal'> | null;
  line: string;
  /** What the asked year does: good, pressing or both. */
  ytag?: string;
  /**
   * Set by inYears beside ytag: s for a good year, z for a pressing one, q for both at once.
   */
  ysort?: 's' | 'z' | 'q';
}

/** The first of those that are valued most. */
const topBy = (signals: readonly KinSignal[], value: (signal: KinSignal) => number): KinSignal[] =>
  signals.toSorted((a, b) => value(b) - value(a)).slice(0, 1);

/**
 * Size counts here and the sign doesn't, so a 忌 of -7 outranks a 禄 of 5. The result is a list of
 * none or one, which callers can spread without checking for an empty palace.
 */
const heaviest = (signals: readonly KinSignal[]) => topBy(signals, ({ w }) => Math.abs(w));
const bestHelp = (signals: readonly KinSignal[]) =>
  topBy(
    signals.filter(({ help }) => help),
    ({ w }) => w,
  );

/**
 * The signals are what level and help are drawn from; chosen merely supplies the reasons shown.
 */
interface Reading {
  score: number;
  signals: KinSignal[];
  basis: string;
  chosen: KinSignal[];
}

/**
 * Gives one reason for and one against. Signals that weigh 0, such as the image of a main star,
 * still count among the signals but are never chosen here.
 */
function fromOne(chart: Chart, { pal, basis = '' }: KinDef): Reading {
  const { sc, sig } = kinScore(chart, pal);
  const best = topBy(
    sig.filter(({ w }) => w > 0),
    ({ w }) => w,
  );
  const worst = topBy(
    sig.filter(({ w }) => w < 0),
    ({ w }) => -w,
  );
  return { score: sc, signals: sig, basis, chosen: [...best, ...worst] };
}

function fromTwo(chart: Chart, { pal, name }: KinDef, mix: NonNullable<KinDef['mix']>): Reading {
  const [main, other] = [kinScore(chart, pal), kinScore(chart, mix.pal)];
  // Of the second palace only what it does to itself stays with this person.
  const second = {
    ...other,
    sig: other.sig.map((one) => ({ ...one, rests: one.rests && one.tag === 'he' })),
  };
  // Takes at most two signals from each palace, so the level rests on four at most, where fromOne
  // counts all of them. One signal can be both heaviest and most helpful; the Map below, keyed by
  // its text, keeps it from counting twice.
  const picked = [main, second].flatMap(({ sig }) => [...heaviest(sig), ...bestHelp(sig)]);
  // The second palace's share is mix.w: with scores of 60 and 50 and a share of 0.4, 36 + 20 gives
  // 56.
  return {
    score: Math.round(main.sc * (1 - mix.w) + second.sc * mix.w),
    signals: [...new Map(picked.map((signal) => [signal.t, signal])).values()],
    basis: `${fullName(pal)}看${name}，另参${fullName(mix.pal)}（${mix.why}）`,
    chosen: [...heaviest(main.sig), ...heaviest(second.sig)],
  };
}

const levelOf = (resting: number): KinLevel => (resting >= 2 ? '多' : resting === 1 ? '中' : '少');

export function kinRow(chart: Chart, def: KinDef): KinRow {
  const { score, signals, basis, chosen } = def.mix ? fromTwo(chart, def, def.mix) : fromOne(chart, def);
  // Level and help both come from signals that rest with the person. The help that company() words
  // doesn't rest, so it can appear among the reasons but can't set boost.
  const resting = signals.filter(({ rests }) => rests);
  const help = bestHelp(resting)[0]?.help ?? '';
  // The help shown must have its reason beside it. A birth 权 weighs 3 and loses the place of best
  // to a 禄 sent into 命宫, which weighs 4, so the 权 is added here at the end.
  const reasons =
    help && !chosen.some((signal) => signal.help === help)
      ? [...chosen, ...signals.filter((signal) => signal.help === help).slice(0, 1)]
      : chosen;
  const trade = tradeEntry(chart, def.pal);
  const level = levelOf(resting.length);
  return {
    key: def.key,
    name: def.name,
    note: def.note ?? '',
    level,
    score,
    boost: help !== '',
    help,
    why: [...(basis ? [basis] : []), ...reasons.map(({ t }) => t)],
    trade: trade && { pair: trade.pair, pairTxt: trade.pairTxt, lines: trade.lines },
    line: lineOf(def.key, level, isMale(chart)),
  };
}
