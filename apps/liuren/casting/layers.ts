/** All that stands on one palace, by name. */
import { ZHI } from '../../ziwei/core/ganzhi.ts';
import type { LrChart, Palace } from '../types.ts';
import { ZHI_WX } from './branches.ts';
import { GONGS } from './palaces.ts';

export function layersAt(chart: LrChart, i: Palace) {
  const zhi = ZHI[chart.zhis[i]];
  return {
    gong: GONGS[i],
    star: chart.stars[i],
    god: chart.gods[i],
    /** The day's god, the hidden layer. */
    god2: chart.gods2[i],
    zhi,
    zhiWx: ZHI_WX[chart.zhis[i]],
    qin: chart.qins[i],
    wang: chart.wang[i],
    kong: chart.xk.kong.includes(zhi),
  };
}

export type Layers = ReturnType<typeof layersAt>;
