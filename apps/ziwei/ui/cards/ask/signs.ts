/** What an answer looks like in life: the formulas that speak to this very question. */

import type { AskAnswer } from '../../../answers/ask/index.ts';
import { asksOfFaith } from '../../../core/asks.ts';
import { isMinor } from '../../../core/reader.ts';
import { SAFETY_NAME } from '../../../core/safety.ts';
import { steadily } from '../../../core/steady.ts';
import type { Chart } from '../../../core/types.ts';
import { untitled } from '../../../core/untitled.ts';
import type { TopicAnswer } from '../../../topics/infer.ts';
import type { Answer } from './answer.ts';
import { isGate, isOfOthers, isOfParents } from './insights.ts';
import { asksWhatLike } from './questions.ts';
import { fits } from './sign-fits.ts';

export type Tone = 'good' | 'bad' | 'plain';

export interface Sign {
  tone: Tone;
  text: string;
}

type Point = AskAnswer['good'][number];

/** No chart talks anybody into putting money in. */
const LURE = /投资|投出去|收益|差价|股/;

const TONES = { 吉: 'good', 凶: 'bad', 象: 'plain' } as const;
const MOST = 3;
/** Points whose scores differ by less weigh about the same. */
const CLOSE = 5;

/** A sentence that names stars is for people who read charts. */
const namesStar = ({ palaces }: Chart, text: string): boolean =>
  text.includes('的星') || palaces.some(({ stars }) => stars.some(({ name }) => text.includes(name)));

/** Not everybody reads the same of several points first. */
function turned(chart: Chart, q: string, points: readonly Point[]): readonly Point[] {
  const [first, ...others] = points;
  if (!first) return [];
  const chosen = steadily(chart, q, [first, ...others.filter(({ score }) => score > first.score - CLOSE)]);
  return [chosen, ...points.filter((point) => point !== chosen)];
}

/** One of each kind before the second of any; advice on safety closes the list. */
function signsIn({ good, bad, xiang }: AskAnswer, answer: Answer, chart: Chart, age: number): Sign[] {
  const told = (points: readonly Point[]) =>
    points
      .map(({ n, w, x }) => ({ isSafety: n === SAFETY_NAME, tone: TONES[w], text: untitled(x) }))
      .filter(({ tone, text }) => !(tone === 'good' && LURE.test(text)))
      .filter(({ text }) => fits(text, { ...answer, age }) && !namesStar(chart, text));
  const lists = [good, bad, xiang].map((points) => told(turned(chart, answer.q, points)));
  return Array.from({ length: MOST }, (_, i) => lists.flatMap((list) => list[i] ?? []))
    .flat()
    .slice(0, MOST)
    .sort((a, b) => Number(a.isSafety) - Number(b.isSafety))
    .map(({ tone, text }) => ({ tone, text }));
}

type Flow = Extract<TopicAnswer, { kind: 'flow' }>;

const flowSigns = ({ rows, chong }: Flow): Sign[] => [
  ...rows.map(({ type, say }): Sign => {
    const tone = type === '忌' ? 'bad' : type === '权' ? 'plain' : 'good';
    return { tone, text: `${say}。` };
  }),
  ...(chong ? [{ tone: 'bad', text: `${chong.say}。` } as const] : []),
];

/** From this age on raises and clients are a thing of the past. */
export const RETIRED = 60;

/** Told to people who earn, run a household and look after their own health. */
const GROWN_UP_MATTERS: readonly string[] = ['事业', '财运', '家庭', '出外', '健康'];

/**
 * The formulas tell of the asker's own life, and of people only as family and partners. Beside a worry they would
 * only distract.
 */
function hasSigns({ q, topic, insight, firstWord }: Answer, age: number): boolean {
  if (firstWord || asksOfFaith(q) || asksWhatLike(q)) return false;
  // The temper has been told in full.
  if (topic === '性格') return false;
  if (GROWN_UP_MATTERS.includes(topic) && isMinor({ age })) return false;
  if (topic === '事业' && age >= RETIRED) return false;
  if (isGate(insight)) return insight.kind === 'edu';
  if (insight?.kind === 'shop') return insight.open !== null;
  if (insight?.kind === 'kin')
    return topic === '感情' || (topic === '家庭' && isOfParents(insight) && !insight.isComfort);
  return !isOfOthers(insight);
}

export function signsFor(chart: Chart, answer: Answer, age: number): Sign[] {
  const { insight, asked } = answer;
  if (insight?.kind === 'flow') return flowSigns(insight);
  return asked && hasSigns(answer, age) ? signsIn(asked, answer, chart, age) : [];
}
