/*
 * Renders the insight box: method, head, then either the gate's one paragraph or the details. The
 * details follow one order for every kind, with parts for 'health', 'peach', 'job' and 'kin'
 * slotted in by testing `kind`. Those tests also narrow the union, which is what makes a kind's
 * own fields readable.
 */
import { html, nothing } from 'lit-html';
import type { TopicAnswer } from '../../../../topics/infer.ts';
import { monthText } from '../../shared/months.ts';
import { isGate } from '../gate.ts';
import { methodOf } from './insight-notes.ts';
import { askKinRows } from './kin-view.ts';
import { askLawBlock } from './law-view.ts';

/** What the topic's own reading comes to, with its evidence. */

const toneOf = (w: number): string => (w > 0 ? 'good' : w < 0 ? 'bad' : '');

/**
 * Only the sign of `w` shows: 3 and 1 look alike, and 0 gets no class.
 */
const evidence = (lines: readonly { t: string; w: number }[]) =>
  lines.length > 0
    ? html`<ul class="ask-evidence">${lines.map(({ t, w }) => html`<li class=${toneOf(w)}>${t}</li>`)}</ul>`
    : nothing;

const paragraph = (text: string | undefined) => (text ? html`<p>${text}</p>` : nothing);

type Told = Exclude<TopicAnswer, { ageGate: true }>;
type Love = Extract<Told, { kind: 'peach' }>;

/**
 * The closing words of the state announce the list below, so they depend on there being events.
 * The events themselves show even if both texts are empty.
 */
const loveState = ({ entryTxt, stateTxt, events }: Love) => html`
  ${entryTxt ? html`<p>有没有感情：${entryTxt}。</p>` : nothing}
  ${stateTxt ? html`<p>关系状态：${stateTxt}。${events.length > 0 ? '按四化组合推，可能发生的事在下面：' : ''}</p>` : nothing}
  ${evidence(events)}`;

/**
 * A direction alone is enough to show the block. The first month gets the 'good' chip, so the
 * order of `months` matters.
 */
function loveMonths({ months, dir, dirWhy }: Love) {
  if (months.length === 0 && !dir) return nothing;
  return html`
    <p><b>较易被带动的月份</b>
      ${months.map(
        (month, i) =>
          html`<span class="chip ${i === 0 ? 'good' : ''}" title=${month.why.join('；')}>${monthText(month)}</span> `,
      )}
      ${dir ? html`<span class="chip" title=${dirWhy}>方位：${dir}</span>` : nothing}
    </p>`;
}

/**
 * An empty `selfWhy` is passed through as it is, and `paragraph` then renders nothing, so no bare
 * 不宜自己开店 appears without its reason.
 */
const selfRun = ({ selfRun, selfWhy }: Extract<Told, { kind: 'job' }>): string =>
  selfRun
    ? `可自营：${selfWhy}。问「开店」会给到具体的年份、日子与时辰。`
    : selfWhy && `不宜自己开店：${selfWhy}`;

/**
 * Keyed by `w`. The number -1 finds the key '-1' because property names are strings. Unlike in the
 * evidence list, 1 is 'calm' here and not 'good'.
 */
const stackTone = { 1: 'calm', 0: '', '-1': 'bad' };

/**
 * Open to every ungated kind, hence the defaults for lists a kind may lack. Testing for 'pal'
 * narrows `trade` to the shape that names a palace; at most four of its lines are shown.
 */
function addOns({ stack = [], law, trade, risks = [] }: Told) {
  return html`
    ${stack.map(({ k, t, w }) => html`<p class=${stackTone[w]}><b>${k}</b> ${t}</p>`)}
    ${law ? askLawBlock(law) : nothing}
    ${
      trade && 'pal' in trade
        ? html`
          <p><b>对待 · ${trade.pal}宫 ↔ 命宫：</b>${trade.pairTxt}</p>
          ${trade.lines.slice(0, 4).map((line) => html`<p>· ${line}</p>`)}`
        : nothing
    }
    ${risks.length > 0 ? html`<p><b>本限里吃紧的年份</b></p>` : nothing}
    ${risks.map(({ y, k, n, why }) => html`<p>${y}\u3000${k}（${n} 条：${why}）</p>`)}`;
}

function details(insight: Told, sideNote: string) {
  return html`
    ${insight.kind === 'health' ? paragraph(insight.childNote) : nothing}
    ${insight.kind === 'peach' ? loveState(insight) : nothing}
    ${addOns(insight)}
    ${paragraph(insight.detail)} ${paragraph(insight.region?.txt)}
    ${sideNote ? html`<p class="tip">${sideNote}</p>` : nothing}
    ${insight.kind === 'job' ? paragraph(selfRun(insight)) : nothing}
    ${evidence(insight.lines)}
    ${insight.kind === 'peach' ? loveMonths(insight) : nothing}
    ${insight.kind === 'kin' && insight.rows.length > 0 ? askKinRows(insight) : nothing}`;
}

export const askInsight = (insight: TopicAnswer, sideNote: string) => html`
  <section class="ask-box">
    <h4>推断 <small>${methodOf(insight)}</small></h4>
    <p class="ask-head">${insight.head}</p>
    ${isGate(insight) ? paragraph(insight.detail) : details(insight, sideNote)}
  </section>`;
