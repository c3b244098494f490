/** Every year of a life as the card tells it. Each part is worked out when it opens. */

import { ageIn, LAST_AGE } from '../../../core/layers.ts';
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

/** Trouble is told with what helps at its end, which is of no use to a year gone by. */
const remembered = (say: string): string => say.replace(/^(.{4,})，[^，]*$/, '$1');

const rowsOf = ({ k, lines }: WholeLifeTheme, { age, year }: WholeLifeYear, now: number) =>
  ZWZD.topicRows(k, lines, ZWZD.bandOf(age)).map((row) => {
    const say = row.say;
    return { ...row, say: row.tone === 'neg' && year < now ? remembered(say) : say };
  });

const isBurden = ({ type }: Pick<WholeLifeLine, 'type'>): boolean => type === '忌' || type === '权';

/**
 * What a year may be told by: first where the decade adds its weight, then what goes well in one matter after
 * another, then the rest.
 */
function gistsAt(year: WholeLifeYear, now: number): string[] {
  const { daLines, age } = year;
  const { themes } = year;
  const first = themes.length > 0 ? age % themes.length : 0;
  const rows = [...themes.slice(first), ...themes.slice(0, first)].flatMap((theme) => {
    const [added] = ZWZD.daOf(theme, daLines);
    const weighs = added && (isBurden(added) ? 'neg' : 'pos');
    return rowsOf(theme, year, now).map(({ say, tone }) => ({
      say,
      rank: tone === weighs ? 0 : tone === 'pos' ? 1 : 2,
    }));
  });
  return rows.toSorted((a, b) => a.rank - b.rank).map(({ say }) => say);
}

/** Every year of a decade in one sentence, and none like another. */
export function gistsOf({ years }: WholeLifeDecade, now: number): string[] {
  const told: string[] = [];
  for (const year of years) {
    const gists = gistsAt(year, now);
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

function decadeIn(theme: WholeLifeTheme, { year, daLines }: WholeLifeYear, now: number): string {
  const added = ZWZD.daOf(theme, daLines);
  const said = ZWZD.daTextOf(theme.k, added);
  if (year === now) return said;
  const isGone = year < now && added.slice(0, 1).some(isBurden);
  return (isGone ? `${remembered(said.replace(/。$/, ''))}。` : said).replace('今年', '这一年');
}

function themeReading(theme: WholeLifeTheme, year: WholeLifeYear, now: number): ThemeReading {
  const { k, lines } = theme;
  const rows = rowsOf(theme, year, now).map(({ say, tone, months }) => ({
    tone,
    say: `${say}。`,
    months: monthList(months, 4),
  }));
  const basis = ZWZD.listOf(lines);
  return {
    name: k,
    rows,
    decade: decadeIn(theme, year, now),
    basis: basis && `落点｜${basis}。`,
  };
}

const toldOf = (line: WholeLifeLine): string => ZWZD.daPlain(line);

/** What the decade does to the year, apart from its themes. */
const bridgeReading = (line: WholeLifeLine, isPast: boolean) => ({
  bridge: line.bridge ?? '',
  say: isPast && isBurden(line) ? remembered(toldOf(line)) : toldOf(line),
  months: monthList(line.months),
});

/** `now` is the present calendar year. */
export const yearReading = (year: WholeLifeYear, now: number) => ({
  themes: year.themes.map((theme) => themeReading(theme, year, now)),
  bridges: year.daLines.map((line) => bridgeReading(line, year.year < now)),
});
