/** The pillars of every double-hour of a year, with few castings: a day's pillar follows from its number. */

import {
  branchOf,
  daysInMonth,
  ganzhiText,
  hourStemOf,
  jiaziIndex,
  stemOf,
  twelve,
} from '../../core/ganzhi.ts';
import type { Branch, SolarDate } from '../../core/types.ts';
import type { ZWB } from '../bazi/index.ts';

type FourPillars<T> = [year: T, month: T, day: T, hour: T];
export type PillarTexts = FourPillars<string>;
/** Null stands for any pillar. */
export type WantedPillars = FourPillars<string | null>;

export interface Hour {
  hourZhi: Branch;
  /** In "bazi" mode, the pillars that the double-hour matched by. */
  pillars?: PillarTexts;
}

export interface Day extends SolarDate {
  hours: Hour[];
}

const CHINA_HOURS = 8;
const HOURS = twelve((hourZhi) => hourZhi);

export function* daysOf(y: number): Generator<Day> {
  const hours = HOURS.map((hourZhi) => ({ hourZhi }));
  for (let m = 1; m <= 12; m++) {
    for (let d = 1; d <= daysInMonth(y, m); d++) yield { y, m, d, hours };
  }
}

/** Every day of a year, each with the double-hours that have the wanted pillars. */
export function* daysMatching(bazi: typeof ZWB, y: number, wanted: WantedPillars): Generator<Day> {
  const fits = (pillars: PillarTexts) => pillars.every((text, i) => (wanted[i] ?? text) === text);

  for (let m = 1; m <= 12; m++) {
    // Year and month pillars change once in a calendar month, at the instant of its term.
    const length = daysInMonth(y, m);
    const [oldYear, oldMonth, { gz: firstDay }] = bazi.calc({ y, m, d: 1, hh: 12 }).pillars;
    const [newYear, newMonth] = bazi.calc({ y, m, d: length, hh: 12 }).pillars;
    const term = bazi.termNear(bazi.jdOf(y, m, 6), bazi.JIE_LAMBDA[branchOf(m - 2)]);
    const termHour = (term - bazi.jdOf(y, m, 1)) * 24 + CHINA_HOURS;

    for (let d = 1; d <= length; d++) {
      const dayGz = firstDay + d - 1;
      const day = ganzhiText(dayGz);
      const hours: Hour[] = [];
      for (const hourZhi of wanted[2] === null || wanted[2] === day ? HOURS : []) {
        const hour = ganzhiText(jiaziIndex(hourStemOf(stemOf(dayGz), hourZhi), hourZhi));
        const pillars = sidesOf(hourZhi, termHour - 24 * (d - 1))
          .map(
            (side): PillarTexts =>
              side === 'before'
                ? [oldYear.text, oldMonth.text, day, hour]
                : [newYear.text, newMonth.text, day, hour],
          )
          .find(fits);
        if (pillars) hours.push({ hourZhi, pillars });
      }
      yield { y, m, d, hours };
    }
  }
}

/**
 * On which sides of a term a double-hour has births, that of its middle first. 子 holds the first hour of its
 * date and the last.
 */
function sidesOf(hourZhi: Branch, termHour: number): ('before' | 'after')[] {
  const middle = 2 * hourZhi;
  const [from, to] = hourZhi === 0 ? [0, 24] : [middle - 1, middle + 1];
  if (to <= termHour) return ['before'];
  if (from >= termHour) return ['after'];
  return middle < termHour ? ['before', 'after'] : ['after', 'before'];
}
