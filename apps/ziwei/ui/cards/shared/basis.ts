import { html } from 'lit-html';
import type { TopicBasis } from '../../../flights/zhuan/index.ts';
import './basis.css';

/** Why an answer is read from its palace, to unfold below the answer. */

const term = (rel: string): string => (rel === '本宫' ? rel : `<${rel}>`);

export const zBasisBlock = ({ pal, second, rel, why, aliases }: TopicBasis) => html`
  <details class="zhuan-box">
    <summary>转 宫 法 依 据 <b>${second ? `${pal} ＋ ${second}` : pal}</b></summary>
    <p><b>${term(rel)}</b> ${why}</p>
    ${aliases.map((alias) => html`<p><b>${term(alias.rel)}</b> ${alias.sense}</p>`)}
    <p class="tip">
      主宫仍是${pal}；上面几行是课程里同一格的其他写法，问到那位亲人时，就以那一行立太极，这里说的宫位不变。
    </p>
  </details>`;
