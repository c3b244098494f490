/*
 * Turns finished cell views and line coordinates into lit-html templates, without working out any
 * chart value. Each cell becomes a button placed by its branch, and a click hands that branch to
 * the caller's `pick`. The lines go into three separate SVG layers, with arrow heads turned to
 * follow their lines. No state is kept here, so a change shows only when the caller renders again
 * with new views.
 */
import { html, nothing, svg, type TemplateResult } from 'lit-html';
import type { Branch } from '../core/types.ts';
import type { CellView } from './cells.ts';
import { originOf } from './geometry.ts';
import type { Arrow, Line } from './lines.ts';
import { hasSecondRow } from './second-row.ts';
import type { StarView } from './stars.ts';

/** Draws the twelve palaces and the lines over them; every place and colour stands in the style sheet. */

const starView = ({ name, colour, brightness, mark, boxes }: StarView) => html`
  <span class="star ${colour}"><b data-hua=${mark ?? nothing}>${name}</b><i>${brightness}</i>${boxes.map(
    ({ hua, layer }) => html`<u data-layer=${layer ?? nothing}>${hua}</u>`,
  )}</span>`;

const flowStars = (stars: { layer: string; star: string }[]) => html`
  <span class="flow-stars">${stars.map(
    ({ layer, star }) => html`<span data-layer=${layer}>${layer}${star}</span>`,
  )}</span>`;

/**
 * The switch narrows the union by `kind`. There is no default on purpose of the type: under strict
 * null checks, a new kind without a case fails to compile.
 */
function bodyView({ body }: CellView): TemplateResult {
  switch (body.kind) {
    case 'natal':
      return html`
        <span class="ages"
          ><span>流年：${body.flowAges.join()}</span><span>小限：${body.limitAges.join()}</span><b>${body.decade.join(' ~ ')}</b></span
        >
        <span class="name">${body.name}</span>`;
    case 'decade':
      // `year` is null on the two palaces that the decade's ten years do not reach; they show the
      // label alone.
      return html`
        <span class="decade-year"
          >${body.year ? `${body.year.year}年 ${body.year.age}岁 ` : ''}<b>${body.label}</b></span
        >
        <span class="flow-stars"><span data-layer="大">大限</span></span>
        <span class="name">${body.name}</span>`;
    case 'year':
      return html`
        <span class="roles">${body.roles.map(
          ({ word, role }) => html`<span data-word=${word}>${word}${role}</span>`,
        )}</span>
        ${body.month ? html`<span class="month"><i>${body.month.name}</i><b>${body.month.role}</b></span>` : nothing}
        ${flowStars(body.flowStars)}
        <span class="name">${body.name}</span>`;
    case 'moment':
      return html`
        <span class="chips">${body.chips.map(
          ({ word, role }) => html`<span data-layer=${word}>${word}${role}</span>`,
        )}<span class="natal">${body.natal}</span></span>
        ${flowStars(body.flowStars)}`;
  }
}

const place = (branch: Branch): string => {
  const { x, y } = originOf(branch);
  return `left:${x}px;top:${y}px`;
};

/**
 * More than ten stars switch the row to the tight style, and `--count` hands the exact number to
 * the style sheet.
 */
const cellView = (cell: CellView, pick: (branch: Branch) => void) => html`
  <button
    type="button"
    class="cell ${cell.body.kind} ${cell.deepest ? 'deepest' : ''}"
    style=${place(cell.branch)}
    data-branch=${cell.branch}
    aria-pressed=${cell.selected}
    @click=${() => pick(cell.branch)}
  >
    <span class="stars ${cell.stars.length > 10 ? 'tight' : ''} ${hasSecondRow(cell) ? 'two-rows' : ''}" style="--count:${cell.stars.length}">${cell.stars.map(starView)}</span>
    ${bodyView(cell)}
    <span class="gods">${cell.gods.map((god) => html`<span>${god}</span>`)}</span>
    <span class="relation">${cell.relation}</span>
    <span class="column"
      >${cell.body.kind === 'natal' && cell.body.isShen ? html`<em>身</em>` : nothing}<i>${cell.changsheng}</i
      ><b>${cell.ganzhi}</b></span
    >
  </button>`;

export const boardView = (cells: CellView[], pick: (branch: Branch) => void) =>
  cells.map((cell) => cellView(cell, pick));

/**
 * One decimal is kept: 12.345 becomes 12.3.
 */
const round = (n: number): string => String(Math.round(n * 10) / 10);

/**
 * Needs the `svg` tag: a fragment made with `html` would be parsed outside the SVG namespace and
 * not be drawn as a line.
 */
const lineView = ({ from, to }: Line) => svg`
  <line x1=${round(from.x)} y1=${round(from.y)} x2=${round(to.x)} y2=${round(to.y)} />`;

/** The head keeps its size whatever the line's width; its point lies just past the line's end. */
function arrowView(arrow: Arrow) {
  const { from, to } = arrow;
  // SVG's y axis points down and its rotation runs clockwise, so the angle needs no change of
  // sign: a line straight down gives 90.
  const turn = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
  // The head is drawn pointing right at the origin. With translate written first, it turns about
  // its own origin and then moves to the line's end; the other order would swing it round the
  // SVG's origin.
  return svg`<g data-hua=${arrow.hua}>${lineView(arrow)}<path
    d="M-6.6-3.6 .6 0-6.6 3.6z"
    transform="translate(${round(to.x)} ${round(to.y)}) rotate(${round(turn)})" /></g>`;
}

export const linesView = ({
  sanhe,
  opposite,
  self,
}: {
  sanhe: Line[];
  opposite: Arrow[];
  self: Arrow[];
}) => html`
  <svg class="sanh">${sanhe.map(lineView)}</svg>
  <svg class="sihua">${opposite.map(arrowView)}</svg>
  <svg class="zh">${self.map(arrowView)}</svg>`;
