import { html } from 'lit-html';
import { live } from 'lit-html/directives/live.js';

export type Option<V extends string | number> = readonly [value: V, text: string];

/** Whole numbers with their unit, as options: 1 日 … 31 日. */
export const numbers = (from: number, to: number, unit: string): Option<number>[] =>
  Array.from({ length: to - from + 1 }, (_, i) => [from + i, `${from + i} ${unit}`]);

interface Select<V extends string | number> {
  id: string;
  label: string;
  options: readonly Option<V>[];
  value: V;
  pick(value: V): void;
}

export function select<V extends string | number>({ id, label, options, value, pick }: Select<V>) {
  const changed = (event: Event) => {
    const chosen = options[(event.target as HTMLSelectElement).selectedIndex];
    if (chosen) pick(chosen[0]);
  };
  // The browser moves the selection by itself, so each option is compared with what it shows now.
  return html`
    <select id=${id} aria-label=${label} @change=${changed}>
      ${options.map(([v, text]) => html`<option value=${v} .selected=${live(v === value)}>${text}</option>`)}
    </select>`;
}
