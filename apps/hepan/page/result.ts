/** What is told of two people: the verdict first, then the paragraph to send, then the four layers. */
import { html, nothing } from 'lit-html';
import { NOT_A_VERDICT } from '../reading/brief.ts';
import type { PairBrief, PairLine, PairResult, PairSummary, PairView } from '../reading/index.ts';
import { type YearActions, yearStrip } from './years.ts';

/** One side's figure, left out while it can't be counted. */
const share = (src: string, pct: number | null) =>
  pct === null ? nothing : html`<li>${src} <i style="--pct:${pct}%"></i> ${pct}</li>`;

const summaryCard = ({ word, tone, title, pct, bzPct, zwPct, text }: PairSummary) => html`
  <section class="card summary ${tone}">
    <span class="verdict">${word}</span>
    <div>
      <h2>${title}</h2>
      <p class="pct">${pct}<small>分</small></p>
      <ul class="shares">${share('八字', bzPct)}${share('紫微', zwPct)}</ul>
    </div>
    ${tone === 'no' ? html`<p class="kind">${NOT_A_VERDICT}</p>` : nothing}
    <details>
      <summary>只数落点，不判合不合 · 看怎么数的</summary>
      <p>${text}</p>
    </details>
  </section>`;

const HEADING = /^· .+?：/;

const briefLine = (text: string) => {
  const heading = HEADING.exec(text)?.[0] ?? '';
  return html`<p><b>${heading}</b>${text.slice(heading.length)}</p>`;
};

const briefCard = ({ title, text }: PairBrief, copied: boolean, copy: () => void) => html`
  <section class="card brief">
    <h2><span aria-hidden="true">✦</span> ${title}</h2>
    <div class="text">${text.split('\n').map(briefLine)}</div>
    <button type="button" class="btn" @click=${copy}>${copied ? '已复制 ✓' : '复制这段话'}</button>
    <p class="tip">复制后可直接发给客户，已含免责说明</p>
  </section>`;

/** Two transformations may say the same; it is said once, on both grounds. */
export function saidOnce(lines: readonly PairLine[]): PairLine[] {
  const said = new Map<string, PairLine>();
  for (const line of lines) {
    const before = said.get(line.t);
    said.set(line.t, before ? { ...before, why: `${before.why}；${line.why}` } : line);
  }
  return [...said.values()];
}

const lineView = ({ t, why }: PairLine) => html`
  <div class="line">
    <span>${t}</span>
    ${why ? html`<details><summary>依据</summary><p>${why}</p></details>` : nothing}
  </div>`;

function viewColumn({ src, srcClass, lines }: PairView) {
  const all = saidOnce(lines);
  const guesses = all.filter(({ unsure }) => unsure);
  const sure = all.filter(({ unsure }) => !unsure);
  const craft = sure.filter((line) => line.craft);
  return html`
    <div class="view ${srcClass}">
      <h4>${src}</h4>
      ${all.length > 0 ? nothing : html`<p class="tip">这一层两家都没有明显可说的信号。</p>`}
      ${sure.filter((line) => !line.craft).map(lineView)}
      ${
        craft.length > 0
          ? html`<details class="more">
              <summary>盘上的细数 · ${craft.length} 条</summary>
              ${craft.map(lineView)}
            </details>`
          : nothing
      }
      ${
        guesses.length > 0
          ? html`<details class="more guesses">
              <summary>还有 ${guesses.length} 条要等时辰才作准</summary>
              <p class="tip">下面先按午时排，只作参考；问到时辰再合一次就准了。</p>
              ${guesses.map(lineView)}
            </details>`
          : nothing
      }
    </div>`;
}

export interface ResultActions extends YearActions {
  copyBrief(): void;
}

export const resultView = (
  { summary, inputNote, brief, disclaimer, degraded, sections }: PairResult,
  year: number | null,
  copied: boolean,
  actions: ResultActions,
) => html`
  ${summaryCard(summary)}
  <p class="input-note">${inputNote}</p>
  ${briefCard(brief, copied, actions.copyBrief)}
  <p class="disclaimer">${disclaimer}</p>
  ${degraded.length > 0 ? html`<div class="degraded">${degraded.map((note) => html`<p>${note}</p>`)}</div>` : nothing}
  ${sections.map(
    (section, i) => html`
      <section class="card layer" id=${section.key}>
        <h3><span>${i + 1}</span> ${section.title}</h3>
        <div class="views">${section.views.map(viewColumn)}</div>
        ${section.key === 'timing' ? yearStrip(section, year, actions) : nothing}
      </section>`,
  )}`;
