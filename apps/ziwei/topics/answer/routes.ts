/** Which reading answers a question. */

import { asksIncome, asksOfFaith, asksOfFeelings } from '../../core/asks.ts';
import { ageIn } from '../../core/layers.ts';
import { isMinor, isRetired } from '../../core/reader.ts';
import type { Chart } from '../../core/types.ts';
import type { FormulaResult, ZWFORM } from '../../formula/index.ts';
import type { Birthplace } from '../birthplace/region.ts';
import { child } from '../children/child.ts';
import { exam } from '../exam/exam.ts';
import { health } from '../health/health.ts';
import { FAMILY_BIZ_Q, namesRelative, pickKin } from '../kin/asked.ts';
import { familyTrade } from '../kin/family-trade.ts';
import { kin } from '../kin/kin.ts';
import { kinTopicNote } from '../kin/matters.ts';
import type { LawOptions } from '../law/frame.ts';
import { peach } from '../love/peach.ts';
import { marriage } from '../marriage/marriage.ts';
import { edu } from '../schooling/edu.ts';
import { baseYear } from '../shared/chart.ts';
import { isExamQ, LOVE_Q, PEACH_STRONG, YEAR_Q } from '../shared/questions.ts';
import { shop } from '../shop/shop.ts';
import { type CareerPick, careerPick, careerSay } from '../trades/career.ts';
import { industry, pickIndustry, type TradeFit } from '../trades/fit.ts';
import { wealth } from '../wealth/wealth.ts';
import { type JobReading, job } from '../work/job.ts';
import { flowYear } from '../year/flow.ts';
import { yearly } from '../year/yearly.ts';
import {
  asksDirection,
  asksMajor,
  asksOfColleagues,
  asksOfLove,
  asksOfOwnChild,
  asksOfParting,
  asksPregnancy,
  asksRelation,
  asksShop,
  asksToDecide,
  asksWedding,
  asksWhen,
} from './questions.ts';

export interface TopicOptions extends Birthplace, Pick<LawOptions, 'lyMonth' | 'lrDay' | 'lsHour'> {}

export interface Asked {
  chart: Chart;
  result: FormulaResult;
  engine: typeof ZWFORM;
  topic: string;
  q: string;
  options: TopicOptions;
}

const isOfMinor = ({ chart, result }: Asked): boolean => isMinor({ age: ageIn(chart, baseYear(result)) });

const asksOfFuture = (q: string): boolean =>
  asksWhen(q) || asksWedding(q) || PEACH_STRONG.test(q) || YEAR_Q.test(q);

/** How the two get on, where the question worries about them; who isn't named is the partner. */
function aboutCouple({ chart, result, engine, q, options }: Asked) {
  const who = /离婚|分居|前[夫妻]/.test(q) ? '配偶' : '对象';
  // 要不要离婚，孩子还小 asks about the partner.
  const ofTwo = q.replace(/孩子|小孩/g, '');
  return kin(chart, result, engine, { ...options, q: namesRelative(ofTwo) ? ofTwo : `${who}：${ofTwo}` });
}

/** A question about somebody else is theirs, whatever topic its words brought up and whoever asks. */
export function aboutOthers(asked: Asked) {
  const { chart, result, engine, topic, q, options } = asked;
  const relative = pickKin(q);
  if (FAMILY_BIZ_Q.test(q) && (!relative || relative.who === '父母')) return familyTrade(chart);
  if (relative) return kinTopicNote(chart, result, engine, relative.who, relative.topic, options);

  const isLoveOfMinor = (LOVE_Q.test(q) || asksOfFeelings(q)) && isOfMinor(asked);
  const isWorried = asksOfFaith(q) || (topic === '感情' && asksOfParting(q));
  // 我和他合不合适 names nobody.
  const isOfTwo = topic === '感情' && asksRelation(q) && !namesRelative(q);
  if ((isWorried || isOfTwo) && !isLoveOfMinor) return aboutCouple(asked);
  const isOfPeople = ['家庭', '感情', '子女'].includes(topic) || (topic === '事业' && asksOfColleagues(q));
  if (asksRelation(q) && isOfPeople && !isLoveOfMinor) return kin(chart, result, engine, options);
  const isOfSomebody =
    (topic === '子女' && asksOfOwnChild(q)) ||
    (['性格', '是非'].includes(topic) && namesRelative(q)) ||
    (topic === '感情' && namesRelative(q) && !isOfMinor(asked) && !asksOfFuture(q));
  return isOfSomebody ? kin(chart, result, engine, options) : null;
}

