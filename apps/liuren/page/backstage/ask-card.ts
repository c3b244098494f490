/** The answer with its grounds: palace, techniques, time, and the score of a match. */
import { html, nothing } from 'lit-html';
import { deviceStore } from '../../../shared/device-store.ts';
import { verdictPalace } from '../../casting/cast.ts';
import { MATCH, OTHER, useGods } from '../../casting/categories.ts';
import { calibLine, histStat } from '../../history/bias.ts';
import { loadHist } from '../../history/entries.ts';
import { type Score, scorePred } from '../../match/score.ts';
import { teamsOf, withTeams } from '../../match/sides.ts';
import { oneLine } from '../../questions/ask.ts';
import { ASKS } from '../../questions/asks/index.ts';
import { SIT } from '../../questions/situations.ts';
import { isTimeQ, yqText } from '../../timing/when.ts';
import type { LrChart } from '../../types.ts';
import { copy, goToTab, pickAsk } from '../shared/actions.ts';
import { inShort } from '../shared/cut.ts';
import { currentAsk } from '../shared/inputs.ts';
import { lineView } from '../shared/line.ts';
import { pick } from '../shared/pick.ts';
import type { PageState } from '../shared/state.ts';
import { askGrounds } from './ask-grounds.ts';
import { askText } from './ask-text.ts';
import { badge, button } from './card-parts.ts';
import { entriesView } from './entry.ts';

/**
 * Reads the stored history anew at each draw, so a mark set since the last one counts. That read
 * can also write, as loadHist stores ids for entries that lack them. Without a line for this
 * category the box is left out.
 */
function calibration({ cfg }: LrChart) {
  const line = calibLine(histStat(loadHist(deviceStore)), cfg.cat);
  return line
    ? html`
      <div class="bias">
        <h3>历史校准 · 依你标过的对错</h3>
        <p>${lineView(line)}</p>
        <p class="hint">只按你本机记录统计，不改资料断语，仅提示降档或留余地。</p>
      </div>`
    : nothing;
}

function scoreBox(chart: LrChart) {
  // Names are taken from the question as typed; null, when no pair is found, leaves 我方 and 对方 in
  // place throughout the box.
  const teams = teamsOf(chart.cfg.question);
  const { fmtName, unit, main, winner, why, note, detail, alt, altNote } = scorePred(chart);
  const [mine, theirs] = teams ? [teams.a, teams.b] : ['我方', '对方'];
  // Takes the asker's number first, as the scores come, so `mine` must stand on the left wherever
  // this is used.
  const numbers = ([m, o]: Score) => `${m} : ${o}`;
  // An empty unit makes its `&&` give empty text, so no bracket appears. The winner goes through
  // withTeams because its wording can hold more than the side, as in 「未定（主推我方险胜）」.
  return html`
    <div class="bias">
      <h3>比分预测 · ${fmtName}${unit && `（按${unit}计）`}</h3>
      <p class="score">
        ${mine} <strong>${numbers(main)}</strong> ${theirs}　<span class="chip">胜方 ${withTeams(winner, teams)}</span>
      </p>
      ${teams ? html`<p>对阵：${mine}（我方·身宫） 对 ${theirs}（对方·日宫）。</p>` : nothing}
      <p>赛制判定：${why}。${note}${detail}</p>
      ${alt ? html`<p>备选比分：${mine} ${numbers(alt)} ${theirs}——${altNote}。</p>` : nothing}
      <p class="hint">
        宫数法见资料应期篇（大安赤口一四七、留连小吉二五八、速喜空亡三六九；旺相取大数、休取中数、囚死取小数）；各赛制比分换算为工具延展推演，资料无明文比分，仅供参考。
      </p>
    </div>
  `;
}

/**
 * One palace and one ask feed the whole card: the badge, the time line, the grounds and the jump
 * to the palace's reading all use the same `i`, so they cannot speak of different palaces. The box
 * on the match appears only for that category, the time line only when the question asks about
 * time, and the warning only when no category was picked.
 */
export const askCard = (chart: LrChart, state: PageState) => {
  const { ask, question, answer } = oneLine(chart);
  const i = verdictPalace(chart);
  const { tone, n, color } = SIT[i];
  // Serves the time line as drawn. The copy button takes a new Date when pressed, so text copied
  // long after the draw is reckoned from the press.
  const now = new Date();
  // Only decides which of the ways of asking is shown as chosen; the answer itself comes from the
  // chart.
  const current = currentAsk(state);
  return html`
    <section id="askCard" class="card backstage">
      <header><h2>直断</h2><span id="askTag" class="note">依资料用神法 · 一句话断到底（${ask.s}）</span></header>
      <div id="ask">
        <div class="chips">
          <span class="chip">问 <b>${inShort(question)}</b></span>
          ${badge(`${tone} · ${n}`, color)}
          <span class="chip">${chart.catLabel} · 用神<b>${useGods(ask.cat)}</b></span>
        </div>
        ${
          chart.catPicked
            ? nothing
            : html`<p class="warn">未选「所占之事」——本卡按<b>${OTHER}</b>总断（用神取自身），并未按具体占事取用神。回到上方「① 所问」选一个分类、或写一句具体所问，再点「起课排盘」，断语会针对该事重排。</p>`
        }
        <p class="verdict">断：<strong>${answer}</strong></p>
        ${calibration(chart)} ${chart.catLabel === MATCH ? scoreBox(chart) : nothing}
        ${isTimeQ(question) ? html`<p class="when"><b>应期</b> ${yqText(chart, i, ask.when, now)}</p>` : nothing}
        ${entriesView(askGrounds(chart, ask, i))}
        <div class="row">
          ${button('复制这一断', () => copy(askText(chart, new Date()), '直断已复制'))}
          ${button('看完整解读', () => goToTab('read'))} ${button('转宫验期', () => goToTab('yingqi'))}
          ${button('用神宫断语', () => goToTab('read', i))}
        </div>
        <p class="label">换问法</p>
        <div class="picks asks">${ASKS.map(({ id, s }) => pick(s, id === current, () => pickAsk(id, true)))}</div>
      </div>
    </section>
  `;
};
