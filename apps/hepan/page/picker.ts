/** The birth date and hour as chosen in a person's selects. */
import { pad } from '../../shared/format.ts';
import type { Option } from '../../shared/select.ts';
import { daysInMonth, hourZhiOf, ZHI } from '../../ziwei/core/ganzhi.ts';
import { ZW } from '../reading/engine.ts';

export type Calendar = 'solar' | 'lunar';

/** In their order on the page. */
export const FIELDS = { Y: '年', M: '月', D: '日', Leap: '闰', Hour: '时辰' } as const;
export type Field = keyof typeof FIELDS;

/** The values of the selects; an unknown hour is the empty text. */
export type Pick = Record<Field, string>;

export interface Birth {
  calendar: Calendar;
  pick: Pick;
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
      // A leap month may be shorter; whoever chose its 30th is told so, rather than given another day.
      return numbers(1, Math.max(daysOfMonth(birth), Number(birth.pick.D)));
    case 'Leap':
      return [
        ['0', '平'],
        ['1', '闰', !hasLeapMonth(birth)],
      ];
    case 'Hour':
      return HOURS;
  }
}

/** The leap flag and the day follow the month. */
function followMonth(birth: Birth): void {
  const { pick } = birth;
  if (!hasLeapMonth(birth)) pick.Leap = '0';
  pick.D = String(Math.min(Number(pick.D), daysOfMonth(birth)));
}

/** A value that isn't offered gives way to the first. */
export function applyValue(birth: Birth, field: Field, value: string): void {
  const { pick } = birth;
  const offered = valuesFor(birth, field);
  pick[field] = (offered.find(([v, , off]) => v === value && !off) ?? offered[0])?.[0] ?? '';
  if (field === 'Y' || field === 'M') followMonth(birth);
}

type Shown = Omit<Pick, 'Hour'>;

const shown = (y: number, m: number, d: number, leap = false): Shown => ({
  Y: String(y),
  M: String(m),
  D: String(d),
  Leap: leap ? '1' : '0',
});

const today = (now: Date): Shown => shown(now.getFullYear(), now.getMonth() + 1, now.getDate());

export const birthAt = (now: Date): Birth => ({
  calendar: 'solar',
  pick: { ...today(now), Hour: String(hourZhiOf(now.getHours())) },
});

/** Null for the first weeks of 1900, which the lunar calendar doesn't reach. */
function lunarOf({ Y, M, D }: Pick): Shown | null {
  try {
    const { year, month, day, leap } = ZW.solarToLunar(Number(Y), Number(M), Number(D));
    return shown(year, month, day, leap);
  } catch {
    return null;
  }
}

/** Null for a day that doesn't exist, or lies in a solar year that isn't offered. */
function solarOf({ Y, M, D, Leap }: Pick): Shown | null {
  const date = ZW.lunarToSolar(Number(Y), Number(M), Number(D), Leap === '1');
  return date && date.y <= 2100 ? shown(date.y, date.m, date.d) : null;
}

/** Shows the same day in the other calendar. */
export function setCalendar(birth: Birth, calendar: Calendar, now: Date): void {
  const { pick } = birth;
  if (calendar === birth.calendar) return;
  birth.calendar = calendar;
  Object.assign(pick, calendar === 'lunar' ? lunarOf(pick) : (solarOf(pick) ?? today(now)));
  followMonth(birth);
}
