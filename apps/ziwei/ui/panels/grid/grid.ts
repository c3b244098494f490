/*
 * Draws the board with lit-html while hasFace reports no chart face, and gives the card back once
 * it does. drawGrid computes the cells, renders them into a container of its own and calls finish,
 * which draws the overlay and fits the size. latest holds the last view drawn and doubles as the
 * sign that the board is up: redrawGrid and the overlay do nothing while it is null. A single
 * ResizeObserver calls finish again when the observed box changes size.
 */
import { html, nothing, render } from 'lit-html';
import { BOARD_ORDER } from '../../../core/palaces.ts';
import { hasFace } from '../../shared/chart-host.ts';
import { cardOf } from '../../shared/fold.ts';
import { huaMark, SH_CLASS } from '../../shared/hua.ts';
import { pickPalace } from '../../shared/pick-palace.ts';
import type { Panel } from '../../shared/render.ts';
import { state } from '../../shared/state.ts';
import type { View } from '../../shared/view.ts';
import { centerPanel } from '../centre/panel.ts';
import { drawOverlay } from '../overlay/overlay.ts';
import { type Cell, gridCells, type Note } from './cells.ts';
import { fitChart } from './fit.ts';
import type { HuaTag } from './hua-tags.ts';
import type { StarBadge } from './star-badges.ts';
import './grid.css';

/** The chart as a plain board in the page itself, for surroundings that can't show the chart face. */

let latest: View | null = null;
/**
 * Set at the first drawing and kept. Its callback may still run after leave, when latest is null
 * and only the fitting is done.
 */
let resizing: ResizeObserver | null = null;
/** A new one after each visit of the chart face, which clears all that stood before it. */
let place: HTMLElement | null = null;

function drawGrid(view: View): void {
  const host = document.getElementById('chart');
  if (!host) return;
  if (hasFace()) {
    // Runs once for each change to the chart face, as leave sets latest to null and later drawings
    // return at once.
    if (latest) leave();
    return;
  }
  const { chart, ctx } = view;
  // The year is compared with the view drawn last, so this must come before latest is replaced. A
  // first drawing counts as no change and doesn't set off just-ln.
  const cells = gridCells(chart, ctx, state, latest !== null && latest.ctx.year !== ctx.year);
  latest = view;
  host.classList.remove('ov-mode');
  cardOf('chart')?.classList.add('with-grid');
  // lit-html ties what it has drawn to the container, so a connected one is used again and merely
  // updated. Drawing into a detached one would show nothing.
  if (!place?.isConnected) {
    place = document.createElement('div');
    host.replaceChildren(place);
  }
  render(board(cells, view), place);
  const title = document.getElementById('chartYear');
  if (title) render(heading(ctx), title);
  // Comes after the rendering, because the overlay looks for the board in the page and the fitting
  // measures it.
  finish();
  if (resizing) return;
  resizing = new ResizeObserver(finish);
  // fitChart reads the width of chartFit, so that box is the one to watch; host stands in where it
  // is absent.
  resizing.observe(document.getElementById('chartFit') ?? host);
}

/** Hands the card back to the chart face. */
function leave(): void {
  latest = null;
  cardOf('chart')?.classList.remove('with-grid');
  const title = document.getElementById('chartYear');
  if (title) render(nothing, title);
  // Measures again without a view, since the scale and height set for the board would otherwise
  // stay on the card.
  fitChart();
}

export const gridHost: Panel = {
  on: ['full', 'year', 'layer', 'palace'],
  draw: drawGrid,
};

/** After a pick in a legend or a table, which changes the board alone. */
export function redrawGrid(): void {
  if (latest) drawGrid(latest);
}

/** What depends on the size that the board has taken. */
function finish(): void {
  const grid = document.querySelector<HTMLElement>('.grid-board');
  if (grid && latest) drawOverlay(latest, grid);
  fitChart();
}

const heading = ({ ln, dx }: View['ctx']) => html`
  流年 <b>${ln.year}${ln.ganzhi}</b>　${ln.age} 岁 <i>${dx ? `大限 ${dx.range.join('–')} 岁` : '本命盘'}</i>`;

