import { render as draw, html } from 'lit-html';
import type { FocusBranches } from '../../../formula/index.ts';
import { redrawGrid } from '../../panels/grid/grid.ts';
import { cardOf } from '../../shared/fold.ts';
import type { Panel } from '../../shared/render.ts';
import { state } from '../../shared/state.ts';
import './locate.css';

/** Marks the palaces of a formula's hit on the chart, and names the hit in a bar at the foot of the window. */

const SHOWN_MS = 20_000;
let hiding: number | undefined;

/** Only the board in the page itself has places to mark; its face keeps what it shows. */
function repaint(): void {
  redrawGrid();
  drawBar();
}

function drawBar(): void {
  const bar = document.getElementById('fxLoc');
  if (!bar) return;
  const { fxHi } = state;
  bar.classList.toggle('on', fxHi !== null);
  if (fxHi) {
    const content = html`
      <span id="fxLocT"><b>已定位</b>\u3000${fxHi.text}</span>
      <button type="button" class="btn small" id="fxLocX" @click=${hideFxLoc}>清除</button>`;
    draw(content, bar);
  }
}

export const hasPlaces = ({ s, d }: FocusBranches): boolean => s.length + d.length > 0;

export const WHERE = '点此在命盘上定位';

/** For a tap on a formula; whoever selects its text isn't tapping. */
export function locateFx(focus: FocusBranches, text: string): void {
  if (!hasPlaces(focus) || getSelection()?.isCollapsed === false) return;
  const { dxBranch: dx, lnYear: year } = state;
  state.fxHi = { s: [...focus.s], d: [...focus.d], dx, year, text };
  repaint();
  cardOf('chart')?.scrollIntoView({ behavior: 'smooth', block: 'center' });
  clearTimeout(hiding);
  hiding = window.setTimeout(hideFxLoc, SHOWN_MS);
}

function hideFxLoc(): void {
  clearTimeout(hiding);
  state.fxHi = null;
  repaint();
}

/** A hit belongs to its decade and year. */
export const locateBar: Panel = {
  on: ['full', 'year', 'layer', 'palace'],
  draw() {
    const { fxHi, dxBranch, lnYear } = state;
    if (fxHi && (fxHi.dx !== dxBranch || fxHi.year !== lnYear)) hideFxLoc();
  },
};

/** The first Escape takes the mark away and leaves open dialogs open. */
export function initLocateBar(): void {
  const clear = (event: KeyboardEvent): void => {
    if (event.key !== 'Escape' || event.isComposing || !state.fxHi) return;
    event.stopPropagation();
    hideFxLoc();
  };
  window.addEventListener('keydown', clear, { capture: true });
}
