/*
 * Binds the pillar engine to one set of page rules and hands out the calendar and element helpers
 * beside it. Both ways in, a birth moment or a finished chart, end in `castPillars` with the same
 * rules, so their results agree.
 */
import { branchOf, stemOf } from '../../core/ganzhi.ts';
import { JIE_LAMBDA, JIE_NAME, jieJdn, jieMonthOf } from '../../core/solar-months.ts';
import { julianDate, sunCrossing, sunLongitude } from '../../core/sun.ts';
import type { Element } from '../../core/types.ts';
import { GAN_WX, tenGodOf, WX, ZHI_WX } from '../../core/wuxing.ts';
import { type BirthMoment, castPillars, momentOf, type PillarRules } from './pillars.ts';

/** The first four-pillar engine under the rules of a page. */
export const baziModule = (rules: PillarRules) => ({
  GAN_WX: GAN_WX.map((wx) => WX[wx]),
  ZHI_WX: ZHI_WX.map((wx) => WX[wx]),
  JIE_NAME,
  JIE_LAMBDA,
  calc: (birth: BirthMoment) => castPillars(birth, rules),
  fromChart: (chart: Parameters<typeof momentOf>[0]) => castPillars(momentOf(chart), rules),
  shishen: tenGodOf,
  // The number is reduced to a stem first, so an index from the cycle of sixty works too.
  wxOfGan: (gan: number): Element => WX[GAN_WX[stemOf(gan)]],
  wxOfZhi: (zhi: number): Element => WX[ZHI_WX[branchOf(zhi)]],
  jdOf: julianDate,
  sunLong: sunLongitude,
  termNear: sunCrossing,
  jieJdn,
  jieMonthOf,
});
