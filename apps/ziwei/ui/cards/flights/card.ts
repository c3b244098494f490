/*
 * Draws the flights of a chart as a table or, when state.flyView is 'matrix', as a matrix,
 * followed by a summary and the rows of the time layers. Both forms read what the view's FlyChart
 * already holds, so switching between them computes no flights. Interaction runs through the
 * shared state: a click on a row hands its branch to pickPalace, the pointer over a table cell
 * sets state.hl, and the switch sets state.flyView. The switch calls render after its change,
 * while hovering calls just followLines.
 */
import { html, nothing } from 'lit-html';
import { GAN } from '../../../core/ganzhi.ts';
import { SIHUA_LABEL } from '../../../core/sihua.ts';
import type { FlyChart, FlyLanding, FlyRow } from '../../../flights/feixing/index.ts';
import { followLines } from '../../panels/lines/panel.ts';
import { huaMark, SH_CLASS } from '../../shared/hua.ts';
import { pickPalace } from '../../shared/pick-palace.ts';
import type { ReadingCard } from '../../shared/reading-cards.ts';
import { render } from '../../shared/render.ts';
import { state } from '../../shared/state.ts';
import type { View } from '../../shared/view.ts';
import { summaryOf } from './summary.ts';
import './flights.css';

/** Where every palace's stem sends its four transformations: as a table or as a matrix, with what stands out. */

const pick =
  ({ branch }: FlyRow) =>
  () =>
    pickPalace(branch);
/**
 * Gives a class name, not a boolean; an empty string leaves the row unmarked.
 */
const isSelected = ({ branch }: FlyRow): string => (branch === state.selectedBranch ? 'on' : '');
const withoutGong = ({ name }: FlyRow): string => name.replace('宫', '');

/**
 * An empty label makes the table cell leave out its small mark. The satisfies clause makes the
 * compiler ask for a label as soon as FlyLanding gains another kind.
 */
const KIND = { self: '自化', opposite: '视同', out: '', none: '' } satisfies Record<
  FlyLanding['kind'],
  string
>;

/** The chart and its legend follow the pointer. */
const hover = (view: View, hl: typeof state.hl) => () => {
  // The highlight is stored before followLines runs, so that anything it reads from the state is
  // current. Leaving a cell stores null.
  state.hl = hl;
  followLines(view);
};

function table(view: View) {
  // A star that stays in its own palace reads 本宫 instead of the palace's name, and a landing
  // without a name shows a dash.
  const cell = ({ branch }: FlyRow, { type, star, to, toName, kind }: FlyLanding) => html`
    <td class=${SH_CLASS[type]} @pointerenter=${hover(view, { branch, type, star, to })} @pointerleave=${hover(view, null)}>
      <b>${kind === 'self' ? '本宫' : toName || '—'}</b>
      <small>${star}${KIND[kind] ? html` <i>${KIND[kind]}</i>` : nothing}</small>
    </td>`;
  const row = (each: FlyRow) => html`
    <tr class=${isSelected(each)} @click=${pick(each)}>
      <th scope="row"><button type="button">${each.name}</button><small>${each.ganzhi}</small></th>
      ${each.items.map((landing) => cell(each, landing))}
    </tr>`;
  return html`
    <table class="fly-table">
      <thead><tr><th scope="col">宫位 / 宫干</th>${SIHUA_LABEL.map((type) => html`<th scope="col">${huaMark(type)}</th>`)}</tr></thead>
      <tbody>${view.fx.rows.map(row)}</tbody>
    </table>
    <p class="tip">每格为该宫宫干飞出的四化所入之宫。标「自化」者化星落回本宫，「视同」者恰落对宫。点任一行跳到该宫详解。</p>`;
}

