/*
 * Times the six-layer law, the fortunes of a decade and a year, and marriage on one birth date.
 * The law runs on a shared chart, whereas the others cast a new one in each run, so their times
 * include the casting.
 */
import { bench, describe } from 'vitest';
import { ZW } from '../chart/engine/index.ts';
import { ZWFORM } from '../formula/index.ts';
import { ZWINF } from './infer.ts';

const newChart = () => ZW.chartFromSolar({ y: 1990, m: 6, d: 15, hourZhi: 5, gender: 'm' });
const chart = newChart();
const result = ZWFORM.evaluate(chart, { liunianYear: 2026 });

describe('topics', () => {
  bench('the six-layer law', () => {
    ZWINF.lawOf(chart, result, { lyMonth: 3, lrDay: 5, lsHour: 6 });
  });
  bench('the fortune of a year', () => {
    ZWINF.yunOf(newChart(), result, { lnYear: 2026 });
  });
  bench('the fortune of a decade and a year', () => {
    ZWINF.yunOf(newChart(), result, { dxBranch: 4, lnYear: 2026 });
  });
  bench('when a newly cast chart marries', () => {
    ZWINF.marriage(newChart(), result, ZWFORM);
  });
});
