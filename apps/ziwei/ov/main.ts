import { nothing, render } from 'lit-html';
import { guard } from 'lit-html/directives/guard.js';
import { palaceAt, palaceOf } from '../core/palaces.ts';
import type { Branch } from '../core/types.ts';
import { boardView, linesView } from './board-view.ts';
import { dayBeside, hourBeside, openingState } from './casting.ts';
import { cellViews } from './cells.ts';
import { centreView } from './centre.ts';
import { centrePanel } from './centre-view.ts';
import { isFrom, send } from './channel.ts';
import { fitBoard } from './fit.ts';
import type { Pager } from './fortune.ts';
import { fortuneTable } from './fortune-table.ts';
import { oppositeArrows, sanheLines, selfArrows } from './lines.ts';
import type { ChartMessage, ToFace, ToHost } from './messages.ts';
import { confirm, openPick, type Side, scrollTo } from './picker.ts';
import { pickerView } from './picker-view.ts';
import { genderFrom, layerMessage, pagerFrom } from './receive.ts';
import { addExtras } from './stars.ts';
import { type FaceState, finestLayer } from './state.ts';
import { tableView } from './table-view.ts';

/** The chart face: one state, one drawing, and the messages that it exchanges with the tool around it. */

const element = (id: string): HTMLElement => {
  const found = document.getElementById(id);
  if (!found) throw new Error(`The page lacks #${id}`);
  return found;
};
const app = element('app');
const grid = element('grid');
const ytable = element('ytable');
const uiLayer = element('uiLayer');

const framed = window.parent !== window;

let state: FaceState = openingState(new Date().getFullYear());
/** The layers last told by either side; null until the tool has sent a chart. */
let announced: string | null = null;
/** What the tool reads from, whatever the arrows have brought to the board; null until it has sent a chart. */
let told: Pick<FaceState, 'chart' | 'clock'> | null = null;
/** The width that the tool leaves to the board; 0 until it has said so. */
let usable = 0;

function tell(message: ToHost): void {
  if (framed) send(window.parent, message);
}

// Drawing

function update(change: Partial<FaceState>): void {
  state = { ...state, ...change };
  const { chart, sel, ovPicked, pk } = state;
  render(
    [
      boardView(cellViews(state), pick),
      // The solar terms behind the pillars take longer than all the rest, and a tap doesn't change them.
      guard([chart], () => centrePanel(centreView(state), { stepDay, stepHour, openPicker })),
      linesView({
        sanhe: ovPicked && sel !== null ? sanheLines(sel) : [],
        opposite: oppositeArrows(chart),
        self: selfArrows(chart),
      }),
    ],
    grid,
  );
  if (announced === null) render(tableView(fortuneTable(state, pk), update), ytable);
  tellLayers();
}

function showPicker(picker: FaceState['picker']): void {
  state = { ...state, picker };
  render(picker ? pickerView(state.chart, picker, pickerActions) : nothing, uiLayer);
}

function refit(): void {
  const embedded = announced !== null;
  const width = document.documentElement.clientWidth;
  const { scale, shift, top, height } = fitBoard({ embedded, width, usable });
  app.style.setProperty('--scale', scale.toFixed(4));
  app.style.transform = `translate(${shift.toFixed(1)}px, ${top}px) scale(var(--scale))`;
  document.body.style.height = `${height}px`;
  tell({ type: 'ov-height', height, ...(embedded && { cw: width, embedded: 1 }) });
}

// What the user does

function pick(branch: Branch): void {
  const { chart, clock } = told ?? state;
  const again = chart === state.chart && branch === state.sel;
  // The palace of the name that was tapped: in a chart beside this one it may have stood elsewhere.
  const sel = again ? null : palaceOf(chart, palaceAt(state.chart, branch).name).branch;
  update({ chart, clock, sel, ovPicked: sel !== null });
  tell({ type: 'ov-pick', branch: sel });
}

// Nobody entered a clock time for the chart beside.
const stepDay = (days: 1 | -1): void => update({ chart: dayBeside(state, days), clock: null });
const stepHour = (hours: 1 | -1): void => update({ chart: hourBeside(state, hours), clock: null });

function openPicker(): void {
  // Decades start at another age in a chart beside.
  update({ ...told });
  showPicker(openPick(state.pk));
}
const closePicker = (): void => showPicker(null);

const pickerActions = {
  scroll(side: Side, row: number) {
    if (state.picker) showPicker(scrollTo(state.picker, side, row));
  },
  confirm() {
    const { chart, picker, pk } = state;
    closePicker();
    if (picker) update({ pk: confirm(chart, picker, pk) });
  },
  close: closePicker,
};

app.addEventListener('click', closePicker);
document.addEventListener('keydown', (event) => {
  if (event.key === 'Escape') closePicker();
});

// What the tool says

const fingerprint = ({ dx, ln, mo, day, hour }: Pager): string => JSON.stringify([dx, ln, mo, day, hour]);

/** Each choice is told once, and a choice that came from the tool never goes back to it. */
function tellLayers(): void {
  const layers = fingerprint(state.pk);
  if (announced === null || announced === layers) return;
  announced = layers;
  tell(layerMessage(state, state.pk));
}

function show(message: ChartMessage): void {
  const pk = pagerFrom(message);
  const first = announced === null;
  announced = fingerprint(pk);
  document.body.classList.add('ov-embedded');
  // Measured once and before anything stands here: afterwards it would cost more than all the drawing.
  if (first) refit();
  told = { chart: addExtras(message.chart), clock: message.clock ?? null };
  update({
    ...told,
    gender: genderFrom(message),
    sel: message.selected ?? null,
    ovPicked: message.picked === true,
    pk,
    layer: finestLayer(pk),
  });
}

window.addEventListener('message', (event: MessageEvent<ToFace | undefined>) => {
  if (!framed || !isFrom(event, window.parent)) return;
  const message = event.data;
  if (message?.type === 'ov-chart' && message.chart) {
    try {
      show(message);
    } catch (error) {
      console.error('ov render failed', error);
    }
  }
  if (message?.type === 'ov-vw' && message.vw > 0) {
    usable = message.vw;
    refit();
  }
});

/** For whoever shows the face in a page of their own. */
Object.assign(window, {
  __sel: (branch: Branch | null = null) => update({ sel: branch }),
  __ovLayer: (dx: number | null = null, ln: number | null = null) => update({ pk: { ...state.pk, dx, ln } }),
});

window.addEventListener('resize', refit);

function showOpeningChart(): void {
  if (announced !== null) return;
  update({});
  refit();
}

/** In a frame the tool's own chart follows at once, and drawing another before it would only flicker. */
const TOOL_ANSWERS_MS = 200;
if (framed) window.addEventListener('load', () => setTimeout(showOpeningChart, TOOL_ANSWERS_MS));
else showOpeningChart();
