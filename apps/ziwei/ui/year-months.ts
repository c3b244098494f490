import { ZW } from '../chart/engine/index.ts';
import { jieMonthOf } from '../core/solar-months.ts';
import type { SolarDate } from '../core/types.ts';

/** Flow months begin with the lunar month or with its solar term, as the settings have it. */

/** The flow year and the month of it, 1..12, that a day lies in. */
function flowMonthOf(now: Date): { year: number; month: number } {
  const [y, m, d] = [now.getFullYear(), now.getMonth() + 1, now.getDate()] as const;
  try {
    if (ZW.monthMode() === 'lunar') return ZW.solarToLunar(y, m, d);
  } catch {
    // Past the lunar calendar's end the solar terms still tell the month.
  }
  const { gy, idx } = jieMonthOf(y, m, d);
  return { year: gy, month: idx + 1 };
}

export const jieMonthNow = (now = new Date()): number => flowMonthOf(now).month;

/** The day on the wall calendar that a day of a flow month falls on; null where the month has no such day. */
export const dayOfMonth = (year: number, month: number, day: number): SolarDate | null =>
  ZW.monthMode() === 'lunar' ? ZW.lunarToSolar(year, month, day) : null;

/** From when to when a flow year runs. */
export function lnYearSpanText(year: number): string {
  const lunar = ZW.monthMode() === 'lunar' ? ZW.lunarYearSpan(year) : null;
  if (lunar) return `农历年 ${lunar.text}`;
  return `立春年 ${year}/${ZW.monthSpanJie(0).from}–${year + 1}/2/4`;
}
