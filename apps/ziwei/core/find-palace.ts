/** The ways to a palace of a chart: by its branch, and by a star. */
import { branchOf } from './ganzhi.ts';
import type { Branch, Chart, Palace } from './types.ts';

export const palaceAt = (chart: Pick<Chart, 'palaces' | 'mingBranch'>, branch: Branch): Palace =>
  chart.palaces[branchOf(chart.mingBranch - branch)];

/** The palace that each star of the chart stands in, by the star's name. */
export const starHomes = (chart: Pick<Chart, 'palaces'>): ReadonlyMap<string, Palace> =>
  new Map(chart.palaces.flatMap((palace) => palace.stars.map((star) => [star.name, palace] as const)));
