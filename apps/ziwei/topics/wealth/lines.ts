/** Money comes in two heaps: what work brings, and what money itself brings. */

import { palaceOf } from '../../core/palaces.ts';
import { flightsOf } from '../../core/sihua.ts';
import type { Chart, Palace } from '../../core/types.ts';
import { type BornRow, type FlowLine, matterFlows, sourceOf } from '../shared/flows.ts';
import { heaviestFirst } from '../shared/insight.ts';
import { INCOME_NOTE, INCOME_PLACES, investmentSay, OWN_WORK, savedSay } from './texts.ts';

/**
 * Serves two rows: 忌 standing in 官禄, and 忌 in 夫妻, which strikes 官禄 from opposite.
 */
const WORK_BORN = '化忌压在官禄那一线，收入跟着工作起落';
const BORN: readonly BornRow[] = [
  { type: '禄', in: '财帛', w: 3.5, src: '化禄入财帛', t: '化禄坐财帛，收入这条线天生有底子' },
  { type: '禄', in: '田宅', w: 3, src: '化禄入田宅', t: '化禄入田宅，钱落进家底，进了门就留得住' },
  { type: '禄', in: '命宫', w: 3, src: '化禄入命', t: '化禄坐命，钱靠自己挣，手边不缺资源' },
  { type: '忌', in: '财帛', w: 4.5, src: '化忌入财帛', t: '化忌坐财帛，钱来得慢，也留不住' },
  { type: '忌', in: '田宅', w: 4, src: '化忌入田宅', t: '化忌入田宅，家里常要钱' },
  { type: '忌', in: '官禄', w: 4, src: '化忌入官禄', t: WORK_BORN },
  { type: '忌', in: '夫妻', w: 4, src: '化忌冲官禄', t: WORK_BORN },
];

export const investmentLines = (chart: Chart): FlowLine[] => matterFlows(chart, '财帛', investmentSay, BORN);

export interface IncomeLine extends FlowLine {
  /** What the headline says of it. */
  s: string;
}

const INCOME_WEIGHT = { 禄: 3.2, 权: 2.6 };

/**
 * Words one flight of 禄 or 权 as a full sentence and a short form for the headline. Null means that
 * it brings no income worth telling, as when 交友 keeps its own or the star lands in 兄弟.
 */
function incomeSay(
  from: '官禄' | '交友',
  type: '禄' | '权',
  landing: Palace,
): { t: string; s: string } | null {
  const { name } = landing;
  // Must come before the general case, which also knows 官禄 as a landing. What 交友 sends into 官禄
  // passes on to that case and reads as a raise or new orders.
  if (name === '官禄' && from === '官禄') {
    const { say, short } = OWN_WORK[type];
    return { t: `官禄自己化${type}：${say}`, s: `官禄自化${type}${short}` };
  }
  // Told although it is no income, because the line itself has to say that savings are not wages.
  if (name === '田宅') {
    return { t: `${from}的${type}${savedSay(type)}`, s: `${from}的${type}入田宅，不算收入` };
  }
  if (name !== '命宫' && name !== '财帛' && name !== '官禄') return null;
  const { place, meaning, short } = INCOME_PLACES[name];
  return {
    t: `${from}的${type}落到${place}——${meaning}${INCOME_NOTE[from]}`,
    s: `${from}的${type}入${place}，${short}`,
  };
}

/**
 * Follows the stems of 官禄 and 交友 and drops 科 and 忌, for which there are no income texts. The first
 * line becomes the headline in wealth, so the order matters: 禄 at 3.2 goes before 权 at 2.6, and of
 * two equal lines that of 官禄 leads. The list is empty when nothing lands in a palace that counts.
 */
export function incomeLines(chart: Chart): IncomeLine[] {
  const lines = (['官禄', '交友'] as const).flatMap((from) => {
    const palace = palaceOf(chart, from);
    return flightsOf(chart, palace).flatMap((hua): IncomeLine[] => {
      const { type } = hua;
      if (type !== '禄' && type !== '权') return [];
      const said = incomeSay(from, type, hua.home);
      return said ? [{ ...said, type, src: sourceOf(palace, hua), w: INCOME_WEIGHT[type] }] : [];
    });
  });
  return heaviestFirst(lines);
}
