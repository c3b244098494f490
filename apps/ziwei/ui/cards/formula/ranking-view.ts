/*
 * Renders a panel of years as yearRanking orders them, with two selects for the theme and the
 * window. A choice there is written into the shared fxRank and followed by the caller's redraw,
 * while a tap on a row changes the shared year and decade and calls the general render.
 */
import { html, nothing } from 'lit-html';
import { select } from '../../../../shared/select.ts';
import { fitsReader } from '../../../core/minors.ts';
import { THEME_KEY } from '../../../formula/years.ts';
import { startLinesAt } from '../../shared/layer-choice.ts';
import { render } from '../../shared/render.ts';
import { state } from '../../shared/state.ts';
import type { View } from '../../shared/view.ts';
import { type RankRow, yearRanking } from './ranking.ts';

/** Draws the ranking of years; a tap on one goes to it. */

const SPANS = [
  ['dx', '本大限十年'],
  ['12', '未来十二年'],
] as const;
/**
 * The satisfies check makes a tier without an entry here a type error. The empty string leaves the
 * middle one without a class of its own.
 */
const TIERS = { 靠前: 'front', 居中: '', 靠后: 'back' } satisfies Record<RankRow['tier'], string>;

const goTo =
  ({ year, dx }: RankRow) =>
  () => {
    state.lnYear = year;
    state.lnExplicit = true;
    // A row without a decade leaves the chosen one as it is.
    if (dx !== null) state.dxBranch = dx;
    startLinesAt(state, 'ln');
    render();
  };

export function rankPanel({ chart, fxr }: View, redraw: () => void) {
  const { fxRank } = state;
  const themes = THEME_KEY.filter(fitsReader(chart));
  // The last chart's theme may not suit this one's person.
  const theme = themes.find((key) => key === fxRank.theme) ?? '事业';
  // The checked theme is spread in last to override the stored one, which stays untouched and
  // applies again once a chart offers it.
  const { rows, zero } = yearRanking(chart, fxr, { ...fxRank, theme });
  const set = (change: Partial<typeof fxRank>) => {
    // Changed in place, because fxRank is the very object held in state; what the partial leaves
    // out keeps its value.
    Object.assign(fxRank, change);
    redraw();
  };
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
        <label>主题 ${select({ id: 'rkTheme', label: '主题', options: themes.map((key) => [key, key] as const), value: theme, pick: (theme) => set({ theme }) })}</label>
        <label>范围 ${select({ id: 'rkSpan', label: '范围', options: SPANS, value: fxRank.span, pick: (span) => set({ span }) })}</label>
        <span class="tip">按窗口内相对位置排序，靠前／居中／靠后只比高下，不评绝对吉凶</span>
      </div>
      <ol>${rows.map(row)}</ol>
    </section>`;
}
