import { inLife, yearInLife } from '../../core/layers.ts';
import { lookup } from '../../core/registry.ts';
import type { Branch, Chart } from '../../core/types.ts';
import { isFrom, send } from '../../ov/channel.ts';
import type { ChartMessage, HeightMessage, LayerMessage, ToHost } from '../../ov/messages.ts';
import { isBranch, isWhole, knownTime } from './birth.ts';
import { setLnYear, startLinesAt } from './layer-choice.ts';
import { pageZoom } from './page-zoom.ts';
import { pickPalace } from './pick-palace.ts';
import { type Panel, render } from './render.ts';
import { state } from './state.ts';
import type { View } from './view.ts';

/**
 * Shows the chart face in a frame of the chart card. The face scales its board to the width it is told and
 * answers with the height it needs.
 */

const FACE = './ov/';
const BOARD = { width: 680, height: 566 };
const HEIGHT = { least: 120, most: 1400 };
const LEAST_WIDTH = 300;
/** How long the face may take to load, and then to answer. */
const PATIENCE = { load: 20_000, answer: 3000 };

interface Frame {
  element: HTMLIFrameElement;
  loaded: boolean;
  /** What the board shows by now; a face that loads, for the first time or again, starts from it. */
  latest: ChartMessage;
  width: number;
  toldWidth: number;
  reloads: number;
  /** Runs while the face owes an answer. */
  waiting: number;
}

let frame: Frame | null = null;

const host = (): HTMLElement | null => document.getElementById('chart');

/** The frame's width in page pixels. */
const usableWidth = ({ element }: Frame): number => element.getBoundingClientRect().width / pageZoom();

function tellWidth(frame: Frame): void {
  const vw = usableWidth(frame);
  const face = frame.element.contentWindow;
  if (vw <= 0 || !face) return;
  frame.toldWidth = vw;
  send(face, { type: 'ov-vw', vw });
}

function resize(frame: Frame): void {
  const width = Math.max(LEAST_WIDTH, Math.floor(host()?.clientWidth ?? 0));
  if (width !== frame.width) {
    frame.width = width;
    frame.element.style.width = `${width}px`;
    frame.element.style.height = `${Math.round((width * BOARD.height) / BOARD.width)}px`;
  }
  tellWidth(frame);
}

/** A server may answer an address that it lacks with the portal page. */
const isPortal = ({ contentDocument: page }: HTMLIFrameElement): boolean =>
  /工具导航/.test(`${page?.title}${page?.body?.textContent.slice(0, 300)}`);

/** The browser puts a page of its own, which can't be read, in place of one that it can't fetch. */
const isMissing = ({ contentDocument }: HTMLIFrameElement): boolean =>
  location.protocol.startsWith('http') && contentDocument === null;

/** The next drawing makes a new frame, at the latest when the network is back. */
function sayMissing({ element }: Frame): void {
  const note = document.createElement('p');
  note.className = 'tip';
  note.textContent = '命盘未载入，请刷新页面。';
  element.replaceWith(note);
  addEventListener('online', () => render(), { once: true });
}

/** A second try usually finds a face that was lost on the way. */
function loadAgain(frame: Frame): void {
  if (!frame.element.isConnected) return;
  if (frame.reloads === 2) {
    sayMissing(frame);
    return;
  }
  frame.reloads += 1;
  frame.loaded = false;
  frame.element.src = `${FACE}?fix=${Date.now()}-${frame.reloads}`;
  awaitAnswer(frame, PATIENCE.load);
}

/** A face without its script loads and stays silent, or never finishes loading. */
function awaitAnswer(frame: Frame, ms: number): void {
  clearTimeout(frame.waiting);
  frame.waiting = window.setTimeout(() => loadAgain(frame), ms);
}

function faceLoaded(frame: Frame): void {
  if (isMissing(frame.element)) sayMissing(frame);
  else if (isPortal(frame.element)) loadAgain(frame);
  else {
    frame.loaded = true;
    awaitAnswer(frame, PATIENCE.answer);
    tellWidth(frame);
    tellChart(frame);
  }
}

