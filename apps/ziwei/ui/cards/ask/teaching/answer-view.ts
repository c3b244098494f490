/*
 * Builds the full answer for readers of charts as one lit-html template. Each part of the answer
 * goes to the view that draws it, and a part with nothing to show renders `nothing`, so the order
 * below holds with the gaps closed. Two things change it: an age gate drops the facts, formulas
 * and verdict in favour of the insight, and a question of time moves the years ahead of the
 * formulas.
 */
import { html, nothing } from 'lit-html';
import type { AskAnswer } from '../../../../answers/ask/index.ts';
import { zBasisBlock } from '../../shared/basis.ts';
import type { Answer } from '../answer.ts';
import { isGate } from '../gate.ts';
import { askBaziBlock } from '../pillars-view.ts';
import { askReportBlock } from '../reports/report-view.ts';
import { loveSource } from '../result-view.ts';
import { timingView } from '../timing-view.ts';
import { askProcedure, factsView, selfHuaView } from './facts-view.ts';
import { tagOf } from './insight-notes.ts';
import { askInsight } from './insight-view.ts';
import { askSec } from './points-view.ts';

/** An answer for people who read charts: all that it rests on. */

const TELL_THEMSELVES: readonly string[] = ['kin', 'exam', 'peach', 'year'];
/**
 * For these kinds the general verdict is dropped only if the question asks when; asked otherwise,
 * it still shows.
 */
const HAVE_YEARS: readonly string[] = ['marry', 'edu', 'wealth', 'health', 'child'];
/**
 * These put their years before the formulas whatever was asked. 'marry' isn't among them, so its
 * years move up only for the intent 'when'.
 */
const YEARS_FIRST: readonly string[] = ['edu', 'wealth', 'health', 'child', 'shop'];

const RULES =
  '往下是条文原文，按原书自己的归类分三段（偏助／偏阻／只成象）——这是断语的分类，不是对这张盘下判决。';
const SEE_A_DOCTOR =
  '以上为传统命理参考。涉及具体病症、用药或治疗，请以医院诊断与医生意见为准，不要据此自行用药或延误就医。';

function rulesView({ good, bad, xiang, stats }: AskAnswer) {
  // The lists decide here, not the totals in `stats`: without a point to show, the explanation of
  // the three groups goes too.
  if (good.length + bad.length + xiang.length === 0) return nothing;
  return html`
    <p class="tip">${RULES}</p>
    ${askSec('原文归类·偏助', stats.ji, good)} ${askSec('原文归类·偏阻', stats.xiong, bad)}
    ${askSec('原文归类·只成象', stats.xiang, xiang)}`;
}

/**
 * Gives '' where the insight speaks for itself. 'marry' with the intent 'when' gives '', while
 * 'marry' with 'whether' gives the verdict that came with the answer.
 */
function verdictOf({ asked, insight }: Answer): string {
  const kind = insight?.kind ?? '';
  const isTold = TELL_THEMSELVES.includes(kind) || (asked?.intent === 'when' && HAVE_YEARS.includes(kind));
  return isTold ? '' : (asked?.verdict ?? '');
}

const text = (told: string) => (told ? html`<p>${told}</p>` : nothing);
const verdict = (told: string) => (told ? html`<p class="ask-lead">${told}</p>` : nothing);

/** `now` is the year on the page; `showRules` lists the formulas of the topic. */
export function teachingView(
  answer: Answer,
  now: number,
  showRules: (cat: AskAnswer['cats'][number]) => void,
) {
  const { label, whose, topic, asked, insight, parents, report, timings, sideNote } = answer;
  // A question before its age is answered with the age alone.
  const told = isGate(insight) ? null : asked;
  const when = timings.map((timing) => timingView(timing, now));
  const whenFirst = asked?.intent === 'when' || YEARS_FIRST.includes(insight?.kind ?? '');
  // Only the first category gets a button. If nothing was asked or no category is listed, `cat` is
  // undefined and the button is left out.
  const [cat] = asked?.cats ?? [];
  return html`
    <div class="ask-answer teaching">
      <h3>${label} <small>${tagOf(insight, asked?.intent ?? 'how')}</small></h3>
      ${whose ? html`<p class="tip">${whose}</p>` : nothing}
      ${told?.procedure ? askProcedure(told.procedure) : nothing}
      ${insight ? askInsight(insight, sideNote) : nothing}
      ${text(told?.lead ?? '')} ${verdict(loveSource(answer))} ${told ? verdict(verdictOf(answer)) : nothing}
      ${asked?.selfHua?.count ? selfHuaView(asked.selfHua) : nothing}
      ${report ? askReportBlock(report, false) : parents ? askBaziBlock(parents, asked?.kinWho ?? '', false) : nothing}
      ${told ? factsView(told.facts) : nothing}
      ${asked?.basis ? zBasisBlock(asked.basis) : nothing}
      ${whenFirst ? when : nothing}
      ${told ? rulesView(told) : nothing}
      ${whenFirst ? nothing : when}
      ${topic === '健康' ? html`<p class="tip">${SEE_A_DOCTOR}</p>` : nothing}
      <p class="tip">
        ${asked?.notes.join(' ')}
        ${cat ? html`<button type="button" class="btn small" @click=${() => showRules(cat)}>看这一类全部条文</button>` : nothing}
      </p>
    </div>`;
}
