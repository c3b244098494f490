/** Where money comes from, where it goes and sticks, and in which years. */

import { ageIn } from '../../core/layers.ts';
import { palaceOf } from '../../core/palaces.ts';
import { isRetired } from '../../core/reader.ts';
import { best, textsOf } from '../../core/score.ts';
import type { Chart, YearLayer } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { baseYear, seatOf } from '../shared/chart.ts';
import { type FlowLine, flowsOf } from '../shared/flows.ts';
import type { Insight } from '../shared/insight.ts';
import { nameable, type ScoredYear, type YearPick, yearPick } from '../shared/year-picks.ts';
import { comingYears } from '../shared/years.ts';
import { type IncomeLine, incomeLines, investmentLines } from './lines.ts';
import { wealthStyle } from './style.ts';
import { KEEP_SOME, METHOD, NO_INCOME, purseSay, wayTo } from './texts.ts';
import { type MoneyYear, moneyYear } from './years.ts';

export interface WealthYear extends Pick<YearLayer, 'year' | 'ganzhi' | 'age'> {
  gain: number;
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
  mix: number[];
  all: WealthYear[];
}

const FIRST_AGE = 14;
/** From here on a gain or a loss is worth naming. */
const MARKED = 3.5;
/** Enough where no year is marked. */
const NOTED = 2;

function clearest(years: readonly ScoredYear[], count: number): ScoredYear[] {
  const marked = best(years, MARKED, count);
  return marked.length > 0 ? marked : best(years, NOTED, count);
}

const toneOf = (net: number): WealthYear['tone'] =>
  net >= 1 ? 'net-in' : net <= -1 ? 'net-out' : 'net-flat';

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

/** How money comes, and where it gets stuck, for people who read no chart. */
function plainly(chart: Chart, age: number): string {
  const purse = palaceOf(chart, '财帛');
  const places = flowsOf(chart, purse).flatMap(({ type, home }) =>
    type === '禄' || type === '忌' ? [purseSay(type, home.name)] : [],
  );
  const [style] = wealthStyle(chart)?.d.split('；') ?? [];
  const way = style ? `${wayTo(age)}：${style}。` : '';
  if (isRetired({ age })) return way + KEEP_SOME;
  return way + (places.length > 0 ? `${places.join('，')}。` : '');
}

export function wealth(
  chart: Chart,
  result?: Pick<FormulaResult, 'liunianYear'> | null | undefined,
): WealthReading {
  const flow = investmentLines(chart);
  const income = incomeLines(chart);
  const base = baseYear(result);
  const scored = comingYears(base)
    .filter((year) => ageIn(chart, year) >= FIRST_AGE)
    .map((year) => moneyYear(chart, year));
  const pick = (side: 'gain' | 'loss', count: number) =>
    clearest(nameable(scored.map((year) => year[side])), count).map((year) => yearPick(year, 3));
  const [top, low] = [pick('gain', 3), pick('loss', 2)];
  const lost = low.map(({ year }) => year);
  return {
    kind: 'wealth',
    head: `钱分两摊——收入：${income[0]?.s ?? NO_INCOME}；投资：${flow[0]?.t ?? ''}`,
    say: plainly(chart, ageIn(chart, base)),
    detail: `取象旁证：${seatOf(palaceOf(chart, '财帛'))}（只看是什么星，不作好坏）。${METHOD}`,
    win: '未来十二年',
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
