/*
 * Puts the birth card together and answers its controls. The handlers for name, gender and
 * calendar write to the shared state and then call render or recast; drawForm turns that state
 * back into the card. The submit button goes further: it takes the birth from the pillars if that
 * calendar is chosen, recasts, and only when both have worked records the chart and folds the
 * form.
 */
import { render as draw, html, nothing } from 'lit-html';
import { toast } from '../../../shared/toast.ts';
import { recordHist, saveCurrent } from '../records/library.ts';
import { foldForm } from '../shared/fold.ts';
import { render } from '../shared/render.ts';
import { state, type UiState } from '../shared/state.ts';
import { lunarFields, solarFields } from './date-fields.ts';
import { recast } from './entry.ts';
import { hourFields } from './hour-fields.ts';
import { dropSearch, pillarFields, takeFromBazi } from './pillar-fields.ts';
import './birth-form.css';

/** The card "出生信息": every change casts the chart at once, and the button settles on it. */

const GENDERS = [
  ['m', '男'],
  ['f', '女'],
] as const;
const CALENDARS = [
  ['solar', '公历'],
  ['lunar', '农历'],
  ['bazi', '八字'],
] as const;

interface Segments<V extends string> {
  id: string;
  label: string;
  choices: readonly (readonly [value: V, text: string])[];
  value: V;
  /**
   * Gets the value of the clicked button, even when that one is already chosen.
   */
  pick(value: V): void;
}

const segments = <V extends string>({ id, label, choices, value, pick }: Segments<V>) => html`
  <div class="field">
    <span id=${`${id}Label`}>${label}</span>
    <div id=${id} class="seg" role="group" aria-labelledby=${`${id}Label`}>
      ${choices.map(
        ([v, text]) => html`
          <button type="button" data-v=${v} class=${v === value ? 'on' : ''} aria-pressed=${v === value}
            @click=${() => pick(v)}>${text}</button>`,
      )}
    </div>
  </div>`;

/**
 * A name changes no birth data, so this renders without recast and the chosen layer stays. The
 * input keeps a trailing space although state.name is trimmed, because lit leaves a binding alone
 * whose value is unchanged.
 */
function typeName(event: Event): void {
  state.name = (event.target as HTMLInputElement).value.trim();
  render();
}

function pickGender(gender: UiState['gender']): void {
  state.gender = gender;
  recast();
}

function pickCalendar(calendar: UiState['calendar']): void {
  state.calendar = calendar;
  recast();
}

/** Their lists hold hundreds of options, so only those of the chosen calendar are there. */
const CALENDAR_FIELDS = {
  solar: ({ solar }: UiState) => solarFields(solar),
  lunar: ({ lunar }: UiState) => lunarFields(lunar),
  bazi: pillarFields,
};

const template = (state: UiState) => html`
  <div class="who">
    <label class="field">
      <span>姓名</span>
      <input id="name" maxlength="12" placeholder="无名氏" .value=${state.name} @input=${typeName}>
    </label>
    ${segments({ id: 'segGender', label: '性别', choices: GENDERS, value: state.gender, pick: pickGender })}
    ${segments({ id: 'segCal', label: '历法', choices: CALENDARS, value: state.calendar, pick: pickCalendar })}
  </div>
  <div class="when">
    ${CALENDAR_FIELDS[state.calendar](state)}
    ${state.calendar === 'bazi' ? nothing : hourFields(state)}
  </div>
  <div id="tstWrap" class="tst"></div>
  <div class="do">
    <button type="submit" id="btnCast" class="btn primary">起 盘</button>
    <button type="button" id="btnSave" class="btn" @click=${saveCurrent}>存入命例</button>
  </div>`;

const form = (): HTMLElement | null => document.getElementById('formBody');

export function drawForm(): void {
  const box = form();
  if (box) draw(template(state), box);
  // A record loaded meanwhile must not give way to the births of a search.
  if (state.calendar !== 'bazi') dropSearch();
}

/** Back to the natal chart, remembered in the history, with the form out of the way. */
async function cast(): Promise<void> {
  // Casting comes after the pillars have yielded a birth, and recording after a cast that worked,
  // so a birth that can't be cast isn't put in the history.
  if (state.calendar === 'bazi' && !(await takeFromBazi())) return;
  if (!recast()) return;
  const recorded = recordHist();
  foldForm();
  toast(recorded ? '已推演 · 已记入最近起盘' : '已推演');
}

/**
 * To be called once, since each call adds another listener. It sits on formBody itself, whose
 * content drawForm redraws; without preventDefault the browser would submit the form and load the
 * page anew.
 */
export function initForm(): void {
  form()?.addEventListener('submit', (event) => {
    event.preventDefault();
    void cast();
  });
}
