/** Where money comes from, where it goes and sticks, and in which years. */

import { ageIn } from '../../core/layers.ts';
import { palaceOf } from '../../core/palaces.ts';
import { best, textsOf } from '../../core/score.ts';
import type { Chart, YearLayer } from '../../core/types.ts';
import { seatOf } from '../shared/chart.ts';
import type { FlowLine } from '../shared/flows.ts';
import type { Insight } from '../shared/insight.ts';
import { type YearPick, yearPick } from '../shared/year-picks.ts';
import { allLifeYears, WHOLE_LIFE } from '../shared/years.ts';
import { type IncomeLine, incomeLines, investmentLines } from './lines.ts';
import { METHOD, NO_INCOME } from './texts.ts';
import { type MoneyYear, moneyYear } from './years.ts';

export interface WealthYear extends Pick<YearLayer, 'year' | 'ganzhi' | 'age'> {
  gain: number;
  /**
   * A size, not a signed number: the larger, the worse.
   */
  loss: number;
  net: number;
  tone: 'net-in' | 'net-out' | 'net-flat';
  gWhy: string[];
  lWhy: string[];
}

export interface WealthReading extends Insight {
  kind: 'wealth';
  win: string;
  flow: FlowLine[];
  income: IncomeLine[];
  /** Years of marked gain and of marked loss; a year can be both. */
  top: YearPick[];
  low: YearPick[];
  /**
   * Years picked on both sides, in the order of the gains.
   */
  mix: number[];
  all: WealthYear[];
}

const FIRST_AGE = 14;
/** From here on a gain or a loss is worth naming. */
const MARKED = 3.5;

/**
 * Between -1 and 1, both ends excluded, a year counts as flat.
 */
const toneOf = (net: number): WealthYear['tone'] =>
  net >= 1 ? 'net-in' : net <= -1 ? 'net-out' : 'net-flat';

/**
 * Year, stem-branch and age are taken from the gain; the loss was scored on the same layer and
 * would give the same.
 */
const rowOf = ({ gain, loss, net }: MoneyYear): WealthYear => ({
  year: gain.year,
  ganzhi: gain.ganzhi,
  age: gain.age,
  gain: gain.score,
  loss: loss.score,
  net,
  tone: toneOf(net),
  gWhy: textsOf(gain.reasons),
  lWhy: textsOf(loss.reasons),
});

/**
 * Scores the years of life from the age of fourteen once and draws both the picks and the full
 * table from that list. The headline takes the first line of income and of investment, so it
 * depends on both lists coming heaviest first.
 */
export function wealth(chart: Chart): WealthReading {
  const flow = investmentLines(chart);
  const income = incomeLines(chart);
  const scored = allLifeYears(chart)
    .filter((year) => ageIn(chart, year) >= FIRST_AGE)
    .map((year) => moneyYear(chart, year));
  // Gain and loss are picked separately, up to three years and two. One year with a gain of 4 and
  // a loss of 4 is flat in the table, yet passes the mark of 3.5 on both sides and can appear in
  // both picks and in the mix.
  const pick = (side: 'gain' | 'loss', count: number) =>
    best(
      scored.map((year) => year[side]),
      MARKED,
      count,
    ).map((year) => yearPick(year, 3));
  const [top, low] = [pick('gain', 3), pick('loss', 2)];
  const lost = low.map(({ year }) => year);
  return {
    kind: 'wealth',
    head: `钱分两摊——收入：${income[0]?.s ?? NO_INCOME}；投资：${flow[0]?.t ?? ''}`,
    detail: `取象旁证：${seatOf(palaceOf(chart, '财帛'))}（只看是什么星，不作好坏）。${METHOD}`,
    win: WHOLE_LIFE,
    flow,
    income,
    lines: [
      ...income.slice(0, 2).map(({ t }) => ({ t: `收入｜${t}`, w: 0 })),
      ...flow.slice(0, 3).map(({ t }) => ({ t: `投资｜${t}`, w: 0 })),
    ],
    top,
    low,
    mix: top.map(({ year }) => year).filter((year) => lost.includes(year)),
    all: scored.map(rowOf),
  };
}
