/*
 * Draws years as a ranked list with a select for the theme and one for the span. yearRanking works
 * out the rows from the chart, the formula results and the choice kept in fxRank. A select changes
 * that choice and calls the redraw passed in by the caller, while a tap on a row changes the
 * shared year and calls the general render.
 */
import { html, nothing } from 'lit-html';
import { ZWFORM } from '../../../formula/index.ts';
import { startLinesAt } from '../../layer-choice.ts';
import { render } from '../../render.ts';
import { state } from '../../state.ts';
import type { View } from '../../view.ts';
import { type RankRow, yearRanking } from './ranking.ts';

/** Draws the ranking of years; a tap on one goes to it. */

const SPANS = { dx: '本大限十年', 12: '未来十二年' };
const TIERS = { 靠前: 'front', 居中: '', 靠后: 'back' } satisfies Record<RankRow['tier'], string>;

const goTo =
  ({ year, dx }: RankRow) =>
  () => {
    state.lnYear = year;
    state.lnExplicit = true;
    // Compared with null because branch 0 is a real branch, which a plain truth test would skip. A
    // row without a decade leaves the chosen one as it was.
    if (dx !== null) state.dxBranch = dx;
    startLinesAt(state, 'ln');
    // Drawn once, after year, decade and lines are all set, so no half-changed state is shown.
    render();
  };

const select = (
  label: string,
  options: readonly (readonly [value: string, text: string])[],
  chosen: string,
  choose: (value: string) => void,
) => html`
  <label>${label}
    <select @change=${(event: Event) => choose((event.target as HTMLSelectElement).value)}>
      ${options.map(([value, text]) => html`<option value=${value} .selected=${value === chosen}>${text}</option>`)}
    </select>
  </label>`;

export function rankPanel({ chart, fxr }: View, redraw: () => void) {
  const { fxRank } = state;
  const { rows, zero } = yearRanking(chart, fxr, fxRank);
  // Changes the object inside the shared state itself, so the choice outlives this drawing.
  const set = (change: Partial<typeof fxRank>) => {
    Object.assign(fxRank, change);
    redraw();
  };
  // Object.entries lists integer-like keys first, so 12 comes before dx in the select, although
  // SPANS names dx first.
  const spans = Object.entries(SPANS);
  const themes = ZWFORM.THEME_KEY.map((key) => [key, key] as const);
  // The zero mark is left out for null only; at 0 it is drawn at the left end of the bar.
  const row = (each: RankRow, i: number) => html`
    <li>
      <button type="button" class="rk-row ${each.current ? 'on' : ''}" title=${each.title} @click=${goTo(each)}>
        <b class="rk-no">${i + 1}</b>
        <span>${each.year}<small>${each.ganzhi}</small></span>
        <span class="rk-bar ${TIERS[each.tier]}" aria-hidden="true">
          <i style="width:${each.bar}%"></i>${zero === null ? nothing : html`<u style="left:${zero}%"></u>`}
        </span>
        <span>${each.tier}</span>
        <span class="rk-counts">${each.counts}</span>
        <span class="rk-names">${each.names}</span>
      </button>
    </li>`;
  return html`
    <section class="rk">
      <div class="rk-hd">
        ${select('主题', themes, fxRank.theme, (theme) => set({ theme }))}
        ${select('范围', spans, fxRank.span, (span) => set({ span: span === 'dx' ? 'dx' : '12' }))}
        <span class="tip">按窗口内相对位置排序，靠前／居中／靠后只比高下，不评绝对吉凶</span>
      </div>
      <ol>${rows.map(row)}</ol>
    </section>`;
}
