import { deviceStore, isRecord, readJson, writeJson } from '../../../shared/device-store.ts';
import { doNow } from './later.ts';
import { state } from './state.ts';

/** Cards fold to their header, and stay as they were left. */

const KEY = 'zw.fold.v4';

/** Whether a card starts folded. */
const STARTS_FOLDED = {
  fly: true,
  fx: true,
  ask: true,
  palace: true,
  form: false,
  info: true,
  detail: false,
  plainsum: false,
  chart: false,
  wholelife: false,
  bigEvent: false,
};

export type CardKey = keyof typeof STARTS_FOLDED;

/** The form is open at every start, whatever was stored. */
export function foldsFrom(stored: unknown): Record<CardKey, boolean> {
  const folds: Record<string, unknown> = { ...STARTS_FOLDED, ...(isRecord(stored) && stored) };
  const entries = Object.keys(STARTS_FOLDED).map((key) => [key, Boolean(folds[key])]);
  return { ...Object.fromEntries(entries), form: false };
}

export const cardOf = (key: CardKey): HTMLElement | null =>
  document.querySelector(`.card[data-card="${key}"]`);

export function setFold(key: CardKey, folded: boolean): void {
  const card = cardOf(key);
  const toggle = card?.querySelector('.fold');
  if (!card || !toggle) return;
  state.fold[key] = folded;
  // What waited for the card to open is there when it does.
  if (!folded) doNow(key);
  card.classList.toggle('folded', folded);
  toggle.textContent = folded ? '展开' : '收起';
  toggle.setAttribute('aria-expanded', String(!folded));
}

export const saveFold = (): boolean => writeJson(deviceStore, KEY, state.fold);

/** After a cast the chart moves up to where the form was. */
export function foldForm(): void {
  if (state.fold.form) return;
  setFold('form', true);
  saveFold();
  document.getElementById('tgForm')?.focus();
}

/** Other controls in a header keep their clicks to themselves. */
function toggleFrom(header: HTMLElement, at: Element): void {
  const control = at.closest('button, .seg, input, select, a');
  if (control && !control.matches('.fold')) return;
  const key = header.dataset.fold as CardKey;
  setFold(key, !state.fold[key]);
  saveFold();
  // Folded in the middle of a long reading, it would be left far above.
  if (state.fold[key]) cardOf(key)?.scrollIntoView({ block: 'nearest', behavior: 'instant' });
}

export const loadFolds = (): void => {
  state.fold = foldsFrom(readJson(deviceStore, KEY));
};

export function initFolds(cards: ParentNode): void {
  for (const header of cards.querySelectorAll<HTMLElement>('[data-fold]')) {
    const key = header.dataset.fold as CardKey;
    setFold(key, Boolean(state.fold[key]));
    header.addEventListener('click', (event) => toggleFrom(header, event.target as Element));
  }
}
