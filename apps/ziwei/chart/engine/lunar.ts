import rows from '../../../../data/lunar-years.json';
import { dateOfJdn, jdn } from '../../core/ganzhi.ts';
import type { LunarDate, SolarDate } from '../../core/types.ts';
import { isDate } from './days.ts';
import { yearBranch, yearStem } from './year.ts';

/** The Chinese lunisolar calendar for the lunar years 1900 to 2100. */

type YearRow = [leapMonth: number, longMonths: number, longLeap: number, newYearM: number, newYearD: number];

interface Month {
  month: number;
  leap: boolean;
  /** Its first day, as a Julian Day Number. */
  start: number;
  days: number;
}

const FIRST_YEAR = 1900;
const LAST_YEAR = 2100;

const YEARS = (rows as YearRow[]).map((row, i) => monthsOf(FIRST_YEAR + i, row));

function monthsOf(year: number, [leapMonth, longMonths, longLeap, newYearM, newYearD]: YearRow): Month[] {
  const months: Month[] = [];
  let start = jdn(year, newYearM, newYearD);
  const add = (month: number, leap: boolean, long: boolean) => {
    const days = long ? 30 : 29;
    months.push({ month, leap, start, days });
    start += days;
  };
  for (let month = 1; month <= 12; month++) {
    add(month, false, (longMonths & (1 << (month - 1))) !== 0);
    if (month === leapMonth) add(month, true, longLeap === 1);
  }
  return months;
}

/** Throws, with a message for the user, for a date that does not exist or lies outside the table. */
export function solarToLunar(y: number, m: number, d: number): LunarDate {
  if (y < FIRST_YEAR || y > LAST_YEAR) throw outOfRange();
  if (!isDate(y, m, d)) throw new Error('日期无效');
  const date = jdn(y, m, d);
  // The days before New Year still belong to the year before.
  for (const year of [y, y - 1]) {
    const month = YEARS[year - FIRST_YEAR]?.findLast((one) => one.start <= date);
    if (month) {
      return {
        year,
        month: month.month,
        day: date - month.start + 1,
        leap: month.leap,
        yearGan: yearStem(year),
        yearZhi: yearBranch(year),
      };
    }
  }
  throw outOfRange();
}

const outOfRange = () => new Error('农历换算支持 1900–2100 年');

/** Null when there is no such lunar date. */
export function lunarToSolar(ly: number, lm: number, ld: number, leap = false): SolarDate | null {
  const month = YEARS[ly - FIRST_YEAR]?.find((one) => one.month === lm && one.leap === leap);
  if (!month || ld < 1 || ld > month.days) return null;
  return dateOfJdn(month.start + ld - 1);
}

const DIGITS = '一二三四五六七八九十';

export function lunarDayName(n: number): string {
  if (n < 1 || n > 30) return String(n);
  if (n === 20) return '二十';
  if (n === 30) return '三十';
  const tens = n <= 10 ? '初' : n < 20 ? '十' : '廿';
  return tens + DIGITS.charAt((n - 1) % 10);
}

const MONTHS = ['正', '二', '三', '四', '五', '六', '七', '八', '九', '十', '十一', '十二'];

export const lunarMonthName = (m: number, leap = false): string => `${leap ? '闰' : ''}${MONTHS[m - 1]}月`;
