import { ZW } from '../../../chart/engine/index.ts';
import { perChart } from '../../../core/memory.ts';
import type { Chart } from '../../../core/types.ts';
import { ZWBZ } from '../../../pillars/bazi-fusion/index.ts';

/** The four pillars of the moment that a chart was cast for: its true solar time, else the middle of its double-hour. */
export const bzChartOf = perChart(({ input, solar, tst }: Chart) => {
  const { y, m, d, hh, mm } = tst ?? { ...solar, hh: ZW.hourZhiMid(input.hourZhi), mm: 0 };
  return ZWBZ.chart({ y, m, d, hh, mm, gender: input.gender });
});
