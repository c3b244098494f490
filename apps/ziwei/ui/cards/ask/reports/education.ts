import type { TopicAnswer } from '../../../../topics/infer.ts';
import type { AskReport } from './report.ts';

/** What follows the craft's own words: 天魁在命宫，老师和名次都拉一把. */
function plainReason(opening: string, reason = ''): string[] {
  const [, ...told] = reason.split('，');
  return told.length > 0 && !/宫|命/.test(told.join()) ? [`${opening}：${told.join('，')}`] : [];
}

/** How far somebody studies, with what lifts it and what holds it down. */
export function buildEduReport(insight: TopicAnswer): AskReport | null {
  if (insight.kind !== 'edu' || 'ageGate' in insight) return null;
  const { low, high, note } = insight.span;
  const level = low === high ? low : `${low}到${high}`;
  const lines = insight.lines.filter(({ t }) => !t.includes('不在'));
  const lifts = lines.find(({ w }) => w > 0);
  const lowers = lines.find(({ w }) => w < 0);
  const reasons = [lifts && `往上抬的一条是：${lifts.t}`, lowers && `往下拉的一条是：${lowers.t}`].filter(
    Boolean,
  );
  const basis = `依据：${lines
    .slice(0, 2)
    .map(({ t }) => t)
    .join('；')}`;
  const parts = [
    `学历大概是：${level}`,
    note.replace(/。$/, ''),
    ...(reasons.length > 0 ? reasons : [basis]),
  ];
  const plain = [
    `学历大概在${level}`,
    note.replace(/。$/, ''),
    ...plainReason('帮你的是', lifts?.t),
    ...plainReason('要留心的是', lowers?.t),
  ];
  const told = (sentences: readonly (string | undefined)[]) => `${sentences.filter(Boolean).join('。')}。`;
  return { kind: 'edu', head: told(parts), plain: told(plain), when: '', years: [] };
}
