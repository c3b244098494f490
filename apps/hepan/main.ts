/** Starts the pair page: both births stand on the present moment, and nothing is read yet. */
import { render } from 'lit-html';
import '../shared/beacon.ts';
import { copyText } from '../shared/copy-text.ts';
import '../shared/input-zoom.ts';
import { shownFor } from './page/analyze.ts';
import { type Actions, page } from './page/page.ts';
import { applyValue, birthAt, type Calendar, type Field, setCalendar } from './page/picker.ts';
import { freshState, type Prefix, setBaseYear } from './page/state.ts';

const COPIED_MS = 1800;
/** About three years of the row. */
const SLIDE = 210;

const root = document.getElementById('page');
const state = freshState(new Date());

/**
 * Draws the whole page from the state; lit-html then touches only the parts whose values differ.
 * Without a #page element nothing is drawn.
 */
const refresh = (): void => {
  if (root) render(page(state, actions), root);
};

/**
 * The state is a plain record that nobody watches, so a change shows only because the redraw
 * follows it here.
 */
function update(change: () => unknown): void {
  change();
  refresh();
}

const track = () => document.querySelector('.track');

/** Brings the chosen year to the middle of the row. */
function centreYear(behavior: ScrollBehavior): void {
  const chip = track()?.querySelector<HTMLElement>('[aria-pressed="true"]');
  const row = track();
  // Scrolls so that the middles of chip and row meet: a chip 70 wide at 700 in a row 350 wide
  // gives 700 − 175 + 35 = 560.
  if (chip && row)
    row.scrollTo({ left: chip.offsetLeft - row.clientWidth / 2 + chip.offsetWidth / 2, behavior });
}

/**
 * The draw must come before the scrolling: the year chips and the unhidden result exist only once
 * the new state is rendered.
 */
function run(): void {
  state.shown = shownFor(state, new Date());
  state.copied = false;
  if (state.shown.kind === 'result') Object.assign(globalThis, { __HH_RESULT: state.shown.result });
  refresh();
  centreYear('instant');
  document.getElementById('result')?.scrollIntoView();
}

/**
 * Only a result carries a year, so the check also lets the type system accept the assignment.
 */
function selectYear(year: number): void {
  if (state.shown.kind !== 'result') return;
  state.shown.year = year;
  refresh();
  centreYear('smooth');
}

async function copyBrief(): Promise<void> {
  // The button confirms only a copy that succeeded; a failed one leaves the page as it was.
  if (state.shown.kind !== 'result' || !(await copyText(state.shown.result.brief.text))) return;
  update(() => Object.assign(state, { copied: true }));
  setTimeout(() => update(() => Object.assign(state, { copied: false })), COPIED_MS);
}

const actions: Actions = {
  update,
  run,
  copyBrief: () => void copyBrief(),
  selectYear,
  slideYears: (direction) => track()?.scrollBy({ left: direction * SLIDE, behavior: 'smooth' }),
};

/** Lets a script outside the page fill in the form. */
const picker = {
  set: (prefix: Prefix, key: Field, value: unknown) =>
    update(() => applyValue(state[prefix], key, String(value))),
  now: (prefix: Prefix) => update(() => Object.assign(state[prefix], birthAt(new Date()))),
  calendar: (prefix: Prefix, calendar: Calendar) =>
    update(() => setCalendar(state[prefix], calendar, new Date())),
  base: (year: unknown) => update(() => setBaseYear(state, String(year), new Date())),
};
Object.assign(globalThis, { __HH_PICKER: picker });

// The first draw stands last because it reads the actions, which must be defined by then.
refresh();
