/*
 * Draws two selects that form a rotation term, the palace it lands on, and a third select that
 * lists the terms recorded for a palace. Nothing is stored here: a select reports its changed
 * field through `choose`, and the caller has to draw again with the new choice. The list also
 * depends on the chart in the shared state, through the reader's filter.
 */
import { html, nothing } from 'lit-html';
import { fitsReader } from '../../core/minors.ts';
import type { RoleIndex } from '../../core/types.ts';
import { PAL } from '../../flights/zhuan/roles.ts';
import { aliasOf } from '../../flights/zhuan/rotation.ts';
import { state } from '../shared/state.ts';
import { landing, type RotationChoice } from './landing.ts';

/** Computes which palace a rotation term lands on, and lists the terms recorded for a palace. */

export function rotationTool(choice: RotationChoice, choose: (change: Partial<RotationChoice>) => void) {
  // An option's value is its palace's index in `PAL`, and the DOM gives it back as a string.
  // Without `Number`, `i === choice[field]` would fail on the next drawing and no option would be
  // marked as selected.
  const select = (field: keyof RotationChoice, label: string) => html`
    <select aria-label=${label}
      @change=${(event: Event) => choose({ [field]: Number((event.target as HTMLSelectElement).value) })}>
      ${PAL.map((name, i) => html`<option value=${i} .selected=${i === choice[field]}>${name}</option>`)}
    </select>`;
  return html`
    <section class="zhuan-tool" aria-labelledby="hdZhuan">
      <h3 id="hdZhuan">转 宫 法 速 查</h3>
      <div class="zhuan-row">${select('from', '起点宫')}<span>之</span>${select('to', '所看的宫')}<span>＝</span></div>
      <output class="zhuan-out">${landing(choice)}</output>
      <div class="zhuan-row"><span>按宫看全部写法</span>${select('palace', '按宫看全部写法')}</div>
      ${recorded(choice.palace as RoleIndex)}
      <p class="tip">
        十二宫序 命兄夫子财疾迁奴官田福父＝0…11。&lt;A之B&gt; 落第 (A+B)%12 格，&lt;A之B之C&gt; 逐段相加。同一格可有多种写法，所指相同；释义供对照参考，有公式不一定发生。
      </p>
    </section>`;
}

function recorded(palace: RoleIndex) {
  const fits = fitsReader(state.chart);
  // The count in the list's heading is taken after this filter, so it can be lower than the number
  // recorded.
  const terms = aliasOf(palace).filter(({ sense }) => fits(sense));
  return html`
    <div class="zhuan-list" tabindex="0" role="group" aria-label="转宫写法">
      <p class="tip">${PAL[palace]} · 文档记 ${terms.length} 种转宫写法</p>
      ${terms.length ? nothing : html`<p>本宫文档未列转宫写法。</p>`}
      ${terms.map(
        ({ rel, sense, src }) => html`
          <p><b>&lt;${rel}&gt;</b> ${sense} ${src && src !== 'p01' ? html`<small>${src}</small>` : nothing}</p>`,
      )}
    </div>`;
}
