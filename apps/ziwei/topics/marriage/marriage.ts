/** When somebody marries, or when love comes: an early or late tendency, and the years of a life that move it. */

import { attempt } from '../../core/attempt.ts';
import { ageIn } from '../../core/layers.ts';
import { best, bestFirst, type Reason, textsOf } from '../../core/score.ts';
import type { Chart } from '../../core/types.ts';
import type { FormulaResult, ZWFORM } from '../../formula/index.ts';
import { baseYear } from '../shared/chart.ts';
import type { AgeGate, Insight } from '../shared/insight.ts';
import type { YearPick } from '../shared/year-picks.ts';
import { allLifeYears } from '../shared/years.ts';
import { type Tendency, tendencyOf } from './tendency.ts';
import {
  AHEAD,
  BEHIND,
  HARD,
  NO_YEAR,
  NONE_LEFT,
  ROMANCE,
  ROMANCE_AGES,
  SOFT,
  WEDDING,
  WEDDING_AGES,
} from './texts.ts';
import { type WeddingYear, weddingYear } from './years.ts';

interface MarriageFields {
  kind: 'marry';
  /** Asks about love, not about a wedding. */
  romance: boolean;
  /**
   * The score of the first named year, or of the best year in the pool if none is named, so it can
   * be negative.
   */
  best: number;
  top: YearPick[];
  low: YearPick[];
  all: Omit<YearPick, 'why'>[];
}

export type MarriageInsight = Insight &
  MarriageFields & {
    tend: Tendency['tend'];
    /** No top year rests on more than images. */
    soft: boolean;
  };

/**
 * Has the same fields as a full reading, with empty lists and a zero score, so that a caller can
 * read either shape and tell them apart by `ageGate`.
 */
export type MarriageGate = AgeGate & MarriageFields & { tend: ''; strong: false };

const LAST_AGE = 85;
/** Up to this age a year can be named as the one. */
const LAST_WEDDING_AGE = 48;

type Engine = Pick<typeof ZWFORM, 'rank'> | null | undefined;

/** The quarter of the years in which the formulas on love stand best, and the quarter in which they stand worst. */
function rankReasons(chart: Chart, engine: Engine, years: readonly number[]): ReadonlyMap<number, Reason[]> {
  // Without an engine the list stays empty and the ranking adds nothing.
  const ranked = attempt(() => engine?.rank(chart, { theme: '感情', years }).map(({ year }) => year)) ?? [];
  // From four years on the quarter is at least 1 and the two ends cannot overlap. With a single
  // year it would round to 0, and `slice(-0)` would take the whole list as the worst.
  if (ranked.length < 4) return new Map();
  const quarter = Math.round(ranked.length / 4);
  const inFront = ranked
    .slice(0, quarter)
    .map((year): [number, Reason[]] => [year, [{ points: 2, text: AHEAD }]]);
  const atBack = ranked
    .slice(-quarter)
    .map((year): [number, Reason[]] => [year, [{ points: -2, text: BEHIND }]]);
  return new Map([...inFront, ...atBack]);
}

/**
 * `tells` picks the reasons to show, while the score stays that of all reasons; the texts in `why`
 * therefore need not account for the whole score.
 */
const pick = (
  { year, ganzhi, age, score, reasons }: WeddingYear,
  tells: (reason: Reason) => boolean,
): YearPick => ({ year, ganzhi, age, score, why: textsOf(reasons.filter(tells)) });

/** No years to tell of. */
const gate = (age: number, romance: boolean, head: string, detail: string): MarriageGate => ({
  kind: 'marry',
  romance,
  ageGate: true,
  age,
  tend: '',
  best: 0,
  strong: false,
  head,
  detail,
  top: [],
  low: [],
  all: [],
  lines: [],
});

/**
 * If `best` finds nothing, up to two years with a score above zero are named instead; a year at
 * zero or below is not offered this way.
 */
function topYears(candidates: readonly WeddingYear[]): WeddingYear[] {
  const clear = best(candidates, 3, 3);
  return clear.length > 0 ? clear : bestFirst(candidates.filter(({ score }) => score > 0)).slice(0, 2);
}

/**
 * Gates by age first, then scores each year of the allowed ages, and only then splits them: `top`
 * and `low` come from the years ahead, while `all` keeps the whole range in order of life. The
 * tendency is worked out from the chart alone and does not alter any year's score.
 */
export function marriage(
  chart: Chart | null | undefined,
  result: Pick<FormulaResult, 'liunianYear'> | null | undefined,
  engine?: Engine,
  opt: { romance?: boolean | undefined } = {},
): MarriageInsight | MarriageGate | null {
  if (!chart) return null;
  const romance = Boolean(opt.romance);
  const words = romance ? ROMANCE : WEDDING;
  const from = romance ? 12 : 18;
  const base = baseYear(result);
  const age = ageIn(chart, base);
  if (age < from) return gate(age, romance, words.tooYoung(age), words.gate);

  const life = allLifeYears(chart);
  // The ranking runs over the whole life, before the age filter, so its quarters are not quarters
  // of the years shown.
  const ranks = rankReasons(chart, engine, life);
  const years = life
    .filter((year) => ageIn(chart, year) >= from && ageIn(chart, year) <= LAST_AGE)
    .map((year) => weddingYear(chart, year, romance, ranks.get(year)));
  if (years.length === 0) return gate(age, romance, words.noYears, NONE_LEFT);

  // The year before the one asked about still counts as ahead: asked in 2026, 2025 can be named.
  // If no year is left ahead, the pool falls back to all of them.
  const ahead = years.filter(({ year }) => year >= base - 1);
  const pool = bestFirst(ahead.length > 0 ? ahead : years);
  // The limit of 48 holds only for the named years; `low` draws on the pool without it.
  const top = topYears(pool.filter((one) => one.age <= LAST_WEDDING_AGE));
  // The length check matters, since an empty `top` has no hard year either and would otherwise
  // pass for soft.
  const soft = top.length > 0 && !top.some(({ isHard }) => isHard);
  const { tend, reasons } = tendencyOf(chart);
  const detail = () => {
    if (top.length === 0) return `${NO_YEAR}${words.years}。`;
    return soft ? `${SOFT}${words.date}。` : HARD;
  };
  return {
    kind: 'marry',
    romance,
    tend,
    best: (top[0] ?? pool[0])?.score ?? 0,
    soft,
    head: words.title + tend + (romance ? ROMANCE_AGES : WEDDING_AGES[tend]),
    detail: detail(),
    top: top.map((one) => pick(one, ({ points }) => points >= 2)),
    // The mildest of the pressed years: what to mind, not what to fear.
    low: pool
      .filter(({ score }) => score <= -2)
      .slice(0, 2)
      .map((one) => pick(one, ({ points }) => points < 0)),
    all: years.map(({ year, ganzhi, age: then, score }) => ({ year, ganzhi, age: then, score })),
    lines: textsOf(reasons)
      .slice(0, 6)
      .map((t) => ({ t, w: 0 })),
  };
}
