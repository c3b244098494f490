import { GAN, ZHI } from '../../core/ganzhi.ts';
import { sunCrossingIn } from '../../core/sun.ts';
import { GAN_WX, WX, ZHI_WX } from '../../core/wuxing.ts';
import { publish } from '../../fxvoice/publish.ts';
import { dayunAt, dayunList } from './decades.ts';
import { castPillars, liunian } from './pillars.ts';
import { prosperity, xiYongShen } from './strength.ts';
import { CANG, godName, tenGods } from './ten-gods.ts';
import type { BaziBirth, BaziChart } from './types.ts';

export type { BaziBirth, BaziChart, DayunStep } from './types.ts';

function chart(birth: BaziBirth): BaziChart {
  const cast = castPillars(birth);
  const wang = prosperity(cast);
  return {
    ...cast,
    tenGods: tenGods(cast),
    wang,
    xiyong: xiYongShen({ ...cast, wang }),
    dayun: dayunList(cast),
  };
}

const UNIX_EPOCH = 2440587.5;
const DAY = 86_400_000;

/**
 * The four pillars that every verdict builds on. They read the clock time as universal time and know no late
 * 子 hour, so they can differ from those of the chart's centre; never mix the two.
 */
export const ZWBZ = publish('ZWBZ', {
  chart,
  solarTermJD: sunCrossingIn,
  jdToDate: (jd: number): Date => new Date((jd - UNIX_EPOCH) * DAY),
  godName,
  tenGods,
  prosperity,
  xiYongShen,
  dayunList,
  dayunAt,
  liunian,
  GAN,
  ZHI,
  WX,
  GAN_WX,
  ZHI_WX,
  CANG,
});
