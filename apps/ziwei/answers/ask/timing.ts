import { readerOf, suits } from '../../core/reader.ts';
import { isSafetyAdvice } from '../../core/safety.ts';
import type { Chart } from '../../core/types.ts';
import type { FormulaResult, YearRank, ZWFORM } from '../../formula/index.ts';

/** Which years of the decade suit a question better, and which less. */

export type RankingEngine = Pick<typeof ZWFORM, 'rank' | 'yearsOfDaxian'>;

type Evaluated = Pick<FormulaResult, 'anchor' | 'liunianYear'> & Partial<Pick<FormulaResult, 'items'>>;

export interface TimingRow {
  year: number;
  ganzhi: string;
  tier: '靠前' | '居中' | '靠后';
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
  const palace = chart.palaces.find(({ branch }) => branch === decade);
  if (!palace) return { win: '未来十二年', years: Array.from({ length: 12 }, (_, i) => from + i) };
  const [first, last] = palace.daxian;
  return { win: `本大限 ${first}–${last} 岁`, years: yearsOfDaxian(chart, palace.branch) };
}

type Fits = (formulaName: string) => boolean;

/** Formulas stand here by their bare names: none may frighten, or speak past the reader. */
function fitsFor(chart: Chart, R: Evaluated | null, theme: string): Fits {
  const reader = readerOf(chart, R?.liunianYear);
  const unfit = new Set(R?.items?.filter((item) => !suits(item, reader, theme)).map(({ n }) => n));
  return (name) => name !== '' && !unfit.has(name) && !isSafetyAdvice(name);
}

function noteOf(good: readonly string[], bad: readonly string[], da: readonly string[]): string {
  const names = good.length > 0 ? good.join('、') : bad.length > 0 ? `需留意：${bad.join('、')}` : '—';
  return names + (da.length > 0 ? `｜大限压到今年：${da.join('、')}` : '');
}

function rowOf(row: YearRank, i: number, total: number, fits: Fits): TimingRow {
  const cut = Math.max(1, Math.round(total / 4));
  const da = row.da.filter(fits).slice(0, 3);
  return {
    year: row.year,
    ganzhi: row.ganzhi,
    tier: i < cut ? '靠前' : i >= total - cut ? '靠后' : '居中',
    rank: i + 1,
    total,
    da,
    note: noteOf(row.good.filter(fits), row.bad.filter(fits), da),
  };
}

/** The years of the window, best first. */
export interface Ranking {
  win: string;
  rows: TimingRow[];
}

export function rankingOf(
  chart: Chart,
  R: Evaluated | null,
  F: RankingEngine | undefined,
  theme: string | null,
): Ranking | null {
  if (!F || !theme) return null;
  const decade = R?.anchor.大 ?? null;
  const { win, years } = windowOf(chart, decade, F, R?.liunianYear ?? chart.input.lunarYear);
  const fits = fitsFor(chart, R, theme);
  const ranks = F.rank(chart, { theme, years, daxianBranch: decade });
  const rows = ranks.map((row, i) => rowOf(row, i, ranks.length, fits));
  return rows.length > 0 ? { win, rows } : null;
}

export function timingFrom({ win, rows }: Ranking, year: number | undefined): TimingWindow {
  const inTier = (tier: TimingRow['tier']) => rows.filter((row) => row.tier === tier);
  return {
    win,
    top: inTier('靠前').slice(0, 3),
    low: inTier('靠后').slice(-2),
    cur: rows.find((row) => row.year === year) ?? null,
  };
}

export function timing(
  chart: Chart,
  R: Evaluated | null,
  F: RankingEngine | undefined,
  theme: string | null,
): TimingWindow | null {
  const ranking = rankingOf(chart, R, F, theme);
  return ranking && timingFrom(ranking, R?.liunianYear);
}