function createFrame(host: HTMLElement, latest: ChartMessage): Frame {
  const element = document.createElement('iframe');
  element.className = 'ov-frame';
  element.title = '命盘';
  element.scrolling = 'no';
  // The single-file build carries the face's page as text.
  const page = lookup('__ZW_FACE__');
  if (page) element.srcdoc = page;
  else element.src = `${FACE}?v=${Date.now()}`;
  const created: Frame = { element, loaded: false, latest, width: 0, toldWidth: 0, reloads: 0, waiting: 0 };
  element.addEventListener('load', () => faceLoaded(created));
  awaitAnswer(created, PATIENCE.load);
  host.replaceChildren(element);
  // Measuring in every drawing instead would cost more than all the rest of it.
  new ResizeObserver(() => resize(created)).observe(host);
  return created;
}

function tellChart({ element, loaded, latest }: Frame): void {
  if (loaded && element.contentWindow) send(element.contentWindow, latest);
}

const chartMessage = ({ chart, ctx }: View): Required<ChartMessage> => ({
  type: 'ov-chart',
  chart,
  gender: chart.input.gender === 'f' ? '女' : '男',
  hourZhi: chart.input.hourZhi,
  clock: knownTime(state.tst),
  selected: state.selectedBranch,
  picked: state.flyPicked,
  dxBranch: ctx.dx?.branch ?? null,
  dxStart: ctx.dx?.range[0] ?? null,
  lnYear: ctx.year,
  // A month may be chosen without a year; it is then one of the year at hand.
  lnExplicit: state.lnExplicit || state.lyMonth !== null,
  lyMonth: state.lyMonth,
  lrDay: state.lrDay,
  lsHour: state.lsHour,
});

/** Surroundings that can't show a page in a frame switch the face off; the plain board then takes its place. */
export const hasFace = (): boolean => lookup('OV_FRAME') !== false;

function showChart(view: View): void {
  const box = host();
  if (!box || !hasFace()) return;
  box.classList.add('ov-mode');
  const message = chartMessage(view);
  if (!frame?.element.isConnected) frame = createFrame(box, message);
  frame.latest = message;
  if (view.tellFace) tellChart(frame);
}

export const chartHost: Panel = { on: ['full', 'year', 'layer', 'palace'], draw: showChart };

const branchOrNull = (value: unknown): Branch | null => (isBranch(value) ? value : null);
const wholeOrNull = (value: unknown, from: number, to: number): number | null =>
  isWhole(value, from, to) ? value : null;

function takeLayer(chart: Chart, message: LayerMessage): void {
  const lnYear = wholeOrNull(message.lnYear, 1800, 2300);
  // The face's wheel of years runs on beyond a life.
  if (lnYear !== null && !inLife(chart, lnYear)) {
    setLnYear(state, chart, yearInLife(chart, lnYear), true);
    render('year', true);
    return;
  }
  const path = lnYear === state.lnYear ? 'layer' : 'year';
  state.dxBranch = branchOrNull(message.dxBranch);
  state.lnYear = lnYear;
  state.lyMonth = wholeOrNull(message.lyMonth, 1, 12);
  state.lrDay = wholeOrNull(message.lrDay, 1, 30);
  state.lsHour = branchOrNull(message.lsHour);
  state.lnExplicit = lnYear !== null;
  startLinesAt(state, state.dxBranch !== null ? 'dx' : lnYear !== null ? 'ln' : 'ben');
  render(path);
}

function takeHeight(frame: Frame, { height, embedded }: HeightMessage): void {
  clearTimeout(frame.waiting);
  if (!height || !embedded || !frame.width) return;
  const wanted = Math.min(HEIGHT.most, Math.max(HEIGHT.least, Math.round(height)));
  const { style } = frame.element;
  if (Math.abs(wanted - Number.parseInt(style.height, 10)) > 2) style.height = `${wanted}px`;
  if (Math.abs(usableWidth(frame) - frame.toldWidth) > 0.5) tellWidth(frame);
}

/** What the user does on the face comes back as messages. */
export function listenToFace(): void {
  addEventListener('message', (event: MessageEvent<ToHost>) => {
    if (!frame || !isFrom(event, frame.element.contentWindow) || !event.data) return;
    const message = event.data;
    if (message.type === 'ov-height') takeHeight(frame, message);
    else if (!state.chart) return;
    else if (message.type === 'ov-yun') takeLayer(state.chart, message);
    else if (message.type === 'ov-pick') pickPalace(branchOrNull(message.branch), false);
  });
}
