import { html, nothing } from 'lit-html';
import type { AskAnswer } from '../../../../answers/ask/index.ts';
import { zBasisBlock } from '../../../panels/basis/basis.ts';
import type { Answer } from '../answer.ts';
import { isGate } from '../insights.ts';
import type { AskReport } from '../reports/report.ts';
import { timingFor } from '../timing.ts';
import { askProcedure, factsView, selfHuaView } from './facts-view.ts';
import { tagOf } from './insight-notes.ts';
import { askInsight } from './insight-view.ts';
import { askBaziBlock } from './pillars-view.ts';
import { askSec } from './points-view.ts';
import { timingView } from './timing-view.ts';

/** An answer for people who read charts: all that it rests on. */

const TELL_THEMSELVES: readonly string[] = ['kin', 'exam', 'peach', 'year'];
const HAVE_YEARS: readonly string[] = ['marry', 'edu', 'wealth', 'health', 'child'];
const YEARS_FIRST: readonly string[] = ['edu', 'wealth', 'health', 'child', 'shop'];

const RULES =
  '往下是条文原文，按原书自己的归类分三段（偏助／偏阻／只成象）——这是断语的分类，不是对这张盘下判决。';
const SEE_A_DOCTOR =
  '以上为传统命理参考。涉及具体病症、用药或治疗，请以医院诊断与医生意见为准，不要据此自行用药或延误就医。';

const reportView = ({ head, years }: AskReport) => html`
  <p class="ask-lead">${head}</p>
  ${years.length > 0 ? html`<p>${years.map(({ title, years: list }) => `${title}：${list.join(' / ')}`).join('\u3000·\u3000')}</p>` : nothing}`;

function rulesView({ good, bad, xiang, stats }: AskAnswer) {
  if (good.length + bad.length + xiang.length === 0) return nothing;
  return html`
    <p class="tip">${RULES}</p>
    ${askSec('原文归类·偏助', stats.ji, good)} ${askSec('原文归类·偏阻', stats.xiong, bad)}
    ${askSec('原文归类·只成象', stats.xiang, xiang)}`;
}

/** The love source says where love comes from; a reading that says so itself has no need of it. */
const loveSource = ({ asked, insight }: Answer): string =>
  insight?.head.includes('来源') ? '' : (asked?.loveSrc ?? '');

function verdictOf({ asked, insight, report }: Answer): string {
  if (!asked || TELL_THEMSELVES.includes(insight?.kind ?? '')) return '';
  const isAnswered = asked.intent === 'when' && (report !== null || HAVE_YEARS.includes(insight?.kind ?? ''));
  return isAnswered ? '' : asked.verdict;
}

const text = (told: string) => (told ? html`<p>${told}</p>` : nothing);

/** `now` is the year on the page; `showRules` lists the formulas of the topic. */
export function teachingView(
  answer: Answer,
  now: number,
  showRules: (cat: AskAnswer['cats'][number]) => void,
) {
  const { label, topic, asked, insight, bazi, report, sideNote, firstWord } = answer;
  // A question before its age is answered with the age alone.
  const told = isGate(insight) ? null : asked;
  const timing = timingFor(insight, told?.timing ?? null);
  const when = timing ? timingView(timing, now) : nothing;
  const whenFirst = asked?.intent === 'when' || YEARS_FIRST.includes(insight?.kind ?? '');
  const [cat] = asked?.cats ?? [];
  return html`
    <div class="ask-answer teaching">
      <h3>${label} <small>${tagOf(insight, asked?.intent ?? 'how')}</small></h3>
      ${text(firstWord)}
      ${told?.procedure ? askProcedure(told.procedure) : nothing}
      ${insight ? askInsight(insight, sideNote) : nothing}
      ${text(told?.lead ?? '')} ${text(loveSource(answer))} ${told ? text(verdictOf(answer)) : nothing}
      ${asked?.selfHua?.count ? selfHuaView(asked.selfHua) : nothing}
      ${report ? reportView(report) : bazi ? askBaziBlock(bazi, asked?.kinWho ?? '') : nothing}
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
