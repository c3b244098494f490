import { ZW } from '../../chart/engine/index.ts';
import type { Chart, LunarDay, SolarDate, TrueSolarResult } from '../../core/types.ts';
import { correctedTime } from './corrected-time.ts';
import type { UiState } from './state.ts';

export const NO_SUCH_DAY = '该农历日期不存在，请检查年份与闰月';

/** The solar date that the clock showed at birth. */
function clockDate(state: UiState): SolarDate {
  if (state.calendar !== 'lunar') return state.solar;
  const { year, month, day, leap } = state.lunar;
  const date = ZW.lunarToSolar(year, month, day, leap);
  if (!date) throw new Error(NO_SUCH_DAY);
  return date;
}

/** The form's lunar date, unless the correction moved the birth to a neighbouring day. */
function lunarDate(state: UiState, tst: TrueSolarResult | null): LunarDay {
  return tst?.dayShift ? ZW.solarToLunar(tst.y, tst.m, tst.d) : state.lunar;
}

let last: { birth: string; chart: Chart } | null = null;

/**
 * Casts the chart of the birth in the form. The same birth under the same settings keeps its chart, and with it
 * all that the readings remember of the chart. Throws a message for people when there is no such birth.
 */
export function castBirth(state: UiState): Chart {
  const clock = clockDate(state);
  // The date and hour found from the pillars already are those of the sun.
  const tst = state.tst.on && state.calendar !== 'bazi' ? correctedTime(state.tst, clock) : null;
  const hourZhi = tst?.hourZhi ?? state.hourZhi;
  const late = hourZhi === 0 && (state.subHour === 1 || (state.birthHH ?? 0) >= 23);
  const birth = {
    hourZhi,
    subHour: late ? (1 as const) : (0 as const),
    hh: state.birthHH,
    mm: state.birthMM,
    gender: state.gender,
    name: state.name,
    settings: { ...state.settings },
  };
  const lunar = state.calendar === 'lunar' ? lunarDate(state, tst) : null;
  const known = JSON.stringify([birth, lunar, clock, tst, state.hourZhi]);
  if (last?.birth === known) return last.chart;
  const chart = lunar
    ? ZW.chartFromLunar({ ...lunar, ...birth })
    : ZW.chartFromSolar({ ...(tst ? { y: tst.y, m: tst.m, d: tst.d } : clock), ...birth });
  last = { birth: known, chart: { ...chart, tst, solarClock: clock, hourZhiClock: state.hourZhi } };
  return last.chart;
}