export interface DirectedJob extends JobReading {
  career?: CareerPick;
}

const AT_WORK_FROM = 20;

/** The jobs that suit come first, and what the palaces say of work follows as one sentence. */
function work({ chart, result, q }: Asked): DirectedJob {
  const age = ageIn(chart, baseYear(result));
  const found = job(chart);
  const reading =
    isRetired({ age }) && found.say ? { ...found, say: found.say.replace('工作上', '你做过的事里') } : found;
  const career = asksDirection(q) ? careerPick(chart) : null;
  if (!career) return reading;
  const seen = reading.head
    .replace(/^[^：，。]{1,12}这条线[：:]\s*/, '')
    .replace(/^([^：:]{1,10})[：:]/, '$1，');
  return {
    ...reading,
    head: `${career.head}\u3000看得出来：${seen}`,
    say: careerSay(career, age) + (age < AT_WORK_FROM ? '' : (reading.say ?? '')),
    detail: `${career.detail}\u3000${reading.detail}`,
    career,
  };
}

function money({ chart, result, engine, q }: Asked) {
  const reading = wealth(chart, result);
  const trade = pickIndustry(q);
  const fit: TradeFit | null = trade && industry(chart, result, engine, trade);
  if (!fit) return reading;
  const why = reading.detail.split('。')[0];
  return { ...fit, detail: `${fit.detail}\u3000${reading.head}（${why}。）` };
}

function love({ chart, result, engine, q, options }: Asked) {
  const isStrong = PEACH_STRONG.test(q);
  if (asksOfLove(q) || (isStrong && YEAR_Q.test(q))) {
    return peach(chart, result, engine, { ...options, label: isStrong ? '桃花' : '感情' });
  }
  const romance = asksWhen(q) && (isStrong || LOVE_Q.test(q)) && !asksWedding(q);
  return marriage(chart, result, engine, { ...options, romance });
}

/** Exams and love have readings of their own for a year, and minors no other reading of love. */
function hasOwnYear(asked: Asked): boolean {
  const { topic, q } = asked;
  if (topic === '感情') return PEACH_STRONG.test(q) || asksOfLove(q) || isOfMinor(asked);
  return topic === '学业' && isExamQ(q);
}

/** Whether to change jobs or buy a house is a matter of the year, named or not. */
const isToDecide = ({ topic, q }: Asked): boolean =>
  (topic === '事业' || topic === '财运') &&
  asksToDecide(q) &&
  !asksDirection(q) &&
  !asksShop(q) &&
  !pickIndustry(q);

function inOneYear(asked: Asked) {
  const { chart, result, engine, topic, q, options } = asked;
  if (!YEAR_Q.test(q) && !isToDecide(asked)) return null;
  const isIncome = (topic === '财运' || topic === '事业') && asksIncome(q) && !pickIndustry(q);
  if (isIncome) return yearly(chart, result, engine, '收入', options);
  return hasOwnYear(asked) ? null : yearly(chart, result, engine, topic, options);
}

/** The asker's own matters. */
export function aboutAsker(asked: Asked) {
  const { chart, result, engine, topic, q, options } = asked;
  if (topic === '流年') return flowYear(chart, result, engine, options);
  const ofYear = inOneYear(asked);
  if (ofYear) return ofYear;
  switch (topic) {
    case '学业':
      if (asksMajor(q)) return work(asked);
      return isExamQ(q) ? exam(chart, result, engine, options) : edu(chart, result);
    case '事业':
      if (asksIncome(q) && !pickIndustry(q)) return wealth(chart, result);
      return asksShop(q) ? shop(chart, result) : work(asked);
    case '合伙':
      // A shop of one's own is no partnership.
      return asksShop(q) && !/合伙|合股|合开|一起/.test(q) ? shop(chart, result) : null;
    case '感情':
      return asksPregnancy(q) && !asksWedding(q) ? child(chart, result) : love(asked);
    case '财运':
      return money(asked);
    case '健康':
      return health(chart, result);
    case '子女':
      return child(chart, result);
    case '家庭':
      return kin(chart, result, engine, options);
    case '出外':
    case '是非':
      return yearly(chart, result, engine, topic, options);
    default:
      return null;
  }
}
