import type { YunTopicResult } from '../../../topics/infer.ts';

/** Takes the teaching notes out of what the fortune module says of a part of life. */

/** What is matched, and what takes its place; in this order, since each step works on what the last one left. */
type Steps = readonly (readonly [RegExp, string])[];

const through = (steps: Steps, text: string): string =>
  steps.reduce((left, [found, instead]) => left.replace(found, instead), text);

const JARGON: Steps = [
  [/[（(][^）)]{0,24}[＝=][^）)]{0,24}[）)]/g, ''],
  [/[（(][^）)]{0,20}比[^）)]{0,16}重[^）)]{0,8}[）)]/g, ''],
  [/^(?:权压|权冲|忌冲|忌入|禄入|科入|化忌|化权)[\u4E00-\u9FA5]{1,4}宫?[：:]/, ''],
  [/。?\s*权[压冲][／/](?:权压|权冲|忌冲)[\u4E00-\u9FA5]{1,4}[：:][^。]*。?/g, '。'],
  [/[父命财官田疾迁子夫兄友福母]宫?(?:或[父命财官田疾迁子夫兄友福母]宫?)?被[权忌禄科][压冲照入]着?/g, ''],
  [/[（(][禄权科忌][入冲照压][^）)]{0,18}[）)]/g, ''],
  [/[；;]\s*[，,]/g, '；'],
  [/，{2,}/g, '，'],
  [/[；;]{2,}/g, '；'],
];

export const yunCleanJargon = (text: string): string => through(JARGON, text);

const NOTES: Steps = [
  [/[；;]\s*公式库.*$/s, ''],
  [/[；;]\s*库中.*$/s, ''],
  [/[。；;]?\s*(?:忌冲|权压|科照|禄照|化[忌禄权科])[^。]{0,14}宫——.*$/s, ''],
];

/** 冲夫妻： names a palace, not what happens. */
export const LEADING_PALACE = /^[冲入照压][\u4E00-\u9FA5]{2,4}[：:]/;

export const EXAM_ONLY = /[；;]?\s*正对考试，容易上榜、拿到资格。?/g;

const HEADS: Steps = [
  [/。\s*(?:权压|权冲|忌冲|忌入|禄入|科入)[\u4E00-\u9FA5]{1,4}宫?[：:][^。]*。?/g, '。'],
  [/父宫母宫/g, '父母两边'],
  [/这一层这个宫位没被四化引动，?/g, ''],
  [
    /^(今年|这个月|这一天|这一层)这一宫没被\S+?四化引动，?(?:按十年底色走|不必硬找事)[：:，,]?/,
    '$1大体照旧：',
  ],
  [/^(今年|这个月|这一天|这一层)这一宫没被\S+?四化引动，?按本命底色看即可。?/, '$1大体照旧。'],
  [/^大体照旧[：:]$/, '大体照旧。'],
  [/^[，,、]/, ''],
  [LEADING_PALACE, ''],
];

/** 合伙合伙… and 和合伙这一块… name the topic twice. */
function withoutSecondName(text: string, k: string): string {
  const [, rest] = text.match(new RegExp(`^[和与]?${k}(.*)$`, 's')) ?? [];
  return rest && [k, '这一块', `和${k}`, `与${k}`].some((again) => rest.startsWith(again)) ? rest : text;
}

export function yunThemeHead({ k, head }: Pick<YunTopicResult, 'k' | 'head'>): string {
  const named = withoutSecondName(yunCleanJargon(head), k);
  const own = through(NOTES, k === '双亲' ? named.replace(/^父母之间/, '') : named);
  return through(HEADS, k === '考运' ? own : own.replace(EXAM_ONLY, ''));
}

const NO_CHANGE = /照旧|按本命底色|平着走|没什么大起大落/;
export const IS_NOTE = /照旧|→|宫——|本命·|大限·|流年·/;

export function yunThemeHasContent(
  topic: Pick<YunTopicResult, 'k' | 'head' | 'events'> & { points: readonly { t: string }[] },
): boolean {
  const head = yunThemeHead(topic);
  if (head && !NO_CHANGE.test(head)) return true;
  return topic.events.length > 0 || topic.points.some(({ t }) => t && !IS_NOTE.test(t));
}
