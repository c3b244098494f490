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
  /** 1 for a birth in the late 子, which ends its date and takes its hour stem from the next. */
  subHour: 0 | 1;
  /** In "bazi" mode, the pillars that the double-hour matched by. */
  pillars?: PillarTexts;
}

export interface Day extends SolarDate {
  hours: Hour[];
}

const CHINA_HOURS = 8;
const HOURS = twelve((hourZhi) => hourZhi);

export function* daysOf(y: number): Generator<Day> {
  const hours = HOURS.map((hourZhi) => ({ hourZhi, subHour: 0 as const }));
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
        const found = castingsOf(hourZhi, termHour - 24 * (d - 1))
          .map(({ subHour, side }) => {
            const hour = ganzhiText(jiaziIndex(hourStemOf(stemOf(dayGz + subHour), hourZhi), hourZhi));
            const [year, month] = side === 'before' ? [oldYear, oldMonth] : [newYear, newMonth];
            return { hourZhi, subHour, pillars: [year.text, month.text, day, hour] satisfies PillarTexts };
          })
          .find(({ pillars }) => fits(pillars));
        if (found) hours.push(found);
      }
      yield { y, m, d, hours };
    }
  }
}

interface Casting {
  subHour: 0 | 1;
  side: 'before' | 'after';
}

/**
 * How a double-hour's births can be cast: on which sides of a term, that of its middle first. 子 holds the first
 * hour of its date and the last; some give the last one the stem of its own day, too.
 */
function castingsOf(hourZhi: Branch, termHour: number): Casting[] {
  const sides = (from: number, to: number, middle = (from + to) / 2): Casting['side'][] => {
    if (to <= termHour) return ['before'];
    if (from >= termHour) return ['after'];
    return middle < termHour ? ['before', 'after'] : ['after', 'before'];
  };
  const at = (subHour: 0 | 1, among: Casting['side'][]) => among.map((side) => ({ subHour, side }));
  if (hourZhi) return at(0, sides(2 * hourZhi - 1, 2 * hourZhi + 1));
  return [...at(0, sides(0, 1, 0)), ...at(1, sides(23, 24)), ...at(0, sides(23, 24))];
}
