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

/** How many years are told, and how many lines the telling rests on. */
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

/**
 * What a year may be told by: first where the decade adds its weight, then what goes well in one matter after
 * another, then the rest.
 */
function gistsAt(year: WholeLifeYear): string[] {
  const { daLines, age } = year;
  const themes = toldThemes(year);
  const first = themes.length > 0 ? age % themes.length : 0;
  const rows = [...themes.slice(first), ...themes.slice(0, first)].flatMap((theme) => {
    const [added] = ZWZD.daOf(theme, daLines);
    const weighs = added && (added.type === '忌' || added.type === '权' ? 'neg' : 'pos');
    return ZWZD.topicRows(theme.k, theme.lines, ZWZD.bandOf(age)).map(({ say, tone }) => ({
      say,
      rank: tone === weighs ? 0 : tone === 'pos' ? 1 : 2,
    }));
  });
  return rows.toSorted((a, b) => a.rank - b.rank).map(({ say }) => say);
}

/** Every year of a decade in one sentence, and none like another. */
export function gistsOf({ years }: WholeLifeDecade): string[] {
  const told: string[] = [];
  for (const year of years) {
    const gists = gistsAt(year);
    told.push(gists.find((gist) => !told.includes(gist)) ?? gists[0] ?? '');
  }
  return told;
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
