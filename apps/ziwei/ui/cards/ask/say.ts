/** What an answer says in words, the most direct sentence first. */

import type { Chart } from '../../../core/types.ts';
import type { TopicAnswer } from '../../../topics/infer.ts';
import type { Answer } from './answer.ts';
import { isGate } from './insights.ts';
import { asksWhatLike, asksYesNo, namesYear } from './questions.ts';
import { yesOrNo } from './yes-no.ts';

const NONE_AHEAD = '往后几年没有哪一年特别突出，准备好了就是时候。';
const NOTHING_SEEN = '这件事盘上没有特别的动静，照自己的步子来就好。';

const OF_THE_CHART = /（[^）]*宫[^）]*）/g;

/** What a body or a temper is like is no matter of luck. */
const NOT_YES_OR_NO: readonly string[] = ['健康', '性格'];

/** Matters on which the four pillars say what to do in these ten years. */
const TO_DECIDE: readonly string[] = ['事业', '合伙', '财运'];

/** Years, or nothing, to whoever asks for a time. */
function whenSay({ q, asked, insight, report }: Answer): string {
  // 三十岁前能结婚吗
  const asksWhen = asked?.intent === 'when' || (insight?.kind === 'marry' && asksYesNo(q));
  if (!asksWhen || !report || ['health', 'nature'].includes(report.kind)) return '';
  return report.when || NONE_AHEAD;
}

/** What the pillars say of these ten years, where nothing else decides. */
function decadeSay({ q, topic, insight, bazi }: Answer): string {
  const isOpen = !insight || (['job', 'wealth'].includes(insight.kind) && asksYesNo(q));
  return isOpen && TO_DECIDE.includes(topic) && !namesYear(q) && bazi?.dx
    ? bazi.dx.title + bazi.dx.reason
    : '';
}

/** 老公多半是随和、不爱争的人：… */
const likeOnly = (say: string): string[] => say.split('\n').filter((line) => line.includes('多半是'));

type Told = Exclude<TopicAnswer, { ageGate: true }>;

/** What the chart adds to a worry that has been answered, and to whoever wants to know only what somebody is like. */
function besideWorry(chart: Chart, answer: Answer, insight: Told): string[] | null {
  const { q, topic, firstWord } = answer;
  if (insight.kind === 'kin' && (firstWord || asksWhatLike(q))) {
    const like = likeOnly(insight.say ?? '');
    return like.length > 0 ? like : null;
  }
  if (firstWord && insight.kind === 'edu') return [];
  if (!firstWord || topic !== '子女') return null;
  // Who hopes for a child has no use for what becomes of one.
  if (insight.kind === 'year') return [yesOrNo(chart, answer, insight.leaning)];
  return insight.kind === 'child' ? [] : null;
}

export function sayOf(chart: Chart, answer: Answer): string[] {
  const { topic, insight, report, firstWord, isChild } = answer;
  // A pupil's dream job needs no forecast of transfers.
  if (firstWord && isChild && topic === '事业') return [];
  if (isGate(insight)) {
    if (firstWord) return [];
    return insight.say ? [insight.say] : [insight.head, insight.detail.replace(OF_THE_CHART, '')];
  }
  const beside = insight && besideWorry(chart, answer, insight);
  if (beside) return beside;
  const opening =
    insight?.kind === 'year' && !NOT_YES_OR_NO.includes(topic) && !firstWord
      ? yesOrNo(chart, answer, insight.leaning)
      : '';
  // A reading without plain words of its own speaks to everybody already, or is told by its report.
  const say = insight?.say ?? (report ? '' : (insight?.head ?? ''));
  // That nothing moves is said once.
  const told = opening + (opening ? say.replace(/^[^。]*没有新的动静[^。]*。/, '') : say);
  const said = [decadeSay(answer), whenSay(answer), told, report?.plain ?? ''];
  // What to look after comes before what wears one out.
  const ordered = report?.kind === 'health' ? said.toReversed() : said;
  const sentences = ordered.filter(Boolean);
  return sentences.length > 0 || firstWord ? sentences : [NOTHING_SEEN];
}
