import { ZW } from '../../../chart/engine/index.ts';
import { dateOfJdn, jdn, mod } from '../../../core/ganzhi.ts';
import type { SolarDate } from '../../../core/types.ts';
import { withinMonth } from '../../birth-form/entry.ts';
import type { UiState } from '../../shared/state.ts';

/** The birth moment as it was entered, and the moments next to it. */

export const DATE_UNITS = ['年', '月', '日'] as const;
export type DateUnit = (typeof DATE_UNITS)[number];

export function stepDate({ y, m, d }: SolarDate, unit: DateUnit, by: 1 | -1): SolarDate {
  if (unit === '日') return dateOfJdn(jdn(y, m, d) + by);
  const months = 12 * y + m - 1 + (unit === '年' ? 12 * by : by);
  return withinMonth({ y: Math.floor(months / 12), m: mod(months, 12) + 1, d });
}

/** In the calendar in which the birth was entered. */
export function dateValues({ calendar, solar, lunar }: UiState): Record<DateUnit, string> {
  if (calendar !== 'lunar') return { 年: String(solar.y), 月: `${solar.m}月`, 日: String(solar.d) };
  const { year, month, day, leap } = lunar;
  return { 年: String(year), 月: `${month}月${leap ? '闰' : ''}`, 日: ZW.lunarDayName(day) };
}

export const hourValue = ({ hourZhi }: UiState): string => ZW.ZHI[hourZhi];
