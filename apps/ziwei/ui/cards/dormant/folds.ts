import { html, nothing } from 'lit-html';
import './folds.css';

/** How long lists are folded. */

/** Says what a tap on the head of a fold does. */
const foldWord = (closed: string, open: string) => html`
  <small class="fold-word"><span>${closed}</span><span>${open}</span></small>`;

export const group = (name: string, note: string, content: unknown) => html`
  <details class="fz-others" open><summary><b>${name}</b> ${note}</summary>${content}</details>`;

export const fewFirst = (rows: readonly unknown[], most: number) => html`
  ${rows.slice(0, most)}
  ${
    rows.length > most
      ? html`
        <details class="fz-others">
          <summary>${foldWord(`展开余下 ${rows.length - most} 条`, '收起余下条目')}</summary>
          ${rows.slice(most)}
        </details>`
      : nothing
  }`;
