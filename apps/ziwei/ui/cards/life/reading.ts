/** Every year of a life as the card tells it. Each part is worked out when it opens. */

import { ageIn, LAST_AGE } from '../../../core/layers.ts';
import { fitsMinors, forMinors } from '../../../core/minors.ts';
import type { Chart } from '../../../core/types.ts';
import type {
  WholeLifeDecade,
  WholeLifeLine,
  WholeLifeRecord,
  WholeLifeTheme,
  WholeLifeYear,
} from '../../../years/wholelife/index.ts';
import { bandOf } from '../../../years/zhida/bands.ts';
import { daOf, daPlain, daTextOf } from '../../../years/zhida/decade.ts';
import { listOf } from '../../../years/zhida/inventory.ts';
import { topicRows } from '../../../years/zhida/rows.ts';
import type { Ages } from '../shared/life.ts';
import { monthList } from '../shared/months.ts';

const FIRST = 1;

const within = (age: number, from: number): number => Math.min(Math.max(age, from), LAST_AGE);
const wholeNumber = (text: string, otherwise: number): number => {
  const number = Number.parseInt(text, 10);
  return Number.isNaN(number) ? otherwise : number;
};

/** The ages as people typed them, put right. */
export function agesFrom(fromText: string, toText: string): Ages {
  const from = within(wholeNumber(fromText, 6), FIRST);
  return { from, to: within(wholeNumber(toText, 90), from) };
}

/** The age that the card opens at: that of the chosen year, unless it lies outside. */
export function ageAtHand(chart: Chart, chosen: number | null, { from, to }: Ages, now: Date): number {
  const age = chosen === null ? null : ageIn(chart, chosen);
  return age !== null && from <= age && age <= to ? age : ageIn(chart, now.getFullYear());
}

export const isWithin = (age: number, { lo, hi }: WholeLifeDecade): boolean => lo <= age && age <= hi;

/** How many years are told, and how many lines the telling rests on. */
export function lifeSum(life: WholeLifeRecord): string {
  const years = life.flatMap((decade) => decade.years);
  const lines = years.flatMap(({ themes, daLines }) => [
    ...themes.flatMap((theme) => theme.lines),
    ...daLines,
  ]);
  return years.length > 0 ? `${years.length} 年 · ${lines.length} 条象` : '';
}

const fits = (text: string, isMinor: boolean): boolean => !isMinor || fitsMinors(text);

const rowsOf = ({ k, lines }: WholeLifeTheme, { age }: WholeLifeYear, isMinor: boolean) =>
  topicRows(k, lines, bandOf(age)).filter(({ say }) => fits(say, isMinor));

const fittingThemes = (year: WholeLifeYear, isMinor: boolean): readonly WholeLifeTheme[] =>
  isMinor
    ? year.themes.filter((theme) => fitsMinors(theme.k) && rowsOf(theme, year, true).length > 0)
    : year.themes;

/** What the decade does to the year, apart from its themes. */
const fittingBridges = ({ daLines }: WholeLifeYear, isMinor: boolean): readonly WholeLifeLine[] =>
  daLines.filter((line) => fits(daPlain(line), isMinor));

/** What a year is about, at a glance. */
export function keysOf(year: WholeLifeYear, isMinor: boolean): string {
  const keys = fittingThemes(year, isMinor).map(({ k }) => k);
  return [...keys, ...(fittingBridges(year, isMinor).length > 0 ? ['大限应期'] : [])].join(' / ');
}

const TONE = { neg: '要留意', pos: '比较顺' };

export interface ThemeReading {
  readonly key: string;
  readonly rows: readonly { tone: 'neg' | 'pos'; word: string; say: string; months: string }[];
  /** What the decade adds; may be empty. */
  readonly decade: string;
  /** Where everything lands; may be empty. */
  readonly basis: string;
}

function themeReading(theme: WholeLifeTheme, year: WholeLifeYear, isMinor: boolean): ThemeReading {
  const { k, lines } = theme;
  const decade = daTextOf(k, daOf(theme, year.daLines));
  const listed = listOf(lines.filter((line) => fits(listOf([line]), isMinor)));
  return {
    key: k,
    rows: rowsOf(theme, year, isMinor).map(({ tone, say, months }) => ({
      tone,
      word: TONE[tone],
      say: `${say}。`,
      months: monthList(months, 4),
    })),
    decade: isMinor ? forMinors(decade) : decade,
    basis: listed && `落点｜${listed}。`,
  };
}

const bridgeReading = (line: WholeLifeLine) => ({
  bridge: line.bridge ?? '',
  say: daPlain(line),
  months: monthList(line.months),
});

export const yearReading = (year: WholeLifeYear, isMinor: boolean) => ({
  themes: fittingThemes(year, isMinor).map((theme) => themeReading(theme, year, isMinor)),
  bridges: fittingBridges(year, isMinor).map(bridgeReading),
});
