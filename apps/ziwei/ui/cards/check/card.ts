/*
 * Prepares the sections of the chart check step by step and lays them out as a card. What prepare
 * returns reaches content as its sections; the comparison of twins stands above them when the
 * setting asks for it.
 */
import { html, nothing } from 'lit-html';
import { isMinor } from '../../../core/minors.ts';
import type { ReadingCard } from '../../shared/reading-cards.ts';
import { state } from '../../shared/state.ts';
import type { View } from '../../shared/view.ts';
import { type CheckSection, checkSteps } from './reading.ts';
import { twinCompareBlock } from './twin-block.ts';
import './check.css';

/** The remark behind a title stands back. */
function heading(title: string) {
  // The lookahead splits before the bracket and keeps it: 甲（乙） gives 甲 and （乙）. A title without
  // one leaves remark undefined.
  const [name, remark] = title.split(/(?=（)/);
  return html`<h3 class="ps-h">${name}${remark ? html`<small>${remark}</small>` : nothing}</h3>`;
}

const section = ({ title, lines, isChosen }: CheckSection) => html`
  <section class=${`ps-sec ${isChosen ? 'hot' : ''}`}>
    ${heading(title)}
    <div>${lines.map((line) => html`<p class="ps-l">${line}</p>`)}</div>
  </section>`;

function* prepare(view: View): Generator<void, CheckSection[]> {
  try {
    // Read inside the try and in a step of its own, so that a failure here also ends in the empty
    // list, for which content shows its tip.
    yield void view.fxr;
    return yield* checkSteps(view.chart, view.fxr, state);
  } catch (error) {
    console.warn(error);
    return [];
  }
}

function content(view: View, sections: readonly CheckSection[]) {
  return html`
    ${state.settings.twinSecond ? twinCompareBlock(view) : nothing}
    ${sections.length > 0 ? sections.map(section) : html`<p class="tip yun-empty">这张盘暂时讲不出总结，先看下面各张卡。</p>`}`;
}

export const checkCard: ReadingCard<CheckSection[]> = {
  key: 'plainsum',
  title: '验盘',
  body: 'plainsumBody',
  on: ['full', 'year'],
  prepare,
  content,
  // A minor isn't told of love.
  sum: ({ chart }) => `${isMinor(chart) ? 5 : 6} 段 · 说人话`,
};
