/** What the four pillars add to an answer. */

import { type ParentsNote, ZWQIN } from '../../../answers/qin.ts';
import { attempt } from '../../../core/attempt.ts';
import { GAN, stemOf } from '../../../core/ganzhi.ts';
import type { Chart } from '../../../core/types.ts';
import { GAN_WX, relationOf, WX } from '../../../core/wuxing.ts';
import { ZWB } from '../../../pillars/bazi/index.ts';
import { bzChartOf } from '../shared/birth-pillars.ts';

export const parentsOf = (chart: Chart): ParentsNote | null => attempt(() => ZWQIN.of(bzChartOf(chart)));

/** What the year's stem is to the day master, by the steps along the cycle of the elements. */
const TO_DAY_MASTER = [
  '与日主比和，气势足、也容易争',
  '我生，主耗',
  '我克，主财',
  '克我，压力落在这边',
  '生我，这一边有帮',
] as const;

export function baziNote(chart: Chart, year: number): string {
  const day = attempt(() => ZWB.fromChart(chart).pillars[2].gan);
  if (day === null) return '';
  const stem = stemOf(year - 4);
  const relation = TO_DAY_MASTER[relationOf(GAN_WX[day], GAN_WX[stem])];
  return `八字旁证：日主${GAN[day]}（${WX[GAN_WX[day]]}）；${year} 年 ${GAN[stem]}（${WX[GAN_WX[stem]]}），${relation}。`;
}
