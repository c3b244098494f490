/*
 * Turns a computed decade into the data of its section: a label, a base line and one card for each
 * topic that the decade itself moves.
 */
import { attempt } from '../../../core/attempt.ts';
import type { Say } from '../../../core/minors.ts';
import type { Chart } from '../../../core/types.ts';
import type { YunRecord, YunTopicResult } from '../../../topics/infer.ts';
import { lifeOf } from '../shared/life.ts';
import { type BaseLine, baseLine } from './base-line.ts';
import { yunThemeHasContent } from './clean.ts';
import type { Matter } from './matter.ts';
import { topicCard, yearsTold } from './topic.ts';

/** What a decade brings, by the parts of life that it moves. */

export type Decade = NonNullable<YunRecord['dx']>;

export interface DecadeSection {
  /** 35–44 岁 · 乙酉 */
  span: string;
  base: BaseLine | null;
  topics: Matter[];
}

/** A topic that only the natal chart touches isn't the decade's. */
const isOfDecade = (topic: YunTopicResult): boolean =>
  yunThemeHasContent(topic) && topic.hits.some(({ src }) => src === 'di');

export function decadeSection(
  chart: Chart,
  { title, branch, range: [from, to], topics }: Decade,
  say: Say,
): DecadeSection {
  // A topic whose name say turns into an empty string is dropped with its whole card.
  const moved = topics.filter((topic) => isOfDecade(topic) && say(topic.k));
  const lived = attempt(() => lifeOf(chart, { from, to }), []).flatMap(({ years }) => years);
  const yearsOf = (key: string): number[] =>
    lived.filter(({ themes }) => themes.some(({ k }) => k === key)).map(({ year }) => year);
  // The lists are weighed together and matched to moved by index, so both must keep the same
  // order. Topics with 6, 8 and 9 years come back with 6, 8 and 0, since a decade active
  // throughout is told only once.
  const years = yearsTold(moved.map(({ k }) => yearsOf(k)));
  return {
    span: title,
    base: attempt(() => baseLine(chart, branch, '这十年', say)),
    topics: moved.map((topic, i) => topicCard(chart, topic, { decade: branch, years: years[i] ?? [], say })),
  };
}
