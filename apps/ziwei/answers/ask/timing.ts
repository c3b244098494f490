/*
 * Ranks the years of a window by a theme and cuts the ranking down to what an answer shows.
 * `timing` takes the decade and the current year from the evaluated result, lets `windowOf` choose
 * the years, hands them to the engine and turns each ranked year into a row. The tiers are then
 * read off the rows, so they depend on the order that the engine returns.
 */
import { attempt } from '../../core/attempt.ts';
import { shownName } from '../../core/safety.ts';
import type { Chart } from '../../core/types.ts';
import { formulasFor } from '../../formula/for-reader.ts';
import type { FormulaResult, YearRank, ZWFORM } from '../../formula/index.ts';
import { type Tier, tierAt } from '../../formula/years.ts';

/** Which years of the decade suit a question better, and which less. */

export type RankingEngine = Pick<typeof ZWFORM, 'rank' | 'yearsOfDaxian'>;

type Evaluated = Pick<FormulaResult, 'anchor' | 'liunianYear'>;

export interface TimingRow {
  year: number;
  ganzhi: string;
  tier: Tier;
  rank: number;
  total: number;
  /** The formulas by which the decade reaches into the year. */
  da: string[];
  note: string;
}

export interface TimingWindow {
  win: string;
  top: TimingRow[];
  /** The lowest comes last. */
  low: TimingRow[];
  cur: TimingRow | null;
}

/** The decade's ten years; the next twelve for somebody who stands in none. */
function windowOf(
  chart: Chart,
  decade: number | null,
  { yearsOfDaxian }: RankingEngine,
  from: number,
): Pick<TimingWindow, 'win'> & { years: number[] } {
  // A null decade matches no palace, so the window falls back to twelve years that include `from`:
  // from 2026 they run to 2037.
  const palace = chart.palaces.find(({ branch }) => branch === decade);
  if (!palace) return { win: '未来十二年', years: Array.from({ length: 12 }, (_, i) => from + i) };
  const [first, last] = palace.daxian;
  return { win: `本大限 ${first}–${last} 岁`, years: yearsOfDaxian(chart, palace.branch) };
}

function noteOf(good: readonly string[], bad: readonly string[], da: readonly string[]): string {
  // The names to beware of are shown only when no favourable one is left; a year with neither gets
  // a dash.
  const names = good.length > 0 ? good.join('、') : bad.length > 0 ? `需留意：${bad.join('、')}` : '—';
  return names + (da.length > 0 ? `｜大限压到今年：${da.join('、')}` : '');
}

const named = (names: readonly string[]): string[] => names.filter(Boolean).map(shownName);

function rowOf(row: YearRank, i: number, total: number): TimingRow {
  // Empty names go before the cut, so that they don't use up one of the three places.
  const da = named(row.da).slice(0, 3);
  return {
    year: row.year,
    ganzhi: row.ganzhi,
    tier: tierAt(i, total),
    rank: i + 1,
    total,
    da,
    note: noteOf(named(row.good), named(row.bad), da),
  };
}

export function timing(
  chart: Chart,
  R: Evaluated | null,
  engine: RankingEngine | undefined,
  theme: string | null,
): TimingWindow | null {
  if (!engine?.rank || !theme) return null;
  const decade = R?.anchor.大 ?? null;
  const { win, years } = windowOf(chart, decade, engine, R?.liunianYear ?? chart.input.lunarYear);
  const suits = formulasFor(chart);
  const ranks = attempt(() => engine.rank(chart, { theme, years, daxianBranch: decade, suits }));
  if (!ranks?.length) return null;
  // The index is the year's place: the first of ten becomes rank 1 of 10, and `tierAt` gets the
  // index counted from 0.
  const rows = ranks.map((row, i) => rowOf(row, i, ranks.length));
  const inTier = (tier: TimingRow['tier']) => rows.filter((row) => row.tier === tier);
  // The low tier is cut from its end, which keeps the two lowest years in ranked order. `cur` is
  // null without a result, or when its year isn't among those ranked.
  return {
    win,
    top: inTier('靠前').slice(0, 3),
    low: inTier('靠后').slice(-2),
    cur: rows.find(({ year }) => year === R?.liunianYear) ?? null,
  };
}
