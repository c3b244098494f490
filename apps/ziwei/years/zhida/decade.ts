/** What the decade adds to a theme in one year. */

import { entryOf } from '../../core/table.ts';
import type { Role } from '../../core/types.ts';
import type { WholeLifeLine, WholeLifeTheme } from '../wholelife/index.ts';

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

type DecadeLine = Pick<WholeLifeLine, 'type' | 'act' | 'toRole' | 'who'>;

/** The decade's lines that land on a palace of the theme. */
export const daOf = <Line extends Pick<WholeLifeLine, 'toRole'>>(
  theme: { views: readonly Pick<WholeLifeTheme['views'][number], 'role'>[] },
  lines: readonly Line[],
): Line[] => lines.filter(({ toRole }) => theme.views.some(({ role }) => role === toRole));

/** The comparison says more than a sentence that only names the blow. */
const TELLS_NOTHING = /冲到|被推开|有耗损|牵动/;

export function daTextOf(topic: string, lines: readonly Pick<WholeLifeLine, 'type' | 'plain'>[]): string {
  const [line] = lines;
  if (!line) return '';
  const isGood = line.type === '禄' || line.type === '科';
  const tail = isGood
    ? (entryOf(DA_GOOD, topic) ?? '今年这块比平常年份顺')
    : (entryOf(DA_SAY, topic) ?? '今年这块比平常年份明显');
  const said = line.plain.replace(/^十年(?:压到|带到|落在|走到)今年[：:，,]?\s*/, '').trim();
  if (!said || TELLS_NOTHING.test(said)) return `${tail}。`;
  return `${isGood ? '十年的底子还在帮' : '十年那边也压着一条'}：${said}；${tail}。`;
}

const DA_OBJ = {
  命: '你',
  财: '钱',
  官: '工作',
  夫: '感情',
  子: '孩子',
  田: '家里',
  疾: '身体',
  迁: '出行',
  奴: '朋友同事',
  父: '父母',
  兄: '兄弟姐妹',
  福: '心情',
} satisfies Record<Role, string>;

export function daPlain({ type, act, who, toRole }: DecadeLine): string {
  const subject = who || '这件事';
  const object = DA_OBJ[toRole];
  if (act === '自化') return `${subject}自己想放手，反而留不住`;
  if (act === '冲') {
    return type === '权'
      ? `${subject}那边压得紧，${object}跟着吃力`
      : `${subject}那边出状况，${object}跟着受影响`;
  }
  return {
    禄: `${subject}那边有好处，${object}也跟着沾光`,
    权: `${subject}把事抓在手里，${object}跟着动`,
    科: `${subject}把事讲清楚，${object}跟着顺`,
    忌: `${subject}的事放不下，${object}也受牵连`,
  }[type];
}
