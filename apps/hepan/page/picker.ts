/** The birth date and hour as chosen in a person's selects, always a date that its calendar has. */
import { pad } from '../../shared/format.ts';
import type { Option } from '../../shared/select.ts';
import { daysInMonth, hourZhiOf, ZHI } from '../../ziwei/core/ganzhi.ts';
import { ZW } from '../engine.ts';

export type Calendar = 'solar' | 'lunar';

/** In their order on the page. */
export const FIELDS = { Y: '年', M: '月', D: '日', Leap: '闰', Hour: '时辰' } as const;
export type Field = keyof typeof FIELDS;

/** The values of the selects; an unknown hour is the empty text. */
export type Pick = Record<Field, string>;

export interface Birth {
  calendar: Calendar;
  pick: Pick;
  /** Until then the hour is that of the clock, and no birth's. */
  hourChosen: boolean;
}

const numbers = (from: number, to: number): Option<string>[] =>
  Array.from({ length: to - from + 1 }, (_, i) => [String(from + i), String(from + i)]);

export const YEARS = numbers(1900, 2100);
const MONTHS = numbers(1, 12);

const HOURS: readonly Option<string>[] = [
  ['', '不知道'],
  ...ZHI.map((zhi, i): Option<string> => [String(i), `${zhi} ${pad((2 * i + 23) % 24)}–${pad(2 * i + 1)}`]),
];

const hasLeapMonth = ({ calendar, pick }: Birth): boolean =>
  calendar === 'lunar' && ZW.lunarToSolar(Number(pick.Y), Number(pick.M), 1, true) !== null;

function daysOfMonth({ calendar, pick }: Birth): number {
  const [y, m] = [Number(pick.Y), Number(pick.M)];
  if (calendar === 'solar') return daysInMonth(y, m);
  return ZW.lunarToSolar(y, m, 30, pick.Leap === '1') ? 30 : 29;
}

export function valuesFor(birth: Birth, field: Field): readonly Option<string>[] {
  switch (field) {
    case 'Y':
      return YEARS;
    case 'M':
      return MONTHS;
    case 'D':
      return numbers(1, daysOfMonth(birth));
    case 'Leap':
      return [
        ['0', '平'],
        ['1', '闰', !hasLeapMonth(birth)],
      ];
    case 'Hour':
      return HOURS;
  }
}

/**
 * A value that isn't offered gives way to the first; the leap flag and the day follow the month. With another date
 * than today's the present hour is gone as well: whoever passes over the hour doesn't know it.
 */
export function applyValue(birth: Birth, field: Field, value: string): void {
  const { pick } = birth;
  const offered = valuesFor(birth, field);
  pick[field] = (offered.find(([v, , off]) => v === value && !off) ?? offered[0])?.[0] ?? '';
  if (field === 'Hour') birth.hourChosen = true;
  if (!birth.hourChosen) pick.Hour = '';
  if (!hasLeapMonth(birth)) pick.Leap = '0';
  pick.D = String(Math.min(Number(pick.D), daysOfMonth(birth)));
}

export const birthAt = (now: Date): Birth => ({
  calendar: 'solar',
  pick: {
    Y: String(now.getFullYear()),
    M: String(now.getMonth() + 1),
    D: String(now.getDate()),
    Leap: '0',
    Hour: String(hourZhiOf(now.getHours())),
  },
  hourChosen: false,
});

/**
 * Shows the same day in the other calendar. A day that the other one doesn't reach stays as it is, and then this
 * throws a message for people.
 */
export function setCalendar(birth: Birth, calendar: Calendar): void {
  const { pick } = birth;
  if (calendar === birth.calendar) return;
  const [y, m, d] = [Number(pick.Y), Number(pick.M), Number(pick.D)];
  if (calendar === 'lunar') {
    const { year, month, day, leap } = ZW.solarToLunar(y, m, d);
    Object.assign(pick, { Y: String(year), M: String(month), D: String(day), Leap: leap ? '1' : '0' });
  } else {
    const date = ZW.lunarToSolar(y, m, d, pick.Leap === '1');
    // The last lunar year ends in a solar year that isn't offered.
    if (!date || date.y > 2100) throw new Error('公历只到 2100 年，这一天换算不过去');
    Object.assign(pick, { Y: String(date.y), M: String(date.m), D: String(date.d), Leap: '0' });
  }
  birth.calendar = calendar;
}
