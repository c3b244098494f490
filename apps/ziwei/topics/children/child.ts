/** The bond with one's children, and the years in which they come easily or with effort. */

import { ageIn } from '../../core/layers.ts';
import { palaceOf } from '../../core/palaces.ts';
import { best, textsOf, weightiest, worst } from '../../core/score.ts';
import type { Chart } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { baseYear } from '../shared/chart.ts';
import { type Insight, lineOf } from '../shared/insight.ts';
import { bandTxt, type YearPick, yearPick } from '../shared/year-picks.ts';
import { allLifeYears } from '../shared/years.ts';
import { type ChildBondResult, childBond } from './bond.ts';
import { byLean, childSex } from './lean.ts';
import { type ChildYear, childYear } from './years.ts';

export interface ChildPick extends YearPick {
  sex: ChildYear['sex'];
}

export interface ChildReading extends Insight {
  kind: 'child';
  /**
   * The label of the natal bond, which doesn't depend on the years picked below.
   */
  bond: ChildBondResult['label'];
  /** The best years as spans. */
  band: string;
  /** No year stands out: the best ones are only weak. */
  soft: boolean;
  top: ChildPick[];
  low: ChildPick[];
}

const FIRST_AGE = 18;
/**
 * The last age still counts, as does FIRST_AGE: a woman's years run from 18 to 50 inclusive.
 */
const LAST_AGE = { m: 60, f: 50 };
const GOOD = 4;
/** Scores come in tenths. */
const ABOVE_ZERO = 0.1;
const HARD = -2;

const METHOD =
  '子女缘按子女宫的宫干四化与生年四化落点判，星曜只取象；应期逐年对照流年命宫、流年子女宫与四化落点。' +
  '性别只按子女宫阴阳星的比例推，仅供参考，不当定论。';
const ENDING = {
  m: '男命，得子看子女缘与年份；怀胎的身体面在女方，这里不推。',
  f: '女命，除子女缘外，流年疾厄叠子女位也算一条生育信号。',
};

function headOf({ label, sig }: ChildBondResult): string {
  // Notes worth 0 points, such as the one on a borrowed star, would explain nothing about the
  // label, so they are left out of the heading. The detailed lines are drawn from the full list.
  const reasons = weightiest(
    sig.filter(({ points }) => points !== 0),
    2,
  );
  const why = reasons.length > 0 ? `（${textsOf(reasons).join('；')}）` : '';
  return `子女缘：${label}${why}`;
}

function sexText(chart: Chart): string {
  // Reads the stars in the children's palace itself and borrows none. With no yang or yin star
  // there the score is 0, so either sex is possible and the bracket is dropped.
  const lean = childSex(palaceOf(chart, '子女'));
  const sex = byLean(lean, '较可能是男孩', '较可能是女孩', '男孩女孩都可能');
  const who = lean.who.length > 0 ? `（${lean.who.slice(0, 3).join('、')}）` : '';
  return ` —— ${sex}${who}`;
}

const pickOf = (year: ChildYear): ChildPick => ({ ...yearPick(year, 3), sex: year.sex });

export function child(
  chart: Chart,
  result?: Pick<FormulaResult, 'liunianYear'> | null | undefined,
): ChildReading {
  const { gender } = chart.input;
  const bond = childBond(chart);
  const from = baseYear(result);
  // Years before the base year are dropped first, so nothing already past is offered, then those
  // outside the age limits. Late in life this can leave an empty list.
  const ahead = allLifeYears(chart)
    .filter(
      (year) => year >= from && ageIn(chart, year) >= FIRST_AGE && ageIn(chart, year) <= LAST_AGE[gender],
    )
    .map((year) => childYear(chart, year));
  const good = best(ahead, GOOD, 3);
  // The looser limit is tried only if no year is good, and then for two years instead of three.
  // That is what soft reports; with no year at all, soft stays false.
  const top = good.length > 0 ? good : best(ahead, ABOVE_ZERO, 2);
  return {
    kind: 'child',
    head: headOf(bond) + sexText(chart),
    detail: METHOD + ENDING[gender],
    bond: bond.label,
    band: bandTxt(top.map(({ year }) => year)),
    soft: good.length === 0 && top.length > 0,
    top: top.map(pickOf),
    low: worst(ahead, HARD, 2).map(pickOf),
    lines: weightiest(bond.sig, 4).map(lineOf),
  };
}
