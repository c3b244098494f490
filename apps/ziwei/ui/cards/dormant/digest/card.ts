/*
 * Shows a life year by year from age 6 to 90 and sums it up as a number of key years. The drawn
 * rows and the count both come from rowsOf, so they describe the same span.
 */
import { attempt } from '../../../../core/attempt.ts';
import { perChart } from '../../../../core/memory.ts';
import type { Chart } from '../../../../core/types.ts';
import { evaluate } from '../../../../formula/evaluate.ts';
import { keyYears } from '../../../../years/private/panels/key-years.ts';
import { mount } from '../../../../years/private/panels/mount.ts';
import { yearRows } from '../../../../years/private/year-rows.ts';
import type { DormantCard } from '../card.ts';
import { drawn } from '../drawn.ts';

/** A whole life at a glance, and year by year. */

const AGES = { from: 6, to: 90 };

const rowsOf = perChart((chart: Chart) => yearRows(chart, evaluate(chart), AGES));

export const digestCard: DormantCard = {
  title: '逐年直断',
  body: 'pvBody',
  on: ['full'],
  // rowsOf runs inside the callback, so an error in it is caught by drawn and shown as the failure
  // text.
  content: ({ chart, fxr }) =>
    drawn((host) => mount(host, chart, fxr, { ...AGES, rows: rowsOf(chart) }), '逐年推不出来'),
  // The empty list is the fallback for attempt, so keyYears still gets a list to count.
  sum: ({ chart }) => `${keyYears(attempt(() => rowsOf(chart), [])).length} 个关键年`,
};
