import { html } from 'lit-html';
import { guard } from 'lit-html/directives/guard.js';

export type Option<V extends string | number> = readonly [value: V, text: string];

/** Whole numbers with their unit, as options: 1 日 … 31 日. */
export const numbers = (from: number, to: number, unit: string): Option<number>[] =>
  Array.from({ length: to - from + 1 }, (_, i) => [from + i, `${from + i} ${unit}`]);

interface Select<V extends string | number> {
  id: string;
  label: string;
  options: readonly Option<V>[];
  value: V;
  /** May turn the choice away by returning false. */
  pick(value: V): unknown;
}

export function select<V extends string | number>({ id, label, options, value, pick }: Select<V>) {
  const changed = (event: Event) => {
    const list = event.target as HTMLSelectElement;
    const chosen = options[list.selectedIndex];
    if (chosen && pick(chosen[0]) === false) list.selectedIndex = options.findIndex(([v]) => v === value);
  };
  const list = () =>
    options.map(([v, text]) => html`<option value=${v} .selected=${v === value}>${text}</option>`);
  // The form has some seven hundred options, and every letter of a name draws it.
  return html`
    <select id=${id} aria-label=${label} @change=${changed}>${guard([value, options.length], list)}</select>`;
}
