import { expect, test } from 'vitest';
import { ZW } from '../chart/engine/index.ts';
import { ZWFORM } from '../formula/index.ts';
import { ZWFXV } from '../fxvoice/index.ts';
import { ZWINF } from './infer.ts';
import type { Insight } from './shared/insight.ts';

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

const READINGS: [string, (chart: (typeof CHARTS)[number]) => Insight | null][] = [
  ['a topic', (chart) => ZWINF.jcRead(chart, PAGE, null, '事业')],
  ['a year', (chart) => ZWINF.flowYear(chart, PAGE)],
  ['a topic in a year', (chart) => ZWINF.yearly(chart, PAGE, ZWFORM, '财运')],
  ['an exam', (chart) => ZWINF.exam(chart, PAGE, ZWFORM)],
  ['love in a year', (chart) => ZWINF.peach(chart, null, ZWFORM, { q: '2026' })],
  ['the time to marry', (chart) => ZWINF.marriage(chart, { liunianYear: chart.input.lunarYear + 25 })],
];

test.each(READINGS)(
  'twenty charts, twenty readings of %s, which the common wording leaves alone',
  (_, read) => {
    const readings = CHARTS.map(read);
    const told = readings.map((reading) =>
      JSON.stringify([reading?.head, reading?.lines, reading && 'top' in reading && reading.top]),
    );
    expect(new Set(told).size).toBe(20);
    const { worded } = ZWFXV.wrapExports({ worded: read });
    expect(CHARTS.map(worded)).toEqual(readings);
  },
);
