/** Whether a question is a cry for help, and for which. */
import { simplified } from '../simplified.ts';
import type { Need } from './texts.ts';
import { HARMLESS, ROWS, SLIPS, WORDS } from './words.ts';

/** Names stand for words that may hold names themselves. */
const spelled = (pattern: string): string =>
  pattern.replace(
    /\{(\p{Script=Han}+)\}/gu,
    (_, name) => `(?:${spelled(WORDS[name as keyof typeof WORDS])})`,
  );

/** What & joins stands in one thought, in any order. */
const together = (pattern: string): string => {
  const parts = pattern.split('&');
  return parts.length > 1 ? `(?:^|，)${parts.map((part) => `(?=[^，]*(?:${part}))`).join('')}` : pattern;
};

const regex = (patterns: readonly string[], flags = ''): RegExp =>
  new RegExp(spelled(patterns.map(together).join('|')).replaceAll('…', '[^，我]{0,6}'), flags);

const rows = ROWS.map(({ need, when }) => ({ need, when: regex(when) }));
const harmless = regex(HARMLESS, 'g');
const slips = SLIPS.map(([slip, meant]) => ({ slip: regex([slip], 'g'), meant }));

/** `blank` is what a blank stands for: a pause, or nothing. */
function plain(text: string, blank: string): string {
  const bare = simplified(text.normalize('NFKC').toLowerCase())
    .replace(/\.{2,}|[,。!?;:、~\n]+/g, '，')
    .replace(/\s+/g, blank)
    .replace(/[^\p{L}\p{N}，]/gu, '');
  return slips.reduce((read, { slip, meant }) => read.replace(slip, meant), bare).replace(harmless, '〇');
}

const needIn = (text: string): Need | undefined => rows.find(({ when }) => when.test(text))?.need;

export const needOf = (question: string): Need | null =>
  needIn(plain(question, '，')) ?? needIn(plain(question, '')) ?? null;
