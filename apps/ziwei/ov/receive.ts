/*
 * Turns the tool's message into the board's choice of layers and turns such a choice back into a
 * message.
 */
import type { Chart } from '../core/types.ts';
import { birthYear, decadeBranch, type GenderWord, hasDecade, type Pager, type Person } from './fortune.ts';
import type { ChartMessage, LayerMessage } from './messages.ts';

/** The tool names layers by age and calendar year, the board by index and offset; this is the way between. */

const within = (value: number, last: number): number | null => (value >= 0 && value <= last ? value : null);

/**
 * A missing gender counts as 男.
 */
export const genderFrom = ({ gender }: ChartMessage): GenderWord =>
  gender === '女' || gender === 'f' || gender === 'female' ? '女' : '男';

/**
 * With a ju of 2, a start at 52 gives (52 - 2) / 10 = 5; results outside 0 to 11 become null.
 */
function decadeIndex(chart: Chart, start: number | null): number | null {
  return start === null ? null : within(Math.round((start - chart.ju) / 10), 11);
}

export function pagerFrom(message: ChartMessage): Pager {
  const { chart, dxStart = null, lnYear = null, lnExplicit = true } = message;
  const { lyMonth = null, lrDay = null, lsHour = null } = message;
  const dx = decadeIndex(chart, dxStart);
  const ln = lnExplicit && lnYear !== null ? within(lnYear - birthYear(chart), 120) : null;
  // Each finer layer needs the one above it, so losing the year also drops month, day and hour.
  // The decade stands apart and survives.
  const mo = ln === null ? null : lyMonth;
  const day = mo === null ? null : lrDay;
  return { dx, ln, mo, day, hour: day === null ? null : lsHour };
}

/**
 * Month, day and hour pass through unchanged; only decade and year need the chart.
 */
export const layerMessage = (person: Person, pk: Pager): LayerMessage => ({
  type: 'ov-yun',
  dxBranch: hasDecade(pk) ? decadeBranch(person, pk.dx) : null,
  lnYear: pk.ln === null ? null : birthYear(person.chart) + pk.ln,
  lyMonth: pk.mo,
  lrDay: pk.day,
  lsHour: pk.hour,
});
