/*
 * Puts the whole panel on a page: the stylesheet, the digest and the table of years. One list of
 * year rows feeds both the digest and the table, so the two agree, and the same options set the
 * range of years and the choice of key years.
 */
import { html } from 'lit-html';
import type { Chart } from '../../../core/types.ts';
import type { FormulaResult } from '../../../formula/index.ts';
import { type YearRange, yearRows } from '../year-rows.ts';
import { digestOf, digestView, type LifeDigest } from './digest.ts';
import { drawInto, section } from './draw.ts';
import { type KeyYearOptions, keyYears } from './key-years.ts';
import css from './panels.css?inline';
import { type YearTable, yearTable } from './year-table.ts';

const STYLE = 'pv-style';

export function injectCSS(): void {
  // The id marks the stylesheet as present, so mounting several panels adds it once.
  if (typeof document === 'undefined' || document.getElementById(STYLE)) return;
  const style = document.createElement('style');
  style.id = STYLE;
  style.textContent = css;
  document.head.append(style);
}

/** The digest of a life and, below it, its years. */
export function mount(
  place: HTMLElement | string | null | undefined,
  chart: Chart,
  R: FormulaResult,
  options: YearRange & KeyYearOptions = {},
): { digest: LifeDigest; table: YearTable } | null {
  if (typeof document === 'undefined') return null;
  injectCSS();
  const host = typeof place === 'string' ? document.getElementById(place) : place;
  if (!host) return null;
  const all = yearRows(chart, R, options);
  const digest = digestOf(all);
  const table = { all, keys: keyYears(all, options) };
  // Made once, outside the view: the chosen list and the opened years live in this closure and
  // would be lost if each redraw made a new one.
  const tableView = yearTable(chart, R, table);
  host.classList.add('pv-wrap');
  drawInto(host, (redraw) => html`${digestView(digest)}${section('逐年直断', tableView(redraw))}`);
  return { digest, table };
}
