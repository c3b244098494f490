/** The eldest brother and sister that a birth time is checked against. */

import type { Chart, PalaceName } from '../../core/types.ts';
import { kinScore } from '../kin/score.ts';

export interface SiblingRow {
  name: string;
  pal: PalaceName;
  level: '多' | '少' | '无';
  /**
   * True exactly when some resting signal carries a help text, which is then given in help.
   */
  boost: boolean;
  help: string;
  line: string;
  cross: string;
  why: string[];
}

const SIB_TXT = {
  多: '四化落得比较多：来往、托付都多，遇事叫得动',
  少: '有一两笔四化落在这一位身上：礼数到，深谈不多',
  无: '这一位身上没有四化落进来：走动按各自的日子来',
};
const NOTHING = '本宫没有四化坐进来：宫干化出的四化都落到别宫，不落在这一位身上';

const SIBLINGS = [
  {
    name: '长兄／弟（男）',
    pal: '兄弟',
    cross: '兄弟宫本宫，与母亲（<父之夫>＝兄弟）同一线',
  },
  {
    name: '长姐／妹（女）',
    pal: '父母',
    cross: '父母宫本宫，文档记「大姐妹宫」，与父亲同一线',
  },
] as const;

export const siblingRows = (chart: Chart): SiblingRow[] =>
  SIBLINGS.map(({ name, pal, cross }) => {
    // Only signals that rest in the palace count towards the level: two or more give 多, one gives
    // 少, none gives 无.
    const resting = kinScore(chart, pal).sig.filter(({ rests }) => rests);
    const level = resting.length > 1 ? '多' : resting.length === 1 ? '少' : '无';
    // Help goes by signed weight, so the most favourable signal wins.
    const [helping] = resting.filter(({ help }) => help).toSorted((a, b) => b.w - a.w);
    // The reasons go by size whatever the sign: of weights 2, -5 and 1, the texts of -5 and 2 are
    // shown. toSorted copies, so resting keeps its order.
    const weightiest = resting.toSorted((a, b) => Math.abs(b.w) - Math.abs(a.w)).slice(0, 2);
    return {
      name,
      pal,
      level,
      boost: helping !== undefined,
      help: helping?.help ?? '',
      line: SIB_TXT[level],
      cross,
      why: level === '无' ? [NOTHING] : weightiest.map(({ t }) => t),
    };
  });
