import { html, noChange } from 'lit-html';
import { type ChildPart, Directive, directive } from 'lit-html/directive.js';

/** One that is off stands in the list and can't be chosen. */
export type Option<V extends Value> = readonly [value: V, text: string, off?: boolean];

/** Whole numbers with their unit, as options: 1 日 … 31 日. */
export const numbers = (from: number, to: number, unit: string): Option<number>[] =>
  Array.from({ length: to - from + 1 }, (_, i) => [from + i, `${from + i} ${unit}`]);

type Value = string | number;

/** Plain elements: a birth form has hundreds of options, and with a template for each it would open slowly. */
class OptionList extends Directive {
  #shown = '';

  render(_options: readonly Option<Value>[], _value: Value): unknown {
    return noChange;
  }

  override update({ parentNode }: ChildPart, [options, value]: Parameters<this['render']>): unknown {
    const chosen = options.findIndex(([v]) => v === value);
    const shown = options.join();
    if (shown === this.#shown) {
      (parentNode as HTMLSelectElement).selectedIndex = chosen;
      return noChange;
    }
    this.#shown = shown;
    const list = document.createDocumentFragment();
    list.append(
      ...options.map(([v, text, off = false], i) => {
        const option = new Option(text, String(v), false, i === chosen);
        option.disabled = off;
        return option;
      }),
    );
    return list;
  }
}

const optionList = directive(OptionList);

interface Select<V extends Value> {
  id: string;
  label: string;
  options: readonly Option<V>[];
  value: V;
  /** May turn the choice away by returning false. */
  pick(value: V): unknown;
}

export function select<V extends Value>({ id, label, options, value, pick }: Select<V>) {
  const changed = (event: Event) => {
    const list = event.target as HTMLSelectElement;
    const chosen = options[list.selectedIndex];
    if (chosen && pick(chosen[0]) === false) list.selectedIndex = options.findIndex(([v]) => v === value);
  };
  return html`<select id=${id} aria-label=${label} @change=${changed}>${optionList(options, value)}</select>`;
}
