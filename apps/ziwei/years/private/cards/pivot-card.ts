/*
 * Draws the twelve palaces as recounted from a chosen one. buildPivot gets the rows from
 * pivotTable, passes them through tableView and rowView into the host, and returns the same table
 * to its caller. Without a host it stops before computing; without a table it draws a notice and
 * returns null.
 */
import { html } from 'lit-html';
import type { Chart, LayerOption } from '../../../core/types.ts';
import { drawInto, empty } from '../panels/draw.ts';
import { type PivotRow, type PivotTable, pivotTable } from './pivot-table.ts';

/**
 * Shows at most the first four stars, though the row holds them all. The layer's name for the
 * palace is left out where it equals the natal one.
 */
const rowView = ({ role, oldName, layerRole, ganzhi, stars, hua }: PivotRow) => html`
  <div class="pv-pvrow">
    <b>${role}</b><i>${layerRole === oldName ? oldName : `${layerRole}／${oldName}`}·${ganzhi}</i>
    <span class="pv-pvs">${stars.slice(0, 4).join('、') || '空宫'}</span>
    <span class="pv-pvh">${hua.map(({ type, star, toNew }) => `${type}${star}→${toNew}`).join('　') || '—'}</span>
  </div>`;

const tableView = ({ layerName, pivot, rows }: PivotTable) => html`
  <p class="pv-note"
    >以「${layerName}的${pivot}」为命宫重排十二宫。第二列是它在「${layerName}」里本来叫什么、在本命盘上叫什么；下面的四化写「这个宫干把哪颗星化到立太极后的哪一宫」。</p>
  <div class="pv-pv">${rows.map(rowView)}</div>`;

export function buildPivot(
  host: HTMLElement | null | undefined,
  chart: Chart | null | undefined,
  name: string,
  option?: LayerOption,
): PivotTable | null {
  if (!host) return null;
  const table = pivotTable(chart, name, option);
  drawInto(host, () => (table ? tableView(table) : empty('这一宫取不到。')));
  return table;
}