function matrix({ rows, matrix: cells }: FlyChart) {
  // Rows and columns run over the same list, so cells[i][j] holds what palace i sends to palace j,
  // and i === j is a palace that transforms its own star.
  const cell = (from: FlyRow, i: number) => (to: FlyRow, j: number) => {
    const types = cells[i]?.[j] ?? [];
    // For an empty cell this is the number 0, which the template turns into nothing, so that no
    // title attribute is set. With two types it reads like 化禄/忌入.
    const title = types.length && `${from.name}化${types.join('/')}入${to.name}${i === j ? '（自化）' : ''}`;
    return html`<td class=${i === j ? 'self' : ''} title=${title || nothing}>${types.map(huaMark)}</td>`;
  };
  const row = (from: FlyRow, i: number) => html`
    <tr class=${isSelected(from)} @click=${pick(from)}>
      <th scope="row"><button type="button">${withoutGong(from)}</button> ${GAN[from.gan]}</th>${rows.map(cell(from, i))}
    </tr>`;
  return html`
    <div class="fly-scroll">
      <table class="fly-matrix">
        <thead><tr><th scope="col">飞出 ＼ 飞入</th>${rows.map((to) => html`<th scope="col">${withoutGong(to)}</th>`)}</tr></thead>
        <tbody>${rows.map(row)}</tbody>
      </table>
    </div>
    <p class="tip">行＝飞出的宫（依宫干），列＝飞入的宫。对角线即离心自化；某宫飞入其正对面那列者，即视同自化。</p>`;
}

function summary(fx: FlyChart) {
  const { boxes, doubles, births, caution } = summaryOf(fx);
  // Splitting by a pattern with a capture group keeps the numbers, and they land at the odd
  // indexes: '禄1 权2' gives '禄', '1', ' 权', '2', ''. That is why i % 2 picks the parts to set in
  // bold.
  return html`
    <dl class="fly-boxes">${boxes.map(({ title, value }) => html`<div><dt>${title}</dt><dd>${value.split(/(\d+)/).map((part, i) => (i % 2 ? html`<b>${part}</b>` : part))}</dd></div>`)}</dl>
    ${doubles.length ? html`<h3>双 象 同 宫</h3>` : nothing}
    ${doubles.map(({ head, types, text }) => html`<p><b>${head}</b> ${types.map(huaMark)} ${text}</p>`)}
    <h3>生 年 四 化 落 宫</h3>
    <p class="fly-births">
      ${births.map(({ type, text, side }) => html`<span>${huaMark(type)} ${text} <small>${side}</small></span>`)}
    </p>
    ${caution ? html`<p class="tip">${caution}</p>` : nothing}`;
}

const LAYERS =
  '本命这张表由十二宫的宫干飞出，一生不变；往上每一层，由那一层命宫的干另起四化。流时没有自己的干支，取流时命宫的宫干。各层怎样相及，依六层法则；细的一层从不冲粗的一层。';

/**
 * The whole section goes when there are no layer rows. Within a row an empty palace is dropped
 * together with its separator, while an empty text becomes a dash.
 */
const layers = ({ layerRows }: View) =>
  layerRows.length
    ? html`
      <section class="fly-layers">
        <h3>运 限 飞 化 · 六 层</h3>
        ${layerRows.map(
          ({ tag, label, palace, text }) =>
            html`<p><b>${tag} ${label}</b> ${[palace, text || '—'].filter(Boolean).join(' · ')}</p>`,
        )}
        <p class="tip">${LAYERS}</p>
      </section>`
    : nothing;

/**
 * The const assertion keeps the modes as literal types, which the comparison with state.flyView
 * and the assignment to it rely on.
 */
const VIEWS = [
  ['table', '飞化表'],
  ['matrix', '互飞矩阵'],
] as const;

const viewSwitch = () => html`
  <div class="seg" id="segFly">
    ${VIEWS.map(
      ([mode, text]) => html`
        <button type="button" class=${mode === state.flyView ? 'on' : ''} aria-pressed=${mode === state.flyView}
          @click=${() => {
            state.flyView = mode;
            render();
          }}>${text}</button>`,
    )}
  </div>`;

export const flightCard: ReadingCard = {
  key: 'fly',
  title: '飞星四化',
  body: 'flyBody',
  on: ['full', 'year', 'layer', 'palace'],
  // Any value of flyView other than 'matrix' falls back to the table. The table needs the whole
  // view for its hover handlers, the matrix just the chart.
  content: (view) => html`
    ${state.flyView === 'matrix' ? matrix(view.fx) : table(view)} ${summary(view.fx)} ${layers(view)}`,
  tools: viewSwitch,
  // Counted as four per row rather than from the landings: 12 rows give 48.
  sum: ({ fx: { rows } }) => `${rows.length} 宫 · ${rows.length * 4} 化`,
};
