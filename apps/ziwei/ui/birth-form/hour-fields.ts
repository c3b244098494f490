/*
 * Draws the birth hour as a list of double-hours, an optional clock time and the two halves of 子时.
 * Each control writes into the shared state and then recasts, except that an emptied clock only
 * forgets the time. List and clock keep in step: a typed time goes through setBirthTime, while a
 * picked double-hour replaces the time by its middle.
 */
import { html } from 'lit-html';
import { live } from 'lit-html/directives/live.js';
import { clockText } from '../../../shared/format.ts';
import { type Option, select } from '../../../shared/select.ts';
import { ZW } from '../../chart/engine/index.ts';
import type { Branch } from '../../core/types.ts';
import { setBirthTime } from '../shared/birth.ts';
import { state, type UiState } from '../shared/state.ts';
import { forgetTime, recast, setHour } from './entry.ts';

const HOURS = ZW.SHICHEN.map(({ z, label, range }): Option<Branch> => [z, `${label}　${range}`]);

function pickHour(hourZhi: Branch): void {
  setHour(state, hourZhi);
  recast();
}

function typeTime(event: Event): void {
  // filter drops the empty text of a cleared input, which Number would turn into 0, that is
  // midnight; 00:30 still gives 0 and 30, as 00 is not an empty text.
  const [hh, mm = 0] = (event.target as HTMLInputElement).value.split(':').filter(Boolean).map(Number);
  if (hh === undefined) {
    // Emptied, perhaps only to type another time: nothing is drawn yet.
    forgetTime(state);
    return;
  }
  setBirthTime(state, { hh, mm });
  recast();
}

const timeText = ({ birthHH, birthMM }: UiState): string =>
  birthHH === null ? '' : clockText({ hh: birthHH, mm: birthMM ?? 0 });

/**
 * Fixed to double-hour 0, since hourFields shows the halves for that one alone.
 */
const half = (value: 0 | 1, name: string, range: string, note = '') => html`
  <label class="tick">
    <input type="radio" name="subHour" value=${value} .checked=${live(state.subHour === value)}
      @change=${() => {
        setHour(state, 0, value);
        recast();
      }}>
    <span>${name} <small>${range} ${note}</small></span>
  </label>`;

export const hourFields = (state: UiState) => html`
  <fieldset id="wrapHour" class="field">
    <legend>出生时辰</legend>
    <div class="hour">
      ${select({ id: 'hourZhi', label: '时辰', options: HOURS, value: state.hourZhi, pick: pickHour })}
      <input type="time" id="birthTime" aria-label="出生时刻（可选，越准越好）"
        title="知道几点几分就填这里，八字时柱更准" .value=${live(timeText(state))} @change=${typeTime}>
    </div>
    <p class="tip">右边填具体几点几分（越准越好）；不知道就保持默认，八字时柱会差一点。</p>
    <div id="subHourWrap" class="halves" role="radiogroup" aria-label="早晚子时" ?hidden=${state.hourZhi !== 0}>
      ${half(0, '早子时', '00:00–00:59')}
      ${half(1, '晚子时', '23:00–23:59', '日期仍填当天')}
    </div>
  </fieldset>`;
