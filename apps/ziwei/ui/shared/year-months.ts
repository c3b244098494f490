import { ZW } from '../../chart/engine/index.ts';
import { monthSpanJie } from '../../chart/engine/months.ts';
import { jieMonthOf } from '../../core/solar-months.ts';

/** Flow months begin with the lunar month or with its solar term, as the settings have it. */

/** The month of the flow year, 1 to 12, that a day lies in. */
export function jieMonthNow(now = new Date()): number {
  const [y, m, d] = [now.getFullYear(), now.getMonth() + 1, now.getDate()] as const;
  try {
    if (ZW.monthMode() === 'lunar') return ZW.solarToLunar(y, m, d).month;
  } catch {
    // Past the lunar calendar's end the solar terms still tell the month.
  }
  return jieMonthOf(y, m, d).idx + 1;
}

/** From when to when a flow year runs. */
export function lnYearSpanText(year: number): string {
  const lunar = ZW.monthMode() === 'lunar' ? ZW.lunarYearSpan(year) : null;
  if (lunar) return `农历年 ${lunar.text}`;
  return `立春年 ${year}/${monthSpanJie(0).from}–${year + 1}/2/4`;
}
