/** The four pillars and decades of a birth moment in local true solar time. */
import {
  branchOf,
  dayGanzhiIndex,
  GAN,
  ganzhiText,
  hourStemOf,
  hourZhiMid,
  hourZhiOf,
  jiaziIndex,
  mod,
  monthStemOf,
  stemOf,
  ZHI,
} from '../../core/ganzhi.ts';
import { JIE_LAMBDA, solarMonthAt, termAfter, termBefore } from '../../core/solar-months.ts';
import { julianDate, sunCrossing } from '../../core/sun.ts';
import type { Branch, Chart, Element, Stem, TrueSolarResult } from '../../core/types.ts';
import { GAN_WX, type TenGod, tenGodOf, WX, ZHI_WX } from '../../core/wuxing.ts';

export interface BirthMoment {
  y: number | string;
  m: number | string;
  d: number | string;
  hh?: number | string | null;
  mm?: number | string | null;
  /** "m" for male; anything else counts as female. */
  gender?: string;
  /** Hours east of universal time; China's when missing. */
  tz?: number | string | null;
}

/**
 * `gz` is the place in the cycle of sixty, 0 to 59; the other fields are all derived from it by
 * `ganzhi`.
 */
interface Ganzhi {
  gz: number;
  text: string;
  gan: Stem;
  zhi: Branch;
  ganName: string;
  zhiName: string;
  ganWx: Element;
  zhiWx: Element;
}

export interface Pillar extends Ganzhi {
  label: '年' | '月' | '日' | '时';
  shishen: TenGod | '日主';
}

export interface Decade extends Ganzhi {
  shishen: TenGod;
  /** The calendar year in which the decade begins, and the nominal age in it. */
  year: number;
  /**
   * Nominal age counts the birth year as 1, so a decade that begins in 1997 for a birth in 1990
   * has age 8.
   */
  age: number;
}

export interface DecadeStart {
  years: number;
  months: number;
  days: number;
  yearsFloat: number;
}

export interface BaziPillars {
  year: number;
  forward: boolean;
  pillars: [year: Pillar, month: Pillar, day: Pillar, hour: Pillar];
  text: string;
  start: DecadeStart;
  startText: string;
  dayun: Decade[];
}

export interface PillarRules {
  /** From 23:00 the hour stem counts from the next day, while the day pillar stays. */
  lateZi: boolean;
}

const ganzhi = (gz: number): Ganzhi => {
  const gan = stemOf(gz);
  const zhi = branchOf(gz);
  return {
    gz,
    text: ganzhiText(gz),
    gan,
    zhi,
    ganName: GAN[gan],
    zhiName: ZHI[zhi],
    ganWx: WX[GAN_WX[gan]],
    zhiWx: WX[ZHI_WX[zhi]],
  };
};

/**
 * Missing or unreadable parts become 0 and the rest is held between 0 and `last`, so an hour of 25
 * is read as 23.
 */
const clockPart = (value: number | string | null | undefined, last: number): number =>
  Math.min(Math.max(Number(value) || 0, 0), last);

/** Three days to the term make a year, so a day makes four months. */
function decadeStart(daysToTerm: number): DecadeStart {
  // For 21.75 days this is 7.25 years: 7 whole years, then 0.25 × 12 = 3 months and no days left
  // over.
  const yearsFloat = daysToTerm / 3;
  const years = Math.floor(yearsFloat);
  const monthsFloat = (yearsFloat - years) * 12;
  const months = Math.floor(monthsFloat);
  return { years, months, days: Math.round((monthsFloat - months) * 30), yearsFloat };
}

/**
 * Two clocks are at work. Year, month and decades compare instants in universal time with the sun,
 * while day and hour pillars follow the local date and hour as given.
 */
