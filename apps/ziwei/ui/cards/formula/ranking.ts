import { perChart } from '../../../core/memory.ts';
import { shownName } from '../../../core/safety.ts';
import type { Branch, Chart } from '../../../core/types.ts';
import { formulasFor } from '../../../formula/for-reader.ts';
import type { FormulaResult, YearRank } from '../../../formula/index.ts';
import { rank as rankYears, type Tier, tierAt, yearsOfDaxian } from '../../../formula/years.ts';
import type { FormulaChoice } from '../../shared/state.ts';

/** The years of a decade, or the next twelve, by how the formulas of a theme turn out in each. */

export interface RankRow {
  year: number;
  ganzhi: string;
  dx: Branch | null;
  /** Percent of the widest bar. */
  bar: number;
  tier: Tier;
  counts: string;
  names: string;
  title: string;
  current: boolean;
}

export interface Ranking {
  rows: RankRow[];
  /** Where on the bars a score of zero stands, if it lies between the lowest and the highest. */
  zero: number | null;
}

const namesOf = (names: readonly string[]): string => names.map(shownName).join('、');

function wordsOf({ good, bad }: YearRank): string {
  if (good.length) return namesOf(good);
  return bad.length ? `需留意：${namesOf(bad)}` : '—';
}

export function rankingOf(ranks: readonly YearRank[], current: number | undefined): Ranking {
  const scores = ranks.map(({ score }) => score);
  const least = Math.min(...scores);
  const range = Math.max(...scores) - least;
  const at = (score: number): number => Math.round(((score - least) / range) * 100);
  return {
    rows: ranks.map((rank, i) => ({
      year: rank.year,
      ganzhi: rank.ganzhi,
      dx: rank.dx,
      bar: range > 0 ? at(rank.score) : 62,
      tier: tierAt(i, ranks.length),
      counts: `吉${rank.ji}\u3000凶${rank.xiong}\u3000象${rank.xiang}`,
      names: wordsOf(rank),
      title: `点击查看 ${rank.year} 年的公式（窗口内第 ${i + 1} / ${ranks.length} 位）`,
      current: rank.year === current,
    })),
    zero: range > 0 && least <= 0 && least + range >= 0 ? at(0) : null,
  };
}

/** Ten or twelve evaluations are kept for each theme and window. */
const ranksOn = perChart((_chart: Chart) => new Map<string, YearRank[]>());

export function yearRanking(
  chart: Chart,
  { anchor, liunianYear }: FormulaResult,
  { theme, span }: FormulaChoice['fxRank'],
  now = new Date(),
): Ranking {
  const decade = span === 'dx' ? anchor.大 : null;
  const first = liunianYear ?? now.getFullYear();
  const inDecade = decade === null ? [] : yearsOfDaxian(chart, decade);
  const years = inDecade.length ? inDecade : Array.from({ length: 12 }, (_, i) => first + i);
  const key = [theme, decade, ...years].join('|');
  const known = ranksOn(chart);
  const ranks =
    known.get(key) ?? rankYears(chart, { theme, years, daxianBranch: decade, suits: formulasFor(chart) });
  known.set(key, ranks);
  return rankingOf(ranks, liunianYear);
}
