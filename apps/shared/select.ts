import { html } from 'lit-html';
import { guard } from 'lit-html/directives/guard.js';

/** One that is off stands in the list and can't be chosen. */
export type Option<V extends string | number> = readonly [value: V, text: string, off?: boolean];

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
    options.map(
      ([v, text, off = false]) =>
        html`<option value=${v} ?disabled=${off} .selected=${v === value}>${text}</option>`,
    );
  const off = options.filter((option) => option[2]).length;
  // The form has some seven hundred options, and every letter of a name draws it.
  return html`
    <select id=${id} aria-label=${label} @change=${changed}>${guard([value, options.length, off], list)}</select>`;
}
