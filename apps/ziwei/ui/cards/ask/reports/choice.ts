/** Which report goes with an answer, if any. */

import { isMinor, readerOf } from '../../../../core/reader.ts';
import type { TopicAnswer } from '../../../../topics/infer.ts';
import { isGate, isOfOthers, isOfParents } from '../insights.ts';
import type { AskBazi } from '../pillars.ts';
import { asksForWork, asksWhenBusinessRuns, namesYear } from '../questions.ts';
import { buildBizReport } from './business.ts';
import { buildChildReport } from './child.ts';
import { buildEduReport } from './education.ts';
import { buildHealthReport } from './health.ts';
import { buildNatureReport } from './nature.ts';
import type { AskReport } from './report.ts';
import { buildTopicReport } from './topic.ts';
import type { Asked } from './years.ts';

/** These answer by themselves, unless a time is asked for that they don't tell. */
const WITHOUT_YEARS: readonly string[] = ['job', 'year', 'exam'];
const COMPLETE: readonly string[] = ['shop', 'industry', 'flow'];

interface Found {
  label: string;
  insight: TopicAnswer | null;
  bazi: AskBazi | null;
}

export function reportFor(asked: Asked, { label, insight, bazi }: Found): AskReport | null {
  const { chart, q, topic, asksWhen } = asked;
  const isPupil = isMinor(readerOf(chart, asked.year));
  if ((asksForWork(q) && topic !== '性格') || isOfOthers(insight)) return null;
  if (asksWhenBusinessRuns(q)) return buildBizReport(asked);
  if (isGate(insight)) return null;
  // Whoever goes to school has no years of gain and loss.
  if (topic === '财运' && isPupil) return null;
  if (topic === '性格') return buildNatureReport(chart);
  if (insight) {
    if (COMPLETE.includes(insight.kind)) return null;
    if (insight.kind === 'kin' && topic !== '感情' && !isOfParents(insight)) return null;
    if (topic === '感情' && isPupil) return null;
    // The reading of a year already answers for that year.
    if (namesYear(q) || (WITHOUT_YEARS.includes(insight.kind) && !asksWhen)) return null;
  }
  if (topic === '健康') return buildHealthReport(asked, insight);
  if (insight?.kind === 'child') return insight.top.length > 0 ? buildChildReport(asked, insight) : null;
  if (insight?.kind === 'edu') return buildEduReport(insight);
  return buildTopicReport(asked, label === '收入与进项', bazi?.parents ?? null, insight);
}
