/*
 * Puts what the chosen layer of time says into the `moment` element, followed by a button that
 * opens the detail card and scrolls to it. `draw` looks up the element at once but hands the rest
 * to `later`; when that work runs it reads `state` afresh, while the view stays the one it was
 * given.
 */
import { render as draw, html, nothing } from 'lit-html';
import { cardOf, setFold } from '../../fold.ts';
import { later } from '../../later.ts';
import { finestLayer } from '../../layer-choice.ts';
import type { Panel } from '../../render.ts';
import { state } from '../../state.ts';
import type { View } from '../../view.ts';
import { type Moment, momentOf } from './moment.ts';
import './moment.css';

/** Below the rows of time: what was chosen there says, or where to read it. */

function goToYear(): void {
  setFold('detail', false);
  cardOf('detail')?.scrollIntoView({ behavior: 'smooth' });
}

const told = ({ title, lines, empty }: Moment) => html`
  <h3>${title}</h3>
  ${empty ? html`<p>${empty}</p>` : nothing}
  <dl>${lines.map(({ name, text }) => html`<div><dt>${name}</dt><dd>${text}</dd></div>`)}</dl>`;

function content({ ctx }: View, moment: Moment | null) {
  const layer = finestLayer(state);
  if (layer === 'ben') return nothing;
  // The decade is named when it is the finest layer or when `lnSrc` is 'dx'; otherwise the year
  // is, so 2026 gives "看 2026 年说什么".
  const span = layer === 'dx' || state.lnSrc === 'dx' ? '这十年' : ` ${ctx.year} 年`;
  return html`
    ${moment ? told(moment) : nothing}
    <button type="button" class="btn small" @click=${goToYear}>看${span}说什么</button>`;
}

export const momentPanel: Panel = {
  on: ['full', 'year', 'layer'],
  draw(view) {
    const box = document.getElementById('moment');
    if (!box) return;
    const work = (): void => {
      // The flights go in as a function, so `view.fxr` is read when `momentOf` asks for it.
      const moment = momentOf(view.chart, view.ctx, () => view.fxr, state);
      draw(content(view, moment), box);
      // A choice on the chart's face keeps the face in sight.
      if (moment && view.tellFace) box.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
    };
    later('moment', { isSeen: () => true, work });
  },
};
