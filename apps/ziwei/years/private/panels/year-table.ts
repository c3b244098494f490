/*
 * Draws a list of years that can be switched between the key years and all of them, and whose rows
 * open into formulas and months. The state sits in a closure: a click changes it and then calls
 * redraw, which renders the view afresh from that state. Months are worked out only when a year is
 * opened. The table can be built alone here or placed by other code that supplies the redraw.
 */
import { html, nothing, type TemplateResult } from 'lit-html';
import { shownName } from '../../../core/safety.ts';
import type { Chart } from '../../../core/types.ts';
import type { FormulaResult, Grade } from '../../../formula/index.ts';
import { monthBreak } from '../months.ts';
import type { DigestItem, DigestMonth, DigestYear, FormulaGroup, OtherFace, Tone } from '../types.ts';
import { type YearRange, yearRows } from '../year-rows.ts';
import { drawInto, empty } from './draw.ts';
import { type KeyYearOptions, keyYears } from './key-years.ts';

/** Years of a life with a sentence for each topic; a year opens into its formulas and months. */

export const TONE_CLASS: Readonly<Record<Tone | 'flat', string>> = {
  bad: 'pv-bad',
  good: 'pv-good',
  mixed: 'pv-mix',
  flat: 'pv-flat',
};
const GRADE_CLASS: Readonly<Record<Grade, string>> = { 凶: 'pv-fx-bad', 吉: 'pv-fx-good', 象: 'pv-fx-flat' };

/**
 * Without a sentence the given label is dropped too, and only the mark is told.
 */
const otherFace = (label: string, { say, mark }: OtherFace) =>
  html`<div class="pv-alt">${say ? `${label}：${say}（${mark}）` : `另有：${mark}`}</div>`;

const itemView = ({ k, t, viewLabel, repN, repYears, alt, altMark, altMore = [] }: DigestItem) => html`
  <div class="pv-item"
    ><b>${k}</b>${viewLabel ? html`<span class="pv-view">${viewLabel}</span>` : nothing}${t}${
      repN
        ? html`<span class="pv-rep" title="这句在 ${repYears?.join('、')} 年也出现，是反复出现的主题">·反复 ${repN} 次</span>`
        : nothing
    }</div>
  ${altMark ? otherFace('另一面', { say: alt, mark: altMark }) : nothing}
  ${altMore.map((face) => otherFace('还有', face))}`;

/**
 * Limits what is drawn, not what is counted: with 20 formulas the heading says 20 and the first 14
 * appear.
 */
const MOST_FORMULAS = 14;

function formulasView(groups: readonly FormulaGroup[]) {
  // Each item takes the category of its group along, since the groups themselves are lost in the
  // flat list.
  const items = groups.flatMap(({ cat, items: own }) => own.map((item) => ({ cat, ...item })));
  return items.length === 0
    ? nothing
    : html`
      <div class="pv-fx">
        <div class="pv-fxh">公式命中（${items.length} 条）</div>
        ${items
          .slice(0, MOST_FORMULAS)
          .map(
            ({ cat, n, x, w }) =>
              html`<div class="pv-fxg ${GRADE_CLASS[w]}"><b>${cat}</b><i>${shownName(n)}</i>${x}</div>`,
          )}
      </div>`;
}

const monthView = ({ m, rows, worst }: DigestMonth) => html`
  <div class="pv-m ${TONE_CLASS[worst]}">
    <b class="pv-mh">${m}月</b>
    <div class="pv-mb"
      >${rows.length > 0 ? rows.map(({ k, t }) => html`<b>${k}</b>${t}`) : html`<span class="pv-q">没事</span>`}</div>
  </div>`;

const monthsView = ({ groups = [] }: DigestYear, months: readonly DigestMonth[]) => html`
  <div class="pv-mons">
    ${formulasView(groups)}
    <div class="pv-fxh">摊到十二个月</div>
    ${months.length > 0 ? months.map(monthView) : '这一年的月份算不出来。'}
  </div>`;

const yearView = (row: DigestYear, toggle: () => void) => html`
  <div class="pv-row ${TONE_CLASS[row.worst]}" data-year=${row.year} title="点开看这一年十二个月" @click=${toggle}>
    <div class="pv-hd"
      ><b>${row.year}</b><i>${row.ganzhi}</i>${row.age}岁<span class="pv-dx">${row.dx.title}</span></div>
    <div class="pv-bd">${row.quiet ? html`<span class="pv-q">平稳，没大事</span>` : row.rows.map(itemView)}</div>
  </div>`;

export interface YearTable {
  all: readonly DigestYear[];
  keys: readonly DigestYear[];
}

/** The table as it is drawn now; it remembers which list is shown and which years are open. */
export function yearTable(chart: Chart, R: FormulaResult, { all, keys }: YearTable) {
  // Compared by identity to highlight the chosen button, so the two lists have to be separate
  // arrays even when they hold the same years.
  let shown = keys;
  // Keyed by the row object itself; an entry means that the year is open, and its value holds the
  // months to show.
  const open = new Map<DigestYear, DigestMonth[]>();
  return (redraw: () => void): TemplateResult => {
    // Switching lists closes every open year before the redraw, so the new list starts folded.
    const choose = (list: readonly DigestYear[], label: string) => html`
      <button
        type="button"
        class="pv-btn ${shown === list ? 'on' : ''}"
        @click=${() => {
          shown = list;
          open.clear();
          redraw();
        }}
        >${label}（${list.length}）</button>`;
    const toggle = (row: DigestYear): void => {
      // delete answers true when the year was open, and then closing it was all there was to do.
      // Otherwise its months are computed now; opening it again later computes them again.
      if (!open.delete(row)) open.set(row, monthBreak(chart, R, row));
      redraw();
    };
    // Gives the row and its months as siblings, so a click inside the months doesn't reach the
    // handler that folds the year.
    const rowView = (row: DigestYear) => {
      const months = open.get(row);
      return [yearView(row, () => toggle(row)), months ? monthsView(row, months) : nothing];
    };
    return html`
      <div class="pv-tools">${choose(keys, '只列有事')}${choose(all, '全部年份')}</div>
      <div class="pv-body"
        >${shown.length > 0 ? shown.map(rowView) : empty('这一段没有硬引动，按本命底色过。')}</div>`;
  };
}

/**
 * The table without the digest. It takes the same options as the full panel and returns both
 * lists, or null without a host; it adds no stylesheet.
 */
export function buildYearTable(
  host: HTMLElement | null | undefined,
  chart: Chart,
  R: FormulaResult,
  options: YearRange & KeyYearOptions = {},
): YearTable | null {
  if (!host) return null;
  const all = yearRows(chart, R, options);
  const table = { all, keys: keyYears(all, options) };
  drawInto(host, yearTable(chart, R, table));
  return table;
}
