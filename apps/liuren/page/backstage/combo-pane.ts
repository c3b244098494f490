/** What each god looks like on its branch. */
import { html } from 'lit-html';
import { ZHI } from '../../../ziwei/core/ganzhi.ts';
import { GODS, godByName } from '../../casting/gods.ts';
import { layersAt } from '../../casting/layers.ts';
import { ORDER } from '../../casting/palaces.ts';
import { GOD_ZHI, godZhiText, pictureOf } from '../../techniques/god-zhi.ts';
import type { LrChart } from '../../types.ts';
import { choice, named } from '../shared/field.ts';
import { refresh } from '../shared/refresh.ts';
import type { PageState } from '../shared/state.ts';
import { type Entry, entriesView } from './entry.ts';
import { table } from './table.ts';

const GOD_NAMES = named(GODS.map(({ n }) => n));

/**
 * The setters only store the choice. The row's change listener does the redraw, so a setter has to
 * run before the event bubbles up to the row.
 */
const lookup = (state: PageState) => {
  const { god, branch } = state;
  // A pair without a picture of its own falls back to the general image of the god, so the output
  // line is not left empty.
  return html`
    <h3>组合查询</h3>
    <div class="row" @change=${refresh}>
      ${choice('cgod', '六神', GOD_NAMES, god, (name) => {
        state.god = name;
      })}
      ${choice('czhi', '地支', named(ZHI), branch, (name) => {
        state.branch = name;
      })}
    </div>
    <p id="comboOut" aria-live="polite">
      <b>${god}居${branch}：</b>${pictureOf(god, branch) ?? `资料未单列，参该神通用象意：${godByName(god).xiang}`}
    </p>
  `;
};

/**
 * One entry for each palace in walking order, pairing the god and the branch that meet there on
 * this cast.
 */
const ofPalaces = (chart: LrChart) =>
  ORDER.map((i): Entry => {
    const { gong, god, zhi } = layersAt(chart, i);
    return [`${gong.n}宫 · ${god.n} + ${zhi}`, godZhiText(god.n, zhi)];
  });

/**
 * Built once when the module loads and reused on each draw. That holds only while the table
 * depends on neither the chart nor the state.
 */
const fullTable = html`
  <details>
    <summary>展开完整组合表（六神 × 十二地支）</summary>
    ${Object.entries(GOD_ZHI).map(
      ([god, pictures]) => html`
        <h3>${god}</h3>
        ${table(
          ['地支', '取象'],
          Object.entries(pictures).map((cells) => ({ cells })),
        )}
      `,
    )}
  </details>
`;

/**
 * The cast's own pairs come first, then the free lookup, then the folded full table; the last two
 * do not need the chart.
 */
export const comboPane = (chart: LrChart, state: PageState) => html`
  <h3>本课六宫 · 六神临地支取象</h3>
  <p class="note">
    青龙、朱雀、勾陈、白虎、玄武各按所临地支取象；腾蛇没有单列，用它的通用象意。起课之后，每一宫正好是一神配一支，可以逐宫细看。
  </p>
  ${entriesView(ofPalaces(chart))} ${lookup(state)} ${fullTable}
`;
