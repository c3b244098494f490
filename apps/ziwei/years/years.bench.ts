/*
 * Times the builders of yearly readings for one fixed birth. Benches "of a new chart" create the
 * chart inside the timed function, so nothing kept for an earlier chart object can help them; the
 * others reuse the chart made once below.
 */
import { bench, describe } from 'vitest';
import { ZW } from '../chart/engine/index.ts';
import { ZWFORM } from '../formula/index.ts';
import { ZWPSUM } from './plainsum/index.ts';
import { ZWPR } from './private/index.ts';
import { ZWWL } from './wholelife/index.ts';
import { ZWZD } from './zhida/index.ts';

const birth = { y: 1990, m: 6, d: 15, hourZhi: 5, gender: 'm' } as const;
const chart = ZW.chartFromSolar(birth);

describe('years of a life', () => {
  bench('85 years in ten themes, of a new chart', () => {
    ZWWL.build(ZW.chartFromSolar(birth));
  });
  bench('85 years once more', () => {
    ZWWL.build(chart);
  });
  bench('85 years, a sentence a topic, of a new chart', () => {
    const born = ZW.chartFromSolar(birth);
    ZWPR.yearRows(born, ZWFORM.evaluate(born, { liunianYear: 2026 }));
  });
  bench('a person in six sections, of a new chart', () => {
    const born = ZW.chartFromSolar(birth);
    ZWPSUM.produce(born, ZWFORM.evaluate(born, { liunianYear: 2026 }), { year: 2026 });
  });
  bench('one year in words', () => {
    // With neither age nor formulas given, build works out both itself, so evaluating the formulas
    // is part of this time.
    ZWZD.build(chart, { year: 2026 });
  });
});
