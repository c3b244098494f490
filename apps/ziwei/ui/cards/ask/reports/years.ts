/** The years that a question is about, and those among them that stand out for a matter. */

import { ZW } from '../../../../chart/engine/index.ts';
import { namedYear } from '../../../../core/asked-year.ts';
import { yearOfAge } from '../../../../core/layers.ts';
import { palaceAt } from '../../../../core/palaces.ts';
import { best, worst } from '../../../../core/score.ts';
import { landed } from '../../../../core/sihua.ts';
import type { Chart, Gender, Hua, PalaceName } from '../../../../core/types.ts';

export interface Asked {
  chart: Chart;
  q: string;
  topic: string;
  /** The year on the page. */
  year: number;
  /** Whether the question is after a time. */
  asksWhen: boolean;
}

type Ages = readonly [from: number, until: number];

const AGES: Readonly<Record<string, Ages | Readonly<Record<Gender, Ages>>>> = {
  感情: [12, 90],
  子女: { m: [18, 60], f: [18, 50] },
  学业: [6, 30],
  事业: [16, 70],
  出外: [16, 70],
  财运: [14, 90],
  是非: [12, 90],
};
const ANY_AGE: Ages = [1, 90];

function agesFor({ chart, topic }: Asked): Ages {
  const ages = AGES[topic] ?? ANY_AGE;
  return 'm' in ages ? ages[chart.input.gender] : ages;
}

/** The year that the question names; else every year of life in which the matter can come up. */
export function askScopedYears(asked: Asked): number[] {
  const { chart, q, year } = asked;
  const named = namedYear(q, year);
  if (named) return [named.year];
  const [from, until] = agesFor(asked);
  return Array.from({ length: until - from + 1 }, (_, i) => yearOfAge(chart, from + i));
}

export function askScopeLabel({ q, year }: Asked): string {
  const named = namedYear(q, year);
  return named ? `${named.year} 年` : '这一生';
}

/** What a year's transformations count in one of the matter's palaces, and what it counts that the year begins there. */
type Worth = Readonly<Record<Hua | '命', number>>;

const TOPIC: Worth = { 禄: 1, 权: 1, 科: 0.5, 忌: -2, 命: 0.8 };
const BUSINESS: Worth = { 禄: 1, 权: 1.5, 科: 1, 忌: -2, 命: 1 };
const BUSINESS_PALACES: readonly PalaceName[] = ['财帛', '田宅', '官禄'];

interface YearScore {
  year: number;
  score: number;
}

function yearScore(chart: Chart, year: number, palaces: readonly PalaceName[], worth: Worth): YearScore {
  const { branch, sihua } = ZW.liunian(chart, year);
  const arrived = landed(chart, sihua).filter(({ home }) => palaces.includes(home.name));
  const starts = palaces.includes(palaceAt(chart, branch).name) ? worth.命 : 0;
  return { year, score: arrived.reduce((sum, { type }) => sum + worth[type], starts) };
}

export const topicYearScore = (chart: Chart, year: number, palaces: readonly PalaceName[]): YearScore =>
  yearScore(chart, year, palaces, TOPIC);

export const bizYearScore = (chart: Chart, year: number): YearScore =>
  yearScore(chart, year, BUSINESS_PALACES, BUSINESS);

export const inOrder = (rows: readonly { year: number }[]): number[] =>
  rows.map(({ year }) => year).sort((a, b) => a - b);

interface Cut {
  score: number;
  most: number;
}

const SOON = 12;
/** Enough where no year stands out clearly. */
const SOME = 0.5;

/** The coming years that move the matter, and those that hold it up; past ones only when none is left ahead. */
export function standOut(
  asked: Asked,
  scoreOf: (year: number) => YearScore,
  { good, tight }: { good: Cut; tight: Cut },
): { good: number[]; tight: number[] } {
  const years = askScopedYears(asked);
  const ahead = years.filter((year) => year >= asked.year).slice(0, SOON);
  const rows = (ahead.length > 0 ? ahead : years).map(scoreOf);
  const clear = best(rows, good.score, good.most);
  return {
    good: inOrder(clear.length > 0 ? clear : best(rows, SOME, 2)),
    tight: inOrder(worst(rows, tight.score, tight.most)),
  };
}

/** By the calendar, whichever year is on the page. */
const askYearText = (year: number): string =>
  year < new Date().getFullYear() ? `${year}（已过）` : `${year}`;

/** 2027、2029 */
export const yearList = (years: readonly number[]): string => years.map(askYearText).join('、');

/** 2027、2029 和 2031 */
export const yearsAnd = (years: readonly number[]): string =>
  years.length < 2 ? yearList(years) : `${yearList(years.slice(0, -1))} 和 ${yearList(years.slice(-1))}`;
