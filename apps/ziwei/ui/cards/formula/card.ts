/*
 * Draws the formula card: the anchor bar, the search box, an optional ranking of years, the
 * filters and the groups of rules. The choices live in the shared state, and renderFormula derives
 * the whole card from them and the view. Search and filters write to the state and then redraw the
 * card's own body, whereas stepping to another year calls the general render, since the evaluation
 * depends on the year. Typing may hand the rules listed so far to the next drawing, which keeps a
 * search inside them.
 */
import { render as draw, html, nothing } from 'lit-html';
import { fitsReader } from '../../../core/minors.ts';
import type { Chart } from '../../../core/types.ts';
import { forReader } from '../../../formula/for-reader.ts';
import type { FormulaItem } from '../../../formula/index.ts';
import { setLnYear } from '../../shared/layer-choice.ts';
import type { ReadingCard } from '../../shared/reading-cards.ts';
import { render } from '../../shared/render.ts';
import { type FormulaChoice, state } from '../../shared/state.ts';
import type { View } from '../../shared/view.ts';
import { type Anchor, anchorsOf, type YearStep } from './anchors.ts';
import { formulaList, listedRules, type Tally, tallyOf } from './list.ts';
import { notesOf } from './notes.ts';
import { rankPanel } from './ranking-view.ts';
import { ruleGroup } from './rows-view.ts';
import './formula.css';

/** Every formula of the rule base, as it holds on the chart in the chosen decade and year. */

const anchor = ({ key, value, extra }: Anchor) =>
  html`<span class="fx-anchor"><small>${key}</small> ${value}\u3000${extra}</span>`;

function anchorBar(view: View) {
  const { layers, year, finer } = anchorsOf(view);
  // The button is disabled at either end of the life span, and the check for null in the handler
  // also narrows the type for setLnYear. The last argument tells whether a decade is chosen.
  const step = (text: string, { year: to, title }: YearStep) => html`
    <button type="button" class="btn small" ?disabled=${to === null} title=${title}
      @click=${() => {
        if (to !== null) setLnYear(state, view.chart, to, state.dxBranch !== null);
        render();
      }}>${text}</button>`;
  return html`
    <div class="fx-anchors">
      ${layers.map(anchor)}
      <span class="fx-anchor">
        <small>流年</small> ${step('‹ 上一年', year.before)} <b>${year.text}</b> ${year.place}
        ${step('下一年 ›', year.after)}
      </span>
      ${finer.map(anchor)}
    </div>`;
}

/** Changes what the card lists and draws it anew; nothing is evaluated for that. */
type Choose = (change: Partial<FormulaChoice>) => void;

/**
 * Filtered by fitsReader before they are shown, so the placeholder may offer fewer than these.
 */
const EXAMPLES = ['换工作', '破财', '考运', '桃花'];

function search(chart: Chart, counter: string, choose: Choose, look: (query: string) => void) {
  const type = (event: Event) => look((event.target as HTMLInputElement).value);
  const clear = (event: KeyboardEvent) => {
    // While an input method is composing, Escape belongs to it and must not wipe the query.
    if (event.key !== 'Escape' || event.isComposing) return;
    // Keeps the key from reaching handlers further up, so that it does nothing but clear the
    // search.
    event.stopPropagation();
    look('');
  };
  const { open } = state.fxRank;
  // The query is bound to the property and not the attribute, because clearing it has to change
  // the text in a box that the reader has already typed in.
  return html`
    <div class="fx-tools">
      <input type="search" placeholder="搜公式：${EXAMPLES.filter(fitsReader(chart)).join(' / ')}…" aria-label="搜公式" .value=${state.fxQ}
        @input=${type} @keydown=${clear}>
      <button type="button" class="btn" aria-pressed=${open}
        @click=${() => choose({ fxRank: { ...state.fxRank, open: !open } })}>${open ? '收起排行' : '流年排行'}</button>
      <p class="tip" role="status">${counter}</p>
    </div>`;
}

