/*
 * Times casting a chart, deriving its yearly layers and searching the cities, all through the
 * published engine.
 */
import { bench, describe } from 'vitest';
import { ZW } from './index.ts';

const birth = { y: 1990, m: 6, d: 9, hourZhi: 4, gender: 'm' } as const;
const chart = ZW.chartFromSolar(birth);

describe('chart engine', () => {
  bench('cast a chart', () => {
    ZW.chartFromSolar(birth);
  });

  bench("a year's layers, twelve months and all", () => {
    const year = ZW.liunian(chart, 2026);
    ZW.daxianOf(chart, 4);
    ZW.xiaoxian(chart, year.age);
    for (let month = 1; month <= 12; month++) ZW.liushi(ZW.liuri(ZW.liuyue(chart, year, month), 1), 0);
  });

  bench('search the cities', () => {
    // The first search builds the normalised keys; later rounds reuse them, so this mostly times
    // the matching.
    ZW.searchCities('ning', 40);
  });
});
