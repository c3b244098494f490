/** Which report goes with an answer, if any. */

import type { ParentsNote } from '../../../../answers/qin.ts';
import type { TopicAnswer } from '../../../../topics/infer.ts';
import { buildBizReport } from './business.ts';
import { buildChildReport } from './child.ts';
import { buildEduReport } from './education.ts';
import { buildHealthReport } from './health.ts';
import { buildNatureReport } from './nature.ts';
import type { AskReport } from './report.ts';
import { buildTopicReport } from './topic.ts';
import type { Asked } from './years.ts';

/** Which work suits: answered with jobs, never with years. */
const CAREER_Q =
  /适合.{0,6}(?:什么|哪|啥)|[做干选入].{0,3}(?:什么|哪|啥).{0,6}(?:工作|行业|职业|行当)|什么(?:工作|职业|行业|行当).{0,6}(?:适合|合适|好)|职业方向/;

/** A business that is running already, and when it picks up. */
const BIZ_RE =
  /生意|经营|起色|客流|回本|营业额|淡季|旺季|压货|进货|茶叶|茶馆|茶铺|门店|店铺|铺子|店面|开店|店主|掌柜|翻台/;
const BIZ_WHEN_RE = /什么时候|哪年|哪一年|何时|哪几年|起色|旺季|这几年|几年|多久/;

/** These answer by themselves. */
const COMPLETE: readonly string[] = ['shop', 'job', 'year', 'industry', 'flow'];
/** A report reads the asker's own chart, and says nothing of others. */
const OF_OTHERS: readonly string[] = ['kinTopic', 'familyTrade'];

export function reportFor(
  asked: Asked,
  insight: TopicAnswer | null,
  parents: ParentsNote | null,
): AskReport | null {
  const { chart, q, topic } = asked;
  if (CAREER_Q.test(q) || (insight && OF_OTHERS.includes(insight.kind))) return null;
  if (BIZ_RE.test(q) && BIZ_WHEN_RE.test(q)) return buildBizReport(asked);
  if (topic === '健康') return buildHealthReport(asked);
  if (topic === '性格') return buildNatureReport(chart);
  if (insight && 'ageGate' in insight) return null;
  if (topic === '子女' && insight?.kind === 'child') return buildChildReport(asked, insight);
  if (insight?.kind === 'edu') return buildEduReport(insight);
  return insight && COMPLETE.includes(insight.kind) ? null : buildTopicReport(asked, insight, parents);
}
