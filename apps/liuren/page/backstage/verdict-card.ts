/** What the answering palace means for the matter, and what any other palace would mean. */
import { html, nothing } from 'lit-html';
import { verdictPalace } from '../../casting/cast.ts';
import { catName, OTHER, useGods } from '../../casting/categories.ts';
import { GONGS } from '../../casting/palaces.ts';
import { PALACES } from '../../casting/six.ts';
import { SIT } from '../../questions/situations.ts';
import { VERDICT } from '../../questions/verdicts.ts';
import type { LrChart, Palace } from '../../types.ts';
import { copy, goToTab, suppose } from '../shared/actions.ts';
import { inShort } from '../shared/cut.ts';
import { pick } from '../shared/pick.ts';
import type { PageState } from '../shared/state.ts';
import { badge, button } from './card-parts.ts';
import { entriesView } from './entry.ts';
import { verdictGrounds } from './verdict-grounds.ts';
import { verdictText } from './verdict-text.ts';

/**
 * Choosing the palace that is already the chart's own still counts as a supposition, because
 * `suppose` stores its index and not null. Only 回到本课, which passes null, ends the preview, so that
 * button appears just while one is on.
 */
const situations = (shown: Palace, preview: boolean) => html`
  <div id="sitnav">
    <p class="label">按情况跳转</p>
    <div class="picks modes">
      ${PALACES.map((i) => pick(`${GONGS[i].n} · ${SIT[i].n}`, i === shown, () => suppose(i)))}
      ${preview ? pick('回到本课', false, () => suppose(null)) : nothing}
    </div>
  </div>
`;

/**
 * One card serves both the real verdict and a supposed one. The choice of palace is made once, at
 * the top, and the texts, the grounds, the jump to a judgement and the clipboard text all take the
 * same `i`.
 */
export const verdictCard = (chart: LrChart, { previewSit }: PageState) => {
  const { cfg, catLabel, catPicked, cat } = chart;
  // Null alone means no supposition. Palaces serve as array indexes, so a plain truth test would
  // take palace 0 for none.
  const preview = previewSit !== null;
  // With `previewSit` at 3 and the chart answering at 1, `i` is 3 and the card is worded as 假设情况;
  // with null it is 1 and worded as 本课情况. `??` lets an index of 0 through where `||` would drop
  // it.
  const i = previewSit ?? verdictPalace(chart);
  const gong = GONGS[i];
  // `SIT`, `GONGS`, `cat.duan` and each list in `VERDICT` are read with the same palace index, so
  // their orders must agree.
  const sit = SIT[i];
  return html`
    <section id="verdictCard" class="card backstage">
      <header>
        <h2>所问即断</h2>
        <span id="verdictTag" class="note">${preview ? '情况对照 · 非本课盘面' : '按所占之事与盘面情况自动跳转'}</span>
      </header>
      <div id="verdict">
        <div class="chips">
          <span class="chip">所占 <b>${catLabel}</b></span>
          ${cfg.question ? html`<span class="chip">所问 ${inShort(cfg.question)}</span>` : nothing}
          ${badge(`${preview ? '假设情况' : '本课情况'} · ${sit.n}`, sit.color)}
          <span class="chip">${sit.tone} / ${sit.pace}</span>
        </div>
        ${
          catPicked
            ? nothing
            : html`<p class="warn">未选「所占之事」——以下按<b>${OTHER}</b>总断（用神取自身）。选一个具体分类后重排，结论会换用该事的用神与断语。</p>`
        }
        ${
          preview
            ? html`<p class="note">此为<b>情况对照</b>：假设「${catLabel}」的用神落 ${gong.n}，并非本课实际盘面。点下方「回到本课」复原。</p>`
            : nothing
        }
        <p class="verdict">
          ${preview ? '若' : '本课'}用神 <b>${useGods(catLabel)}</b> 落 <b>${gong.n}</b>（${gong.luck}宫），属「<b>${sit.n}</b>」：<br />
          <strong>${VERDICT[catName(catLabel)][i]}</strong>
        </p>
        <p class="note"><b>资料断语：</b>${cat.duan[i]}　<b>行动取向：</b>${sit.act}。</p>
        ${entriesView(verdictGrounds(chart, i))}
        <div class="row">
          ${button('看本课完整解读', () => goToTab('read'))}
          ${button(`定位到「${gong.n}」断语`, () => goToTab('read', i))}
          ${button('转宫断应期', () => goToTab('yingqi'))}
          ${button('六神 × 地支取象', () => goToTab('combo'))}
          ${button('复制本课结论', () => copy(verdictText(chart, i), '结论已复制'))}
        </div>
      </div>
      ${situations(i, preview)}
    </section>
  `;
};
