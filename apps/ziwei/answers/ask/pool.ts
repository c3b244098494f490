import { ownSentence } from '../../core/own-sentence.ts';
import type {
  Category,
  FocusBranches,
  FormulaItem,
  FormulaResult,
  Grade,
  Layer,
} from '../../formula/index.ts';
import type { AskTopic, TopicKey } from './topics.ts';

/** The formulas that speak to a topic and suit the reader, and the points an answer lists of them. */

export interface Reader {
  isMale: boolean;
  /** Nominal, in the year that is read. */
  age: number;
}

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

const FOR_WOMEN = /妇科|妇女病|堕胎|子宫|经血|乳房|月事|经期|周期忽/;
const CHILDBEARING = /怀孕|备孕|避孕|堕胎|要孩子|有个孩子|添丁|奉子|月事|经期|周期忽/;
const EMPLOYMENT = /上班|同事|老板|上司|主管|下属|加班|升职|加薪|薪资|在职|本职/;
const BUSINESS = /工作|客户|公司|生意|铺|店|合伙|投资|分红|收租|收入|挣|赚/;
const GROWN_UP_LIFE =
  /恋爱|感情|约会|桃花|另一半|相亲|对象|婚|情事|异性|小三|亲密|性侵|被打|孩子|喝酒|喝了酒|买房|首付|抵押|过户|装修|出钱|积蓄/;
const GROWN_UP_MATTERS: readonly Category[] = ['感情', '开店', '合伙', '动产', '不动产', '特殊'];

function suitsMinor(cat: Category, told: string, age: number): boolean {
  if (GROWN_UP_MATTERS.includes(cat) || GROWN_UP_LIFE.test(told)) return false;
  const isOfWork = cat === '事业' || cat === '出外';
  return isOfWork ? age >= 16 : !EMPLOYMENT.test(told) && !BUSINESS.test(told);
}

/** Leaves out what would speak past the reader: a child is told nothing of marriage, a pensioner of no promotion. */
function suits({ n, x, cat }: FormulaItem, { isMale, age }: Reader, topic: TopicKey): boolean {
  const told = n + ownSentence(x);
  const mayHaveChildren = age >= 18 && age < (isMale ? 60 : 50);
  if ((isMale && FOR_WOMEN.test(told)) || (!mayHaveChildren && CHILDBEARING.test(told))) return false;
  if (age < 18) return suitsMinor(cat, told, age);
  return age < 65 || topic === '事业' || topic === '合伙' || !EMPLOYMENT.test(told);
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

function pointOf(item: FormulaItem, topic: AskTopic, q: string): AnswerPoint {
  const { n, x, sub, w, cat } = item;
  // The lasting layers come first.
  const [hit] = item.hits;
  const layer = hit && LAYERS[hit.lv];
  const score =
    (item.main ? 4 : 0) + (layer?.weight ?? 0) + (item.innate ? 1 : 0) + (topic.focusOn?.(item, q) ? 5 : 0);
  return {
    n,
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

export const pointsOf = (hits: readonly FormulaItem[], topic: AskTopic, q: string): AnswerPoint[] =>
  hits.map((item) => pointOf(item, topic, q)).sort((a, b) => b.score - a.score || a.n.length - b.n.length);

/** The first points of a grade, each name once. */
export function listed(points: readonly AnswerPoint[], grade: Grade, most: number): AnswerPoint[] {
  const byName = new Map<string, AnswerPoint>();
  for (const point of points) if (point.w === grade && !byName.has(point.n)) byName.set(point.n, point);
  return [...byName.values()].slice(0, most);
}
