/** The sixteen topics of one year. */
import type { Chart } from '../../core/types.ts';
import type { BaziChart } from '../bazi-fusion/index.ts';
import { analyze as analyzeYear } from '../liunian/analyze.ts';
import type { BaziYearVerdict, EventReader } from '../liunian/index.ts';
import { safeEvents } from '../liunian/safe-events.ts';
import { type Evidence, ruleEvidence, signalEvidence, toneEvidence, yearEvidence } from './evidence.ts';
import { type LayerChoice, layersOf, type PlainLayer } from './layers.ts';
import { zwSignal } from './signal.ts';
import { type BzTone, bzTone } from './tone.ts';
import { suits, TOPICS, type Topic, type TopicKey, YEAR_THEMES } from './topics.ts';
import { MOVES, type Verdict, verdictFused } from './verdict.ts';

/**
 * When fused is true, variant follows the year's tone while tone still holds the topic's own, so
 * the two can differ: tone 'weak' in a 'good' year gives variant 'strong'.
 */
export interface PlainCard {
  k: TopicKey;
  plain: string;
  title: string;
  reason: string;
  variant: Verdict['variant'];
  score: number;
  tone: BzTone['tone'];
  /** The four-pillar year decided the wording. */
  fused: boolean;
  /**
   * The year's texts for the topic, joined; present whether or not the card is fused, and empty if
   * none of its themes has one.
   */
  liuEvent: string;
  evidence: Evidence;
}

export type PlainOptions = LayerChoice & { gender?: string };

const CORE: readonly TopicKey[] = ['财运', '事业', '感情', '健康'];

const layerOf = (layers: readonly PlainLayer[], kind: PlainLayer['kind']) =>
  layers.find((layer) => layer.kind === kind) ?? null;

function yearSummary(year: BaziYearVerdict) {
  const { ganzhi, tone, verdict, ganGod, zhiGod, hasRule, ruleId } = year;
  return {
    ganzhi,
    tone,
    verdict,
    ganGod,
    zhiGod,
    hasRule,
    ruleId,
    fired: year.fired.map(({ name }) => name),
    caveats: year.evidence.caveats,
  };
}

/**
 * Puts each card in exactly one of four groups: focus and rest share those that move, core and
 * flat the quiet ones. Scores 3, -4, 2 and 1.5 give a focus of -4, 3, 2 and leave 1.5 in rest.
 */
function groupsOf(cards: readonly PlainCard[]) {
  const active = cards.filter(({ variant }) => variant !== 'flat');
  const quiet = cards.filter(({ variant }) => variant === 'flat');
  // Ranked by size whatever the sign, so a strong warning can lead. The sort is stable and works
  // on a copy: equal scores keep the order of the topics.
  const focus = active
    .filter(({ score }) => Math.abs(score) >= MOVES)
    .toSorted((a, b) => Math.abs(b.score) - Math.abs(a.score))
    .slice(0, 3);
  // rest is found by object identity, which holds because filtering and sorting pass on the same
  // card objects.
  return {
    focus,
    rest: active.filter((card) => !focus.includes(card)),
    core: quiet.filter(({ k }) => CORE.includes(k)),
    flat: quiet.filter(({ k }) => !CORE.includes(k)),
  };
}

const wordsOf = (cards: readonly PlainCard[]) => cards.map(({ plain }) => plain);

export function plainAll(chart: Chart, b: BaziChart, options: PlainOptions = {}) {
  const { gender = '' } = options;
  const age = options.age ?? null;
  const year = options.year ?? null;
  const reader: EventReader = { age, gender };
  const layers = layersOf(chart, options);
  const main = layers.at(-1) ?? null;
  // Analysed once and shared by all the cards; without a chosen year it is null, and no card can
  // then be fused.
  const liu = year === null ? null : analyzeYear(b, year, age);
  const events = safeEvents(liu?.events, reader);

  // The signal reads all the layers, the tone only the main one, and the verdict needs both. With
  // a score of 2 and a usable sentence the year's tone picks the variant; with -2 it stays 'block'
  // whatever the year says.
  const cardOf = (topic: Topic): PlainCard => {
    const { k, plain } = topic;
    const signal = zwSignal(chart, layers, topic);
    const tone = bzTone(b, topic, main);
    const verdict = verdictFused(topic, signal, tone, liu, reader);
    // Missing and empty texts become empty lists, which flatMap drops, so no stray separator is
    // left in the joined text.
    const liuEvent = YEAR_THEMES[k].flatMap((theme) => events[theme] || []).join('；');
    return {
      k,
      plain,
      title: verdict.copy.t,
      reason: verdict.copy.r,
      variant: verdict.variant,
      score: signal.score,
      tone: tone.tone,
      fused: 'fused' in verdict,
      liuEvent,
      evidence: {
        zw: signalEvidence(main, signal),
        bz: toneEvidence(b, topic, main, tone),
        liu: yearEvidence(b, liu, liuEvent),
        rule: ruleEvidence(k, signal, verdict),
      },
    };
  };

  // Topics that do not suit the age go before any reading, so they reach neither the groups nor
  // the headline.
  const cards = TOPICS.filter((topic) => suits(topic, age)).map(cardOf);
  const groups = groupsOf(cards);
  return {
    meta: {
      year,
      month: options.month ?? null,
      age,
      layers,
      main,
      daxian: layerOf(layers, 'dx'),
      liunian: layerOf(layers, 'ln'),
      liuyue: layerOf(layers, 'yue'),
      liu: liu && yearSummary(liu),
      headline: {
        good: wordsOf(groups.focus.filter(({ variant }) => variant !== 'block')),
        watch: wordsOf(groups.focus.filter(({ variant }) => variant === 'block')),
      },
    },
    cards,
    ...groups,
    flatNames: wordsOf(groups.flat),
  };
}

export type PlainVerdict = ReturnType<typeof plainAll>;
