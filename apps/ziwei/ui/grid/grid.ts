/*
 * Renders the chart as a board of cells around an empty centre. `drawGrid` has `gridCells` work
 * out the cells from the chart, the context and the shared state, and the templates only arrange
 * what the cells hold. The heading goes into a separate element, if the page has it. A tap on a
 * cell hands its branch to `pickPalace`. The last drawn year is kept at module level and shared by
 * successive drawings.
 */
import { html, nothing, render } from 'lit-html';
import { huaMark, SH_CLASS } from '../hua.ts';
import { pickPalace } from '../pick-palace.ts';
import { state } from '../state.ts';
import type { View } from '../view.ts';
import { type Cell, gridCells, type Note } from './cells.ts';
import type { StarBadge } from './star-badges.ts';
import { LAYOUT } from './tables.ts';
import './grid.css';

/** The chart as a plain board in the page itself, for surroundings that can't show the chart face. */

let lastYear: number | null = null;

export function drawGrid(host: HTMLElement, { chart, ctx }: View): void {
  // The last argument says whether the year has changed since the previous drawing, so it must be
  // worked out before `lastYear` is overwritten. The first drawing gives false; going from 2024 to
  // 2025 gives true, and drawing 2025 once more gives false.
  const cells = gridCells(chart, ctx, state, lastYear !== null && lastYear !== ctx.year);
  lastYear = ctx.year;
  host.classList.remove('ov-mode');
  render(board(cells), host);
  const title = document.getElementById('chartYear');
  if (title) render(heading(ctx), title);
}

const heading = ({ ln, dx }: View['ctx']) => html`
  流年 <b>${ln.year}${ln.ganzhi}</b>　${ln.age} 岁 <i>${dx ? `大限 ${dx.range.join('–')} 岁` : '本命盘'}</i>`;

/**
 * Cells are looked up by branch in the order of `LAYOUT`, so the order in which they arrive
 * doesn't matter: the first one drawn is that of branch 5. A branch without a cell would draw
 * nothing, and the later ones would move up.
 */
const board = (cells: readonly Cell[]) => html`
  <div class="grid-scroll"><div class="grid-board ${cells.some((cell) => cell.relation) ? 'has-rel' : ''}">
    ${LAYOUT.map((branch) => cells.find((cell) => cell.branch === branch)).map((cell) => cell && cellTemplate(cell))}
    <div class="center"></div>
  </div></div>`;

const small = ({ text, title, className }: Note) =>
  html`<span class=${className} title=${title}>${text}</span>`;

const cellTemplate = (cell: Cell) => html`
  <button type="button" class="cell ${cell.className}" data-b=${cell.branch} @click=${() => pickPalace(cell.branch)}>
    <span class="cell-hd">
      <b>${cell.name}</b>${cell.isShen ? html`<i>身</i>` : nothing}
      <span class="dir ${cell.compass.className}" title=${cell.compass.title}>${cell.compass.text}</span>
    </span>
    <span class="when">${small(cell.when)}</span>
    <span class="stars">
      ${cell.stars.some(({ type }) => type === 'main') ? nothing : html`<span class="st adj">空宫</span>`}
      ${cell.stars.map(badge)}
    </span>
    ${cell.gods.length ? html`<span class="gods">${cell.gods.map((god) => html`<span>${god}</span>`)}</span>` : nothing}
    <span class="cell-ft">${cell.ganzhi}</span>
    <span class="corner">
      ${cell.marks.length ? html`<span class="marks">${cell.marks.map(small)}</span>` : nothing}
      ${cell.roles.map(small)}
    </span>
    ${cell.relation ? html`<span class="rel-name">${small(cell.relation)}</span>` : nothing}
  </button>`;

/**
 * A star can carry several types: `data-mu` lists them all, joined by commas, but the `mu` class
 * comes from the first alone.
 */
function badge({ name, type, brightness, light, born, types, title, lit }: StarBadge) {
  const first = types[0];
  // Absent parts leave falsy entries, which are filtered out before joining so that no word like
  // "undefined" gets into the class.
  const className = ['st', type, first && `mu mu-${SH_CLASS[first]}`, lit && `lit ${SH_CLASS[lit]}`];
  // Name, brightness and mark follow one another without a gap, because a line break in the
  // template would put whitespace between them.
  return html`
    <span class=${className.filter(Boolean).join(' ')} data-star=${name} data-mu=${types.join(',') || nothing}
      title=${title || nothing}>${name}${brightness && html`<span class="bd ${light}">${brightness}</span>`}${
        born && huaMark(born)
      }</span>`;
}
