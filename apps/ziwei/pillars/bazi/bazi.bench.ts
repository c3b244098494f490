/*
 * Times the two pillar engines on the same birth moment, the bare pillars against the full chart.
 */
import { bench } from 'vitest';
import { ZWBZ } from '../bazi-fusion/index.ts';
import { ZWB } from './index.ts';

const birth = { y: 1990, m: 5, d: 15, hh: 12, mm: 0, gender: 'm' };

bench("the pillars of the chart's centre", () => {
  ZWB.calc(birth);
});

bench('the pillars with their analysis', () => {
  ZWBZ.chart(birth);
});