/**
 * The cells follow BOARD_ORDER and not the order of the palaces, and a branch without a cell draws
 * nothing. The svg is left empty here; drawOverlay is handed the board once it stands in the page.
 */
const board = (cells: readonly Cell[], view: View) => html`
  <div class="grid-board ${cells.some((cell) => cell.relation) ? 'has-rel' : ''}">
    ${BOARD_ORDER.map((branch) => cells.find((cell) => cell.branch === branch)).map((cell) => cell && cellTemplate(cell))}
    ${centerPanel(view)}
    <svg class="overlay"></svg>
  </div>`;

const small = ({ text, title, className }: Note) =>
  html`<span class=${className} title=${title}>${text}</span>`;

const tag = ({ type, text, title }: HuaTag) =>
  html`<span class="hua-tag ${SH_CLASS[type]}" title=${title}>${text}</span>`;

const SHOWN_TAGS = 4;

const LOCATED = { '': '', 源: 'from', 的: 'into', 源·的: 'both' } satisfies Record<Cell['located'], string>;

/**
 * 空宫 is judged by the stars shown. That agrees with the chart, because gridCells leaves out stars
 * of type adj only and a main star can't be lost to a setting.
 */
const cellTemplate = (cell: Cell) => html`
  <button type="button" class="cell ${cell.className} ${LOCATED[cell.located]}" data-b=${cell.branch}
    @click=${() => pickPalace(cell.branch)}>
    <span class="cell-hd">
      <b>${cell.name}</b>${cell.isShen ? html`<i>身</i>` : nothing}
      ${cell.located ? html`<span class="chip">${cell.located}</span>` : nothing}
      <span class="dir ${cell.compass.className}" title=${cell.compass.title}>${cell.compass.text}</span>
    </span>
    <span class="when">${small(cell.when)}</span>
    <span class="stars">
      ${cell.stars.some(({ type }) => type === 'main') ? nothing : html`<span class="st adj">空宫</span>`}
      ${cell.stars.map(badge)}
    </span>
    ${cell.lineTags.length ? html`<span class="tags">${cell.lineTags.map(tag)}</span>` : nothing}
    ${cell.gods.length ? html`<span class="gods">${cell.gods.map((god) => html`<span>${god}</span>`)}</span>` : nothing}
    <span class="cell-ft">${cell.ganzhi}</span>
    <span class="corner">
      ${cell.marks.length ? html`<span class="marks">${cell.marks.map(small)}</span>` : nothing}
      ${cell.roles.map(small)}
    </span>
    ${cell.layerTags.length ? html`<span class="tags">${layerTags(cell.layerTags)}</span>` : nothing}
    ${cell.relation ? html`<span class="rel-name">${small(cell.relation)}</span>` : nothing}
  </button>`;

/**
 * Six tags give the first four and +2; exactly four are shown without a rest.
 */
const layerTags = (tags: readonly HuaTag[]) => [
  tags.slice(0, SHOWN_TAGS).map(tag),
  tags.length > SHOWN_TAGS ? `+${tags.length - SHOWN_TAGS}` : nothing,
];

function badge({ name, type, brightness, light, born, types, title, lit }: StarBadge) {
  // The birth year's transformation leads the list where there is one, so it sets the colour ahead
  // of those from the layers.
  const first = types[0];
  // Falsy entries are filtered out before joining. A star gets hit only if it is lit and lnHi or
  // hl is set as well.
  const className = [
    'st',
    type,
    first && `mu mu-${SH_CLASS[first]}`,
    lit && `lit ${SH_CLASS[lit]}`,
    lit && (state.lnHi || state.hl) && 'hit',
  ];
  // An empty title becomes nothing, which leaves the attribute out instead of setting an empty
  // one.
  return html`
    <span class=${className.filter(Boolean).join(' ')} data-star=${name}
      title=${title || nothing}>${name}${brightness && html`<span class="bd ${light}">${brightness}</span>`}${
        born && huaMark(born)
      }</span>`;
}
