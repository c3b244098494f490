import type { Chart } from '../../../core/types.ts';
import type { YunRecord } from '../../../topics/infer.ts';
import { attempt } from '../shared/attempt.ts';
import { lifeOf } from '../shared/life.ts';
import { type BaseLine, baseLine } from './base-line.ts';
import { isOfDecade, type TopicCard, topicCard, yearsTold } from './topic.ts';

/** What a decade brings, by the parts of life that it moves. */

export interface DecadeSection {
  title: string;
  /** 35–44 岁 · 乙酉 */
  span: string;
  sub: string;
  base: BaseLine | null;
  topics: TopicCard[];
  /** What moves less, or only later on. */
  more: TopicCard[];
  /** Said when it moves none. */
  empty: string;
}

/** Before a year that is read as well, the decade is kept short. */
const MOST_SHOWN = { alone: 6, beforeYear: 4 };

/** Who has outlived a partner isn't told how the two get on. */
const LAST_OF_LOVE = 74;

/** What people ask about first. */
const FIRST_ASKED: readonly string[] = ['感情', '学业', '事业', '财运', '健康'];
const LAST_PUPIL_AGE = 22;

/** These and the strongest others come into sight, all in the order of life's topics. */
function foremost(cards: readonly TopicCard[], age: number, most: number): ReadonlySet<TopicCard> {
  const rank = ({ key, weight }: TopicCard): number =>
    FIRST_ASKED.includes(key) && (key !== '学业' || age <= LAST_PUPIL_AGE) ? weight + 100 : weight;
  const now = cards.filter(({ from }) => !from);
  return new Set(now.toSorted((a, b) => rank(b) - rank(a)).slice(0, most));
}

export function decadeSection(
  chart: Chart,
  { title, branch, range, topics }: NonNullable<YunRecord['dx']>,
  age: number,
  withYear: boolean,
): DecadeSection {
  const moved = topics.filter(
    (topic) => isOfDecade(topic) && !(topic.k === '感情' && range[0] > LAST_OF_LOVE),
  );
  const lived = attempt(() => lifeOf(chart, { from: range[0], to: range[1] }), []).flatMap(
    ({ years }) => years,
  );
  const yearsOf = (key: string): number[] =>
    lived.filter(({ themes }) => themes.some(({ k }) => k === key)).map(({ year }) => year);
  const years = yearsTold(moved.map(({ k }) => yearsOf(k)));
  const cards = moved.map((topic, i) =>
    topicCard(chart, topic, branch, { age, years: years[i] ?? [], row: i }),
  );
  const first = foremost(cards, age, withYear ? MOST_SHOWN.beforeYear : MOST_SHOWN.alone);
  return {
    title: '十年大运',
    span: title,
    sub: '这十年会碰到什么',
    base: attempt(() => baseLine(chart, branch, '这十年')),
    topics: cards.filter((card) => first.has(card)),
    more: cards.filter((card) => !first.has(card)),
    empty: cards.length > 0 ? '' : '这一限四化没有明显引动具体主题，按本命底色平着走。',
  };
}
