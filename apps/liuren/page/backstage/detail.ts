/** The selected palace told layer by layer. */
import { html } from 'lit-html';
import { SHENGXIAO } from '../../../ziwei/core/ganzhi.ts';
import { WANG_NOTE } from '../../casting/branches.ts';
import { layersAt } from '../../casting/layers.ts';
import type { LrChart, Palace } from '../../types.ts';
import type { PageState } from '../shared/state.ts';
import { techniqueEntries } from './detail-techniques.ts';
import { type Entries, type Entry, entriesView, gradeView, monthText } from './entry.ts';

function ownEntries(chart: LrChart, i: Palace): Entries {
  const { gong, star } = layersAt(chart, i);
  return [
    ['宫义原文', gong.jue],
    ['谋事断法', gong.yi],
    ['方位与人物', `${gong.fang}　人物：${gong.role}；相貌：${gong.xing}。`],
    ['身体与疾病', `${gong.body}。${gong.bing}`],
    ['宫数（应期）', `${gong.nums}（资料：大安赤口一四七十、留连小吉二五八、速喜空亡三六九）`],
    [`${star.n} · ${star.ji}星`, html`${star.t}　<small>五星只作辅助，吉凶成败不以五星为主。</small>`],
  ];
}

/**
 * Gives two grades that may differ: one for the palace's own element and one for the branch that
 * fell into it on this cast.
 */
function monthEntry(chart: LrChart, i: Palace): Entry {
  const { gong, wang, zhi, zhiWx } = layersAt(chart, i);
  return [
    '月令旺衰',
    html`${monthText(chart)}（${chart.season}），本宫属${gong.wx}，当令为${gradeView(wang)}——${WANG_NOTE[wang]}；宫内地支${zhi}（${zhiWx}）旺衰为${chart.zhiWang[i]}。`,
  ];
}

/**
 * A palace can hold several roles at once, joined by slashes. One without a role gives an empty
 * string.
 */
const roles = ({ ri, shen, yongIdx }: LrChart, i: Palace): string =>
  [i === ri && '日落宫（对方）', i === shen && '身宫（自身）', yongIdx.includes(i) && '用神所临']
    .filter(Boolean)
    .join(' / ');

export const detail = (chart: LrChart, { sel }: PageState) => {
  const { gong, star, god, zhi, zhiWx, qin } = layersAt(chart, sel);
  // The filter is there for the roles, which are empty for a palace that is neither day, self nor
  // use palace and would otherwise draw a blank chip.
  const chips = [
    `五星：${star.n}（${star.ji}）`,
    `六神：${god.n}`,
    `地支：${zhi}（${zhiWx}·${SHENGXIAO[chart.zhis[sel]]}）`,
    `六亲：${qin}`,
    roles(chart, sel),
  ].filter(Boolean);
  // The month entry is built here but handed to techniqueEntries, because its place is in the
  // middle of that list. `satisfies Entry` keeps the last pair a tuple; without it the pair would
  // widen to an array of strings and no longer fit Entries.
  const entries = [
    ...ownEntries(chart, sel),
    ...techniqueEntries(chart, sel, monthEntry(chart, sel)),
    ['择吉宜忌', gong.ze] satisfies Entry,
  ];
  // Everything below follows state.sel, so choosing another palace retells the whole section on
  // the next draw.
  return html`
    <section id="detail" class="backstage">
      <h3>${gong.n}</h3>
      <p class="note">
        ${gong.wx} · ${gong.dir}方 · ${gong.gua} · ${gong.role}　|　${gong.luck}宫　${gong.brief}
      </p>
      <div class="chips">${chips.map((chip) => html`<span class="chip">${chip}</span>`)}</div>
      ${entriesView(entries)}
    </section>
  `;
};
