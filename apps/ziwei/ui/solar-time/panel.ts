/*
 * Draws the form for the solar-time correction and takes in what the user does there. An edit
 * first writes `state.tst`, then goes through `changed`, which stores the place and renders the
 * page. Each full drawing works out one correction from the state and hands it to the template
 * functions, so header, place, offset and result lines agree. The two coordinate fields stand
 * apart: their numbers are written after the drawing, not bound in the template.
 */
import { render as draw, html, nothing } from 'lit-html';
import { live } from 'lit-html/directives/live.js';
import { clockText, tzText } from '../../../shared/format.ts';
import { setBirthTime } from '../shared/birth.ts';
import { correctedTime } from '../shared/corrected-time.ts';
import { render } from '../shared/render.ts';
import { state } from '../shared/state.ts';
import { citySearch } from './city-search.ts';
import { pickOffset, typeCoordinate } from './place.ts';
import { saveTst } from './stored.ts';
import './panel.css';
import { badge, type Correction, offsetLabel, placeView, resultLines, type Words } from './view.ts';

/** The panel "真太阳时校正" in the birth form: where the birth was, what the clock showed, what follows. */

const OFFSETS: readonly (readonly [tz: number, place: string])[] = [
  [-10, ''],
  [-8, '美西'],
  [-5, '美东'],
  [0, '伦敦'],
  [1, ''],
  [3, ''],
  [3.5, '德黑兰'],
  [5.5, '印度'],
  [5.75, '尼泊尔'],
  [7, '曼谷'],
  [8, '中国'],
  [9, '日韩'],
  [10, '悉尼'],
  [12, ''],
];

/**
 * Call it after the state is written: both the stored place and the cast read `state.tst` as it
 * then stands.
 */
function changed(): void {
  saveTst();
  render();
}

const box = (): HTMLElement | null => document.getElementById('tstWrap');

/**
 * While the correction is off, the panel shows its switch alone at first: the device is slow to prepare the time zones
 * that the rest needs.
 */
export function followSolarTime(): void {
  const panel = box();
  if (!panel) return;
  // A body that was drawn once stays after the switch goes off, and then tells what switching on
  // would do.
  if (state.tst.on || panel.querySelector('.tst-body')) drawSolarTime();
  else drawIn(panel, null);
}

/** No correction applies to a birth found from its pillars: their hour already is the sun's. */
export function drawSolarTime(): void {
  const panel = box();
  if (!panel) return;
  const { tst: input, solar: date, hourZhi } = state;
  // Worked out even while the correction is off, because the badge and result lines warn of a
  // double-hour that would move.
  drawIn(panel, { input, date, hourZhi, result: correctedTime(input, date) });
  // Has to follow `drawIn`, which creates the two inputs on the first full drawing.
  showNumber('lng');
  showNumber('lat');
}

/**
 * A null correction draws the header alone. For a birth given by pillars the panel is drawn all
 * the same, only hidden.
 */
function drawIn(panel: HTMLElement, correction: Correction | null): void {
  panel.hidden = state.calendar === 'bazi';
  panel.classList.toggle('on', state.tst.on);
  draw(html`${header(correction)}${correction && body(correction)}`, panel);
}

const body = (correction: Correction) => html`
  <div class="tst-body">
    ${citySearch(changed, drawSolarTime)}
    ${place(correction)}
    <div class="tst-fields">
      ${coordinate('lng', '经度 °E', 180)}
      ${coordinate('lat', '纬度 °N', 90)}
      <label class="field">
        <span>钟表时刻</span>
        <input id="clockTime" type="time" .value=${live(clockText(state.tst))} @input=${typeClock}>
      </label>
      ${offset(correction)}
    </div>
    <div id="tstOut" aria-live="polite">
      ${resultLines(correction).map(({ kind, words }) => html`<p class="tst-${kind}">${said(words)}</p>`)}
    </div>
    ${saving()}
  </div>`;

/**
 * A line of one part is plain text; otherwise the second part is set in bold.
 */
const said = ([before, strong, after]: Words) =>
  strong === undefined ? before : html`${before}<b>${strong}</b>${after}`;

