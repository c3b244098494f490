/** Answers a typed question from everything that the modules know of its matter. */

import { simplified } from '../../../../shared/simplified.ts';
import { type AskAnswer, ZWASK } from '../../../answers/ask/index.ts';
import { isMinor, readerOf } from '../../../core/reader.ts';
import { meantBy } from '../../../core/slips.ts';
import type { Chart } from '../../../core/types.ts';
import { type FormulaResult, ZWFORM } from '../../../formula/index.ts';
import { type TopicAnswer, type TopicOptions, ZWINF } from '../../../topics/infer.ts';
import type { XianContext } from '../../state.ts';
import { attempt } from '../shared/attempt.ts';
import { type AskBazi, baziNote, buildAskBazi } from './pillars.ts';
import { reportFor } from './reports/choice.ts';
import type { AskReport } from './reports/report.ts';
import { firstWordOn, unseenIn } from './worries.ts';

/** The chart and the time that a question is asked about. */
export interface Situation {
  chart: Chart;
  ctx: XianContext;
  formulas: FormulaResult;
  options: Omit<TopicOptions, 'q'>;
}

export interface Answer {
  ok: true;
  q: string;
  topic: string;
  label: string;
  /** What the formulas say; none for a question that is known only by the relative it names. */
  asked: AskAnswer | null;
  insight: TopicAnswer | null;
  bazi: AskBazi | null;
  report: AskReport | null;
  sideNote: string;
  /** A word to whoever worries; the chart follows. */
  firstWord: string;
  /** Whoever the chart belongs to still goes to school. */
  isChild: boolean;
  /** To the other half of 工作和感情怎么样. */
  also: Answer | null;
}

export interface Unanswered {
  ok: false;
  hint: string;
  /** The hint is the answer, and no advice on how to ask. */
  isTold?: true;
}

const UNREADABLE = '这句没能解析，换个说法试试（例：感情怎么样、适合做什么工作）。';
const UNKNOWN = '没认出问的是哪一类。';

/** A child between parents who quarrel has been told what matters. */
const isComforted = (insight: TopicAnswer): boolean => insight.kind === 'kin' && insight.isComfort;

const labelOf = (topic: string): string => ZWASK.TOPICS.find(({ k }) => k === topic)?.label ?? topic;

/** A question without a topic may still name a relative with a matter of theirs, or a trade. */
function topicOf(q: string, answer: AskAnswer | null): Pick<Answer, 'topic' | 'label'> | null {
  if (answer) return answer;
  const topic = attempt(() => ZWINF.pickKin(q))?.topic;
  if (topic) return { topic, label: labelOf(topic) };
  const trade = ZWINF.pickIndustry(q);
  return trade ? { topic: '财运', label: `做${trade}` } : null;
}

/** Somebody else's matter goes under its own name: 老公的身体 is no question of love. */
function labelFor(label: string, insight: TopicAnswer | null): string {
  if (insight?.kind === 'kinTopic') return labelOf(insight.topic);
  if (insight?.kind === 'industry') return `做${insight.name}`;
  return insight?.kind === 'kin' && label === labelOf('是非') ? labelOf('家庭') : label;
}

const A_CHILD = /(?<![有生要])我?(?:家|的)?(?:孩子|宝宝|小孩|儿子|女儿|娃)/g;

/** 和孩子关系怎么样, asked by a parent. */
const WITH_CHILD = /([和跟与])(?:孩子|宝宝|儿子|女儿|娃)(?=的?关系|处)/;

/** Whoever asks of 孩子 over a child's chart means the one whose chart it is. */
const fromChild = (words: string): string => words.replace(WITH_CHILD, '$1父母').replace(A_CHILD, '我');

const namesSomebody = (words: string): boolean => ZWASK.kinFocus(words) !== null;

/** 那明年呢, 那我妈呢: the matter is the one that was asked about before. */
function following(q: string, before: Answer | null): string {
  const isOpen = !ZWASK.match(q) || (namesSomebody(q) && !ZWINF.pickKin(q));
  if (!before?.asked || !isOpen || !/^(?:那|然后|还有)|呢[？?]?$/.test(q)) return q;
  return q + before.asked.words.filter((word) => !namesSomebody(`我${word}`)).join('');
}

const MATTER = '工作|事业|感情|姻缘|桃花|财运|财|健康|身体|学业|考试';
const TWO = new RegExp(`(${MATTER})(?:、|和|跟|与|还有)(${MATTER})`);

function answerOne(
  question: string,
  { chart, ctx, formulas, options }: Situation,
  before: Answer | null = null,
): Answer | Unanswered {
  const words = meantBy(question);
  const reader = readerOf(chart, ctx.year);
  const isChild = isMinor(reader);
  const q = following(isChild ? fromChild(words) : words, before);
  const found = attempt(() => ZWASK.ask(chart, formulas, q, { F: ZWFORM, ctx }));
  if (found && !found.ok && false) return { ok: false, hint: found.hint };
  const unseen = unseenIn(words, reader);
  if (unseen) return { ok: false, hint: unseen, isTold: true };
  const asked = found?.ok ? found : null;
  const known = topicOf(q, asked);
  const firstWord = firstWordOn(words);
  if (!known && firstWord) return { ok: false, hint: firstWord, isTold: true };
  if (!known) return { ok: false, hint: found ? (found.ok ? '' : found.hint) || UNKNOWN : UNREADABLE };

  const { topic, label } = known;
  const intent = asked?.intent ?? 'how';
  const insight =
    attempt(() => ZWINF.forTopic(chart, formulas, ZWFORM, topic, intent, { ...options, q })) ?? null;
  const bazi = buildAskBazi(chart, ctx.year, topic);
  const scope = { chart, q, topic, year: ctx.year, asksWhen: intent === 'when' };
  const report = attempt(() => reportFor(scope, { label, insight, bazi }));
  return {
    ok: true,
    q,
    topic,
    label: labelFor(label, insight),
    asked,
    insight,
    bazi,
    report,
    sideNote: baziNote(chart, ctx.year),
    isChild,
    also: null,
    // Whoever may be in danger has been told what matters already.
    firstWord: insight && ('teenGuard' in insight || isComforted(insight)) ? '' : firstWord,
  };
}

/** The parts of an answer once, so that the first real one finds them ready. */
export function* answersAhead({ chart, ctx, formulas, options }: Situation): Generator<void> {
  yield void buildAskBazi(chart, ctx.year, '事业');
  for (const [topic, q] of [
    ['事业', '工作怎么样'],
    ['感情', '什么时候结婚'],
  ] as const) {
    yield void attempt(() => ZWASK.ask(chart, formulas, q, { F: ZWFORM, ctx }));
    yield void attempt(() => ZWINF.forTopic(chart, formulas, ZWFORM, topic, 'how', { ...options, q }));
  }
}

/** 工作和感情怎么样 asks two things, and the first has the fuller answer. */
export function answerTo(
  question: string,
  situation: Situation,
  before: Answer | null = null,
): Answer | Unanswered {
  const words = simplified(question);
  const [first, second] = ['$1', '$2'].map((half) => words.replace(TWO, half));
  const answer = answerOne(first ?? words, situation, before);
  if (!answer.ok || !second || first === second) return answer;
  const also = answerOne(second, situation);
  return { ...answer, also: also.ok ? also : null };
}
