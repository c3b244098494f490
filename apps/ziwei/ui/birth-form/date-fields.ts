/*
 * Draws the birth date lists for the solar and lunar calendars and passes each choice on as a
 * change to the shared state. A solar choice is first fitted to its month, then goes through
 * castDate, which sets both calendars before casting. A lunar choice is written as it is and
 * recast at once, so an impossible date can stand; the lunar fields test it on each draw and show
 * the reason.
 */
import { html, nothing } from 'lit-html';
import { live } from 'lit-html/directives/live.js';
import { dateStr } from '../../../shared/format.ts';
import { numbers, type Option, select } from '../../../shared/select.ts';
import { ZW } from '../../chart/engine/index.ts';
import { daysInMonth } from '../../core/ganzhi.ts';
import type { LunarDay, SolarDate } from '../../core/types.ts';
import { NO_SUCH_DAY } from '../shared/cast.ts';
import { state } from '../shared/state.ts';
import { castDate, recast, withinMonth } from './entry.ts';

const MONTHS = numbers(1, 12, '月');
const LUNAR_MONTHS = MONTHS.map(([m]): Option<number> => [m, ZW.lunarMonthName(m, false)]);
/**
 * Thirty days whatever the month, though many lunar months have 29; the check below the fields
 * catches the thirtieth of a short one.
 */
const LUNAR_DAYS = numbers(1, 30, '').map(([d]): Option<number> => [d, ZW.lunarDayName(d)]);

/** A year from a link or a calendar conversion may lie outside the list; it is then offered as well. */
const years = (from: number, to: number, shown: number): Option<number>[] =>
  numbers(Math.min(from, shown), Math.max(to, shown), '年');

/**
 * Merges the change into the date held now: going from 31 January 2024 to month 2 gives 29
 * February.
 */
const pickSolar = (change: Partial<SolarDate>): boolean =>
  castDate(withinMonth({ ...state.solar, ...change }));

export const solarFields = ({ y, m, d }: SolarDate) => html`
  <fieldset id="wrapSolar" class="field">
    <legend>出生日期（公历）</legend>
    <div class="date">
      ${select({ id: 'sYear', label: '公历年', options: years(1901, 2099, y), value: y, pick: (y) => pickSolar({ y }) })}
      ${select({ id: 'sMonth', label: '公历月', options: MONTHS, value: m, pick: (m) => pickSolar({ m }) })}
      ${select({ id: 'sDay', label: '公历日', options: numbers(1, daysInMonth(y, m), '日'), value: d, pick: (d) => pickSolar({ d }) })}
    </div>
    <input type="hidden" id="solarDate" .value=${dateStr({ y, m, d })}>
  </fieldset>`;

/** A date that the year doesn't have stands as chosen, with the reason beside it, until it is mended. */
function pickLunar(change: Partial<LunarDay>): void {
  Object.assign(state.lunar, change);
  recast();
}

/**
 * live compares with the box itself, which a click has already changed without lit knowing;
 * otherwise the tick could differ from the state after a redraw.
 */
export const lunarFields = ({ year, month, day, leap }: LunarDay) => html`
  <fieldset id="wrapLunar" class="field">
    <legend>出生日期（农历）</legend>
    <div class="date">
      ${select({ id: 'lYear', label: '农历年', options: years(1901, 2100, year), value: year, pick: (year) => pickLunar({ year }) })}
      ${select({ id: 'lMonth', label: '农历月', options: LUNAR_MONTHS, value: month, pick: (month) => pickLunar({ month }) })}
      ${select({ id: 'lDay', label: '农历日', options: LUNAR_DAYS, value: day, pick: (day) => pickLunar({ day }) })}
    </div>
    <label class="tick">
      <input type="checkbox" id="lLeap" .checked=${live(leap)}
        @change=${(event: Event) => pickLunar({ leap: (event.target as HTMLInputElement).checked })}>
      闰月
    </label>
    <p id="lunarFault" class="fault" role="status">${ZW.lunarToSolar(year, month, day, leap) ? nothing : NO_SUCH_DAY}</p>
  </fieldset>`;
