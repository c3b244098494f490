/*
 * Fills the SVG layer that lies on the grid. `drawOverlay` measures the cells, turns the view and
 * the shared state into curves and arrows in those pixels, and has lit-html draw them. The cells
 * must be laid out before it is called, since their positions come from the page.
 */
import { nothing, render, svg } from 'lit-html';
import { SIHUA_LABEL } from '../../../core/sihua.ts';
import { SH_CLASS } from '../../shared/hua.ts';
import { state } from '../../shared/state.ts';
import type { View } from '../../shared/view.ts';
import { lineSrcOf, lnLines, palaceLines, showsFlights, showsLines } from '../lines/lines.ts';
import { type Arrow, selfArrows, shootArrows } from './arrows.ts';
import { type Curve, flightCurves, layerCurves } from './curves.ts';
import { type Board, measure } from './geometry.ts';
import './overlay.css';

/** Draws the lines and arrows over the classic grid. They never take a click from the palaces below. */

const marker = (type: (typeof SIHUA_LABEL)[number]) => svg`
  <marker id="ar${SH_CLASS[type]}" class=${SH_CLASS[type]} viewBox="0 0 8 8" refX="6.2" refY="4" markerWidth="6.4"
    markerHeight="6.4" markerUnits="userSpaceOnUse" orient="auto-start-reverse"><path d="M0,0 L8,4 L0,8 L2.3,4 Z"/></marker>`;

const arrow = ({ type, shaft, head, dashed, title }: Arrow) => svg`
  <g class="arrow ${SH_CLASS[type]}"><title>${title}</title>
    <path class="shaft" d=${shaft} stroke-dasharray=${dashed ? '4 3' : nothing}/><path class="head" d=${head}/></g>`;

/**
 * `ends` is set for the lines of a layer and null for flights, so it also picks the halo's width
 * and the dash pattern. The halo fades with its curve: an opacity of 0.12 gives 0.18 below it,
 * 0.88 gives 0.9.
 */
const curve = ({ type, path, width, opacity, dashed, ends, strong }: Curve) => svg`
  <g class="curve ${SH_CLASS[type]}">
    <path class="under" d=${path} stroke-width=${width + (ends ? 3.6 : 3.2)} opacity=${opacity < 0.5 ? 0.18 : 0.9}/>
    <path d=${path} stroke-width=${width} opacity=${opacity} stroke-dasharray=${dashed ? (ends ? '4 3' : '4 3.5') : nothing}
      marker-end="url(#ar${SH_CLASS[type]})"/>
    ${
      ends &&
      svg`<circle class="dot" cx=${ends[1].x} cy=${ends[1].y} r=${strong ? 3.2 : 2.3} opacity=${opacity}/>
        <circle class="ring" cx=${ends[0].x} cy=${ends[0].y} r=${strong ? 3.1 : 2.3} opacity=${opacity}/>`
    }
  </g>`;

function curves({ chart, ctx, fx }: View, board: Board): Curve[] {
  // Lines of a layer take precedence; flights are considered when no lines are shown.
  if (showsLines(state)) {
    const source = lineSrcOf(chart, ctx, state.lnSrc);
    return layerCurves(lnLines(chart, source, fx, state.lnMode), source.src, board, state.lnHi);
  }
  // A highlighted palace goes before the selected one. The test below is against null because a
  // branch is a number, and 0 would count as false.
  const branch = state.hl?.branch ?? state.selectedBranch;
  return showsFlights(state) && branch !== null
    ? flightCurves(palaceLines(fx, branch), branch, board, state.hl)
    : [];
}

export function drawOverlay(view: View, grid: HTMLElement): void {
  const layer = grid.querySelector<SVGSVGElement>('.overlay');
  const board = measure(grid);
  if (!layer) return;
  // Without a size the layer is hidden and keeps its last drawing until the next call that can
  // measure.
  layer.toggleAttribute('hidden', !board);
  if (!board) return;
  // One unit of the drawing equals one layout pixel of the grid, which the measured coordinates
  // rely on.
  layer.setAttribute('viewBox', `0 0 ${board.width} ${board.height}`);
  render(
    svg`<defs>${SIHUA_LABEL.map(marker)}</defs>
      ${curves(view, board).map(curve)}
      ${state.settings.showShoot ? shootArrows(view.fx, board).map(arrow) : nothing}
      ${selfArrows(view.fx, board).map(arrow)}`,
    layer as unknown as HTMLElement,
  );
}
