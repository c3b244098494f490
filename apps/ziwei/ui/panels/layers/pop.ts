/*
 * Fills, places and closes the layer menu, and keeps its button labelled with the active layer.
 * Opening draws the rows from the shared state, then measures and positions the box. Picking a row
 * closes the menu before the state changes and the page renders. The button's place at opening is
 * kept, so that scrolling and resizing close the menu only if the button has moved. initLvPop must
 * run once: a second click handler on the button would close what the first had just opened.
 */
import { render as draw, html } from 'lit-html';
import type { LayerKey } from '../../../core/types.ts';
import { goToLayer } from '../../shared/layer-choice.ts';
import { LV_NAME } from '../../shared/layer-names.ts';
import { pageZoom } from '../../shared/page-zoom.ts';
import { type Panel, render } from '../../shared/render.ts';
import { state } from '../../shared/state.ts';
import { activeLayer, type LayerItem, layerItems, placePop } from './items.ts';
import './pop.css';

/** On narrow screens a button in the chart's header names the layer shown and opens the way to the other five. */

const pop = (): HTMLElement | null => document.getElementById('lvPop');
const button = (): HTMLElement | null => document.getElementById('btnLv');

/** Where the button stood when the menu opened below it. */
let openedAt: DOMRect | null = null;

function go(key: LayerKey): void {
  closeLvPop();
  // The focused row has just been hidden, so focus goes back to the button, even when the layer
  // stays the same.
  button()?.focus();
  if (!state.chart || key === activeLayer(state)) return;
  goToLayer(state, state.chart, key);
  render();
}

const item = ({ key, name, note, on }: LayerItem) => html`
  <button type="button" role="menuitemradio" aria-checked=${on} @click=${() => go(key)}>
    ${name}<small>${note}</small>
  </button>`;

function openLvPop(): void {
  const [box, opener] = [pop(), button()];
  if (!box || !opener || !state.ctx) return;
  draw(layerItems(state.ctx, activeLayer(state)).map(item), box);
  // The box must be shown before its offsetHeight is read below, since a hidden one measures 0.
  box.hidden = false;
  opener.setAttribute('aria-expanded', 'true');
  const zoom = pageZoom();
  openedAt = opener.getBoundingClientRect();
  const { right, bottom } = openedAt;
  const bar = document.querySelector('.topbar')?.getBoundingClientRect().bottom ?? 0;
  // Viewport measures are divided by the zoom to match the box's own pixels: at zoom 2 a bar
  // ending at 100 puts the upper limit at 56.
  const room = { width: innerWidth / zoom, height: innerHeight / zoom, top: Math.max(8, bar / zoom + 6) };
  const { left, top } = placePop({ right: right / zoom, bottom: bottom / zoom }, box.offsetHeight, room);
  Object.assign(box.style, { left: `${left}px`, top: `${top}px` });
  box.querySelector<HTMLElement>('[aria-checked="true"]')?.focus({ preventScroll: true });
}

function closeLvPop(): void {
  const box = pop();
  if (!box || box.hidden) return;
  box.hidden = true;
  button()?.setAttribute('aria-expanded', 'false');
}

/** A row under the chart that comes to rest, or a phone's address bar, scrolls and resizes but moves nothing here. */
function closeIfLeft(): void {
  if (pop()?.hidden !== false || !openedAt) return;
  const at = button()?.getBoundingClientRect();
  // Both shifts are added up, so 1 pixel each way keeps the menu open and 3 pixels in all close
  // it.
  if (!at || Math.abs(at.right - openedAt.right) + Math.abs(at.bottom - openedAt.bottom) > 2) closeLvPop();
}

export function initLvPop(): void {
  button()?.addEventListener('click', (event) => {
    // Otherwise this click would reach the window's handler below, which closes the menu for
    // clicks outside the box.
    event.stopPropagation();
    if (pop()?.hidden) openLvPop();
    else closeLvPop();
  });
  addEventListener('click', ({ target }) => {
    if (!(target instanceof Node && pop()?.contains(target))) closeLvPop();
  });
  // Scroll events of inner elements don't bubble; capturing lets the window hear them too.
  addEventListener('scroll', closeIfLeft, { capture: true, passive: true });
  addEventListener('resize', closeIfLeft);
  // A tap on the chart face leaves this window.
  addEventListener('blur', closeLvPop);
  document.addEventListener('keydown', (event) => {
    // With the menu closed, Escape must not pull the focus to the button.
    if (event.key !== 'Escape' || pop()?.hidden) return;
    closeLvPop();
    button()?.focus();
  });
}

export const layerButton: Panel = {
  on: ['full', 'year', 'layer'],
  draw() {
    const opener = button();
    if (opener) opener.textContent = `${LV_NAME[activeLayer(state)]} ▾`;
  },
};
