import { html, nothing } from 'lit-html';
import type { View } from '../../shared/view.ts';
import { type TwinColumn, twinCharts } from './twin.ts';
import './twin.css';

const column = ({ tag, rows }: TwinColumn) => html`
  <div>
    <b class="chip">${tag}</b>
    <dl>${rows.map(({ label, text }) => html`<dt>${label}</dt><dd>${text}</dd>`)}</dl>
  </div>`;

/** Stands above the chart check while the setting says that the person is the second of twins. */
export function twinCompareBlock({ chart, ctx }: View) {
  const twins = twinCharts(chart, ctx.year);
  if (!twins) return nothing;
  return html`
    <section class="tw-box">
      <h3>双胞胎对照 <small>教材口径：第二个出生的按下一个时辰排</small></h3>
      <div class="tw-grid">${twins.columns.map(column)}</div>
      <p class="tip">
        这张盘按出生时辰排，是<b>第一胎</b>；第二个出生的是<b>第二胎</b>，按下一个时辰（${twins.nextLabel}）算。想看第二胎的完整盘，把下面「出生」那一行的「时」点一下 ›，整张盘就换过去；点 ‹ 回来还是第一胎。
      </p>
    </section>`;
}
