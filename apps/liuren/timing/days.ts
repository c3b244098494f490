/** Days to come: each falls on the next palace, counted from the cast's day palace. */
import { lunar } from '../casting/calendar.ts';
import { GONGS } from '../casting/palaces.ts';
import { palaceAt } from '../casting/six.ts';
import type { LrChart, Palace } from '../types.ts';

export interface Day {
  /** Days from today. */
  k: number;
  gi: Palace;
  label: string;
  /** Its lunar date; empty outside the calendar. */
  lu: string;
}

function dayAhead(chart: LrChart, now: Date, k: number): Day {
  // By the calendar: where clocks change, a day has 23 or 25 hours.
  const date = new Date(now.getFullYear(), now.getMonth(), now.getDate() + k);
  const moon = lunar(date);
  return {
    k,
    gi: palaceAt(chart.ri + k),
    label: `${date.getMonth() + 1}/${date.getDate()}`,
    lu: moon ? `农${moon.m}/${moon.d}` : '',
  };
}

/** Today and the days after it. */
export const daysFrom = (chart: LrChart, now: Date, count: number): Day[] =>
  Array.from({ length: count }, (_, k) => dayAhead(chart, now, k));

/** The next good days after today: every second one is good. */
export const nextJi = (chart: LrChart, now: Date, count: number): Day[] =>
  daysFrom(chart, now, 2 * count + 1).filter(({ k, gi }) => k > 0 && GONGS[gi].luck === '吉');
