/** The two births and the year to start from. */
import { html } from 'lit-html';
import { live } from 'lit-html/directives/live.js';
import { select } from '../../shared/select.ts';
import type { Gender } from '../../ziwei/core/types.ts';
import { applyValue, type Calendar, FIELDS, type Field, setCalendar, valuesFor, YEARS } from './picker.ts';
import { FALLBACK, type PageState, type Prefix } from './state.ts';

/**
 * What the form needs from the page. Its parts change the state only inside update, so that each
 * change is followed by a redraw.
 */
export interface FormActions {
  /** Makes a change to the state and draws the page. */
  update(change: () => unknown): void;
  /**
   * Reads both births as they stand in the state; the form passes no values along.
   */
  run(): void;
}
type Update = FormActions['update'];

/**
 * Pairs of stored value and shown text, in the order of the buttons.
 */
type Choices<V extends string> = readonly (readonly [value: V, text: string])[];

const CALENDARS: Choices<Calendar> = [
  ['solar', '公历'],
  ['lunar', '农历'],
];
const GENDERS: Choices<Gender> = [
  ['m', '男'],
  ['f', '女'],
];

/**
 * A group of radio buttons for one choice. A click changes the checked state in the browser
 * without lit-html knowing, so live compares with the element itself rather than with the last
 * value drawn. The name must differ between the two people (aCal, bCal), or the browser would join
 * their buttons into one group.
 */
const toggle = <V extends string>(
  name: string,
  label: string,
  choices: Choices<V>,
  chosen: V,
  pick: (value: V) => void,
) => html`
  <div role="radiogroup" aria-label=${label}>
    <span>${label}</span>
    <div class="seg">
      ${choices.map(
        ([value, text]) => html`
          <label>
            <input type="radio" name=${name} value=${value} .checked=${live(value === chosen)} @change=${() => pick(value)}>
            ${text}
          </label>`,
      )}
    </div>
  </div>`;

/**
 * One select of the date picker. Its options are worked out anew at each draw, because the days
 * and the leap option depend on the year, month and calendar chosen. The leap select is merely
 * hidden for a solar date, so it stays in the page. Ids join prefix and key: the first person's
 * month is aM.
 */
const field = (state: PageState, prefix: Prefix, key: Field, update: Update) => {
  const entry = state[prefix];
  const name = FIELDS[key];
  return html`
    <div class=${key} ?hidden=${key === 'Leap' && entry.calendar === 'solar'}>
      <span aria-hidden="true">${name}</span>
      ${select({
        id: prefix + key,
        label: key === 'Leap' ? '闰月' : name,
        options: valuesFor(entry, key),
        value: entry.pick[key],
        pick: (value) => update(() => applyValue(entry, key, value)),
      })}
    </div>`;
};

/**
 * The card of one person. The handlers write into the entry that belongs to the state, not into a
 * copy, which is why the next draw shows the change. A change of calendar goes through
 * setCalendar, since the numbers of the date have to be converted along with it.
 */
const person = (state: PageState, prefix: Prefix, update: Update) => {
  const entry = state[prefix];
  return html`
    <fieldset class="card person">
      <legend>${FALLBACK[prefix]} <small>出生信息</small></legend>
      <div class="who">
        <label>
          <span>称呼</span>
          <input id=${`${prefix}Name`} placeholder=${`如：${FALLBACK[prefix]}`} .value=${live(entry.name)}
            @input=${(event: Event) => update(() => Object.assign(entry, { name: (event.target as HTMLInputElement).value }))}>
        </label>
        ${toggle(`${prefix}Cal`, '历法', CALENDARS, entry.calendar, (calendar) => update(() => setCalendar(entry, calendar, new Date())))}
        ${toggle(`${prefix}Gender`, '性别', GENDERS, entry.gender, (gender) => update(() => Object.assign(entry, { gender })))}
      </div>
      <div class="picker ${entry.calendar}" data-p=${prefix}>
        ${(Object.keys(FIELDS) as Field[]).map((key) => field(state, prefix, key, update))}
      </div>
    </fieldset>`;
};

/**
 * The button has no type and therefore submits, so Enter in a name field and a click both end in
 * the same handler. Without preventDefault the browser would load the page anew and the state
 * would be lost.
 */
export const formSection = (state: PageState, { update, run }: FormActions) => html`
  <form id="form" autocomplete="off" novalidate
    @submit=${(event: Event) => {
      event.preventDefault();
      run();
    }}>
    <div class="people">${person(state, 'a', update)} ${person(state, 'b', update)}</div>
    <div class="go">
      <div class="from">
        <span>婚动从哪年看</span>
        ${select({
          id: 'baseYear',
          label: '起始年份',
          options: YEARS.map(([year]) => [year, `${year} 年`] as const),
          value: state.baseYear,
          pick: (year) => update(() => Object.assign(state, { baseYear: year })),
        })}
      </div>
      <button class="btn primary">开始合盘</button>
    </div>
    <p class="tip">
      年月日时都是下拉（手机上是系统滚轮），打开时默认停在今天的当前公历时间；切到农历会自动换算，并可指定闰月。时辰可以选"不知道时辰"。
    </p>
  </form>`;
