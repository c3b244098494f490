import type { Role } from '../../core/types.ts';
import { type AskTopic, TOPICS } from './topics.ts';

/** What a typed question asks: about which topic, whether for a time or a yes or no, and about which relative. */

export interface TopicMatch {
  topic: AskTopic;
  score: number;
  /** The topic's words that the question holds. */
  words: string[];
}

export type Intent = 'how' | 'when' | 'whether';

/** Words that say more about a partnership than their length does; elsewhere they count like any other. */
const STRONG: ReadonlyMap<string, number> = new Map([
  ['合伙', 4],
  ['开店', 8],
  ['自营', 4],
  ['自己当老板', 8],
]);

const NAMED_BY_KEY = 6;

const normalised = (q: string | null | undefined): string => (q ?? '').replace(/\s/g, '').toLowerCase();

function matchWith(topic: AskTopic, question: string): TopicMatch {
  const words = topic.kw.filter((word) => question.includes(word));
  const weightOf = (word: string): number => (topic.k === '合伙' ? (STRONG.get(word) ?? 1) : 1);
  const byWords = words.reduce((sum, word) => sum + word.length * weightOf(word), 0);
  return { topic, words, score: byWords + (question.includes(topic.k) ? NAMED_BY_KEY : 0) };
}

export function match(q: string | null | undefined): TopicMatch | null {
  const question = normalised(q);
  const matches = TOPICS.map((topic) => matchWith(topic, question));
  const best = matches.reduce((found, next) => (next.score > found.score ? next : found));
  return best.score > 0 ? best : null;
}

const WHICH_TIME = /什么时候|哪年|哪一年|何时|几时|多久/;

export function intentOf(q: string): Intent {
  const question = normalised(q);
  if (WHICH_TIME.test(question)) return 'when';
  // 今年能考上吗 asks about this year, not for one.
  if (/今年|本年|当年|明年/.test(question)) return 'how';
  if (/近几年|大运/.test(question)) return 'when';
  return /会不会|是否|能不能|有没有|该不该|要不要|可以不|行不行/.test(question) ? 'whether' : 'how';
}

/** The palace that stands for a relative, or both when the question is about a couple. */
export type KinFocus = { who: string; asked: RegExp } & (
  | { role: Role; roles?: undefined }
  | { roles: readonly [Role, Role]; role?: undefined }
);

/** The mother is the father's partner, and a partner's parents are counted from the partner's palace. */
const KIN_FOCUS: readonly KinFocus[] = [
  {
    who: '公婆',
    roles: ['兄', '子'],
    asked: /公婆|婆家|公公.{0,4}婆婆|婆婆.{0,4}公公|岳父.{0,4}岳母|岳母.{0,4}岳父/,
  },
  { who: '母亲', role: '兄', asked: /我妈|母亲|妈妈|我娘|母上/ },
  { who: '父亲', role: '父', asked: /我爸|父亲|爸爸|我爹|父上/ },
  { who: '婆婆／岳母', role: '子', asked: /婆婆|岳母|婆媳/ },
  { who: '公公／岳父', role: '兄', asked: /公公|岳父/ },
  { who: '孩子', role: '子', asked: /孩子|子女|儿子|女儿|小孩|儿女/ },
  { who: '另一半', role: '夫', asked: /另一半|配偶|老公|老婆|爱人|先生|太太/ },
  { who: '兄弟姐妹', role: '兄', asked: /兄弟|姐妹|手足|哥哥|姐姐|弟弟|妹妹/ },
];

/** The first relative in the order of the table, whatever the order in the question. */
export const kinFocus = (q: string): KinFocus | null => KIN_FOCUS.find(({ asked }) => asked.test(q)) ?? null;
