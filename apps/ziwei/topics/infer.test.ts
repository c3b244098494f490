import { expect, test } from 'vitest';
import { ZW } from '../chart/engine/index.ts';
import { ZWFORM } from '../formula/index.ts';
import { ZWINF } from './infer.ts';

/** Grown-ups of all ages, spread over months and hours. */
const CHARTS = Array.from({ length: 20 }, (_, i) =>
  ZW.chartFromSolar({
    y: 1962 + 2 * i,
    m: 1 + ((i * 5) % 12),
    d: 1 + ((i * 11) % 28),
    hourZhi: ZW.mod(i * 7, 12),
    gender: i % 2 ? 'm' : 'f',
  }),
);
const PAGE = { liunianYear: 2026 };

test.each([
  ['a topic', (chart) => ZWINF.jcRead(chart, PAGE, null, '事业')?.head],
  ['a year', (chart) => ZWINF.flowYear(chart, PAGE)?.head],
  ['a topic in a year', (chart) => ZWINF.yearly(chart, PAGE, ZWFORM, '财运')?.head],
  ['an exam', (chart) => ZWINF.exam(chart, PAGE, ZWFORM)?.head],
  ['love in a year', (chart) => ZWINF.peach(chart, null, ZWFORM, { q: '2026' })?.detail],
  [
    'the time to marry',
    (chart) => JSON.stringify(ZWINF.marriage(chart, { liunianYear: chart.input.lunarYear + 25 })?.top),
  ],
] satisfies [string, (chart: (typeof CHARTS)[number]) => string | undefined][])(
  'twenty charts, twenty readings of %s',
  (_, read) => expect(new Set(CHARTS.map(read)).size).toBeGreaterThan(17),
);
