import { html, nothing } from 'lit-html';
import { keyed } from 'lit-html/directives/keyed.js';
import { ZWFORM } from '../../../formula/index.ts';
import { goToLayer } from '../../layer-choice.ts';
import type { ReadingCard } from '../../reading-cards.ts';
import { render } from '../../render.ts';
import { state } from '../../state.ts';
import type { View } from '../../view.ts';
import { lifeSteps } from '../shared/life.ts';
import { decadeView } from './decade-view.ts';
import { dtDxNav, dtLnNav, shiftDx, shiftLn } from './pager.ts';
import { pillarView } from './pillars-view.ts';
import { type Fortune, fortuneSteps, type Instead, summaryOf } from './reading.ts';
import { pagerView } from './section.ts';
import { yearView } from './year-view.ts';
import './fortune.css';

function pagers({ chart }: View) {
  const decade = (now: string) =>
    state.dxBranch === null
      ? html`<p class="tip">${now}</p>`
      : pagerView(dtDxNav(chart, state), now, (dir) => shiftDx(state, chart, dir));
  const year = (now: string) => pagerView(dtLnNav(chart, state), now, (dir) => shiftLn(state, chart, dir));
  return { decade, year };
}

/** From a year to the decade around it. */
function wayToDecade({ chart }: View) {
  const go = (): void => {
    goToLayer(state, chart, 'dx');
    render();
  };
  return html`<button type="button" class="btn small" @click=${go}>看这十年</button>`;
}

function content(view: View, reading: Fortune | Instead) {
  if (reading.kind === 'instead') return html`<p class="yun-empty">${reading.text}</p>`;
  const { opening, decade, year, pillars } = reading;
  const pager = pagers(view);
  const spans = { dx: pager.decade, ln: pager.year };
  const told = html`
    <p class="tip">${opening} ${decade ? nothing : wayToDecade(view)}</p>
    ${decade ? decadeView(decade, pager.decade(decade.span)) : nothing}
    ${year ? yearView(year, pager.year(year.span)) : nothing}
    ${pillars.map((part) => pillarView(part, part.span ? spans[part.span](part.now) : nothing))}
    <p class="tip">以上是照这张盘直着往下说的，只作参考。</p>`;
  // What was opened stays open from year to year, not from one person to the next.
  return keyed(view.chart, told);
}

function* prepare(view: View) {
  yield void ZWFORM.ready();
  const { dx } = view.ctx;
  if (dx) yield* lifeSteps(view.chart, { from: dx.range[0], to: dx.range[1] });
  return yield* fortuneSteps(view.chart, () => view.fxr, state);
}

export const fortuneCard: ReadingCard<Fortune | Instead> = {
  key: 'detail',
  title: '运程详解',
  body: 'detailBody',
  on: ['full', 'year', 'layer'],
  prepare,
  content,
  isFirm: true,
  sum: ({ ctx }) => summaryOf(ctx, state),
  note: '把生年、大限、流年三层四化逐条翻成人话，八字同步对照。',
};
