/*
 * Lists the twelve double-hours in branch order, so that an entry's index is also its `z`.
 */
import type { Branch, Twelve, Zhi } from '../../core/types.ts';

/** The twelve double-hours. */

interface DoubleHour {
  z: Branch;
  label: `${Zhi}时`;
  range: string;
}

/**
 * Entry `z` starts at hour 2z − 1, so 4 starts at 07:00. Entry 0 runs over midnight, and its end
 * reads lower than its start.
 */
export const SHICHEN: Twelve<DoubleHour> = [
  { z: 0, label: '子时', range: '23:00–00:59' },
  { z: 1, label: '丑时', range: '01:00–02:59' },
  { z: 2, label: '寅时', range: '03:00–04:59' },
  { z: 3, label: '卯时', range: '05:00–06:59' },
  { z: 4, label: '辰时', range: '07:00–08:59' },
  { z: 5, label: '巳时', range: '09:00–10:59' },
  { z: 6, label: '午时', range: '11:00–12:59' },
  { z: 7, label: '未时', range: '13:00–14:59' },
  { z: 8, label: '申时', range: '15:00–16:59' },
  { z: 9, label: '酉时', range: '17:00–18:59' },
  { z: 10, label: '戌时', range: '19:00–20:59' },
  { z: 11, label: '亥时', range: '21:00–22:59' },
];
