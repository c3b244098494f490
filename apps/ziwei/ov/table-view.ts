/*
 * Turns table rows into markup whose cells report their own choice when clicked. The arrow moves a
 * strip directly in the page, without a new drawing.
 */
import { html } from 'lit-html';
import { live } from 'lit-html/directives/live.js';
import { nextShift, type TableCell, type TableRow } from './fortune-table.ts';
import type { Choice } from './state.ts';

/** Draws the fortune table. */

const moved = (shift: number): string => `transform:translateX(${-shift}px)`;

/**
 * The strip's data-shift is the only record of how far it has moved, so it must change together
 * with the style.
 */
function moveOn(event: Event, row: TableRow): void {
  const strip = (event.currentTarget as HTMLElement).parentElement?.querySelector<HTMLElement>('.strip');
  if (!strip) return;
  const shift = nextShift(Number(strip.dataset.shift), row);
  strip.dataset.shift = String(shift);
  strip.style.cssText = moved(shift);
}

/**
 * lit-html skips a value equal to the one it last drew, and here that is the same each time; live
 * compares with the element itself, so a moved strip is reset.
 */
export function tableView(rows: TableRow[], choose: (choice: Choice) => void) {
  const cell = ({ lines, on, choice }: TableCell) => html`
    <button type="button" aria-pressed=${on} @click=${() => choose(choice)}>${lines.map(
      (line) => html`<span>${line}</span>`,
    )}</button>`;
  // Every drawing takes the strips back to their start, wherever "▸" has moved them.
  return rows.map(
    (row) => html`
      <div class="row">
        <span class="title">${row.title}</span>
        <div class="window">
          <div class="strip" data-shift=${live('0')} style=${live(moved(0))}>${row.columns.map(
            (cells) => html`<div class="col" style="width:${row.cellWidth}px">${cells.map(cell)}</div>`,
          )}</div>
        </div>
        <button type="button" class="on-arrow" aria-label="后面的${row.title}" @click=${(event: Event) => moveOn(event, row)}>▸</button>
      </div>`,
  );
}
