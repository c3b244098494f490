/** When a relative's matter moves: what a year does to its palace, and which years ahead do it good. */

import { ZW } from '../../chart/engine/index.ts';
import { fullName, opposite } from '../../core/palaces.ts';
import { bestFirst } from '../../core/score.ts';
import { type Landed, landed } from '../../core/sihua.ts';
import type { Chart, Palace, YearLayer } from '../../core/types.ts';
import { hrelOf } from '../shared/chart.ts';
import type { InsightLine } from '../shared/insight.ts';
import type { KinMatter } from './asked.ts';
import { AHEAD, NONE_AHEAD, YEAR_SAY, type YearSays, type YearWords } from './matter-texts.ts';

export interface YearTouch {
  layer: YearLayer;
  /**
   * `isInside` is true for a star that lands in the palace itself and false for one that lands
   * opposite. Anything elsewhere is not kept.
   */
  hits: (Landed & { isInside: boolean })[];
}

/**
 * The palace is compared by identity, so it must be the chart's own object; a copy would never
 * count as inside.
 */
export function touchIn(chart: Chart, palace: Palace, year: number): YearTouch {
  const layer = ZW.liunian(chart, year);
  const hits = landed(chart, layer.sihua).flatMap((hua) => {
    const isInside = hua.home === palace;
    return isInside || hua.home.branch === opposite(palace.branch) ? [{ ...hua, isInside }] : [];
  });
  return { layer, hits };
}

const huaText = ({ star, type }: Landed): string => `${star}化${type}`;
const isPressing = ({ type, isInside }: YearTouch['hits'][number]): boolean => type === '权' && !isInside;

/** What weighs most in the year, and the transformations that make it so. */
export function verdictOf({ hits }: YearTouch): [kind: keyof YearSays, told: Landed[]] {
  // The order is the ranking, and the first group that isn't empty wins. With 忌 and 禄 in the same
  // year the verdict is `stuck` and only the 忌 is told. `good` takes all hits because whatever
  // gets that far is neither 忌 nor 权 from across.
  const kinds: readonly [keyof YearSays, Landed[]][] = [
    ['stuck', hits.filter(({ type }) => type === '忌')],
    ['pressed', hits.filter(isPressing)],
    ['good', hits],
  ];
  return kinds.find(([, found]) => found.length > 0) ?? ['quiet', []];
}

export function yearSay(topic: KinMatter, touch: YearTouch, words: Omit<YearWords, 'stars'>): string {
  const [kind, told] = verdictOf(touch);
  // The caller can't supply `stars`, since the verdict decides which of the hits are named.
  return YEAR_SAY[topic][kind]({ ...words, stars: told.map(huaText).join('、') });
}

/** The year as evidence. */
export const yearLines = (palace: Palace, { hits }: YearTouch): InsightLine[] =>
  hits.slice(0, 3).map((hua) => ({
    t: `${huaText(hua)}${hua.isInside ? '入' : hrelOf(hua.type, '冲')}${fullName(palace.name)}`,
    w: hua.type === '忌' || isPressing(hua) ? -1 : 1,
  }));

const YEARS_AHEAD = 10;
const MOST_NAMED = 3;

/** 禄 counts twice, and so does what stands in the palace itself. */
const worthOf = ({ hits }: YearTouch): number =>
  hits.reduce((sum, { type, isInside }) => sum + (type === '禄' ? 2 : 1) * (isInside ? 2 : 1), 0);

export function aheadSay(chart: Chart, palace: Palace, topic: KinMatter, from: number): string {
  // Looks at `from` and the nine years after it. A year with any 忌 or pressing 权 is out before
  // scores are compared, however good the rest is. 禄 inside scores 2 × 2 = 4, 科 from across 1 × 1
  // = 1.
  const good = Array.from({ length: YEARS_AHEAD }, (_, i) => touchIn(chart, palace, from + i))
    .filter((touch) => verdictOf(touch)[0] === 'good')
    .map((touch) => ({ year: touch.layer.year, score: worthOf(touch) }));
  // The best three are chosen by score and then put back in calendar order. `sort` without a
  // comparer goes by text, which suits years of four digits.
  const years = bestFirst(good)
    .slice(0, MOST_NAMED)
    .map(({ year }) => year)
    .sort();
  return years.length > 0 ? `往后十年里，${AHEAD[topic]}的是 ${years.join('、')} 年。` : NONE_AHEAD;
}
