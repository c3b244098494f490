/** The years of a life in which one kind of strain gathers. */

import { ageIn } from '../../core/layers.ts';
import { perChart } from '../../core/memory.ts';
import type { Chart } from '../../core/types.ts';
import { isOfWomen } from '../../formula/for-reader.ts';
import type { Category, FormulaItem } from '../../formula/index.ts';
import { heldInYear } from '../../formula/years.ts';
import { isMale } from '../shared/chart.ts';
import { allLifeYears } from '../shared/years.ts';

/**
 * One year in which enough strained formulas of a kind come together.
 */
export interface RiskRow {
  y: number;
  k: string;
  /** How many formulas speak of it. */
  n: number;
  /**
   * At most two different sub-categories, in the order in which the formulas came.
   */
  why: string;
  rel: '一生最重';
}

interface RiskKind {
  k: string;
  cats: readonly Category[];
  subs: RegExp;
  minAge: number;
}

const RISKS = {
  事业: {
    k: '工作型态变动',
    cats: ['事业', '开店', '合伙'],
    subs: /换工作|营运·是非|事业规模|上下关系|创业时机/,
    minAge: 18,
  },
  财运: {
    k: '破财或周转吃紧',
    cats: ['动产', '不动产', '特殊', '合伙'],
    subs: /亏|破财|负债|周转|投资|买卖/,
    minAge: 16,
  },
  健康: { k: '病灾或动刀', cats: ['健康', '灾厄'], subs: /健康疾病|意外灾厄/, minAge: 10 },
} satisfies Record<string, RiskKind>;

type RiskTopic = keyof typeof RISKS;

/**
 * Looks at own keys only, so a topic that happens to be called "toString" does not pass as a kind
 * of risk.
 */
const isRiskTopic = (topic: string): topic is RiskTopic => Object.hasOwn(RISKS, topic);

/**
 * A year with fewer strained formulas than this gives no row, and so does not enter the average
 * either.
 */
const ENOUGH = 3;
const MOST = 2;

function riskIn(chart: Chart, { k, cats, subs }: RiskKind, year: number): RiskRow[] {
  // Counts a formula only if it is 凶 and reaches the year layer. For a man, those that isOfWomen
  // recognises by their wording are left out.
  const strains = ({ w, lvs, sub, n, rawX }: FormulaItem): boolean =>
    w === '凶' && lvs.includes('流') && !(isMale(chart) && isOfWomen(sub + n + rawX));
  // Both must fit: the category is in the list and the sub-category matches the pattern.
  const isOfKind = ({ cat, sub }: Pick<FormulaItem, 'cat' | 'sub'>) => cats.includes(cat) && subs.test(sub);
  const bad = heldInYear(chart, year, isOfKind).filter(strains);
  if (bad.length < ENOUGH) return [];
  const why = [...new Set(bad.map(({ sub }) => sub))].slice(0, 2).join('、');
  return [{ y: year, k, n: bad.length, why, rel: '一生最重' }];
}

/** Only years that stand out from the others; the whole life is looked through once. */
export const risks = perChart((chart: Chart, topic: string): readonly RiskRow[] => {
  if (!isRiskTopic(topic)) return [];
  const kind = RISKS[topic];
  const rows = allLifeYears(chart)
    .filter((year) => ageIn(chart, year) >= kind.minAge)
    .flatMap((year) => riskIn(chart, kind, year));
  const heaviest = rows.toSorted((a, b) => b.n - a.n).slice(0, MOST);
  const average = rows.reduce((sum, { n }) => sum + n, 0) / rows.length;
  // Counts of 3, 3, 4 and 8 average 4.5, so the floor is the larger of 5.175 and 6.8, and only the
  // 8 stays. Years that are all alike give nothing: with 3 everywhere the floor is 3.45. Without
  // rows the average is NaN, which does no harm, as there is nothing left to filter.
  const least = Math.max(1.15 * average, 0.85 * (heaviest[0]?.n ?? 0));
  // Picked by weight, but told in the order of life.
  return heaviest.filter(({ n }) => n >= least).toSorted((a, b) => a.y - b.y);
});