export function castPillars(birth: BirthMoment, { lateZi }: PillarRules): BaziPillars {
  const [y, m, d] = [Number(birth.y), Number(birth.m), Number(birth.d)];
  const hh = clockPart(birth.hh, 23);
  const mm = clockPart(birth.mm, 59);
  // Nullish and not falsy, so that zone 0 is kept and only a missing zone becomes 8.
  const zone = Number(birth.tz ?? 8) / 24;
  const moment = julianDate(y, m, d, hh, mm) - zone;

  // Noon on 4 February is the starting point for finding the sun's crossing of the first term, 立春.
  // It is taken in universal time, like `moment`, or the comparison below would be off by the
  // zone.
  const lichun = sunCrossing(julianDate(y, 2, 4, 12) - zone, JIE_LAMBDA[0]);
  const year = moment < lichun ? y - 1 : y;
  // Counting from year 4 puts 甲 at 0: 1990 − 4 = 1986 ends in 6, which is 庚, and 1986 mod 60 = 6
  // is the pair 庚午.
  const yearGan = stemOf(year - 4);

  // The solar months start at 寅, which is branch 2. Month 3 thus becomes branch 5, 巳.
  const monthZhi = branchOf(solarMonthAt(moment) + 2);
  const monthGz = jiaziIndex(monthStemOf(yearGan, monthZhi), monthZhi);

  // Taken from the local calendar date, so the day pillar does not change at 23:00.
  const dayGz = dayGanzhiIndex(y, m, d);
  const dayGan = stemOf(dayGz);
  const hourZhi = hourZhiOf(hh, mm);
  // With `lateZi` the stem alone moves on: 戊午 is 54, so 23:30 uses 55, 己, and the hour becomes 甲子
  // where 戊 would give 壬子.
  const hourGan = hourStemOf(lateZi && hh === 23 ? stemOf(dayGz + 1) : dayGan, hourZhi);

  const pillar = (label: Pillar['label'], gz: number): Pillar => ({
    label,
    ...ganzhi(gz),
    shishen: label === '日' ? '日主' : tenGodOf(dayGan, stemOf(gz)),
  });
  const pillars: BaziPillars['pillars'] = [
    pillar('年', mod(year - 4, 60)),
    pillar('月', monthGz),
    pillar('日', dayGz),
    pillar('时', jiaziIndex(hourGan, hourZhi)),
  ];

  const yangYear = yearGan % 2 === 0;
  // Equality covers both forward cases, a man in a yang year and anyone else in a yin year.
  const forward = yangYear === (birth.gender === 'm');
  const daysToTerm = forward ? termAfter(moment) - moment : moment - termBefore(moment);
  // A negative distance is held at 0, since flooring it would give −1 years.
  const start = decadeStart(Math.max(daysToTerm, 0));
  // Six months or more round up to the next year: 7 years 3 months from 1990 gives 1997, 7 years 7
  // months gives 1998.
  const firstYear = year + start.years + (start.months >= 6 ? 1 : 0);

  return {
    year,
    forward,
    pillars,
    text: pillars.map((p) => p.text).join(' '),
    start,
    startText: `出生后 ${start.years} 年 ${start.months} 个月 ${start.days} 天起运`,
    dayun: Array.from({ length: 9 }, (_, i) => {
      // Decades step away from the month pillar, not the year's. From 辛巳, 17, the first is 18
      // forward or 16 backward; `mod` wraps steps beyond either end of the cycle.
      const gz = mod(monthGz + (forward ? i + 1 : -i - 1), 60);
      const begins = firstYear + 10 * i;
      return {
        ...ganzhi(gz),
        shishen: tenGodOf(dayGan, stemOf(gz)),
        year: begins,
        age: begins - year + 1,
      };
    }),
  };
}

type ChartMoment = Pick<Chart, 'solar'> & {
  input: Pick<Chart['input'], 'gender' | 'hourZhi'>;
  tst?: Pick<TrueSolarResult, 'y' | 'm' | 'd' | 'hh' | 'mm' | 'tz'> | null;
};

/** The birth moment that a chart was cast for: its true solar time, else the middle of its double-hour. */
export function momentOf({ input, solar, tst }: ChartMoment): BirthMoment {
  const { gender } = input;
  // A true solar time brings its own zone along, which must travel with its clock for the instant
  // to come out right.
  if (tst?.y) return { y: tst.y, m: tst.m, d: tst.d, hh: tst.hh, mm: tst.mm, tz: tst.tz, gender };
  return { ...solar, hh: hourZhiMid(input.hourZhi), gender };
}
