/*
 * Condenses a schooling reading into a headline without years: the span of levels, any note, then
 * the reasons.
 */
import type { TopicAnswer } from '../../../../topics/infer.ts';
import type { AskReport } from './report.ts';

type Schooling = Exclude<Extract<TopicAnswer, { kind: 'edu' }>, { ageGate: true }>;

/** How far somebody studies, with what lifts it and what holds it down. */
export function buildEduReport({ span: { low, high, note }, lines }: Schooling): AskReport {
  // Lines containing 不在 serve neither as reasons nor as basis.
  const told = lines.filter(({ t }) => !t.includes('不在'));
  const lift = told.find(({ w }) => w > 0);
  const drag = told.find(({ w }) => w < 0);
  const reasons = [lift && `往上抬的一条是：${lift.t}`, drag && `往下拉的一条是：${drag.t}`].filter(Boolean);
  const first = told.slice(0, 2).map(({ t }) => t);
  const basis = first.length > 0 ? [`依据：${first.join('；')}`] : [];
  // The basis stands in only when no line weighs above or below zero. A note loses its final 。
  // because the join puts one back.
  const sentences = [
    `学历大概是：${low === high ? low : `${low}到${high}`}`,
    ...(note ? [note.replace(/。$/, '')] : []),
    ...(reasons.length > 0 ? reasons : basis),
  ];
  return { kind: 'edu', head: `${sentences.join('。')}。`, years: [] };
}
