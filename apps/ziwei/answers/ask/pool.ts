import { shownName } from '../../core/safety.ts';
import type { Chart } from '../../core/types.ts';
import { formulasFor, isOfWomen, namedFor } from '../../formula/for-reader.ts';
import type { FocusBranches, FormulaItem, FormulaResult, Grade, Layer } from '../../formula/index.ts';
import type { AskTopic, TopicKey } from './topics.ts';

/** The formulas that speak to a topic, and the points an answer lists of them. */

export interface AnswerPoint {
  n: string;
  x: string;
  sub: string;
  w: Grade;
  cat: FormulaItem['cat'];
  /** Of the hit that the point shows. */
  lv: Layer | null;
  lvName: string;
  why: string;
  f: FocusBranches | null;
  score: number;
}

/** The formulas of the category 特殊 go by their names; all of them speak of money, too. */
const SPECIAL: Readonly<Partial<Record<TopicKey, string>>> = {
  财运: '',
  感情: '夫·矛盾',
  事业: '大官自冲',
  是非: '奴·矛盾',
  家庭: '奴·矛盾',
};

function belongs(item: FormulaItem, { k, cats, pick }: AskTopic, q: string): boolean {
  if (item.cat === '特殊') {
    const opening = SPECIAL[k];
    return opening !== undefined && item.n.startsWith(opening);
  }
  return cats.includes(item.cat) && (pick?.(item, q) ?? true);
}

export function poolOf(
  chart: Chart,
  { items = [] }: Partial<Pick<FormulaResult, 'items'>>,
  topic: AskTopic,
  q: string,
): FormulaItem[] {
  const isMale = chart.input.gender !== 'f';
  const mayRead = formulasFor(chart);
  const suits = (item: FormulaItem): boolean => {
    const isOfMoney = item.cat === '特殊' && topic.k === '财运';
    return mayRead(item) && (!isMale || isOfMoney || !isOfWomen(item.n + item.rawX));
  };
  return items.filter((item) => belongs(item, topic, q) && suits(item)).map(namedFor(chart));
}

const LAYERS: Readonly<Record<Layer, { name: string; weight: number }>> = {
  本: { name: '本命', weight: 3 },
  大: { name: '大限', weight: 2 },
  流: { name: '流年', weight: 1 },
};

function pointOf(item: FormulaItem, topic: AskTopic, q: string): AnswerPoint {
  const { n, rawX: x, sub, w, cat } = item;
  // The lasting layers come first.
  const [hit] = item.hits;
  const layer = hit && LAYERS[hit.lv];
  return {
    n: shownName(n),
    x,
    sub,
    w,
    cat,
    lv: hit?.lv ?? null,
    lvName: layer?.name ?? '',
    why: hit?.text ?? '',
    f: hit?.f ?? null,
    score:
      (item.main ? 4 : 0) + (layer?.weight ?? 0) + (item.innate ? 1 : 0) + (topic.focusOn?.(item, q) ? 5 : 0),
  };
}

/** The weightiest first; of equal ones that with the shorter name. */
export const pointsOf = (hits: readonly FormulaItem[], topic: AskTopic, q: string): AnswerPoint[] =>
  hits.map((item) => pointOf(item, topic, q)).sort((a, b) => b.score - a.score || a.n.length - b.n.length);

/** The first points of a grade, each name once. */
export function listed(points: readonly AnswerPoint[], grade: Grade, most: number): AnswerPoint[] {
  const byName = new Map<string, AnswerPoint>();
  for (const point of points) if (point.w === grade && !byName.has(point.n)) byName.set(point.n, point);
  return [...byName.values()].slice(0, most);
}
