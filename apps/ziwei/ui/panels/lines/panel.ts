/*
 * Draws up to three blocks below the chart: the lines of the layer, the flights of a palace and
 * the hint about the small red arrows. The shared state decides which of them appear. A click on a
 * mode or a line chip writes to that state and calls followLines, which redraws the legends and
 * the grid without a full render. The exported panel draws the same legends when the page renders.
 */
import { render as draw, html, nothing } from 'lit-html';
import { SH_CLASS } from '../../shared/hua.ts';
import type { Panel } from '../../shared/render.ts';
import { state } from '../../shared/state.ts';
import type { View } from '../../shared/view.ts';
import { redrawGrid } from '../grid/grid.ts';
import {
  type Chip,
  type FlightLegend,
  flightLegend,
  hasShoot,
  type LineLegend,
  lineLegend,
} from './legend.ts';
import { showsFlights, showsLines } from './lines.ts';
import './legend.css';

/** The legends below the chart. */

const words = ({ name, target, together }: Chip) =>
  html`<b>${name}</b> ${target}${together ? html` <small>同宫</small>` : nothing}`;

function lines({ title, modes, chips }: LineLegend, redraw: () => void) {
  // Returns a handler that holds a change fixed at drawing time. Clicking a lit chip clears the
  // pick only because the redraw after each click gives the chip a new handler.
  const set = (change: Partial<Pick<typeof state, 'lnMode' | 'lnHi'>>) => () => {
    Object.assign(state, change);
    redraw();
  };
  // Changing the mode also clears lnHi, since a key such as 忌|巨门 picks a line among those of the
  // mode just left.
  return html`
    <div class="legend" id="lnLegend">
      <span class="lg-title">${title}</span>
      <span class="lg-modes" role="group" aria-label="四化线">
        ${modes.map(
          ({ mode, text, on }) => html`
            <button type="button" aria-pressed=${on} @click=${set({ lnMode: mode, lnHi: null })}>${text}</button>`,
        )}
      </span>
      ${chips.map(
        (chip) => html`
          <button type="button" class="lg-chip ${SH_CLASS[chip.type]}" aria-pressed=${chip.on} title=${chip.title}
            @click=${set({ lnHi: chip.on ? null : chip.key })}>${words(chip)}</button>`,
      )}
    </div>`;
}

/**
 * These chips are plain spans: flights can't be picked here, unlike the lines above.
 */
const flights = ({ name, chips, hint }: FlightLegend) => html`
  <div class="legend" id="flyLegend">
    <span class="lg-title">${name}</span>
    ${chips.map((chip) => html`<span class="lg-chip ${SH_CLASS[chip.type]}">${words(chip)}</span>`)}
    ${hint ? html`<span class="tip">${hint}</span>` : nothing}
  </div>`;

const shoot = html`
  <p class="legend" id="shootHint">
    <span class="J arrow" aria-hidden="true">→</span>
    射出忌：宫边这枚红色小箭头朝盘内、朝对宫方向射出（自冲）；不画穿宫连线。
  </p>`;

function drawLegends(view: View): void {
  const box = document.getElementById('legends');
  if (!box) return;
  const legend = showsLines(state) ? lineLegend(view, state) : null;
  const own = showsFlights(state) ? flightLegend(view.fx, state) : null;
  // Each block keeps its slot, with nothing in place of one that doesn't apply, so lit-html
  // removes a legend that is no longer wanted.
  const content = [
    legend?.chips.length ? lines(legend, () => followLines(view)) : nothing,
    own ? flights(own) : nothing,
    state.settings.showShoot && hasShoot(view.fx) ? shoot : nothing,
  ];
  draw(content, box);
}

/** What is picked in a legend or a table shows there and on the board, without another drawing of the page. */
export function followLines(view: View): void {
  // The state is read anew but the view is reused, so a change that needs another view has to go
  // through a render.
  drawLegends(view);
  redrawGrid();
}

export const legends: Panel = { on: ['full', 'year', 'layer', 'palace'], draw: drawLegends };
