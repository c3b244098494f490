import { ZWSH } from '../../../answers/sanhe-base/index.ts';
import { mainStars, palaceAt } from '../../../core/palaces.ts';
import type { Branch, Chart, Hua } from '../../../core/types.ts';
import { type YunTopicResult, ZWINF } from '../../../topics/infer.ts';
import { topicName } from '../shared/topic-names.ts';
import { LEADING_PALACE, yunCleanJargon, yunThemeHasContent } from './clean.ts';
import { ALSO_WELL } from './decade-texts.ts';
import { turnTo } from './turns.ts';

/** One part of life in a decade. */

export interface TopicCard {
  key: string;
  name: string;
  /** Where the reader is still too young for it: 18 岁以后. */
  from: string;
  /** How much moves in it, for and against together. */
  weight: number;
  /** How strongly it is moved, not whether it goes well. */
  tone: 'high' | 'mid' | 'low';
  say: string;
  other: string;
  /** Which transformation it rests on. */
  why: string;
  /** What this part of life is like by its stars. */
  shape: string;
  /** The years in which it shows. */
  when: string;
}

type Told = Pick<YunTopicResult, 'k' | 'points' | 'mainPoint'>;

const CLAUSES = 2;
const LAYERS: readonly string[] = ['大限', '本命'];

export function clauseOf(k: string, text: string, span: string): string {
  const clause = yunCleanJargon(text)
    .replace(/。$/, '')
    .replaceAll('这一年', span)
    .replace(LEADING_PALACE, '')
    .replaceAll('：', '，')
    .replace(/；\s*[，,]/g, '；')
    .replace(/，{2,}/g, '，')
    .replace(/^[，,、]/, '');
  return clause.startsWith(k + k) ? clause.slice(k.length) : clause;
}

interface Clause {
  text: string;
  isGood: boolean;
}

/** At most two, what the decade brings before what was there from birth. */
export function dxPlainOf({ k, points, mainPoint }: Told): Clause[] {
  const told = points
    .filter(({ t }) => t && !t.includes('照旧'))
    .toSorted((a, b) => LAYERS.indexOf(a.lv) - LAYERS.indexOf(b.lv));
  const clauses = new Map<string, Clause>();
  for (const { t, w } of [...(mainPoint ? [mainPoint] : []), ...told]) {
    const text = clauseOf(k, t, '这十年');
    if (text && clauses.size < CLAUSES && !clauses.has(text)) clauses.set(text, { text, isGood: w === '吉' });
  }
  return [...clauses.values()];
}

/** What goes well is told in several ways, each decade or month of a life in its own. */
export function inOwnWords({ k, key }: YunTopicResult, text: string, seed: number): string {
  const others = key === '禄' ? ALSO_WELL[k] : undefined;
  return others?.[seed % (others.length + 1)] ?? text;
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
  const ofMother = k === '双亲' ? own.filter(({ tag }) => tag === '母宫') : [];
  const [hit] = (ofMother.length > 0 ? ofMother : own).toSorted(
    (a, b) => WEIGHTIEST.indexOf(a.type) - WEIGHTIEST.indexOf(b.type) || Math.abs(b.w) - Math.abs(a.w),
  );
  if (!hit) return '';
  const stars = mainStars(palaceAt(chart, decade)).join('');
  const target = hit.tag && hit.tag !== '文书' ? hit.tag : pal;
  const touch = TOUCHES[hit.wrel]?.(hit.pal) ?? '落在';
  const both = k === '双亲' ? '（这一条父宫、母宫一起看）' : '';
  return `这十年的命宫${stars && `（${stars}）`}带出的${hit.type}${touch}${SPOKEN[target] ?? `${target}这一块`}。${both}`;
}

const EVERY_YEAR = 8;
const MOST_YEARS = 5;

export function whenOf(years: readonly number[]): string {
  if (years.length === 0) return '';
  if (years.length >= EVERY_YEAR) return '应期｜这十年一直在动，不挑年份';
  return `应期｜${years.slice(0, MOST_YEARS).join('、')} 年这块最明显`;
}

/** That every year moves a topic is worth saying once. */
export function yearsTold(lists: readonly (readonly number[])[]): (readonly number[])[] {
  const first = lists.findIndex(({ length }) => length >= EVERY_YEAR);
  return lists.map((years, i) => (years.length >= EVERY_YEAR && i !== first ? [] : years));
}

const TONES = { heavy: 'high', mid: 'mid', light: 'low', none: 'mid' } as const;

/** A decade that begins at school tells of posts and profits, which come after it. */
const OF_GROWN_UPS: readonly string[] = ['事业', '财运'];

function firstAge(key: string): number {
  const { min = 0 } = ZWINF.YUN_TOPICS.find(({ k }) => k === key) ?? {};
  return OF_GROWN_UPS.includes(key) ? 18 : min;
}

/** A topic that only the natal chart touches isn't the decade's. */
export const isOfDecade = (topic: YunTopicResult): boolean =>
  yunThemeHasContent(topic) && topic.hits.some(({ src }) => src === 'di');

export function topicCard(
  chart: Chart,
  topic: YunTopicResult,
  decade: Branch,
  { age, years, row }: { age: number; years: readonly number[]; row: number },
): TopicCard {
  const { k, pal, motion, weight } = topic;
  const isOfParents = k === '双亲';
  const from = firstAge(k);
  const [first, second] = dxPlainOf(topic);
  const say = first ? inOwnWords(topic, first.text, chart.input.lunarDay + decade) : '';
  const turn =
    second && second.isGood !== first?.isGood ? turnTo(second.isGood ? 'toGood' : 'toBad', row) : '';
  return {
    key: k,
    name: topicName(k, Math.max(age, from)),
    from: from > age ? `${from} 岁以后` : '',
    weight,
    tone: TONES[motion],
    say: say && `${isOfParents ? say.replace(/^父母/, '两人') : say}。`,
    other: second ? `${turn}${second.text}。` : '',
    why: dxWhyOf(chart, topic, decade),
    // A star's character says nothing of a body.
    shape: k === '健康' ? '' : (ZWSH.brief(chart, pal)?.text ?? ''),
    when: whenOf(years),
  };
}
