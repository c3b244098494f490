/** Answers a typed question from everything that the modules know of its matter. */

import { simplified } from '../../../../shared/simplified.ts';
import { ask } from '../../../answers/ask/ask.ts';
import type { AskAnswer } from '../../../answers/ask/index.ts';
import type { ProcedureContext } from '../../../answers/lunming/index.ts';
import type { ParentsNote } from '../../../answers/qin.ts';
import { attempt } from '../../../core/attempt.ts';
import { fitsMinors, forMinors, isMinor, isOfGrownUps, recordForMinors } from '../../../core/minors.ts';
import { asksOwnShop, pickKin } from '../../../core/questions.ts';
import type { Chart } from '../../../core/types.ts';
import { type FormulaResult, ZWFORM } from '../../../formula/index.ts';
import { forTopic } from '../../../topics/answer/for-topic.ts';
import type { TopicAnswer, TopicOptions } from '../../../topics/infer.ts';
import { firm } from '../../shared/firm.ts';
import { isGate, isTeenGuard } from './gate.ts';
import { isOfRelative, namesFamily } from './kin.ts';
import { baziNote, parentsOf } from './pillars.ts';
import { reportFor } from './reports/choice.ts';
import type { AskReport } from './reports/report.ts';
import { type Timing, timingsFor } from './timing.ts';

/** The chart and the time that a question is asked about. */
export interface Situation {
  chart: Chart;
  ctx: ProcedureContext & { year: number };
  formulas: FormulaResult;
  options: Omit<TopicOptions, 'q'>;
}

export interface Answer {
  ok: true;
  topic: string;
  label: string;
  /** What the formulas say; none for a question that is known only by the relative it names. */
  asked: AskAnswer | null;
  insight: TopicAnswer | null;
  parents: ParentsNote | null;
  report: AskReport | null;
  timings: Timing[];
  /** Says whose chart it is, where somebody else's matter is asked. */
  whose: string;
  sideNote: string;
}

export interface Unanswered {
  ok: false;
  hint: string;
}

const UNREADABLE = '这句没能解析，换个说法试试（例：感情怎么样、适合做什么工作）。';
/** For minors without an answer: it fits trouble between the parents, the body and a crush alike. */
const TALK = '心里有事或者身体不舒服，跟信得过的大人说说，也可以打青少年热线 12355。';
const LATER = `这样的事，等长大以后再问命盘。${TALK}`;
const WHOSE = '下面说的是这张盘的主人自己；想知道家里人的，要用他本人的生辰另排一张盘。';

const GROWN_UP_TOPICS: readonly string[] = ['感情', '子女'];

export function answerTo(typed: string, { chart, ctx, formulas, options }: Situation): Answer | Unanswered {
  const q = simplified(typed);
  const isYoung = isMinor(chart);
  const found = attempt(() => ask(chart, formulas, q, { F: ZWFORM, ctx }));
  const asked = found?.ok ? found : null;
  // A question without a topic may still name a relative with a matter of theirs.
  const topic = asked?.topic ?? attempt(() => pickKin(q))?.topic;
  if (!topic) {
    const hint = found && !found.ok ? found.hint : UNREADABLE;
    return { ok: false, hint: isYoung ? forMinors(hint) + TALK : hint };
  }

  const read = (about: string, question: string) =>
    attempt(() => forTopic(chart, formulas, ZWFORM, about, { ...options, q: question }));
  // The topic is that of partners. Who opens a shop without any is read like whoever starts a business.
  const isOwnShop = topic === '合伙' && asksOwnShop(q);
  const insight = read(topic, q) ?? (isOwnShop ? read('事业', '创业') : null);
  const isOthers = isOfRelative(q, insight);
  // A gate tells minors of their own age, which is no answer about the family; who may be pregnant must hear it.
  const isTold = isGate(insight) && (!namesFamily(q) || (isTeenGuard(insight) && !isOthers));
  if (isYoung && !isTold && (GROWN_UP_TOPICS.includes(topic) || isOfGrownUps(q)))
    return { ok: false, hint: LATER };

  const parents = topic === '家庭' ? parentsOf(chart) : null;
  const report = attempt(() => reportFor({ chart, q, topic, year: ctx.year }, insight, parents));
  const answer = firm<Answer>({
    ok: true,
    topic,
    label: asked?.label ?? '',
    asked,
    insight,
    parents,
    report,
    timings: timingsFor(topic, insight, asked?.timing ?? null),
    whose: isOthers ? WHOSE : '',
    sideNote: baziNote(chart, ctx.year),
  });
  return isYoung ? answerForMinors(answer) : answer;
}

function answerForMinors(answer: Answer): Answer {
  // A note that doesn't suit goes alone: its years stay.
  const timings = answer.timings.map((timing) => ({ ...timing, notes: timing.notes.filter(fitsMinors) }));
  const { asked, ...told } = recordForMinors({ ...answer, timings });
  // An explanation that lost a sentence explains nothing.
  const basis = asked?.basis?.why === answer.asked?.basis?.why ? asked?.basis : null;
  return {
    ...told,
    asked: asked && { ...asked, basis: basis ?? null },
    // What holds a minor back says itself what they may read.
    ...(isGate(answer.insight) && { insight: answer.insight, label: answer.label }),
  };
}