function filters({ layers, cats, visible, rules }: Tally, searching: boolean, choose: Choose) {
  // The switch between hits and all rules is left out during a search of the whole rule base,
  // because listedRules ignores fxView while a query stands.
  const all = state.fxView === 'all';
  return html`
    <div class="fx-filter" role="group" aria-label="出象层">
      <span class="tip">出象层</span>
      ${layers.map(
        ({ lv, text, count }) => html`
          <button type="button" aria-pressed=${lv === state.fxLv} @click=${() => choose({ fxLv: lv })}>
            ${text} <small>${count}</small></button>`,
      )}
    </div>
    <div class="fx-filter" role="group" aria-label="分类">
      ${cats.map(
        ({ cat, text }) => html`
          <button type="button" aria-pressed=${cat === state.fxCat} @click=${() => choose({ fxCat: cat })}>${text}</button>`,
      )}
    </div>
    ${
      searching
        ? nothing
        : html`
          <p class="fx-view">
            ${all ? `全部规则 ${rules} 式（含未出象）` : `仅看命中 ${visible} / ${rules} 式`}
            <button type="button" class="btn small" @click=${() => choose({ fxView: all ? 'hit' : 'all' })}>
              ${all ? '只看命中' : `显示未命中 ${rules - visible} 式`}</button>
          </p>`
    }`;
}

/**
 * Shown when rules are listed but the query matches none; NO_HIT is for a list that is empty
 * before any matching.
 */
const NO_MATCH = '没有匹配的公式，换个说法试试（例：破财、换工作、考运、买房）。';
const NO_HIT = '此盘在本层未见命中此类的公式，可点上方「显示未命中」看整套规则。';

/** Typing looks through the rules that are `listed` already; every other control lists them anew. */
function renderFormula(view: View, listed?: readonly FormulaItem[]) {
  const { chart } = view;
  // Narrowed to what this reader may see before anything is listed or counted, so that list,
  // filters and notes agree.
  const fxr = forReader(chart, view.fxr);
  // True only when the query itself made the list, which then holds every rule. A query typed into
  // a handed-over list leaves it false.
  const searching = !listed && state.fxQ.trim() !== '';
  const rules = listed ?? listedRules(fxr, state);
  const redraw = (kept?: typeof listed) => {
    const body = document.getElementById('fxBody');
    // Draws into the card's body directly, and does nothing if the body isn't in the document.
    if (body) draw(renderFormula(view, kept), body);
  };
  const look = (query: string) => {
    state.fxQ = query;
    // A narrowed list is kept while typing. After a search of every rule it must be dropped, or
    // clearing the query would leave the whole rule base listed in spite of the filters. An empty
    // list is dropped too, so that typing there searches all rules.
    redraw(searching || !rules.length ? undefined : rules);
  };
  const choose: Choose = (change) => {
    Object.assign(state, change);
    // Redraws without a list, since the change may alter which rules belong in it.
    redraw();
  };
  const { groups, counter } = formulaList(rules, state);
  return html`
    ${anchorBar(view)} ${search(chart, counter, choose, look)}
    ${state.fxRank.open ? rankPanel(view, () => redraw()) : nothing}
    ${filters(tallyOf(fxr, state), searching, choose)}
    ${
      rules.length === 0
        ? html`<p class="fx-empty">${NO_HIT}</p>`
        : [
            groups.length ? groups.map(ruleGroup) : html`<p class="fx-empty">${NO_MATCH}</p>`,
            notesOf(chart, fxr, state.dxBranch !== null).map((note) => html`<p class="tip">${note}</p>`),
          ]
    }`;
}

export const formulaCard: ReadingCard = {
  key: 'fx',
  title: '四化公式',
  body: 'fxBody',
  on: ['full', 'year', 'layer'],
  content: (view) => renderFormula(view),
  sum({ chart, fxr }) {
    // Uses the same narrowing as the body, so the header can't count rules that the reader isn't
    // shown.
    const { tally } = forReader(chart, fxr);
    return `命中 ${tally.hit} / ${tally.total}`;
  },
};
