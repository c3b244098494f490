import { toast } from '../../../shared/toast.ts';
import { ZW } from '../../chart/engine/index.ts';
import { daysInMonth } from '../../core/ganzhi.ts';
import type { Branch, SolarDate } from '../../core/types.ts';
import { middleOf, setBirthTime } from '../shared/birth.ts';
import { resetForNewChart } from '../shared/layer-choice.ts';
import { render } from '../shared/render.ts';
import { state, type UiState } from '../shared/state.ts';

/** What the birth form's controls do to the state. */

/** Another year or month keeps the day, as far as that month has it. */
export const withinMonth = ({ y, m, d }: SolarDate): SolarDate => ({
  y,
  m,
  d: Math.min(d, daysInMonth(y, m)),
});

/** Throws a message for people when the lunar calendar doesn't reach the date. */
function setSolarDate(state: UiState, date: SolarDate): void {
  const { year, month, day, leap } = ZW.solarToLunar(date.y, date.m, date.d);
  state.solar = date;
  state.lunar = { year, month, day, leap };
}

/** A double-hour alone stands for its middle. */
export function setHour(state: UiState, hourZhi: Branch, subHour: 0 | 1 = 0): void {
  const { hh, mm } = middleOf(hourZhi, subHour);
  state.hourZhi = hourZhi;
  state.subHour = subHour;
  state.birthHH = hh;
  state.birthMM = mm;
  Object.assign(state.tst, { hh, mm, manual: false });
}

/** The double-hour goes on to hold. */
export function forgetTime(state: UiState): void {
  setHour(state, state.hourZhi, state.subHour);
  state.birthHH = null;
  state.birthMM = null;
}

/** The first chart is that of the present moment, unless the device's clock is far off. */
export function setNow(state: UiState, now: Date): void {
  const y = now.getFullYear();
  if (y < 1901 || y > 2099) return;
  setSolarDate(state, { y, m: now.getMonth() + 1, d: now.getDate() });
  setBirthTime(state, { hh: now.getHours(), mm: now.getMinutes() });
}

/** Other birth data: the chart starts over from its natal layer and life palace. */
export function recast(): boolean {
  resetForNewChart(state);
  return render();
}

/** False when the lunar calendar doesn't reach the date; the chart then stays. */
export function castDate(date: SolarDate, cast: () => unknown = recast): boolean {
  try {
    setSolarDate(state, date);
  } catch (error) {
    toast((error instanceof Error && error.message) || '这个日期不存在');
    return false;
  }
  cast();
  return true;
}
