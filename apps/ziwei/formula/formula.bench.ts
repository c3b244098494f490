/*
 * Times single years, a whole life and a ranking. The shared chart remembers its results, so
 * repeated runs of the first case mostly measure finding a known year.
 */
import { bench, describe } from 'vitest';
import { ZW } from '../chart/engine/index.ts';
import { ZWFORM } from './index.ts';

const chart = ZW.chartFromSolar({ y: 1990, m: 6, d: 15, hourZhi: 5, gender: 'm' });
const years = Array.from({ length: 10 }, (_, i) => 2020 + i);

describe('formulas', () => {
  bench('evaluate one year', () => {
    ZWFORM.evaluate(chart, { liunianYear: 2026 });
  });
  bench('100 years of one life', () => {
    // A new chart for each run, so no earlier matches are reused.
    const life = ZW.chartFromSolar({ y: 1990, m: 6, d: 15, hourZhi: 5, gender: 'm' });
    for (let year = 1995; year < 2095; year++) ZWFORM.evaluate(life, { liunianYear: year });
  });
  bench('rank ten years', () => {
    ZWFORM.rank(chart, { theme: '财运', years });
  });
});
