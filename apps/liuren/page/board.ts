/** The six palaces of a cast, each with all its layers. */
import { html, nothing } from 'lit-html';
import { layersAt } from '../casting/layers.ts';
import { GONGS, ORDER } from '../casting/palaces.ts';
import { isZhenZhi } from '../techniques/lookups.ts';
import { XIUS } from '../techniques/tables.ts';
import type { Element, LrChart, Palace } from '../types.ts';
import { gradeView } from './backstage/entry.ts';
import './board.css';
import { refresh } from './shared/refresh.ts';
import type { PageState } from './shared/state.ts';

/**
 * `satisfies` demands a class for each element, while the object keeps its exact keys.
 */
const WX_CLASS = { 木: 'wx-mu', 火: 'wx-huo', 土: 'wx-tu', 金: 'wx-jin', 水: 'wx-shui' } satisfies Record<
  Element,
  string
>;
/**
 * Accepts any string because the star is coloured by the first character of its name, which the
 * types don't tie to an element. A character outside the five gives an empty class instead of the
 * word undefined.
 */
const wxCls = (wx: string): string => (wx in WX_CLASS ? WX_CLASS[wx as Element] : '');

/**
 * The marks are independent and can pile up: a lucky palace that holds the body and is selected
 * gets `cell lucky body sel`. Tests that fail leave false in the list, and the filter drops it
 * before joining.
 */
const cellClass = ({ shen, yongIdx }: LrChart, i: Palace, sel: Palace): string =>
  [
    'cell',
    GONGS[i].luck === '吉' ? 'lucky' : 'plain',
    i === shen && 'body',
    yongIdx.includes(i) && 'use',
    i === sel && 'sel',
  ]
    .filter(Boolean)
    .join(' ');

const cell = (chart: LrChart, i: Palace, state: PageState) => {
  const { gong, star, god, god2, zhi, zhiWx, qin, wang, kong } = layersAt(chart, i);
  // Selecting a palace changes only what is looked at, so the chart stays current and `refresh` is
  // enough.
  const select = () => {
    state.sel = i;
    refresh();
  };
  // The no-break spaces tie each dot to the word before it, so a line can wrap after a dot but not
  // start with one. When the day and the body share a palace, both tags appear on it.
  return html`
    <button type="button" class=${cellClass(chart, i, state.sel)} aria-pressed=${state.sel === i} @click=${select}>
      <span class="tags">
        ${i === chart.ri ? html`<i class="tag-ri">日</i>` : nothing}
        ${i === chart.shen ? html`<i class="tag-shen">身</i>` : nothing}
        ${chart.yongIdx.includes(i) ? html`<i class="tag-yong">用</i>` : nothing}
      </span>
      <span class="above">
        <span class=${wxCls(star.n.charAt(0))}>${star.n}</span>
        <span class=${wxCls(god.wx)}
          >${god.n}${isZhenZhi(god.n, zhi) ? html`<sup>真</sup>` : nothing}</span
        >
      </span>
      <span class="branch ${wxCls(zhiWx)}">${zhi} <span class="kin">${qin}</span></span>
      <strong class=${wxCls(gong.wx)}>${gong.n}</strong>
      <span class="ground">
        <span class=${wxCls(gong.wx)}>${gong.wx}</span>&nbsp;· ${gong.dir}&nbsp;·
        <span class=${wxCls(gong.wx)}>${gong.gua.replace(' ·', '\u00a0·')}</span>&nbsp;·
        ${gradeView(wang)}${kong ? html`&nbsp;· <span class="void">旬空</span>` : nothing}
      </span>
      <span class="foot">
        ${i === chart.ri ? '日落宫\u00a0· ' : ''}${i === chart.shen ? '身宫\u00a0· ' : ''}日神<span class=${wxCls(god2.wx)}
          >${god2.n}</span
        >&nbsp;· ${XIUS[zhi].n}宿&nbsp;· ${gong.luck}宫
      </span>
    </button>
  `;
};

/**
 * `ORDER` holds palace indexes and sets the places on the board. A cell gets the index, not its
 * position, so the layout can change without touching the comparisons with `ri`, `shen` and `sel`.
 */
export const board = (chart: LrChart, state: PageState) => html`
  <div id="board" class="board">${ORDER.map((i) => cell(chart, i, state))}</div>
`;
