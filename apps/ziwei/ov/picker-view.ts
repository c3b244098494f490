/*
 * Builds the dialog's markup from the chart and the picker state, and keeps no picker state of its
 * own. Every gesture becomes a wheel side and an absolute row for the caller's scroll, so nothing
 * moves until the view is drawn again with a new picker. Only the drag in progress lives outside
 * the function, because it must outlast those drawings.
 */
import { html } from 'lit-html';
import type { Chart } from '../core/types.ts';
import { type Picker, pickerRows, type Side } from './picker.ts';

/** Draws the two-wheel dialog and turns taps, drags and the mouse wheel into rows. */

export interface PickerActions {
  /** Puts the row at the top of a wheel. */
  scroll: (side: Side, row: number) => void;
  confirm: () => void;
  close: () => void;
}

interface Drag {
  y: number;
  side: Side;
  top: number;
  moved: boolean;
}

/** The divider stands 150 of the list's 280 units from its left edge, at any scale. */
function sideAt(list: Element, x: number): Side {
  const { left, width } = list.getBoundingClientRect();
  return (x - left) / width < 150 / 280 ? 'left' : 'right';
}

/**
 * Gives 0, 1 or 2 from top to bottom: in a list 90 high, a point 70 below the top gives
 * floor(2.33) = 2.
 */
function rowAt(list: Element, y: number): number {
  const { top, height } = list.getBoundingClientRect();
  return Math.floor(((y - top) / height) * 3);
}

const PIXELS_PER_ROW = 20;

/**
 * It is not cleared on release, because the click that follows still has to read its moved flag;
 * the next press replaces it.
 */
let drag: Drag | null = null;

export function pickerView(chart: Chart, picker: Picker, { scroll, confirm, close }: PickerActions) {
  // The row may fall outside the wheel, such as -1 at the top; scrollTo clamps it.
  const step = (side: Side, rows: number) => scroll(side, picker.top[side] + rows);
  const press = (event: PointerEvent) => {
    const list = event.currentTarget as Element;
    list.setPointerCapture(event.pointerId);
    const side = sideAt(list, event.clientX);
    drag = { y: event.clientY, side, top: picker.top[side], moved: false };
  };
  const pull = (event: PointerEvent) => {
    if (!drag || !event.buttons) return;
    // Rows count from where the press began, not from the last move: from top row 10, pulling 45
    // pixels down gives 2 rows and scrolls to 8.
    const rows = Math.round((event.clientY - drag.y) / PIXELS_PER_ROW);
    if (rows) drag.moved = true;
    if (drag.moved) scroll(drag.side, drag.top - rows);
  };
  const tap = (event: MouseEvent) => {
    // A drag ends in a click of its own.
    if (drag?.moved) return;
    const list = event.currentTarget as Element;
    // The middle row gives 0 and stays; the rows above and below move the wheel by one.
    step(sideAt(list, event.clientX), rowAt(list, event.clientY) - 1);
  };
  const turn = (event: WheelEvent) => {
    event.preventDefault();
    step(sideAt(event.currentTarget as Element, event.clientX), event.deltaY > 0 ? 1 : -1);
  };

  return html`
    <div class="picker" role="dialog" aria-label="选择大限与流年" @click=${(event: Event) => event.stopPropagation()}>
      <div class="wheels" @pointerdown=${press} @pointermove=${pull} @click=${tap} @wheel=${turn}>
        ${pickerRows(chart, picker).map(
          ({ left, right }) => html`<div class="entry"><span>${left}</span><span>${right}</span></div>`,
        )}
      </div>
      <div class="bar">
        <button type="button" aria-label="往前一年" @click=${() => step('right', -1)}>▲</button>
        <span class="thumb" style="top:min(${4 + 2 * picker.top.right}px, 100% - 14px)"></span>
        <button type="button" aria-label="往后一年" @click=${() => step('right', 1)}>▼</button>
      </div>
      <button type="button" class="cancel" @click=${close}>取消</button>
      <button type="button" class="confirm" @click=${confirm}>确定</button>
    </div>`;
}