function header(correction: Correction | null) {
  const { text, warn } = correction ? badge(correction) : { text: '', warn: false };
  // The handler sits on the whole row, and a click on the switch bubbles up to it. A second
  // handler on the button would toggle twice and change nothing.
  const toggle = () => {
    state.tst.on = !state.tst.on;
    changed();
  };
  return html`
    <div class="tst-head" @click=${toggle}>
      <span id="tstTitle">真太阳时校正</span>
      <span id="tstDelta" class="tst-off ${warn ? 'warn' : ''}">${text}</span>
      <button id="tstSw" type="button" class="switch" role="switch" aria-labelledby="tstTitle"
        aria-checked=${state.tst.on}></button>
    </div>`;
}

function place(correction: Correction) {
  const { name, region, coordinates, zone } = placeView(correction);
  return html`
    <p id="cityInfo" class="tst-place">
      <b>${name}</b>${region && ` · ${region}`}　${coordinates}<br>${zone}
    </p>`;
}

/** Whether a zone was in force when the user went into a coordinate's field. */
let leavesZone = false;

/**
 * The first digit taken clears the zone, so later digits can't tell from the state that there was
 * one; `leavesZone` keeps the answer from the focus on. Typing 181 as longitude stores 1, then 18,
 * and refuses 181; the redraw on `change` puts 18 back into the field.
 */
const coordinate = (field: 'lng' | 'lat', label: string, limit: number) => html`
  <label class="field">
    <span>${label}</span>
    <input id=${field} type="number" inputmode="decimal" step="0.01" min=${-limit} max=${limit}
      @focus=${() => {
        leavesZone = Boolean(state.tst.zone);
      }}
      @input=${(event: Event) => {
        if (typeCoordinate(state, field, (event.target as HTMLInputElement).valueAsNumber, leavesZone))
          changed();
      }}
      @change=${drawSolarTime}>
  </label>`;

/** Leaves what the user is typing alone as long as it means the same number. */
function showNumber(field: 'lng' | 'lat'): void {
  const input = document.getElementById(field) as HTMLInputElement | null;
  // 100.50 typed for a stored 100.5 stays as it is. An empty field reads as NaN, which equals
  // nothing, so it gets the stored number back.
  if (input && input.valueAsNumber !== state.tst[field]) input.value = String(state.tst[field]);
}

function typeClock(event: Event): void {
  const [hh, mm] = (event.target as HTMLInputElement).value.split(':').map(Number);
  // An emptied field splits into a single part, which leaves `mm` undefined; the last time then
  // stays.
  if (hh === undefined || mm === undefined) return;
  setBirthTime(state, { hh, mm });
  changed();
}

function offset({ result, date }: Correction) {
  const { tz, zone } = state.tst;
  // With a zone the offset follows from place and date, so it is only shown. Without one the user
  // chooses it.
  if (zone) {
    return html`
      <div class="field">
        <span>时区</span><output id="tzAuto">${offsetLabel(zone, result.tz, date.y)}</output>
      </div>`;
  }
  // An offset taken from a typed longitude may be missing from the list, such as 6. It is added as
  // a last option; otherwise the select would show an offset that is not in force.
  const known = OFFSETS.some(([hours]) => hours === tz);
  const pick = (event: Event) => {
    pickOffset(state, Number((event.target as HTMLSelectElement).value));
    changed();
  };
  return html`
    <label class="field">
      <span>时区</span>
      <select id="tzSel" @change=${pick}>
        ${[...OFFSETS, ...(known ? [] : [[tz, ''] as const])].map(
          ([hours, where]) => html`
            <option value=${hours} .selected=${hours === tz}>UTC${tzText(hours)} ${where}</option>`,
        )}
      </select>
    </label>`;
}

function saving() {
  // A zone's offset already contains daylight saving, so there is nothing to tick.
  if (state.tst.zone) return nothing;
  const tick = (event: Event) => {
    state.tst.dst = (event.target as HTMLInputElement).checked;
    changed();
  };
  return html`
    <label id="tstDstRow" class="tst-saving">
      <input id="tstDst" type="checkbox" .checked=${live(state.tst.dst)} @change=${tick}>
      钟表已是夏令时（自动减 1 小时）
    </label>`;
}
