/*
 * Builds a table from column heads and rows; cells may be texts or templates, and a row without
 * `id` gets `nothing`, which leaves the attribute out.
 */
import { html, nothing } from 'lit-html';

export interface Row {
  cells: readonly unknown[];
  id?: string;
  /** Stands out from the others. */
  on?: boolean;
}

export const table = (heads: readonly string[], rows: readonly Row[]) => html`
  <table>
    <thead>
      <tr>${heads.map((head) => html`<th>${head}</th>`)}</tr>
    </thead>
    <tbody>
      ${rows.map(
        ({ cells, id = nothing, on = false }) =>
          html`<tr id=${id} class=${on ? 'on' : ''}>${cells.map((cell) => html`<td>${cell}</td>`)}</tr>`,
      )}
    </tbody>
  </table>
`;
