import type { Chart, Palace } from './types.ts';

/** The palace that each star of the chart stands in, by the star's name. */
export const starHomes = (chart: Pick<Chart, 'palaces'>): ReadonlyMap<string, Palace> =>
  new Map(chart.palaces.flatMap((palace) => palace.stars.map((star) => [star.name, palace] as const)));
