/** Casts both charts of one person. */
import { ZWBZ } from '../../ziwei/pillars/bazi-fusion/index.ts';
import { ZW } from './engine.ts';
import type { PairPerson, PairPersonInput } from './types.ts';

/**
 * The branch 午. Doubled, it gives twelve o'clock.
 */
const NOON = 6;

export function buildPerson(p: PairPersonInput, fallbackName = '未命名'): PairPerson {
  // Compares with null rather than testing for truth, because 0 is a real hour branch, 子.
  const hasHour = p.hourZhi != null;
  const hourZhi = p.hourZhi ?? NOON;
  const { gender, settings } = p;
  const who = { name: p.name || '', gender, hourZhi, settings };
  const lunar =
    p.calendar === 'lunar'
      ? { year: Number(p.solar.y), month: Number(p.solar.m), day: Number(p.solar.d), leap: Boolean(p.leap) }
      : null;
  // Asked before a chart is cast, so a leap month that the year does not have ends in a message
  // naming the date.
  if (lunar && !ZW.lunarToSolar(lunar.year, lunar.month, lunar.day, lunar.leap)) {
    const { year, month, day, leap } = lunar;
    throw new Error(`农历日期不存在：${year}年${month}月${day}日${leap ? '（闰月）' : ''}，请检查年份或闰月`);
  }
  const { y, m, d } = p.solar;
  const zw = lunar
    ? ZW.chartFromLunar({ ...who, ...lunar })
    : ZW.chartFromSolar({ ...who, y: Number(y), m: Number(m), d: Number(d) });
  // The pillars are cast from the solar date of the palace chart, so a lunar birth is converted
  // once and both charts share one day. Without a clock hour, twice the hour branch is used: 5
  // becomes 10.
  return {
    input: p,
    name: p.name || fallbackName,
    gender,
    hasHour,
    zw,
    bz: ZWBZ.chart({ ...zw.solar, gender, hh: p.hh || 2 * hourZhi, mm: p.mm ?? 0, hourKnown: hasHour }),
    calendar: lunar ? 'lunar' : 'solar',
    lunar,
    solar: zw.solar,
    hourZhi,
  };
}
