import { branchOf, dateOfJdn, jdn } from '../core/ganzhi.ts';
import type { Branch, Chart, SolarDate } from '../core/types.ts';
import { birthYear, type GenderWord, NO_LAYERS } from './fortune.ts';
import { ZW } from './lib/engine.ts';
import { addExtras } from './stars.ts';
import type { FaceState } from './state.ts';

/** The charts that the face casts by itself: the one it opens with, and an hour or a day beside the shown one. */

export function openingState(thisYear: number): FaceState {
  const date = { y: 1966, m: 12, d: 10 };
  const clock = { hh: 12, mm: 21 };
  const chart = ZW.chartFromSolar({ ...date, hourZhi: 6, gender: 'm', name: '匿名' });
  const tst = ZW.trueSolar({ ...date, ...clock, lng: 120, tz: 8 });
  const beforeFirstDecade = thisYear - birthYear(chart) + 1 < chart.ju;
  return {
    chart: { ...addExtras(chart), tst },
    gender: '男',
    clock,
    sel: null,
    ovPicked: false,
    pk: { ...NO_LAYERS, dx: beforeFirstDecade ? -1 : null },
    layer: '',
    picker: null,
  };
}

const recast = (chart: Chart, gender: GenderWord, solar: SolarDate, hourZhi: Branch): Chart =>
  addExtras(
    ZW.chartFromSolar({
      ...solar,
      hourZhi,
      gender: gender === '男' ? 'm' : 'f',
      name: chart.input.name,
      settings: chart.settings,
    }),
  );

/** Round the twelve double-hours of the same date. */
export const hourBeside = ({ chart, gender }: FaceState, hours: 1 | -1): Chart =>
  recast(chart, gender, chart.solar, branchOf(chart.input.hourZhi + hours));

export function dayBeside({ chart, gender }: FaceState, days: 1 | -1): Chart {
  const { y, m, d } = chart.solar;
  return recast(chart, gender, dateOfJdn(jdn(y, m, d) + days), chart.input.hourZhi);
}
