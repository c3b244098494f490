/** The years that move the marriage, those of one kind together, and the years that the body feels. */

import { html, nothing, type TemplateResult } from 'lit-html';
import { deviceStore, isRecord, readJson } from '../../../../shared/device-store.ts';
import type { Chart } from '../../../core/types.ts';
import type { FormulaResult } from '../../../formula/index.ts';
import { type DesireRecord, type DesireYear, desireYears } from '../love/body.ts';
import { type LoveEntry, loveTimeline } from '../love/timeline.ts';
import type { YearRange } from '../year-rows.ts';
import { drawInto, empty, section } from './draw.ts';

/**
 * One row of the panel: the entries that share a state and a sentence, kept in the order in which
 * the timeline gave them.
 */
export interface LoveGroup {
  state: LoveEntry['state'];
  txt: string;
  tone: LoveEntry['tone'];
  years: LoveEntry[];
}

/** In the order in which the kinds are shown; entries without a state follow, since their sentence says it all. */
const LABEL: Readonly<Record<NonNullable<LoveEntry['state']>, string>> = {
  good: '关系往前走',
  mixed: '又近又吵',
  ji: '要过一道坎',
  push: '自己把对方推开',
  hit: '对方冲过来',
  cold: '冷／别扭',
};
/**
 * Object keys come back in the order they were written, so the place of an entry in LABEL is its
 * rank on the page; moving a label moves its group.
 */
const ORDER = Object.keys(LABEL);

/**
 * Collects entries in a Map, which keeps first appearances in order, and then sorts by kind. The
 * sort is stable, so groups of one kind stay in the order of their first entry.
 */
function groupsOf(entries: readonly LoveEntry[]): LoveGroup[] {
  const groups = new Map<string, LoveGroup>();
  for (const entry of entries) {
    const { state, txt, tone } = entry;
    // A missing state turns into plain text here, so entries without one still gather by their
    // sentence.
    const key = `${state}|${txt}`;
    // The tone comes from the first entry of the group; it is not part of the key, so a later
    // entry with another tone changes nothing.
    const group = groups.get(key) ?? { state, txt, tone, years: [] };
    group.years.push(entry);
    groups.set(key, group);
  }
  // With six labels, good ranks 0, cold 5 and a group without a state 6.
  const rank = ({ state }: LoveGroup): number => (state ? ORDER.indexOf(state) : ORDER.length);
  return [...groups.values()].sort((a, b) => rank(a) - rank(b));
}

const TONE_CLASS = { bad: 'pv-bad', good: 'pv-good', mid: 'pv-mix' };

/**
 * Teaching counts as on unless the stored settings are a record whose teach is exactly false;
 * missing settings leave it on.
 */
function isTeaching(): boolean {
  const settings = readJson(deviceStore, 'zw.settings.v1');
  return !isRecord(settings) || settings.teach !== false;
}

/**
 * The age span runs from the first entry to the last, so it relies on the entries arriving by age.
 * The basis, too, is that of the first entry and stands for the whole group.
 */
function groupView({ state, txt, tone, years }: LoveGroup, isTaught: boolean): TemplateResult {
  const basis = isTaught && years[0]?.hua;
  return html`
    <div class="pv-row ${TONE_CLASS[tone]}">
      <div class="pv-hd"><b>${years.length} 年</b>${years[0]?.age}–${years.at(-1)?.age}岁</div>
      <div class="pv-bd">
        <div class="pv-item"><b>${state ? LABEL[state] : ''}</b>${txt}</div>
        <div class="pv-years">${years.map(({ year, age }) => `${year}（${age}岁）`).join('、')}</div>
        ${basis ? html`<div class="pv-love-basis">取象：${basis}</div>` : nothing}
      </div>
    </div>`;
}

const bodyRow = (tone: string, label: string, { year, ganzhi, age, rows }: DesireYear, place = '') => html`
  <div class="pv-row ${tone}">
    <div class="pv-hd"><b>${year}</b><i>${ganzhi}</i>${age}岁</div>
    <div class="pv-bd">
      ${rows.map((row) => html`<div class="pv-item"><b>${label}</b>${row}</div>`)}
      ${place ? html`<div class="pv-years">${place}</div>` : nothing}
    </div>
  </div>`;

/**
 * The body section is drawn even without rows, with a note in their place, while the section of
 * clashes disappears when it has none.
 */
const bodyView = ({ body, clash }: DesireRecord) => html`
  ${section(
    '身体（按四化公式）',
    body.length > 0
      ? body.map((row) =>
          bodyRow('pv-mix', '身体', row, `流年疾厄落${row.jiPal}（${row.jiStars.slice(0, 2).join('、')}）`),
        )
      : html`<p class="pv-note">这些年没有四化落进流年疾厄宫。</p>`,
  )}
  ${
    clash.length > 0
      ? section(
          `那方面容易不合的年份（${clash.length}）`,
          clash.map((row) => bodyRow('pv-bad', '不合', row)),
        )
      : nothing
  }`;

const NOTHING_NEARS =
  '这一生没有一条「自然走近」的引动：感情位上的信号几乎全是紧、冲、冷。' +
  '按盘上的说法，感情不会自己送上门，得靠人介绍，或者自己先开口。';

/**
 * Everything is worked out before the drawing, and the view ignores the redraw it is offered, so a
 * changed teaching setting shows only after another call. The result comes back even when there
 * are no entries; only a missing host gives null.
 */
export function buildLove(
  host: HTMLElement | null | undefined,
  chart: Chart,
  R: FormulaResult,
  range?: Pick<YearRange, 'from' | 'to'>,
): { all: LoveEntry[]; groups: LoveGroup[] } | null {
  if (!host) return null;
  const all = loveTimeline(chart, R, range);
  const groups = groupsOf(all);
  const isTaught = isTeaching();
  const body = desireYears(chart);
  drawInto(host, () =>
    all.length === 0
      ? empty('这条线上没有明显引动。')
      : html`
        ${section(
          '感情线的几年',
          groups.map((group) => groupView(group, isTaught)),
        )}
        ${bodyView(body)}
        ${groups.some(({ state }) => state === 'good') ? nothing : html`<p class="pv-note">${NOTHING_NEARS}</p>`}`,
  );
  return { all, groups };
}
