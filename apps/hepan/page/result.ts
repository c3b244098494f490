/** What is told of two people: the verdict first, then the paragraph to send, then the four layers. */
import { html, nothing } from 'lit-html';
import type { PairBrief, PairLine, PairResult, PairSummary, PairView } from '../reading/index.ts';
import { type YearActions, yearStrip } from './years.ts';

/**
 * The tone serves as a class name, so the look of the card follows the verdict.
 */
const summaryCard = ({ word, tone, title, pct, text }: PairSummary) => html`
  <section class="card summary ${tone}">
    <span class="verdict">${word}</span>
    <div>
      <h2>${title}</h2>
      <p class="pct">${pct}<small>分</small></p>
    </div>
    <p class="text">${text}</p>
  </section>`;

/**
 * The card copies nothing itself: it calls the given function, and the copied flag coming back
 * through the state changes the label of the button.
 */
const briefCard = ({ title, text }: PairBrief, copied: boolean, copy: () => void) => html`
  <section class="card brief">
    <h2><span aria-hidden="true">✦</span> ${title}</h2>
    <p class="text">${text}</p>
    <button type="button" class="btn" @click=${copy}>${copied ? '已复制 ✓' : '复制这段话'}</button>
    <p class="tip">复制后可直接发给客户，已含免责说明</p>
  </section>`;

/**
 * The grounds stay folded until opened; a line with an empty why gets no fold at all.
 */
const lineView = ({ t, why }: PairLine) => html`
  <div class="line">
    <span>${t}</span>
    ${why ? html`<details><summary>依据</summary><p>${why}</p></details>` : nothing}
  </div>`;

/**
 * A view without lines says so in a sentence, so its column isn't left blank.
 */
const viewColumn = ({ src, srcClass, lines }: PairView) => html`
  <div class="view ${srcClass}">
    <h4>${src}</h4>
    ${lines.length > 0 ? lines.map(lineView) : html`<p class="tip">这一层两家都没有明显可说的信号。</p>`}
  </div>`;

/**
 * The result passes these on: copying to the brief card, the year actions to the row of years.
 */
export interface ResultActions extends YearActions {
  copyBrief(): void;
}

/**
 * Sections are numbered by their place in the array, and each key becomes an element id, so keys
 * must be unique on the page. Only the timing section gets the row of years, and comparing its key
 * also narrows the type to the one that has years.
 */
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
