/*
 * Condenses the yearly rows of a life into a digest and draws it. buildDigest fetches the rows,
 * digestOf ranks the years and finds each topic's extremes, and digestView turns the result into
 * two sections. The digest is plain data and goes back to the caller, so it can be used apart from
 * the drawing.
 */
import { html, nothing } from 'lit-html';
import type { Chart } from '../../../core/types.ts';
import type { FormulaResult } from '../../../formula/index.ts';
import { TOPIC_ORDER } from '../topics.ts';
import type { DigestYear, Tone } from '../types.ts';
import { type YearRange, yearRows } from '../year-rows.ts';
import { drawInto, section } from './draw.ts';
import { byWeight, totalOf } from './key-years.ts';
import { TONE_CLASS } from './year-table.ts';

/** A life at a glance: its weightiest years, and each topic's worst and best. */

export interface TopicYear {
  k: string;
  year: number;
  age: number;
  ganzhi: string;
  t: string;
  score: number;
  tone: Tone;
}

/**
 * Topics without a year of the tone sought have no key, so a lookup can give undefined.
 */
type ByTopic = Record<string, TopicYear>;

export interface LifeDigest {
  /** The worst year of each topic, and the best. */
  best: ByTopic;
  bestGood: ByTopic;
  /**
   * Keeps the order and extent that byWeight gives; the view cuts it to MOST_YEARS.
   */
  scored: { r: DigestYear; total: number }[];
}

/** The heaviest year of a tone; of equals the earliest. Topics told together count for each of them. */
function heaviest(years: readonly DigestYear[], tone: Tone): ByTopic {
  const found: ByTopic = {};
  for (const { year, age, ganzhi, rows } of years) {
    for (const { k: topics, t, w: score, tone: own } of rows) {
      if (own !== tone) continue;
      // merge joins topic names with this same full-width stroke, so both must change together. A
      // row 感情／朋友 of weight 6 competes with 6 under either name.
      for (const k of topics.split('／')) {
        // The strict comparison keeps the first of equal scores, which is the earliest as long as
        // the years come in rising order. A missing topic counts as 0, so a row of weight 0 is
        // never entered.
        if (score > (found[k]?.score ?? 0)) found[k] = { k, year, age, ganzhi, t, score, tone };
      }
    }
  }
  return found;
}

const MOST_YEARS = 8;

export function digestOf(years: readonly DigestYear[]): LifeDigest {
  return {
    best: heaviest(years, 'bad'),
    bestGood: heaviest(years, 'good'),
    scored: byWeight(years).map((r) => ({ r, total: totalOf(r) })),
  };
}

const yearCard = ({ year, ganzhi, age, worst, rows }: DigestYear) => html`
  <div class="pv-card ${TONE_CLASS[worst]}">
    <div class="pv-cy"><b>${year}</b> ${ganzhi} · ${age}岁</div>
    <div class="pv-ct">${rows.map(({ k, t }) => html`<div><b>${k}</b>${t}</div>`)}</div>
  </div>`;

/**
 * A topic with neither year is left out. With a best year alone, the worst column shows a dash and
 * says that nothing struck it hard.
 */
function topicView(topic: string, worst: TopicYear | undefined, best: TopicYear | undefined) {
  if (!worst && !best) return nothing;
  return html`
    <div class="pv-lrow">
      <b>${topic}</b>
      ${
        worst
          ? html`
            <span class="pv-ly pv-need">${worst.year}（${worst.age}岁）</span>
            <span class="pv-lt pv-need-t">${worst.t}</span>`
          : html`<span class="pv-ly">—</span><span class="pv-lt">没被重冲过</span>`
      }
      ${best ? html`<span class="pv-lk">最顺</span><span class="pv-ly">${best.year}（${best.age}岁）</span>` : nothing}
    </div>`;
}

/**
 * The digest's best holds the bad years and goes in as topicView's worst; bestGood goes in as its
 * best. Swapping them would turn warnings into praise. Topics outside TOPIC_ORDER stay in the
 * digest but aren't drawn.
 */
export const digestView = ({ best, bestGood, scored }: LifeDigest) => html`
  ${section(
    '一生最要紧的几年',
    html`<div class="pv-grid">${scored.slice(0, MOST_YEARS).map(({ r }) => yearCard(r))}</div>`,
  )}
  ${section(
    '每一块最要小心的一年 ／ 最顺的一年',
    html`<div class="pv-list">${TOPIC_ORDER.map((topic) => topicView(topic, best[topic], bestGood[topic]))}</div>`,
  )}`;

export function buildDigest(
  host: HTMLElement | null | undefined,
  chart: Chart,
  R: FormulaResult,
  options?: YearRange,
): LifeDigest | null {
  // The host is checked first, since yearRows would otherwise work through the years for nothing;
  // digestOf serves callers that want the data without a page.
  if (!host) return null;
  const digest = digestOf(yearRows(chart, R, options));
  drawInto(host, () => digestView(digest));
  return digest;
}
