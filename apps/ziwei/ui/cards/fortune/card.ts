/*
 * Defines the card that tells a chart's fortunes in detail. Its prepare step is a generator that
 * ends in either a full reading or a text to show instead, and content draws whichever came out.
 * The chosen decade and year live in the shared state: the pagers shift them, and both the reading
 * and the summary are made from them.
 */
import { html, nothing } from 'lit-html';
import type { ReadingCard } from '../../shared/reading-cards.ts';
import { state } from '../../shared/state.ts';
import type { View } from '../../shared/view.ts';
import { lifeSteps } from '../shared/life.ts';
import type { DecadeSection } from './decade.ts';
import { matterView } from './matter.ts';
import { dtDxNav, dtLnNav, shiftDx, shiftLn } from './pager.ts';
import type { PillarSection } from './pillars.ts';
import { type Fortune, fortuneSteps, type Instead, summaryOf } from './reading.ts';
import { baseLineView, pagerView, section } from './section.ts';
import { yearView } from './year-view.ts';
import './fortune.css';
import { ready } from '../../../formula/found.ts';

const decadeView = ({ span, base, topics }: DecadeSection, pager: unknown) =>
  section(
    { title: '十年大运', sub: `${span} · 这十年会碰到什么`, pager, isOfChart: true },
    html`
      ${baseLineView(base)}
      ${topics.length > 0 ? topics.map(matterView) : html`<p class="dt-line">这一限四化没有明显引动具体主题，按本命底色平着走。</p>`}`,
  );

const pillarView = ({ title, sub, cards, punch, lines }: PillarSection, pager: unknown) =>
  section(
    { title, sub, pager },
    html`
      ${cards.map(matterView)}
      ${punch ? html`<p class="rp-punch"><b>一句话｜</b>${punch}</p>` : nothing}
      ${lines.map((line) => html`<p class="dt-line">${line}</p>`)}`,
  );

function content({ chart }: View, reading: Fortune | Instead) {
  // The kind tells the two results apart, and returning here narrows the rest to a Fortune.
  if (reading.kind === 'instead') return html`<p class="yun-empty">${reading.text}</p>`;
  const { opening, decade, year, pillars, failed } = reading;
  // Functions rather than finished templates, so a pager is drawn only for a section that asks for
  // it. A pillar section picks its own by its span.
  const pagers = {
    dx: () => pagerView(dtDxNav(chart, state), (dir) => shiftDx(state, chart, dir)),
    ln: () => pagerView(dtLnNav(chart, state), (dir) => shiftLn(state, chart, dir)),
  };
  return html`
    <p class="rp-one zw-sm">${opening}</p>
    ${decade ? decadeView(decade, pagers.dx()) : nothing}
    ${year ? yearView(year, pagers.ln()) : nothing}
    ${pillars.map((part) => pillarView(part, part.span ? pagers[part.span]() : nothing))}
    ${
      failed
        ? html`<p class="yun-empty">${failed}</p>`
        : html`<p class="rp-foot teach-only">以上是照这张盘直着往下说的。</p>`
    }`;
}

function* prepare(view: View) {
  // Called for its effect: the result is dropped, and the yield hands control back to the runner
  // before the longer steps begin.
  yield void ready();
  const { dx } = view.ctx;
  if (dx) yield* lifeSteps(view.chart, { from: dx.range[0], to: dx.range[1] });
  // The formulas go in as a function, so view.fxr is read only when fortuneSteps asks for it.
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
