import { type Reader, suits } from '../../core/reader.ts';
import { isSafetyAdvice, shownName } from '../../core/safety.ts';
import type { FocusBranches, FormulaItem, FormulaResult, Grade, Layer } from '../../formula/index.ts';
import type { AskTopic, TopicKey } from './topics.ts';

/** The formulas that speak to a topic and suit the reader, and the points an answer lists of them. */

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

export const poolOf = (
  { items }: Pick<FormulaResult, 'items'>,
  topic: AskTopic,
  q: string,
  reader: Reader,
): FormulaItem[] => items.filter((item) => belongs(item, topic, q) && suits(item, reader, topic.k));

const LAYERS: Readonly<Record<Layer, { name: string; weight: number }>> = {
  本: { name: '本命', weight: 3 },
  大: { name: '大限', weight: 2 },
  流: { name: '流年', weight: 1 },
};

/** Pairs of characters that a question holds whatever it is about. */
const EVERYDAY =
  /什么|怎么|怎样|可以|能不|不能|要不|不要|容易|么办|最近|时候|有没|没有|是不|不是|今年|明年|自己|如何|哪[年个里]|么样|多久/;

/** What a question dwells on within its topic, in pairs of characters: 该不该买房 holds 买房. */
function pairsIn(q: string): string[] {
  const pairs = Array.from(q, (char, i) => char + q.charAt(i + 1));
  return pairs.filter((pair) => /^\p{Script=Han}{2}$/u.test(pair) && !EVERYDAY.test(pair));
}

const echoes = ({ n, rawX: x, sub }: FormulaItem, q: string): boolean => {
  const told = `${n} ${sub} ${x}`;
  return pairsIn(q).some((pair) => told.includes(pair));
};

function pointOf(item: FormulaItem, topic: AskTopic, q: string): AnswerPoint {
  const { n, rawX: x, sub, w, cat } = item;
  // The lasting layers come first.
  const [hit] = item.hits;
  const layer = hit && LAYERS[hit.lv];
  const score =
    (item.main ? 4 : 0) +
    (layer?.weight ?? 0) +
    (item.innate ? 1 : 0) +
    (topic.focusOn?.(item, q) ? 5 : 0) +
    (echoes(item, q) ? 5 : 0);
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
    score,
  };
}

/** The weightiest first, and advice on safety after everything else. */
export function pointsOf(hits: readonly FormulaItem[], topic: AskTopic, q: string): AnswerPoint[] {
  const ordered = (items: readonly FormulaItem[]) =>
    items.map((item) => pointOf(item, topic, q)).sort((a, b) => b.score - a.score || a.n.length - b.n.length);
  const safety = hits.filter(({ n }) => isSafetyAdvice(n));
  return [...ordered(hits.filter((item) => !safety.includes(item))), ...ordered(safety)];
}

/** The first points of a grade, each name once. */
export function listed(points: readonly AnswerPoint[], grade: Grade, most: number): AnswerPoint[] {
  const byName = new Map<string, AnswerPoint>();
  for (const point of points) if (point.w === grade && !byName.has(point.n)) byName.set(point.n, point);
  return [...byName.values()].slice(0, most);
}
