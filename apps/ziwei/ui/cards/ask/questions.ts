/** What a question asks for beyond its topic. */

import { namedYear } from '../../../core/asked-year.ts';

/** Which work suits: answered with jobs, never with years. */
const CAREER_Q =
  /适合.{0,6}(?:什么|哪|啥)|[做干选入].{0,3}(?:什么|哪|啥).{0,6}(?:工作|行业|职业|行当)|什么(?:工作|职业|行业|行当).{0,6}(?:适合|合适|好)|职业方向/;

/** A business that is running already, and when it picks up. */
const BIZ_RE =
  /生意|经营|起色|客流|回本|营业额|淡季|旺季|压货|进货|茶叶|茶馆|茶铺|门店|店铺|铺子|店面|开店|店主|掌柜|翻台/;
const BIZ_WHEN_RE = /什么时候|哪年|哪一年|何时|哪几年|起色|旺季|这几年|几年|多久/;

export const asksForWork = (q: string): boolean => CAREER_Q.test(q);
export const asksWhenBusinessRuns = (q: string): boolean => BIZ_RE.test(q) && BIZ_WHEN_RE.test(q);
const YES_NO_Q =
  /[吗么](?=$|[？，,?!！。])|能不能|会不会|该不该|要不要|好不好|行不行|可不可以|适不适合|合不合适|值不值/;

/** What somebody is like whom the asker has yet to meet. */
export const asksWhatLike = (q: string): boolean => /未来|以后的|什么样|长[啥什]么?样/.test(q);
export const asksYesNo = (q: string): boolean => YES_NO_Q.test(q);
export const namesYear = (q: string): boolean => namedYear(q, 0) !== null;
