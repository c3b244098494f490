/** The cast read through the asker's own palace, with the category's judgements. */
import { html } from 'lit-html';
import { useGods } from '../../casting/categories.ts';
import { layersAt } from '../../casting/layers.ts';
import { GONGS } from '../../casting/palaces.ts';
import { PALACES } from '../../casting/six.ts';
import { ZHU_QIN } from '../../techniques/tables.ts';
import type { LrChart } from '../../types.ts';
import { type Entries, entriesView } from './entry.ts';
import { table } from './table.ts';

function summary(chart: LrChart) {
  const { gong, god, star } = layersAt(chart, chart.shen);
  // Only the first use palace is named in the summary; the table of judgements marks each one.
  const [use] = chart.yongIdx;
  // The test is against undefined because 大安 is index 0 and must not turn into a dash.
  return html`
    <div class="bias">
      <h3>本 课 纲 领</h3>
      <p>课落 <b>${gong.n}</b>（${gong.luck}宫，${gong.wx}·${gong.dir}），身宫临 <b>${god.n}</b>、<b>${star.n}</b>，自身六亲主事为 <b>${chart.selfQin}</b>；用神 <b>${useGods(chart.catLabel)}</b> 落 <b>${use === undefined ? '—' : GONGS[use].n}</b>。</p>
      <p>${gong.jue}　${gong.yi}</p>
    </div>
  `;
}

/**
 * Lists the category's judgement for all six palaces, not just the one that applies, so that the
 * others can be compared.
 */
const judgements = ({ cat, yongIdx }: LrChart) =>
  table(
    ['用神落宫', '断语'],
    PALACES.map((i) => {
      // Several rows can be marked when the use god falls in more than one palace. The row's id
      // carries the palace index.
      const on = yongIdx.includes(i);
      const mark = on ? html`　<span class="void">〔本课〕</span>` : '';
      return { id: `duan${i}`, on, cells: [`${on ? '▶ ' : ''}${GONGS[i].n}`, html`${cat.duan[i]}${mark}`] };
    }),
  );

function layers(chart: LrChart): Entries {
  const { gong, god, star } = layersAt(chart, chart.shen);
  const day = GONGS[chart.ri];
  // Stays false when the cast has no use palace, and that entry is then skipped.
  const use = chart.yongIdx[0] !== undefined && layersAt(chart, chart.yongIdx[0]);
  // The four plates are read at the self palace; the use palace and the day palace follow as the
  // other side of the matter.
  return [
    [`地盘 · 身宫${gong.n}`, gong.yi],
    [`神盘 · 身宫${god.n}`, god.xiang],
    [`天盘 · 身宫${star.n}（${star.ji}）`, star.t],
    [`人盘 · 自身六亲「${chart.selfQin}」主事`, ZHU_QIN[chart.selfQin]],
    use && [
      `用神宫 · ${use.gong.n} / ${use.god.n} / ${use.star.n}`,
      `${use.gong.brief}；${use.god.n}：${use.god.xiang}`,
    ],
    [`日宫 · ${day.n}（对方 / 相对之事）`, day.yi],
  ];
}

function whereAndWhen({ shen, yongIdx }: LrChart): Entries {
  const gong = GONGS[shen];
  const [use] = yongIdx;
  // Without a use palace the sentence is an empty string, so the line still reads well with the
  // self palace's numbers alone.
  const useNums = use === undefined ? '' : `用神宫${GONGS[use].nums}。`;
  return [
    ['谋事方位', gong.fang],
    ['宫数（资料原文）', `身宫${gong.nums}；${useNums}　以六宫数断应期，须综合分析。`],
    ['择吉宜忌', gong.ze],
    ['身体 / 疾病', `${gong.body}；${gong.bing}`],
  ];
}

/**
 * Moves from the summary to the rule for choosing the use god, the judgements, the four plates and
 * last the place and timing, so each part can lean on terms shown before it.
 */
export const readPane = (chart: LrChart) => html`
  ${summary(chart)}
  <p class="note"><b>起法：</b>${chart.startNote}　<small>（六宫顺序：大安 → 留连 → 速喜 → 赤口 → 小吉 → 空亡）</small></p>
  <h3>用神取法 · ${chart.catLabel}</h3>
  <p class="note">${chart.cat.rule}</p>
  ${judgements(chart)}
  <h3>四盘合参</h3>
  ${entriesView(layers(chart))}
  <h3>方位 · 数字 · 应期</h3>
  ${entriesView(whereAndWhen(chart))}
  <p class="note">资料强调：<b>不能单看六宫或单看六神</b>，须以用神临何宫、何六神，宫与神组合断吉凶祸福；五星只作辅助，吉凶成败不以五星为主。断应期最难，宜结合转宫、宫数、值月六合三合综合判断。</p>
`;
