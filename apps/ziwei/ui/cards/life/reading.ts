/** Every year of a life as the card tells it. Each part is worked out when it opens. */

import { ageIn } from '../../../core/layers.ts';
import { ownSentence } from '../../../core/own-sentence.ts';
import type { Chart } from '../../../core/types.ts';
import type {
  WholeLifeDecade,
  WholeLifeLine,
  WholeLifeRecord,
  WholeLifeTheme,
  WholeLifeYear,
} from '../../../years/wholelife/index.ts';
import { ZWZD } from '../../../years/zhida/index.ts';
import type { Ages } from '../shared/life.ts';
import { monthList } from '../shared/months.ts';
import { isToldAt, themeName } from '../shared/themes.ts';

const FIRST = 1;
const LAST = 120;

const within = (age: number, from: number): number => Math.min(Math.max(age, from), LAST);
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

export const decadeTitle = ({ lo, hi, dxName, years }: WholeLifeDecade): string =>
  `${lo}–${hi} 岁 · 大限${dxName}（${years.length} 年）`;

export function lifeSum(life: WholeLifeRecord): string {
  const years = life.flatMap((decade) => decade.years);
  const lines = years.flatMap(({ themes, daLines }) => [
    ...themes.flatMap((theme) => theme.lines),
    ...daLines,
  ]);
  return years.length > 0 ? `${years.length} 年 · ${lines.length} 条象` : '';
}

const toldThemes = ({ themes, age }: WholeLifeYear): WholeLifeTheme[] =>
  themes.filter(({ k }) => isToldAt(k, age));

/** The year in one sentence: where the decade adds its weight, or else what goes well in one matter after another. */
export function gistOf(year: WholeLifeYear): string {
  const { daLines, age } = year;
  const themes = toldThemes(year);
  const theme = themes.find((one) => ZWZD.daOf(one, daLines).length > 0) ?? themes[age % themes.length];
  if (!theme) return '';
  const rows = ZWZD.topicRows(theme.k, theme.lines, ZWZD.bandOf(age));
  const [added] = ZWZD.daOf(theme, daLines);
  const tone = added?.type === '忌' || added?.type === '权' ? 'neg' : 'pos';
  return (rows.find((row) => row.tone === tone) ?? rows[0])?.say ?? '';
}

export interface ThemeReading {
  name: string;
  rows: { tone: 'neg' | 'pos'; say: string; months: string }[];
  /** What the decade adds; may be empty. */
  decade: string;
  basis: string;
}

function themeReading(theme: WholeLifeTheme, { age, daLines }: WholeLifeYear): ThemeReading {
  const { k, lines } = theme;
  const band = ZWZD.bandOf(age);
  const rows = ZWZD.topicRows(k, lines, band).map(({ say, tone, months }) => ({
    tone,
    say: `${say}。`,
    months: monthList(months, 4),
  }));
  const basis = ownSentence(ZWZD.listOf(lines));
  return {
    name: themeName(k, age),
    rows,
    decade: ownSentence(ZWZD.daTextOf(k, ZWZD.daOf(theme, daLines))),
    basis: basis && `落点｜${basis}。`,
  };
}

/** What the decade does to the year, apart from its themes. */
const bridgeReading = (line: WholeLifeLine) => ({
  bridge: line.bridge ?? '',
  say: ZWZD.daPlain(line),
  months: monthList(line.months),
});

export const yearReading = (year: WholeLifeYear) => ({
  themes: toldThemes(year).map((theme) => themeReading(theme, year)),
  bridges: year.daLines.map(bridgeReading),
});
