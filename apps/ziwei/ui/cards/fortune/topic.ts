/*
 * Makes the card for one topic of a decade. topicCard gathers the parts: dxPlainOf picks what to
 * say, dxWhyOf names the transformation behind it, and whenOf words the years. The chart is read
 * for stars and a short form of the palace, and nothing is changed. yearsTold works on the lists
 * of several topics together, so it has to run before their years are handed to topicCard.
 */
import { brief as briefForm } from '../../../answers/sanhe-base/note.ts';
import { attempt } from '../../../core/attempt.ts';
import type { Say } from '../../../core/minors.ts';
import { mainStars, palaceAt } from '../../../core/palaces.ts';
import type { Branch, Chart, Hua } from '../../../core/types.ts';
import type { YunTopicResult } from '../../../topics/infer.ts';
import { yunCleanJargon } from './clean.ts';
import type { Matter } from './matter.ts';

/** One part of life in a decade. */

const MOST_CLAUSES = 2;

function clauseOf(k: string, text: string): string {
  // The final stop goes because clauses are later joined by '；'. Colons become commas before the
  // last step, which then merges any doubled commas this produced.
  const clause = yunCleanJargon(text)
    .replace(/。$/, '')
    .replaceAll('这一年', '这十年')
    .replaceAll('：', '，')
    .replace(/；\s*[，,]/g, '；')
    .replace(/，{2,}/g, '，');
  // Drops one of two leading topic names: with k 事业, '事业事业有变' becomes '事业有变'.
  return clause.startsWith(k + k) ? clause.slice(k.length) : clause;
}

/** The main point first, then what the decade brings, then what was there from birth. */
export function dxPlainOf({
  k,
  points,
  mainPoint,
}: Pick<YunTopicResult, 'k' | 'points' | 'mainPoint'>): string {
  const told = points.filter(({ t }) => t && !t.includes('照旧'));
  const ofDecade = told.filter(({ lv }) => lv === '大限');
  const ofBirth = told.filter(({ lv }) => lv !== '大限');
  // The order decides what survives, since the list is cut to two clauses below. The main point
  // may be among the points as well; the Set then removes the repeat, so it doesn't take the
  // second place.
  const clauses = [...(mainPoint ? [mainPoint] : []), ...ofDecade, ...ofBirth].map(({ t }) => clauseOf(k, t));
  return [...new Set(clauses)].filter(Boolean).slice(0, MOST_CLAUSES).join('；');
}

const WEIGHTIEST: readonly Hua[] = ['忌', '权', '禄', '科'];
const TOUCHES: Readonly<Record<string, (palace: string) => string>> = {
  冲: (palace) => `落在${palace}，冲的正是`,
  压: () => '压在',
};
const SPOKEN: Readonly<Record<string, string>> = { 命宫: '命宫，也就是你自己', 母宫: '母宫这一块' };

/** From which transformation of the decade a topic follows; the hardest speaks. */
export function dxWhyOf(
  chart: Chart,
  { k, pal, hits }: Pick<YunTopicResult, 'k' | 'pal' | 'hits'>,
  decade: Branch,
): string {
  const own = hits.filter(({ src }) => src === 'di');
  // For 双亲 the hits on 母宫 are preferred; the others serve when there are none.
  const ofMother = k === '双亲' ? own.filter(({ tag }) => tag === '母宫') : [];
  // Type comes first, then the size of the weight regardless of sign: 忌 with w 1 goes before 禄
  // with w -3, but of two 忌 with -2 and 1 the -2 speaks.
  const [hit] = (ofMother.length > 0 ? ofMother : own).toSorted(
    (a, b) => WEIGHTIEST.indexOf(a.type) - WEIGHTIEST.indexOf(b.type) || Math.abs(b.w) - Math.abs(a.w),
  );
  if (!hit) return '';
  const stars = mainStars(palaceAt(chart, decade)).join('');
  const target = hit.tag && hit.tag !== '文书' ? hit.tag : pal;
  // An unlisted relation reads as a plain 落在. With 冲, hit.pal 迁移 and target 命宫, the middle becomes
  // '落在迁移，冲的正是命宫，也就是你自己'.
  const touch = TOUCHES[hit.wrel]?.(hit.pal) ?? '落在';
  const both = k === '双亲' ? '（这一条父宫、母宫一起看）' : '';
  return `这十年的命宫${stars && `（${stars}）`}带出的${hit.type}${touch}${SPOKEN[target] ?? `${target}这一块`}。${both}`;
}

const EVERY_YEAR = 8;
const MOST_YEARS = 5;

export function whenOf(years: readonly number[]): string {
  if (years.length === 0) return '';
  // Eight years or more are not listed; for fewer, the first five are named in the order given.
  if (years.length >= EVERY_YEAR) return '应期｜这十年一直在动，不挑年份';
  return `应期｜${years.slice(0, MOST_YEARS).join('、')} 年这块最明显`;
}

/** That every year moves a topic is worth saying once. */
export function yearsTold(lists: readonly (readonly number[])[]): (readonly number[])[] {
  // List lengths of 10, 3 and 9 become 10, 3 and 0. Emptied lists keep their place, so indexes
  // still match the topics, and whenOf gives them no text.
  const first = lists.findIndex(({ length }) => length >= EVERY_YEAR);
  return lists.map((years, i) => (years.length >= EVERY_YEAR && i !== first ? [] : years));
}

const TONES = { heavy: 'high', mid: 'mid', light: 'low', none: 'mid' } as const;

export interface TopicOptions {
  decade: Branch;
  /** In which it shows. */
  years: readonly number[];
  say: Say;
}

export function topicCard(chart: Chart, topic: YunTopicResult, { decade, years, say }: TopicOptions): Matter {
  const { k, pal, motion } = topic;
  const ofParents = k === '双亲';
  // An empty result must stay empty, so the stop is added below only if there is text. Under the
  // tag 父母之间 a leading 父母 would repeat it and becomes 两人.
  const plain = dxPlainOf(topic);
  return {
    tag: ofParents ? '父母之间' : k,
    tone: TONES[motion],
    why: say(dxWhyOf(chart, topic, decade)),
    text: say(plain && `${ofParents ? plain.replace(/^父母/, '两人') : plain}。`),
    shape: say(attempt(() => briefForm(chart, pal))?.text ?? ''),
    mark: '',
    end: whenOf(years),
  };
}
