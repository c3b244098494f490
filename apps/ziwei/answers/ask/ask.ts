/*
 * Turns a question into one answer object by running each stage in turn. match settles the topic,
 * and without one nothing else runs. The topic and the wording then choose a pool of formulas; its
 * hits feed the points, counts and sentences, while palaces and years are read from the chart
 * separately. The ranking and the procedure come from the options or, failing that, from the
 * registry, so neither module is imported here for its code.
 */
import { attempt } from '../../core/attempt.ts';
import { asksIncome } from '../../core/questions.ts';
import { lookup } from '../../core/registry.ts';
import type { Chart, Role } from '../../core/types.ts';
import type { TopicBasis } from '../../flights/zhuan/index.ts';
import type { Category, FormulaResult } from '../../formula/index.ts';
import type { ProcedureContext, ReadingProcedure, ZWLM } from '../lunming/index.ts';
import { type PalaceFact, palaceFact } from './facts.ts';
import { type Intent, intentOf, type KinFocus, kinFocus, match } from './match.ts';
import { type AnswerPoint, listed, pointsOf, poolOf } from './pool.ts';
import { asksLoan } from './question.ts';
import { type SelfHuaSummary, selfHua } from './self-hua.ts';
import { type RankingEngine, type TimingWindow, timing } from './timing.ts';
import type { AskTopic, TopicKey } from './topics.ts';
import { type AnswerStats, leadOf, loveSourceOf, statsOf, verdictOf } from './verdict.ts';

/** Answers a typed question from what the chart's formulas, palaces and years say about its topic. */

export interface AskAnswer {
  /**
   * Tells the two results apart: only after checking ok may a caller read the other fields.
   */
  ok: true;
  q: string;
  topic: TopicKey;
  label: string;
  intent: Intent;
  /** The relative that a question about family or children names. */
  kinWho: string;
  cats: readonly Category[];
  words: string[];
  lead: string;
  verdict: string;
  loveSrc: string;
  stats: AnswerStats;
  facts: PalaceFact[];
  basis: TopicBasis | null;
  good: AnswerPoint[];
  bad: AnswerPoint[];
  xiang: AnswerPoint[];
  /** How many points were left out. */
  more: { good: number; bad: number };
  timing: TimingWindow | null;
  selfHua: SelfHuaSummary | null;
  notes: string[];
  /**
   * The key is absent when no procedure module is given or registered.
   */
  procedure?: ReadingProcedure | null;
}

export interface NoAnswer {
  ok: false;
  q: string;
  reason: 'nomatch';
  hint: string;
}

export interface AskOptions {
  F?: RankingEngine | undefined;
  LM?: Pick<typeof ZWLM, 'procedure'> | undefined;
  ctx?: ProcedureContext | undefined;
}

/**
 * The few parts of a formula result that an answer reads, so a caller can pass a handmade one.
 */
type Evaluated = Pick<FormulaResult, 'anchor' | 'items' | 'liunianYear'> & {
  tally: Pick<FormulaResult['tally'], 'hit' | 'xiong'>;
};

const NO_TOPIC =
  '没认出问的是哪一类。可试：学业、感情、婚姻、事业、财运、健康、家庭、子女、出外、性格、是非、今年运势。';
const NOTE =
  '以下条文都是原文摘录；若上方有「推断」块，那是按四化落宫归纳的结论，两者分开标注。条数多少反映四化落了几条，不是吉凶打分。';

const MOST = { good: 5, bad: 5, xiang: 4 };

/**
 * Other topics ignore relatives: a love question that names the husband keeps the palaces of its
 * topic.
 */
const relativeIn = ({ k }: AskTopic, q: string): KinFocus | null =>
  k === '家庭' || k === '子女' ? kinFocus(q) : null;

/**
 * The first rule that applies wins: a relative, then income, then a loan, and last the topic's own
 * palaces. A question about a parent's income under the family topic thus goes to the parent's
 * palace.
 */
function rolesFor(topic: AskTopic, q: string): readonly Role[] {
  const kin = relativeIn(topic, q);
  if (kin) return kin.roles ?? [kin.role];
  // Income comes through an employer or clients; the money palace tells of investments.
  if (asksIncome(q)) return ['官', '奴'];
  // The bank, and what it takes as security.
  return asksLoan(q) ? ['奴', '田'] : topic.roles;
}

/**
 * Returns an object to spread into the answer, so a missing module adds no key at all.
 */
function procedureOf(chart: Chart, topic: TopicKey, facts: readonly PalaceFact[], opt: AskOptions) {
  const LM = opt.LM ?? lookup('ZWLM');
  if (!LM) return {};
  return { procedure: attempt(() => LM.procedure(chart, opt.ctx, { topic, facts })) };
}

export function ask(chart: Chart, R: Evaluated, q: string, opt: AskOptions = {}): AskAnswer | NoAnswer {
  const found = match(q);
  if (!found) return { ok: false, q, reason: 'nomatch', hint: NO_TOPIC };

  const { topic, words } = found;
  const pool = poolOf(chart, R, topic, q);
  const hits = pool.filter(({ hit }) => hit);
  const points = pointsOf(hits, topic, q);
  const [good, bad] = [listed(points, '吉', MOST.good), listed(points, '凶', MOST.bad)];
  // Counted from the hits, not from the listed points, so more covers both what the limit cut and
  // what was merged: 7 favourable hits with 5 listed leave 2.
  const stats = statsOf(pool, hits, R.tally);
  // A role whose palace the chart lacks drops out instead of leaving a gap.
  const facts = rolesFor(topic, q).flatMap((role) => palaceFact(chart, role) ?? []);
  const intent = intentOf(q);
  const years = timing(chart, R, opt.F ?? lookup('ZWFORM'), topic.theme);
  return {
    ok: true,
    q,
    topic: topic.k,
    label: asksIncome(q) ? '收入与进项' : topic.label,
    intent,
    kinWho: relativeIn(topic, q)?.who ?? '',
    cats: topic.cats,
    words,
    lead: leadOf(topic, hits, pool.length),
    verdict: topic.noItems ? '' : verdictOf(q, hits, intent === 'when' ? years : null),
    loveSrc: topic.k === '感情' ? loveSourceOf(hits) : '',
    stats,
    facts,
    basis: topic.z,
    good,
    bad,
    xiang: listed(points, '象', MOST.xiang),
    more: { good: stats.ji - good.length, bad: stats.xiong - bad.length },
    timing: years,
    selfHua: selfHua(chart),
    notes: [NOTE],
    ...procedureOf(chart, topic.k, facts, opt),
  };
}
