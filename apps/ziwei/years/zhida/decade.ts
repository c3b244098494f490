/** What the decade adds to a theme in one year. */

import { entryOf } from '../../core/table.ts';
import type { WholeLifeLine, WholeLifeTheme } from '../wholelife/index.ts';
import { fromDecadeAt } from './texts/from-decade.ts';
import { softSay } from './texts/soften.ts';

/** The year held against ordinary years, when the decade presses on it. */
export const DA_SAY: Readonly<Record<string, string>> = {
  财运: '今年的钱洞比平常年份大',
  事业: '今年工作上的压力比平常年份重',
  健康: '今年身体上的消耗比平常年份明显',
  父母感情: '今年父母长辈这块的事比平常年份多',
  夫妻感情: '今年感情上的拉扯比平常年份大',
  桃花: '今年桃花上的纠缠比平常年份多',
  投资: '今年投资上的窟窿比平常年份大',
  合伙: '今年合伙上的钱洞比平常年份大',
  学业: '今年读书考试上的坎比平常年份大',
  出外: '今年出门在外的奔波比平常年份多',
};

/** And when it helps. */
const DA_GOOD: Readonly<Record<string, string>> = {
  财运: '今年的进项比平常年份顺',
  事业: '今年工作上的机会比平常年份多',
  健康: '今年身体比平常年份稳',
  父母感情: '今年父母长辈这边比平常年份顺',
  夫妻感情: '今年感情上比平常年份顺',
  桃花: '今年桃花上的机会比平常年份多',
  投资: '今年投资上比平常年份顺',
  合伙: '今年合伙上比平常年份顺',
  学业: '今年读书考试比平常年份顺',
  出外: '今年出门在外比平常年份顺',
};

/** The decade's lines that land on a palace of the theme. */
export const daOf = <Line extends Pick<WholeLifeLine, 'toRole'>>(
  theme: { views: readonly Pick<WholeLifeTheme['views'][number], 'role'>[] },
  lines: readonly Line[],
): Line[] => lines.filter(({ toRole }) => theme.views.some(({ role }) => role === toRole));

/** Sentences that only name the palace they reach; the comparison says more. */
const TELLS_NOTHING = /冲到|被推开|有耗损|牵动|落在|管到|压到|缠在|课业带财/;
/** Income explains nothing but money. */
const isUsable = (said: string, topic: string): boolean =>
  !TELLS_NOTHING.test(said) && (topic === '财运' || !said.includes('带财'));

export function daTextOf(topic: string, lines: readonly Pick<WholeLifeLine, 'type' | 'plain'>[]): string {
  const [line] = lines;
  if (!line) return '';
  const isGood = line.type === '禄' || line.type === '科';
  const tail = isGood
    ? (entryOf(DA_GOOD, topic) ?? '今年这块比平常年份顺')
    : (entryOf(DA_SAY, topic) ?? '今年这块比平常年份明显');
  const said = line.plain.replace('十年压到今年：', '');
  if (!isUsable(said, topic)) return softSay(`${tail}。`);
  return softSay(`${isGood ? '十年的底子还在帮' : '十年那边也压着一条'}：${said}；${tail}。`);
}

/** What the decade moves in a year, and where that is felt. */
export function daPlain({
  type,
  rel,
  toRole,
  age,
}: Pick<WholeLifeLine, 'type' | 'rel' | 'toRole' | 'age'>): string {
  const { matter, felt } = fromDecadeAt(age);
  const [good, busy, hard] = matter[rel];
  const [joy, help] = felt[toRole];
  if (type === '禄' || type === '科') return `${good}，${joy}`;
  return `${type === '权' ? busy : hard}，${help}`;
}
