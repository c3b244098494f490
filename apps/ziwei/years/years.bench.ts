import { bench, describe } from 'vitest';
import { ZW } from '../chart/engine/index.ts';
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
  bench('one year in words', () => {
    ZWZD.build(chart, { year: 2026 });
  });
});
