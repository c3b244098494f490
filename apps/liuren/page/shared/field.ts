/** Labelled controls. */
import { html } from 'lit-html';
import { live } from 'lit-html/directives/live.js';
import { type Option, select } from '../../../shared/select.ts';

/** A numeric text. It is read when it is needed, so nothing typed is ever refused. */
export const numberField = (id: string, label: string, value: string, type: (text: string) => void) => html`
  <div class="field">
    <label for=${id}>${label}</label>
    <input
      id=${id}
      type="text"
      inputmode="numeric"
      autocomplete="off"
      .value=${live(value)}
      @input=${({ target }: Event) => type((target as HTMLInputElement).value)}
    />
  </div>
`;

export const choice = <V extends string | number>(
  id: string,
  label: string,
  options: readonly Option<V>[],
  value: V,
  pick: (value: V) => void,
) => html`
  <div class="field">
    <label for=${id}>${label}</label>
    ${select({ id, label, options, value, pick })}
  </div>
`;

/** Options that are called by their value. */
export const named = <V extends string>(names: readonly V[]): Option<V>[] =>
  names.map((name) => [name, name]);
