/** The years that a question is about, and those among them that stand out for a matter. */

import { ZW } from '../../../../chart/engine/index.ts';
import { yearOfAge } from '../../../../core/layers.ts';
import { palaceAt } from '../../../../core/palaces.ts';
import { askedYear } from '../../../../core/questions.ts';
import { best, worst } from '../../../../core/score.ts';
import { landed } from '../../../../core/sihua.ts';
import type { Chart, Gender, Hua, PalaceName } from '../../../../core/types.ts';

export interface Asked {
  chart: Chart;
  q: string;
  topic: string;
  /** The year on the page. */
  year: number;
}

type Ages = readonly [from: number, until: number];

const LAST_AGE = 100;

/** Nominal ages at which a matter can come up. */
const AGES: Readonly<Record<string, Ages | Readonly<Record<Gender, Ages>>>> = {
  感情: [12, LAST_AGE],
  子女: { m: [18, 60], f: [18, 50] },
  学业: [6, 30],
  事业: [16, 70],
  出外: [16, 70],
  财运: [14, LAST_AGE],
  是非: [12, LAST_AGE],
};
const ANY_AGE: Ages = [1, LAST_AGE];

function agesFor({ chart, topic }: Asked): Ages {
  const ages = AGES[topic] ?? ANY_AGE;
  return 'm' in ages ? ages[chart.input.gender] : ages;
}

const ASK_YEAR_Q = /20\d\d|今年|本年|这年|明年|来年|下一年|后年|去年|上年|眼下|当前/;

const namedYear = ({ q, year }: Asked): number | null =>
  ASK_YEAR_Q.test(q) ? askedYear(q, year).year : null;

/** The year that the question names; else every year of the decades in which the matter can come up. */
export function askScopedYears(asked: Asked): number[] {
  const named = namedYear(asked);
  if (named) return [named];
  const [from, until] = agesFor(asked);
  const first = Math.max(from, Math.min(...asked.chart.palaces.map(({ daxian }) => daxian[0])));
  return Array.from({ length: until - first + 1 }, (_, i) => yearOfAge(asked.chart, first + i));
}

export function askScopeLabel(asked: Asked): string {
  const named = namedYear(asked);
  return named ? `${named} 年` : '这一生';
}

/** What a year's transformations count in one of the matter's palaces, and what it counts that the year begins there. */
type Worth = Readonly<Record<Hua | '命', number>>;

const TOPIC: Worth = { 禄: 1, 权: 1, 科: 0.5, 忌: -2, 命: 0.8 };
const BUSINESS: Worth = { 禄: 1, 权: 1.5, 科: 1, 忌: -2, 命: 1 };
const BUSINESS_PALACES: readonly PalaceName[] = ['财帛', '田宅', '官禄'];
const RISK: Worth = { 禄: 0, 权: 0, 科: 0, 忌: 2, 命: 2 };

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

/** The years from the one on the page on; past ones only when the question reaches no further. */
function ranked(asked: Asked, scoreOf: (year: number) => YearScore): YearScore[] {
  const years = askScopedYears(asked);
  const ahead = years.filter((year) => year >= asked.year);
  return (ahead.length > 0 ? ahead : years).map(scoreOf);
}

/** The years that move the matter, and those that hold it up. */
export function standOut(
  asked: Asked,
  scoreOf: (year: number) => YearScore,
  { good, tight }: { good: Cut; tight: Cut },
): { good: number[]; tight: number[] } {
  const rows = ranked(asked, scoreOf);
  return {
    good: inOrder(best(rows, good.score, good.most)),
    tight: inOrder(worst(rows, tight.score, tight.most)),
  };
}

export function riskYears(asked: Asked): number[] {
  const rows = ranked(asked, (year) => yearScore(asked.chart, year, ['疾厄'], RISK));
  return inOrder(best(rows, 2, 3));
}

type Now = Pick<Asked, 'year'>;

const askYearText = ({ year: now }: Now, year: number): string =>
  year < now ? `${year}（已过）` : `${year}`;

/** 2027、2029 */
export const yearList = (now: Now, years: readonly number[]): string =>
  years.map((year) => askYearText(now, year)).join('、');

/** 2027、2029 和 2031 */
export const yearsAnd = (now: Now, years: readonly number[]): string =>
  years.length < 2
    ? yearList(now, years)
    : `${yearList(now, years.slice(0, -1))} 和 ${yearList(now, years.slice(-1))}`;
