/** Which reading answers a question. */

import {
  asksDirection,
  asksIncome,
  asksOfColleagues,
  asksOfLove,
  asksRelation,
  asksShop,
  asksWhenLove,
  FAMILY_BIZ_Q,
  isExamQ,
  PEACH_STRONG,
  pickKin,
  YEAR_Q,
} from '../../core/questions.ts';
import type { Chart } from '../../core/types.ts';
import type { FormulaResult, ZWFORM } from '../../formula/index.ts';
import type { Birthplace } from '../birthplace/region.ts';
import { child } from '../children/child.ts';
import { exam } from '../exam/exam.ts';
import { health } from '../health/health.ts';
import { familyTrade } from '../kin/family-trade.ts';
import { kin } from '../kin/kin.ts';
import { kinTopicNote } from '../kin/matters.ts';
import type { LawOptions } from '../law/frame.ts';
import { peach } from '../love/peach.ts';
import { marriage } from '../marriage/marriage.ts';
import { edu } from '../schooling/edu.ts';
import { shop } from '../shop/shop.ts';
import { type CareerPick, careerPick } from '../trades/career.ts';
import { industry, pickIndustry } from '../trades/fit.ts';
import { wealth } from '../wealth/wealth.ts';
import { type JobReading, job } from '../work/job.ts';
import { flowYear } from '../year/flow.ts';
import { yearly } from '../year/yearly.ts';

export interface TopicOptions extends Birthplace, Pick<LawOptions, 'lyMonth' | 'lrDay' | 'lsHour'> {}

/**
 * Everything a route may need, passed on whole so that each takes only its own share.
 */
export interface Asked {
  chart: Chart;
  result: FormulaResult;
  engine: typeof ZWFORM;
  topic: string;
  q: string;
  options: TopicOptions;
}

/** A question about somebody else's matter is theirs, whatever topic its words brought up and whoever asks. */
export function aboutFamily({ chart, result, q, options }: Asked) {
  // Once a relative is recognised, the note on them is the answer, even if it is null; the family
  // business is not tried after that.
  const relative = pickKin(q);
  if (relative) return kinTopicNote(chart, result, relative.who, relative.topic, options);
  return FAMILY_BIZ_Q.test(q) ? familyTrade(chart) : null;
}

function income({ chart, result, topic, q, options }: Asked) {
  // Income is a matter of 财运 and 事业 only. A question that names an industry is left to the later
  // routes, where money weighs that trade itself.
  if ((topic !== '财运' && topic !== '事业') || !asksIncome(q) || pickIndustry(q)) return null;
  return YEAR_Q.test(q) ? yearly(chart, result, '收入', options) : wealth(chart);
}

/**
 * Under 事业 the question must also mention colleagues or superiors; the other three topics are
 * about people anyway.
 */
const isOfPeople = (topic: string, q: string): boolean =>
  ['家庭', '感情', '子女'].includes(topic) || (topic === '事业' && asksOfColleagues(q));

/** Exams and love have readings of their own for a year. */
const hasOwnYear = (topic: string, q: string): boolean =>
  (topic === '学业' && isExamQ(q)) || (topic === '感情' && (PEACH_STRONG.test(q) || asksOfLove(q)));

export interface DirectedJob extends JobReading {
  career?: CareerPick;
}

/** The jobs that suit come first, and what the palaces say of work follows as one sentence. */
function work({ chart, q }: Asked): DirectedJob {
  const reading = job(chart);
  const career = asksDirection(q) ? careerPick(chart) : null;
  if (!career) return reading;
  // Trims the head so that it can stand inside another sentence. The first step drops a label, the
  // second turns an early colon into a comma: 事业这条线：稳：宜守 becomes 稳，宜守.
  const seen = reading.head
    .replace(/^[^：:，。]{1,12}这条线[：:]\s*/, '')
    .replace(/^([^：:]{1,10})[：:]/, '$1，');
  // The reading is spread first, so its other fields survive while head and detail are replaced by
  // the joined texts.
  return {
    ...reading,
    head: `${career.head}\u3000看得出来：${seen}`,
    detail: `${career.detail}\u3000${reading.detail}`,
    career,
  };
}

function money({ chart, q }: Asked) {
  const reading = wealth(chart);
  const trade = pickIndustry(q);
  // Without a named trade, or without a finding on it, the plain wealth reading is the answer.
  const fit = trade && industry(chart, trade);
  if (!fit) return reading;
  // Only the first sentence of the detail. The split takes away its full stop, which is why the
  // next line writes one again.
  const why = reading.detail.split('。')[0];
  return { ...fit, detail: `${fit.detail}\u3000${reading.head}（${why}。）` };
}

function love({ chart, result, engine, q, options }: Asked) {
  const isStrong = PEACH_STRONG.test(q);
  // The order counts: a strong word together with a year comes first and sets no label. Without a
  // year, a question on how love goes gets a label of 桃花 or 感情. What is left goes to marriage.
  if (isStrong && YEAR_Q.test(q)) return peach(chart, result, engine, options);
  if (asksOfLove(q)) {
    return peach(chart, result, engine, { ...options, label: isStrong ? '桃花' : '感情' });
  }
  return marriage(chart, result, engine, { ...options, romance: asksWhenLove(q) });
}

/** The asker's own matters, and how they get on with others. */
export function aboutAsker(asked: Asked) {
  const { chart, result, topic, q, options } = asked;
  // Tried before the general year route, so that a question on a year's income is read as 收入 and
  // not under its broader topic.
  const ofIncome = income(asked);
  if (ofIncome) return ofIncome;
  // Comes before the year check: naming a year does not turn a question about getting on with
  // people into a yearly one.
  if (asksRelation(q) && isOfPeople(topic, q)) return kin(chart, result, options);
  if (topic === '流年') return flowYear(chart, result, options);
  // A null from yearly is no answer, and the topic's own reading below takes over.
  const ofYear = YEAR_Q.test(q) && !hasOwnYear(topic, q) ? yearly(chart, result, topic, options) : null;
  if (ofYear) return ofYear;
  switch (topic) {
    case '学业':
      return isExamQ(q) ? exam(chart, result, options) : edu(chart, result);
    case '事业':
      return asksShop(q) ? shop(chart, result) : work(asked);
    case '感情':
      return love(asked);
    case '财运':
      return money(asked);
    case '健康':
      return health(chart, result);
    case '子女':
      return child(chart, result);
    case '家庭':
      return kin(chart, result, options);
    case '出外':
    case '是非':
      // These two topics have no reading apart from the year, so they come here even when the
      // question names none.
      return yearly(chart, result, topic, options);
    default:
      // A topic without a route ends in null, which answerTo hands on without add-ons.
      return null;
  }
}
