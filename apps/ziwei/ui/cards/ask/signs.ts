/** What an answer looks like in life: the formulas that speak to this very question. */

import type { AskAnswer } from '../../../answers/ask/index.ts';
import { asksOfFaith } from '../../../core/asks.ts';
import { ownSentence } from '../../../core/own-sentence.ts';
import { isMinor } from '../../../core/reader.ts';
import { SAFETY_NAME } from '../../../core/safety.ts';
import type { Chart } from '../../../core/types.ts';
import type { TopicAnswer } from '../../../topics/infer.ts';
import { type Answer, isGate, isOfOthers, isOfParents } from './answer.ts';
import { asksWhatLike } from './questions.ts';
import type { Tone } from './result.ts';

export interface Sign {
  tone: Tone;
  text: string;
}

type Point = AskAnswer['good'][number];

/** No chart talks anybody into putting money in. */
const LURE = /投资|投出去|收益|差价|股/;

const TONES = { 吉: 'good', 凶: 'bad', 象: 'plain' } as const;
const MOST = 3;

/** Told only to who asks about it: few people run a business, own houses or invest. */
const ASIDES: readonly (readonly [told: RegExp, asked: RegExp])[] = [
  [
    /店|合伙|做生意|员工|下属|手下|扩编|股价|伙伴|顾客|徒弟|创业|大单|打烊|客户|货款/,
    /店|合伙|生意|创业|当老板|经营|开公司/,
  ],
  [/投资|本金|收益|基金|投出去|分批/, /投资|理财|基金|股|黄金/],
  [/房|铺|搬家|装修|租金|过户|抵押|住着|在家|屋|居家|回家就/, /房|家|住|搬/],
  [/上司|同事|分部|岗位|外勤|指手画脚/, /工作|事业|上班|公司|职|出差|外派|加薪|老板|领导|裁|干/],
  [/怀孕|备孕|孩子的消息|添孩子|添丁|避孕/, /孕|孩|胎|生育/],
];

/** Who looks for somebody has nobody yet. */
const ALONE_Q = /什么时候.{0,6}(?:结婚|遇|脱单|嫁|娶)|脱单|单身|遇到|遇见|正缘|桃花|相亲|再婚|对的人/;
const OF_TWO = /另一半|对方|分开|分手|恋爱里|管束/;

const OF_LOVE = /恋爱|约会|桃花|暧昧/;
const OF_MONEY = /钱|收入|投资|存一点|进账/;
const OF_AWAY = /出门|外地|外勤|外派|出差|远|路上|城|行程|异地|住处|旅|分部/;

const OF_EARNING = /工作|上司|岗位|市场|本事|外勤|做一阵|老环境|老人|长辈|父亲|母亲|父母/;
const OF_STUDENTS = /进修|申请|宿舍|备考|念书|文凭/;

const suitsAge = (text: string, age: number): boolean =>
  !(age < 19 && /老人/.test(text)) &&
  !(age >= 65 && OF_EARNING.test(text)) &&
  !(age < 13 && OF_STUDENTS.test(text));

const fits = (text: string, { q, topic }: Answer): boolean =>
  ASIDES.every(([told, asked]) => !told.test(text) || asked.test(q)) &&
  (topic === '感情' || !OF_LOVE.test(text)) &&
  !(ALONE_Q.test(q) && OF_TWO.test(text)) &&
  !(topic === '性格' && OF_MONEY.test(text)) &&
  (topic !== '出外' || OF_AWAY.test(text));

/** A sentence that names stars is for people who read charts. */
const namesStar = ({ palaces }: Chart, text: string): boolean =>
  palaces.some(({ stars }) => stars.some(({ name }) => text.includes(name)));

/** One of each kind before the second of any; advice on safety closes the list. */
function signsIn({ good, bad, xiang }: AskAnswer, answer: Answer, chart: Chart, age: number): Sign[] {
  const told = (points: readonly Point[]) =>
    points
      .map(({ n, w, x }) => ({ isSafety: n === SAFETY_NAME, tone: TONES[w], text: ownSentence(x) }))
      .filter(({ tone, text }) => !(tone === 'good' && LURE.test(text)))
      .filter(({ text }) => fits(text, answer) && suitsAge(text, age) && !namesStar(chart, text));
  const lists = [told(good), told(bad), told(xiang)];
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

/**
 * The formulas tell of the asker's own life, and of people only as family and partners. Beside a worry they would
 * only distract.
 */
function hasSigns({ q, topic, insight, firstWord }: Answer, age: number): boolean {
  if (firstWord || asksOfFaith(q) || asksWhatLike(q)) return false;
  if (['财运', '家庭'].includes(topic) && isMinor({ age })) return false;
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
