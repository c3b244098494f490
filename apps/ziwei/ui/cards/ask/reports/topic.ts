/*
 * Builds the report for a matter that moves with the years. The topic picks a set of palaces and
 * phrases, the years in scope are scored by those palaces, and the outstanding ones fill both the
 * headline and the lists. A marriage reading overrides the good years with its own, while the
 * tight ones still come from the scores.
 */
import { kinFocus } from '../../../../answers/ask/match.ts';
import { selfHua } from '../../../../answers/ask/self-hua.ts';
import type { ParentsNote } from '../../../../answers/qin.ts';
import { asksIncome, asksOfOutsiders } from '../../../../core/questions.ts';
import { entryOf } from '../../../../core/table.ts';
import type { TopicAnswer } from '../../../../topics/infer.ts';
import { type AskReport, listsOf } from './report.ts';
import { INCOME_WORDS, TOPIC_WORDS, type TopicWords } from './topic-words.ts';
import { type Asked, askScopeLabel, inOrder, standOut, topicYearScore, yearList, yearsAnd } from './years.ts';

/** The parent that the question names, else how one gets on with both. */
function parentsText(q: string, parents: ParentsNote | null): string {
  if (!parents || asksOfOutsiders(q)) return '';
  const who = kinFocus(q)?.who;
  if (who === '母亲') return parents.mother;
  if (who === '父亲') return parents.father;
  // Naming any other relative yields nothing; the bond is told only when `kinFocus` finds nobody.
  return who ? '' : `与父母相处：${parents.bond}`;
}

/** A reading of marriage has years of its own. */
const weddingYears = (insight: TopicAnswer | null): number[] =>
  insight?.kind === 'marry' ? inOrder(insight.top) : [];

function goodText(
  asked: Asked,
  good: readonly number[],
  words: TopicWords,
  insight: TopicAnswer | null,
): string {
  // `good` already holds the wedding years here, so this test only picks the phrase.
  if (weddingYears(insight).length > 0) {
    const isRomance = insight?.kind === 'marry' && insight.romance;
    const line = isRomance ? '恋爱这条线，动静最明显的是' : '这条线动静最明显的是';
    return `${line} ${yearList(asked, good)} 年。`;
  }
  if (!words.good) return '';
  return good.length > 0
    ? `${words.good} ${yearsAnd(asked, good)} 年。`
    : `${askScopeLabel(asked)}${words.name}上没有禄权科落进来，按平时的节奏走。`;
}

const isOfMoney = (topic: string): boolean => topic === '财运' || topic === '事业';

/** Whether money stays, by the transformations that leave their own palace. */
function leakText({ chart, topic }: Asked): string {
  const summary = isOfMoney(topic) ? selfHua(chart) : null;
  if (!summary?.count) return '';
  // Three places with two 忌 among them read 离心自化 3 处 and end in the leaking phrase; with one 忌,
  // the advice on property closes it.
  const isWide = summary.rows.filter(({ type }) => type === '忌').length >= 2;
  const ending = isWide ? '，两个忌出的口子同时漏。' : '，余钱得靠不动产锁住。';
  return `本盘离心自化 ${summary.count} 处，钱多是过手${ending}`;
}

/** The years of a life in which a matter moves. */
export function buildTopicReport(
  asked: Asked,
  insight: TopicAnswer | null,
  parents: ParentsNote | null,
): AskReport | null {
  const { chart, q, topic } = asked;
  // 事业 asked as a question of income is scored by 官禄 and 交友 instead of 官禄 and 财帛.
  const words = isOfMoney(topic) && asksIncome(q) ? INCOME_WORDS : entryOf(TOPIC_WORDS, topic);
  if (!words) return null;
  const found = standOut(asked, (year) => topicYearScore(chart, year, words.palaces), {
    good: { score: 1, most: 3 },
    tight: { score: -1, most: 2 },
  });
  const ofWedding = weddingYears(insight);
  // Without an opener the good years are dropped, so no list shows years that the headline passes
  // over.
  const good = ofWedding.length > 0 ? ofWedding : words.good ? found.good : [];
  const { tight } = found;
  const care = tight.length > 0 ? `${words.tight} ${yearList(asked, tight)} 年，多留一手。` : '';
  // Stays empty only for a matter without an opener, such as 是非, with no tight years and nothing
  // on parents; the fallback headline then takes over.
  const said = parentsText(q, parents) + goodText(asked, good, words, insight) + care + leakText(asked);
  const [goodTitle, tightTitle] = words.titles;
  return {
    kind: 'topic',
    head: said || `${askScopeLabel(asked)}${words.name}上没有明显的四化引动。`,
    years: listsOf([goodTitle, good], [tightTitle, tight]),
  };
}
