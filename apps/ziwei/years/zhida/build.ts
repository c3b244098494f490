/** One year, theme by theme. */

import { birthYearOf } from '../../core/layers.ts';
import type { Chart, Hua, Role } from '../../core/types.ts';
import { evaluate } from '../../formula/evaluate.ts';
import type { FormulaResult, Layer } from '../../formula/index.ts';
import { build as buildLife } from '../wholelife/build.ts';
import { isOpenAt, type WholeLifeLine, type WholeLifeYear } from '../wholelife/index.ts';
import { THEMES } from '../wholelife/themes.ts';
import { type AgeBand, BAND_NOTE, type BandKey, bandOf } from './bands.ts';
import { baseOf, headsOf, type ZhidaBase, type ZhidaHead } from './base.ts';
import { daOf, daTextOf } from './decade.ts';
import { plainOfTopic } from './rows.ts';
import { huaLine } from './telling.ts';
import { QUIET, verdictOf } from './verdict.ts';

/** A line as the cards show it. */
export interface ZhidaDetail {
  readonly type: Hua;
  readonly act: WholeLifeLine['act'];
  readonly plain: string;
  /**
   * The sentence huaLine makes for this topic and age band, whereas `plain` is taken over from the
   * line unchanged.
   */
  readonly hua: string;
  /** Names only, as are the months. */
  readonly formula: readonly string[];
  readonly months: readonly string[];
  readonly key: string;
  readonly src: string;
  readonly toLayer: Layer;
  readonly toName: string;
  readonly toRole: Role;
  readonly who: string;
  readonly viewLabel: string;
}

export interface ZhidaTopic {
  readonly k: string;
  readonly note: string;
  /** Nothing stirs it this year. */
  readonly quiet: boolean;
  readonly verdict: string;
  readonly plain: string;
  /**
   * One sentence drawn from the first of the decade's lines, or empty when none touches the theme.
   */
  readonly daText: string;
  readonly lines: readonly ZhidaDetail[];
  readonly daLines: readonly ZhidaDetail[];
  /**
   * At most two, and filled even when the topic is quiet, since it rests on the natal chart and
   * not on the year.
   */
  readonly base: readonly ZhidaBase[];
}

export interface ZhidaRecord {
  readonly year: number;
  readonly age: number;
  readonly ganzhi: string;
  readonly dxName: string;
  readonly band: BandKey;
  readonly bandName: string;
  readonly bandNote: string;
  readonly head: readonly ZhidaHead[];
  readonly topics: readonly ZhidaTopic[];
  /**
   * True when the decade's formulas say something or at least one topic is not quiet; `base` alone
   * doesn't count.
   */
  readonly hasAny: boolean;
}

/**
 * Takes topic and band first, so that the result can be handed straight to map for both the year's
 * and the decade's lines.
 */
const detailOf =
  (topic: string, band: AgeBand) =>
  (line: WholeLifeLine): ZhidaDetail => {
    const { type, act, plain, formula, months, key, src, toLayer, toName, toRole, who, viewLabel } = line;
    return {
      type,
      act,
      plain,
      hua: huaLine(topic, line, band),
      formula: formula?.map(({ n }) => n) ?? [],
      months: months.map(({ name }) => name),
      key,
      src,
      toLayer,
      toName,
      toRole,
      who,
      viewLabel,
    };
  };

/**
 * The part of a topic that depends on the year lived; build adds the other three fields itself.
 */
type Answer = Omit<ZhidaTopic, 'k' | 'note' | 'base'>;

/**
 * One object shared by all quiet topics. build spreads it into a new topic, but the two empty
 * arrays stay shared, so they must not be changed.
 */
const NOTHING: Answer = { quiet: true, verdict: QUIET, plain: '', daText: '', lines: [], daLines: [] };

function answerOf(year: WholeLifeYear | undefined, topic: string, band: AgeBand): Answer {
  const theme = year?.themes.find(({ k }) => k === topic);
  if (!year || !theme) return NOTHING;
  // year.daLines covers the whole year; only those landing on a palace of this theme go on to the
  // verdict, the text and the cards.
  const decadeLines = daOf(theme, year.daLines);
  return {
    quiet: false,
    verdict: verdictOf(theme, topic, decadeLines, band),
    plain: plainOfTopic(topic, theme.lines, band),
    daText: daTextOf(topic, decadeLines),
    lines: theme.lines.map(detailOf(topic, band)),
    daLines: decadeLines.map(detailOf(topic, band)),
  };
}

export interface ZhidaOptions {
  year?: number;
  age?: number;
  /** The formulas of that year, when the caller has them. */
  R?: FormulaResult | null;
}

/**
 * Formulas and heads follow `year`, while band, themes and lines follow `age`. A caller who gives
 * both has to give a pair that belongs together.
 */
export function build(chart: Chart | null | undefined, options: ZhidaOptions = {}): ZhidaRecord | null {
  if (!chart?.palaces) return null;
  // Zero counts as not given, for the year as for the age below.
  const year = options.year || new Date().getFullYear();
  // Nominal age: born in 1990, the year 2019 gives 2019 − 1990 + 1 = 30.
  const age = options.age || year - birthYearOf(chart) + 1;
  // Null is evaluated afresh just like undefined, so a caller can't use it to switch the formulas
  // off.
  const R = options.R ?? evaluate(chart, { liunianYear: year });
  const band = bandOf(age);
  // A range of one age, so the first decade and its first year are the ones wanted. If there is
  // none, `lived` is undefined, the topics turn quiet and the names become empty.
  const decade = buildLife(chart, { from: age, to: age })[0];
  const lived = decade?.years[0];
  const head = headsOf(R, band.k);
  const topics = THEMES.filter((theme) => isOpenAt(theme, age)).map(
    ({ k, note }): ZhidaTopic => ({ k, note, ...answerOf(lived, k, band), base: baseOf(R, k) }),
  );
  return {
    year,
    age,
    ganzhi: lived?.ganzhi ?? '',
    dxName: decade?.dxName ?? '',
    band: band.k,
    bandName: band.n,
    bandNote: BAND_NOTE[band.k],
    head,
    topics,
    hasAny: head.length > 0 || topics.some(({ quiet }) => !quiet),
  };
}
