/** Which trades a chart shows best, told as jobs that one can apply for. */

import type { Chart } from '../../core/types.ts';
import { fitOf, type TradeTier } from './fit.ts';
import { IND_JOB, TRADES, type Trade } from './trades.ts';

export interface CareerPick {
  industries: Trade[];
  tiers: TradeTier[];
  jobs: string[];
  head: string;
  detail: string;
}

/**
 * Lower comes first. A trade with a snag still ranks above one that the chart does not show,
 * though careerPick drops the latter before sorting.
 */
const RANK = { 有引动: 0, 取象对得上: 1, 有卡点: 2, 取象不明: 3 } satisfies Record<TradeTier, number>;
const JOBS_A_TRADE = 3;
const MOST_JOBS = 5;

/**
 * Keeps the two best trades: by tier, then by stars in place, then by transformations on the line,
 * and at last by name, so that the order is the same each time. Null means that no trade is shown
 * at all.
 */
export function careerPick(chart: Chart): CareerPick | null {
  const fits = TRADES.map((trade) => fitOf(chart, trade))
    .filter(({ tier }) => tier !== '取象不明')
    .sort(
      (a, b) =>
        RANK[a.tier] - RANK[b.tier] || b.atN - a.atN || b.flowN - a.flowN || (a.name < b.name ? -1 : 1),
    )
    .slice(0, 2);
  if (fits.length === 0) return null;
  // Two trades give at most six titles. The set removes shared ones before the cut to five, so a
  // repeat takes no place from another job.
  const titles = new Set(fits.flatMap(({ name }) => IND_JOB[name].slice(0, JOBS_A_TRADE)));
  const jobs = [...titles].slice(0, MOST_JOBS);
  const kept = fits.map(({ name, tier }) => `${name}（${tier}）`).join('、');
  return {
    industries: fits.map(({ name }) => name),
    tiers: fits.map(({ tier }) => tier),
    jobs,
    head: `落到具体岗位，可以往这几类投：${jobs.join('、')}。`,
    detail:
      `岗位是从行业取象推的：${kept}。取象对得上、四化又落到这一线，只说明这一行跟这张盘接得上，` +
      '不排先后，也不代表别的行当不能做。',
  };
}
