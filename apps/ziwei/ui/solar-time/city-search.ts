import { html, nothing } from 'lit-html';
import { live } from 'lit-html/directives/live.js';
import { fmtLat, fmtLng } from '../../../shared/format.ts';
import { ZW } from '../../chart/engine/index.ts';
import type { CityRecord } from '../../core/types.ts';
import { state } from '../shared/state.ts';
import { pickCity } from './place.ts';
import { type CityRow, cityRows } from './view.ts';
import './city-search.css';

/** The search field for the birth place, with its list of cities. */

/** What the user typed over a city's name; worth nothing once another city is set. */
let typed: { text: string; over: string } | null = null;
/** Null while the list is closed. */
let rows: CityRow[] | null = null;
let active = -1;

const shownText = (): string => (typed?.over === state.tst.city ? typed.text : state.tst.city);

/** A name that stands there already asks for no search: the whole table opens. */
function open(): void {
  rows = cityRows(shownText() === state.tst.city ? '' : shownText(), state.tst);
  active = -1;
}

function close(): void {
  rows = null;
  active = -1;
}

/** What the field and its list do. */
function actionsOf(changed: () => void, redraw: () => void) {
  const pick = (city: CityRecord) => {
    pickCity(state, city);
    typed = null;
    close();
    changed();
  };

  const enter = (event: Event) => {
    open();
    redraw();
    // What one types is another city, not more of this one's name.
    (event.target as HTMLInputElement).select();
    document.getElementById('cityPop')?.scrollIntoView({ block: 'nearest' });
  };

  const type = (event: Event) => {
    typed = { text: (event.target as HTMLInputElement).value, over: state.tst.city };
    open();
    redraw();
  };

  const leave = () => {
    close();
    const name = shownText().trim();
    const city = name && name !== state.tst.city ? ZW.findCity(name) : null;
    if (city) return pick(city);
    if (name) typed = null;
    redraw();
  };

  const move = (step: 1 | -1) => {
    if (!rows) open();
    const count = rows?.length ?? 0;
    if (count) active = ZW.mod(active < 0 && step < 0 ? -1 : active + step, count);
    redraw();
    document.getElementById(`city-${active}`)?.scrollIntoView({ block: 'nearest' });
  };

  const press = (event: KeyboardEvent) => {
    // Keys pressed while an input method composes a word belong to it.
    if (event.isComposing) return;
    if (event.key === 'Escape') (event.target as HTMLInputElement).blur();
    else if (event.key === 'ArrowDown') move(1);
    else if (event.key === 'ArrowUp') move(-1);
    else if (event.key === 'Enter') {
      const row = rows?.[Math.max(active, 0)];
      if (row) pick(row.city);
    } else return;
    event.preventDefault();
  };

  const toggle = () => {
    if (rows) close();
    else open();
    document.getElementById('citySearch')?.focus();
    redraw();
  };

  return { pick, enter, type, leave, press, toggle };
}

/** `changed` saves a new place and casts by it; `redraw` shows the list as it stands. */
export function citySearch(changed: () => void, redraw: () => void) {
  const { pick, enter, type, leave, press, toggle } = actionsOf(changed, redraw);
  const count = ZW.CITIES.length;
  return html`
    <div class="field city">
      <label id="cityLabel" for="citySearch">${count ? `出生地（搜全球 ${count} 座城市）` : '出生地（搜全球城市）'}</label>
      <div class="city-box">
        <input id="citySearch" type="text" role="combobox" autocomplete="off" spellcheck="false"
          placeholder=${count ? '城市名 / 拼音 / 英文，如 成都 chengdu tokyo' : '城市名 / 拼音 / 英文'}
          aria-controls="cityPop" aria-expanded=${rows !== null} aria-activedescendant=${active < 0 ? nothing : `city-${active}`}
          .value=${live(shownText())} @focus=${enter} @input=${type} @keydown=${press} @blur=${leave}>
        <button id="cityToggle" type="button" tabindex="-1" aria-label="城市列表"
          @mousedown=${keepFocus} @click=${toggle}>▾</button>
        <div id="cityPop" role="listbox" aria-label="城市" ?hidden=${!rows} @mousedown=${keepFocus}>
          ${rows?.length ? rows.map((row, index) => cityRow(row, index, pick)) : noCity}
        </div>
      </div>
    </div>`;
}

/** The list closes when the field loses the focus; a press on it must not take the focus away. */
const keepFocus = (event: Event): void => event.preventDefault();

const noCity = html`<p class="city-none">未收录这个地名。<br>可直接在下方填经纬度，或换个说法再搜。</p>`;

const cityRow = ({ city, alias, picked }: CityRow, index: number, pick: (city: CityRecord) => void) => html`
  <div id="city-${index}" role="option" class=${index === active || (active < 0 && picked) ? 'act' : ''}
    aria-selected=${picked} @click=${() => pick(city)}>
    <span><b>${city.n}</b> ${alias && html`<span class="chip">${alias}</span>`}</span>
    <span class="city-region">${city.p}</span>
    <small>${fmtLng(city.lng)} ${fmtLat(city.lat)}</small>
  </div>`;
