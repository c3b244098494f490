/** The sixteen topics of a year: how much each counts, and which are told at which age. */

import type { Motion, Tone, Topic, TopicVerdict, VerdictKey } from './types.ts';

/** In the order in which topics of equal weight are told. */
const WEIGHT = {
  健康: 1.35,
  财运: 1.3,
  事业: 1.25,
  感情: 1.2,
  自身: 1.05,
  田宅: 1.15,
  子女: 1.1,
  父母: 1,
  双亲: 0.6,
  合伙: 1,
  开店: 1,
  考运: 1,
  学业: 0.95,
  出外: 0.9,
  朋友: 0.75,
  福德: 0.7,
} satisfies Record<Topic, number>;

export const TOPIC_ORDER = Object.keys(WEIGHT) as readonly Topic[];

const MOTION: Readonly<Record<Motion, number>> = { heavy: 3, mid: 2, light: 1, none: 0 };

/** Below it a topic moves too little to be told. */
const FLOOR = 1.6;

export const scoreOf = ({ k, score }: Pick<TopicVerdict, 'k' | 'score'>): number => score * WEIGHT[k];

export const rounded = (score: number): number => Math.round(score * 10) / 10;

export function keyTone(key: VerdictKey): Tone {
  if (key === '禄' || key === '科') return 'good';
  return key === '忌冲' || key === '忌' || key === '权压' ? 'bad' : 'mixed';
}

/** What moves most in a year or a month; the more of it is heavy, the more is told. */
export function pickTopics(topics: readonly TopicVerdict[]): TopicVerdict[] {
  const moving = topics
    .filter((topic) => topic.motion !== 'none' && scoreOf(topic) >= FLOOR)
    .sort((a, b) => {
      const apart = scoreOf(b) - scoreOf(a);
      return (
        MOTION[b.motion] - MOTION[a.motion] ||
        (Math.abs(apart) > 0.01 ? apart : TOPIC_ORDER.indexOf(a.k) - TOPIC_ORDER.indexOf(b.k))
      );
    });
  const heavy = moving.filter(({ motion }) => motion === 'heavy').length;
  return moving.slice(0, 2 + Math.min(heavy, 2));
}

export const isChild = (age: number | undefined): boolean => age !== undefined && age < 14;

const FOR_CHILDREN: readonly Topic[] = ['健康', '自身', '父母', '双亲', '学业', '考运', '福德', '田宅'];
const FOR_OLD: readonly Topic[] = ['健康', '自身', '福德', '田宅', '子女', '财运', '出外', '朋友'];

/** A child hears nothing of work and love, a pensioner nothing of work and exams. */
export function ageFilter<Verdict extends Pick<TopicVerdict, 'k'>>(
  topics: readonly Verdict[] | null | undefined,
  age?: number,
): Verdict[] {
  const told = isChild(age) ? FOR_CHILDREN : age !== undefined && age >= 66 ? FOR_OLD : TOPIC_ORDER;
  return (topics ?? []).filter(({ k }) => told.includes(k));
}

/** What a year or a month tells somebody of an age; what the age leaves out isn't filled up. */
export const toldTopics = (topics: readonly TopicVerdict[], age: number): TopicVerdict[] =>
  ageFilter(pickTopics(topics), age);

/** Which way a year or a month leans: one side has to outweigh the other by a quarter. */
export function leaning(rows: readonly { tone: Tone; w: number }[]): Tone | 'flat' {
  if (rows.length === 0) return 'flat';
  const sum = (wanted: Tone) => rows.reduce((all, { tone, w }) => (tone === wanted ? all + w : all), 0);
  const [bad, good] = [sum('bad'), sum('good')];
  if (bad > good * 1.25) return 'bad';
  return good > bad * 1.25 ? 'good' : 'mixed';
}
