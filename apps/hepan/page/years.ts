/** The marriage years as a row, and the signals of one of them. */
import { html, nothing } from 'lit-html';
import type { PairYear, TimingSection } from '../reading/index.ts';

/**
 * Wording per level: the legend above the row, the label on a chip and the note in the detail. A
 * new level in PairYear won't compile until it has its words here, and the order of the keys is
 * the order of the legend.
 */
const LEVEL = {
  high: {
    legend: '重点',
    label: '两边都点到',
    note: '流年四化在两人的夫妻宫都点着了，这一年这条线被拉起一次。',
  },
  mid: {
    legend: '留意',
    label: '一边点到',
    note: '其中一方被四化点到，或八字那边亮灯——可以留意，不用急着定。',
  },
  watch: {
    legend: '参考',
    label: '只算旁证',
    note: '只有红鸾天喜一类走过去，四化没点着，作参考就好。',
  },
} satisfies Record<PairYear['level'], { legend: string; label: string; note: string }>;

/**
 * Sorts a copy, because sort works in place and would reorder the years inside the result.
 */
const inTime = ({ years }: TimingSection): PairYear[] => [...years].sort((a, b) => a.year - b.year);

/** The best year that moves both; without one, the first of all. */
export const firstShown = (timing: TimingSection): number | null =>
  (timing.high[0] ?? inTime(timing)[0])?.year ?? null;

/**
 * The live region lets a screen reader announce the new text when another year is chosen.
 */
const yearDetail = ({ year, level, why }: PairYear) => html`
  <div class="year-detail ${level}" aria-live="polite">
    <p><strong>${year}</strong> <span class="badge">${LEVEL[level].label}</span></p>
    <p>${LEVEL[level].note}</p>
    <ul>${why.map((text) => html`<li>${text}</li>`)}</ul>
  </div>`;

/**
 * The row keeps no state of its own; the chosen year comes in from outside and choices go out
 * through these.
 */
export interface YearActions {
  selectYear(year: number): void;
  /** Moves the row towards earlier (−1) or later (1) years. */
  slideYears(direction: -1 | 1): void;
}

/**
 * The pressed chip is more than a look: main.ts finds the chosen year by aria-pressed when it
 * centres the row, and scrolls the element with the class track.
 */
export function yearStrip(
  timing: TimingSection,
  chosen: number | null,
  { selectYear, slideYears }: YearActions,
) {
  const years = inTime(timing);
  if (years.length === 0) return html`<p class="tip">这一年往后没看到明显的婚动信号。</p>`;
  // A chosen year that is null or not in the row matches nothing; then no chip is pressed and the
  // detail is left out.
  const active = years.find(({ year }) => year === chosen);
  const chip = ({ year, level }: PairYear) => html`
    <button type="button" class="chip ${level}" data-year=${year} title=${LEVEL[level].label}
      aria-pressed=${year === chosen} @click=${() => selectYear(year)}>
      <b>${year}</b>
      <span>${LEVEL[level].label}</span>
    </button>`;
  return html`
    <div class="years">
      <header>
        <h4>婚动年份 · 点年份看当年信号</h4>
        <p class="legend">${Object.entries(LEVEL).map(([level, { legend }]) => html`<span class=${level}>${legend}</span>`)}</p>
      </header>
      <div class="strip">
        <button type="button" aria-label="更早的年份" @click=${() => slideYears(-1)}>‹</button>
        <div class="track">${years.map(chip)}</div>
        <button type="button" aria-label="更晚的年份" @click=${() => slideYears(1)}>›</button>
      </div>
      ${active ? yearDetail(active) : nothing}
    </div>`;
}
