/*
 * Draws the middle of the board as a lit-html template from the strings of centreView, with a
 * group of layer buttons above them. The buttons take the active layer from the shared state. A
 * tap changes that state through goToLayer and then calls render, so the new layer comes back in
 * with the next view.
 */
import { html, nothing } from 'lit-html';
import type { Element, LayerKey } from '../../../core/types.ts';
import { huaMark } from '../../shared/hua.ts';
import { goToLayer } from '../../shared/layer-choice.ts';
import { LV_NAME } from '../../shared/layer-names.ts';
import { render } from '../../shared/render.ts';
import { state } from '../../shared/state.ts';
import type { View } from '../../shared/view.ts';
import { activeLayer, LAYERS } from '../layers/items.ts';
import { centreView, type PillarView, type Sign } from './centre.ts';
import './centre.css';

/**
 * satisfies demands an entry for each element, so one left out fails to compile instead of drawing
 * the class undefined. TITLES is held to the layer keys in the same way.
 */
const WX_CLS = { 木: 'wx-mu', 火: 'wx-huo', 土: 'wx-tu', 金: 'wx-jin', 水: 'wx-shui' } satisfies Record<
  Element,
  string
>;

const TITLES = {
  ben: '回到本命盘：清掉大限与下面几层，看生年四化',
  dx: '看这一大限的四化（大限命宫为太极）',
  ln: '看这一流年的四化（流年命宫为太极）',
  ly: '看这一流月的四化（流月命宫宫干为太极）',
  lr: '看这一流日的四化（流日命宫宫干为太极）',
  ls: '看这一流时的四化（流时命宫宫干为太极）',
} satisfies Record<LayerKey, string>;

function lvStack({ chart }: View) {
  const active = activeLayer(state);
  const go = (key: LayerKey) => () => {
    // A second tap on the active layer ends here, so it neither sets the layer anew nor draws
    // again.
    if (key === active) return;
    // The state has to change before render is called: render gets no arguments and can't be told
    // of the layer in another way.
    goToLayer(state, chart, key);
    render();
  };
  // This is a matter of looks alone. Without a chosen decade the layers other than ben get the
  // class off, yet their buttons stay enabled and go still runs for them.
  const dim = (key: LayerKey): string => (state.dxBranch === null && key !== 'ben' ? 'off' : '');
  return html`
    <div class="lvcol" role="group" aria-label="看哪一层">
      ${LAYERS.map(
        (key) => html`
          <button type="button" class="lvb ${dim(key)}" title=${TITLES[key]} aria-pressed=${key === active}
            @click=${go(key)}>${LV_NAME[key]}</button>`,
      )}
    </div>`;
}

const sign = ({ text, wx }: Sign) => html`<b class=${WX_CLS[wx]}>${text}</b>`;
const pillar = ({ label, signs, god, title }: PillarView) => html`
  <span title=${title}><small>${label}</small>${signs.map(sign)}<small>${god}</small></span>`;

/**
 * Absent parts leave no element behind: an empty sun gives nothing, and null pillars end the &&
 * expression in null, which lit-html draws as empty. In the decades, current and year are split
 * off because they are drawn apart from what a pillar has.
 */
export function centerPanel(view: View) {
  const { name, kind, born, sun, stats, lines, pillars, sihua } = centreView(view.chart, view.ctx);
  return html`
    <div class="center">
      ${lvStack(view)}
      <div class="ct-head"><b>${name}</b> <span class="chip">${kind}</span><p>${born} ${sun ? html`<em>${sun}</em>` : nothing}</p></div>
      <div class="ct-stats">${stats.map(([value, key]) => html`<span><b>${value}</b><small>${key}</small></span>`)}</div>
      <dl class="ct-lines">${lines.map(([key, value]) => html`<div><dt>${key}</dt><dd>${value}</dd></div>`)}</dl>
      ${
        pillars &&
        html`
          <div class="ct-pillars">${pillars.columns.map(pillar)}</div>
          <p class="ct-start">${pillars.start}</p>
          <div class="ct-decades">
            ${pillars.decades.map(
              ({ current, year, ...decade }) =>
                html`<span class=${current ? 'cur' : ''} title=${decade.title}>${decade.signs.map(sign)}<small>${decade.god}</small><small>${decade.label}</small><small>·${year}</small></span>`,
            )}
          </div>`
      }
      <div class="ct-sh">
        ${sihua.map(
          ({ title, entries }) =>
            html`<p><small>${title}</small>${entries.map(({ star, type }) => html`<span title="${star}化${type}">${huaMark(type)}${star}</span>`)}</p>`,
        )}
      </div>
    </div>`;
}
