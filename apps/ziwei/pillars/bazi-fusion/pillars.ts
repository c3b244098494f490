/** The pillars of a birth, with its clock time read as universal time. */
import {
  branchOf,
  dayGanzhiIndex,
  GAN,
  hourStemOf,
  hourZhiOf,
  jdn,
  monthStemOf,
  stemOf,
  ZHI,
} from '../../core/ganzhi.ts';
import { JIE_LAMBDA, JIE_NAME, solarMonthAt, termBefore } from '../../core/solar-months.ts';
import { sunCrossingIn } from '../../core/sun.ts';
import type { Branch, Stem } from '../../core/types.ts';
import { GAN_WX, WX } from '../../core/wuxing.ts';
import type { BaziBirth, CastPillars, FusionPillar } from './types.ts';

const pillar = (name: FusionPillar['name'], gan: Stem, zhi: Branch): FusionPillar => ({
  name,
  gan,
  zhi,
  ganName: GAN[gan],
  zhiName: ZHI[zhi],
  ganzhi: GAN[gan] + ZHI[zhi],
});

/**
 * Place of 大雪 in the solar months counted from 立春 as 0; 10 + 2 wraps round to the branch 子. That
 * month runs into January, where its opening term belongs to the calendar year before.
 */
const DAXUE = 10;

/**
 * The year turns at 立春, the month at its term and the day with the calendar date, so each pillar
 * has a boundary of its own.
 */
export function castPillars(birth: BaziBirth): CastPillars {
  const [y, m, d] = [Number(birth.y), Number(birth.m), Number(birth.d)];
  const hourKnown = birth.hourKnown ?? true;
  // Noon is never more than half a day from an unknown hour.
  const hh = hourKnown ? Number(birth.hh) || 0 : 12;
  const mm = hourKnown ? Number(birth.mm) || 0 : 0;
  // A Julian day number belongs to noon, so half a day is taken off to reach midnight; at 12:00
  // the two halves cancel out.
  const moment = jdn(y, m, d) - 0.5 + (hh + mm / 60) / 24;

  const lichun = sunCrossingIn(y, JIE_LAMBDA[0]);
  const lichunYear = moment >= lichun ? y : y - 1;
  // Year 4 is a 甲子 year. For January 2025 the solar year is 2024, and 2020 leaves 0 by ten and 4
  // by twelve: 甲辰.
  const yearGan = stemOf(lichunYear - 4);

  const solarMonth = solarMonthAt(moment);
  const monthZhi = branchOf(solarMonth + 2);
  const dayGz = dayGanzhiIndex(y, m, d);
  const dayGan = stemOf(dayGz);
  const hourZhi = hourZhiOf(hh, mm);

  const pillars: CastPillars['pillars'] = [
    pillar('年柱', yearGan, branchOf(lichunYear - 4)),
    pillar('月柱', monthStemOf(yearGan, monthZhi), monthZhi),
    pillar('日柱', dayGan, branchOf(dayGz)),
  ];
  // The hour stem follows from the day stem. Without an hour the list ends after three, and
  // readers must expect that.
  if (hourKnown) pillars.push(pillar('时柱', hourStemOf(dayGan, hourZhi), hourZhi));

  return {
    input: { y, m, d, hh, mm, gender: birth.gender ?? '' },
    pillars,
    dayMaster: { gan: dayGan, name: GAN[dayGan], wx: GAN_WX[dayGan], wxName: WX[GAN_WX[dayGan]] },
    monthNode: {
      name: JIE_NAME[solarMonth],
      branch: monthZhi,
      year: m === 1 && solarMonth === DAXUE ? y - 1 : y,
    },
    lichunYear,
    male: birth.gender === 'm',
    _jd: { birth: moment, lichun, node: termBefore(moment) },
  };
}

/** The pillar of a solar year. */
export function liunian(year: number) {
  // The year is taken as a solar year already; no 立春 is looked up here.
  const gan = stemOf(year - 4);
  const zhi = branchOf(year - 4);
  return { year, ganzhi: GAN[gan] + ZHI[zhi], gan, zhi };
}
