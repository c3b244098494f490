/** The last casts with their marks, and what the marks have taught so far. */
import { html } from 'lit-html';
import { deviceStore } from '../../shared/device-store.ts';
import { type LrLearn, loadLearn } from '../history/analysis.ts';
import { biasLines, histStat } from '../history/bias.ts';
import { type HistGroup, histGroups, type LrHistEntry, loadHist, type Mark } from '../history/entries.ts';
import { markHist, review, setHistOpen } from './shared/actions.ts';
import { cut } from './shared/cut.ts';
import './history-panel.css';
import { lineView } from './shared/line.ts';
import type { PageState } from './shared/state.ts';

/**
 * One button serves for setting and withdrawing a mark: `markHist` works out the next state from
 * the entry, and `y` comes back null when the mark is taken off. The sign alone says little when
 * read aloud, so the title doubles as the label.
 */
const markButton = (entry: LrHistEntry, mark: Mark, sign: string, title: string) => html`
  <button
    type="button"
    class="mark ${mark} ${entry.y === mark ? 'on' : ''}"
    title=${title}
    aria-label=${title}
    aria-pressed=${entry.y === mark}
    @click=${() => markHist(entry.id, mark)}
  >
    ${sign}
  </button>
`;

/**
 * The slice drops the first five characters of the time and keeps the next eleven; the whole time
 * stays in the title.
 */
const chip = (entry: LrHistEntry, cat: string) => {
  // Trimmed so that a question of blanks counts as none: the title then falls back to the
  // category, and the bold part is left out.
  const question = entry.cfg.question.trim();
  return html`
    <li class="past ${entry.y ?? ''}">
      <button type="button" class="look" title="${entry.t} · ${question || cat}" @click=${() => review(entry)}>
        ${entry.t.slice(5, 16)} ${question && html`<b>${cut(question, 8)}</b>`}
      </button>
      ${markButton(entry, 'ok', '✓', '断对了 · 记为应验')}
      ${markButton(entry, 'no', '✗', '断错了 · 记为未验并分析')}
    </li>
  `;
};

const groupView = ({ cat, items }: HistGroup) => {
  // Both `ok` and `no` count as marked. Three entries with `ok`, null and `no` give 「3 条 · 验 2」,
  // so this is not the number of hits.
  const marks = items.filter(({ y }) => y).length;
  return html`
    <h3>${cat} <small>${items.length} 条${marks > 0 ? ` · 验 ${marks}` : ''}</small></h3>
    <ul>
      ${items.map((entry) => chip(entry, cat))}
    </ul>
  `;
};

/**
 * Each part joined by `&&` brings its own separator, so an empty field leaves no stray dot or
 * label behind.
 */
const analysis = ({ cat, gong, god, q, why, fix }: LrLearn) => html`
  <div class="analysis">
    <p>
      <b>最近一条未验分析</b> · ${cat || '未选分类'}${gong && ` · 用神落${gong}`}${god && `临${god}`}${q && `　问：${cut(q, 16)}`}
    </p>
    ${why.map((reason) => html`<p>· ${reason}</p>`)}
    <p><b>下次怎么断更准：</b>${fix.join(' ')}</p>
  </div>
`;

const biasBox = (list: readonly LrHistEntry[]) => {
  // Takes the first record as the newest, which holds only as long as the stored list has the
  // newest in front. With an empty list `latest` is undefined and the analysis is not drawn.
  const [latest] = loadLearn(deviceStore);
  return html`
    <div id="hStat" class="bias">
      <h3>偏差分析 · 每标一次错自动累加</h3>
      <ul>
        ${biasLines(histStat(list)).map((line) => html`<li>${lineView(line)}</li>`)}
      </ul>
      ${latest && analysis(latest)}
    </div>
  `;
};

/**
 * Five entries in two groups with three marked read 「5 条 · 2 类 · 已标 3」. The part on marks is
 * dropped at zero, and an empty list skips the groups too.
 */
function countText(list: readonly LrHistEntry[], groups: number): string {
  if (list.length === 0) return '0 条';
  const marks = list.filter(({ y }) => y).length;
  return `${list.length} 条 · ${groups} 类${marks > 0 ? ` · 已标 ${marks}` : ''}`;
}

/**
 * The list is read from the device's storage at each draw and not kept in the state. Saving or
 * marking therefore needs only a `refresh` to show. The body is built even while closed, so
 * opening it just lifts `hidden`.
 */
export const historyPanel = ({ histOpen }: PageState) => {
  // The count, the groups and the bias all use this one reading, so they agree within a draw.
  const list = loadHist(deviceStore);
  const groups = histGroups(list);
  return html`
    <div id="hist" class="hist ${histOpen ? 'open' : ''}">
      <button type="button" id="histToggle" aria-expanded=${histOpen} @click=${() => setHistOpen(!histOpen)}>
        最近起课记录
        <span><span id="histCount">${countText(list, groups.length)}</span>${histOpen ? ' · 点击收起' : ''}</span>
      </button>
      <div class="hist-body" ?hidden=${!histOpen}>
        <div id="histList">
          ${
            list.length > 0
              ? groups.map(groupView)
              : html`<p class="hint">
                还没有起课记录——每次点「起课排盘」会自动存一条。记录只保存在本机当前浏览器（换设备、换入口不互通），各类合计最多留
                20 条，不上传。
              </p>`
          }
        </div>
        ${biasBox(list)}
        <p class="hint">按所占之事分组；点任一条可回看当时的盘。记录只保存在本机浏览器，各类合计最多留 20 条，不上传。</p>
      </div>
    </div>
  `;
};
