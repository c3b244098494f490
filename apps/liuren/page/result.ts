/** What a cast shows. The parts marked `backstage` are drawn with it and kept out of view by one rule of the styles. */
import { html, nothing } from 'lit-html';
import { helpLine } from '../../shared/help/card.ts';
import { oneLine } from '../questions/ask.ts';
import type { LrChart } from '../types.ts';
import { askCard } from './backstage/ask-card.ts';
import { copy, go } from './shared/actions.ts';
import './backstage/backstage.css';
import { detail } from './backstage/detail.ts';
import { tabBox } from './backstage/tab-box.ts';
import { verdictCard } from './backstage/verdict-card.ts';
import { board } from './board.ts';
import { inShort } from './shared/cut.ts';
import type { PageState } from './shared/state.ts';
import { summary } from './summary.ts';

/**
 * The time label belongs to the configuration of the cast, so it does not move on with later
 * draws. Summary, board and detail get the same chart, and a click on the board reaches the detail
 * through the state they share.
 */
const boardCard = (chart: LrChart, state: PageState) => html`
  <section id="boardCard" class="card" aria-labelledby="hdBoard">
    <header><h2 id="hdBoard">六宫盘</h2><span id="resTime" class="note">${chart.cfg.timeLabel}</span></header>
    ${summary(chart)} ${board(chart, state)}
    <p class="hint backstage">点任一宫，下面逐层细看。</p>
    ${detail(chart, state)}
  </section>
`;

const oneCard = (chart: LrChart) => {
  // The card shows the question shortened by `inShort`, while the copy button takes it in full,
  // together with the answer.
  const { ask, question, answer } = oneLine(chart);
  return html`
    <section id="oneCard" class="card answer" aria-labelledby="hdOne">
      <header><h2 id="hdOne">断</h2><span id="oneTag" class="note">${ask.s} · 一句话结果</span></header>
      <div id="one" aria-live="polite">
        <p class="asked"><span class="chip">问</span> ${inShort(question)}</p>
        <p class="verdict"><span>断：</span><b>${answer}</b></p>
      </div>
      <button type="button" class="btn" @click=${() => copy(`问：${question}\n断：${answer}`, '已复制')}>
        复制这一断
      </button>
    </section>
  `;
};

/**
 * `shown` and `dirty` only hide or reveal, while `chart` decides whether there is anything to
 * draw. After a reset the old chart is still in the state, but `shown` is false and the whole
 * section is out of view. The outer element stays in the page in either case, since `go` scrolls
 * to it by its id. A changed input does not remove the cast; it only brings up the bar above it.
 */
export const resultSection = (state: PageState, mayNeedHelp: boolean) => {
  // In the list below, `nothing` holds the first place when there is no help line. lit-html
  // matches list items by position, so without it every card would move by one when the line comes
  // or goes and be built afresh.
  const { chart, shown, dirty } = state;
  return html`
    <div id="result" ?hidden=${!shown}>
      <div id="dirtyBar" class="dirty" ?hidden=${!dirty}>
        <span>起课条件已改动，下面显示的仍是<b>上一次起课</b>的盘。</span>
        <button type="button" id="dirtyGo" class="btn" @click=${() => go()}>重新起课</button>
      </div>
      ${
        chart
          ? [
              mayNeedHelp ? helpLine() : nothing,
              boardCard(chart, state),
              oneCard(chart),
              askCard(chart, state),
              verdictCard(chart, state),
              tabBox(chart, state),
            ]
          : nothing
      }
    </div>
  `;
};
