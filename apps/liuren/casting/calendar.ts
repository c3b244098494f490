/** The moment of a cast: its double hour and ke, its day pillar and its lunar date. */

import { solarToLunar } from '../../ziwei/chart/engine/lunar.ts';
import { branchOf, dayGanzhiIndex, GAN, stemOf, ZHI } from '../../ziwei/core/ganzhi.ts';
import type { Branch, LrDayPillar, LrLunarDay } from '../types.ts';

/** The ten-minute step of the double hour, which starts at the odd hour. */
export const keOfTime = (date: Date): Branch =>
  branchOf(Math.floor((((date.getHours() + 1) % 2) * 60 + date.getMinutes()) / 10));

/** 0 甲子 … 59 癸亥 */
export function dayPillar(idx: number): LrDayPillar {
  const gan = GAN[stemOf(idx)];
  const zi = branchOf(idx);
  return { idx, gan, zhi: ZHI[zi], zi, gz: gan + ZHI[zi] };
}

/** The pillar of the civil day; 子 from 23:00 on still belongs to it. */
export const dayGZ = (date: Date): LrDayPillar =>
  dayPillar(dayGanzhiIndex(date.getFullYear(), date.getMonth() + 1, date.getDate()));

/** Null outside the years that the calendar knows. */
export function lunar(date: Date): LrLunarDay | null {
  try {
    const { month, day, leap } = solarToLunar(date.getFullYear(), date.getMonth() + 1, date.getDate());
    return { m: month, d: day, raw: `${month}月${day}日${leap ? '（闰）' : ''}` };
  } catch {
    return null;
  }
}
