import { ZWASK } from '../../../../answers/ask/index.ts';
import { entryOf } from '../../../../core/table.ts';
import type { TopicAnswer } from '../../../../topics/infer.ts';
import type { AskBazi } from '../pillars.ts';
import { type AskReport, listsOf } from './report.ts';
import { INCOME_WORDS, TOPIC_WORDS, type TopicWords } from './topic-words.ts';
import { type Asked, askScopeLabel, inOrder, standOut, topicYearScore, yearList, yearsAnd } from './years.ts';

type Years = Record<'good' | 'tight', number[]>;

/** A reading that found years of its own has the say, so that one answer names one set of years. */
function yearsFor(asked: Asked, words: TopicWords, insight: TopicAnswer | null): Years {
  if (insight && 'top' in insight && (insight.kind === 'marry' || insight.kind === 'wealth')) {
    return { good: inOrder(insight.top), tight: inOrder(insight.low) };
  }
  const { good, tight } = standOut(asked, (year) => topicYearScore(asked.chart, year, words.palaces), {
    good: { score: 1, most: 3 },
    tight: { score: -1, most: 2 },
  });
  return { good: words.good ? good : [], tight };
}

/** The parent that the question names, else how one gets on with both. */
function parentsText(q: string, parents: AskBazi['parents']): string {
  if (!parents) return '';
  const who = ZWASK.kinFocus(q)?.who;
  if (who === '母亲') return parents.mother;
  if (who === '父亲') return parents.father;
  return who ? '' : `与父母相处：${parents.bond}`;
}

function goodText(asked: Asked, { good }: Years, words: TopicWords, insight: TopicAnswer | null): string {
  if (insight?.kind === 'marry' && good.length > 0) {
    const line = insight.romance ? '恋爱这条线，动静最明显的是' : '这条线动静最明显的是';
    return `${line} ${yearList(good)} 年。`;
  }
  if (!words.good) return '';
  return good.length > 0
    ? `${words.good} ${yearsAnd(good)} 年。`
    : `${askScopeLabel(asked)}${words.name}上没有禄权科落进来，按平时的节奏走。`;
}

/** Whether money stays, by the transformations that leave their own palace. */
function leakText({ chart, topic }: Asked): string {
  const summary = topic === '财运' || topic === '事业' ? ZWASK.selfHua(chart) : null;
  if (!summary?.count) return '';
  const isWide = summary.rows.filter(({ type }) => type === '忌').length >= 2;
  const ending = isWide ? '，两个忌出的口子同时漏。' : '，余钱得靠不动产锁住。';
  return `本盘离心自化 ${summary.count} 处，钱多是过手${ending}`;
}

/** The years of a life in which a matter moves; `isIncome` for wages rather than savings. */
export function buildTopicReport(
  asked: Asked,
  isIncome: boolean,
  parents: AskBazi['parents'],
  insight: TopicAnswer | null,
): AskReport | null {
  // Past the age for weddings nothing more is told of years.
  if (insight?.kind === 'marry' && insight.top.length === 0) return null;
  const words = isIncome ? INCOME_WORDS : entryOf(TOPIC_WORDS, asked.topic);
  if (!words) return null;
  const ofParents = parentsText(asked.q, parents);
  if (insight?.kind === 'kin' && !asked.asksWhen) {
    return ofParents ? { kind: 'topic', head: ofParents, plain: '', when: '', years: [] } : null;
  }
  const years = yearsFor(asked, words, insight);
  const tightYears = years.tight.length > 0 ? `${words.tight} ${yearList(years.tight)} 年，多留一手。` : '';
  const sentences = ofParents + goodText(asked, years, words, insight) + tightYears + leakText(asked);
  const opening = insight?.kind === 'marry' ? `${insight.romance ? '缘分' : '婚事'}最有动静的是` : words.good;
  const movesAt = years.good.length > 0 ? `${opening} ${yearsAnd(years.good)} 年。` : '';
  const [good, tight] = words.titles;
  return {
    kind: 'topic',
    head: sentences || `${askScopeLabel(asked)}${words.name}上没有明显的四化引动。`,
    plain:
      years.good.length + years.tight.length > 0 ? '' : `往后几年${words.name}上没有大动静，照平时的步子走。`,
    when: movesAt,
    years: listsOf(
      { title: good, tone: 'good', years: years.good },
      { title: tight, tone: 'bad', years: years.tight },
    ),
  };
}
