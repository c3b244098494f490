import { html, nothing } from 'lit-html';
import type { Answer } from './answer.ts';
import { isTeenGuard } from './gate.ts';
import { askBaziBlock } from './pillars-view.ts';
import { askReportBlock } from './reports/report-view.ts';
import { timingView } from './timing-view.ts';

/** A partner's work, money or health is no matter of love. */
const NOT_LOVE = /工作|上班|[职业钱财薪赚挣病]|生意|买卖|收入|身体|健康|住院|手术/;

/** Where love comes from, unless the reading says so itself. */
export const loveSource = ({ asked, insight }: Answer): string =>
  !asked || NOT_LOVE.test(asked.q) || insight?.head.includes('来源') ? '' : asked.loveSrc;

const conclusion = (text: string) => (text ? html`<p class="ask-head">${text}</p>` : nothing);

/** A teenager who may be pregnant needs to know whom to turn to, not only that the chart won't say. */
const headOf = ({ asked, insight }: Answer): string => {
  const head = insight?.head || asked?.verdict || '';
  return isTeenGuard(insight) ? head + insight.detail : head;
};

/** The conclusion, its years and its timing; `now` is the year on the page. */
export function resultView(answer: Answer, now: number) {
  const { label, whose, asked, parents, report, timings } = answer;
  return html`
    <div class="ask-answer">
      <h3>${label}</h3>
      ${whose ? html`<p class="tip">${whose}</p>` : nothing}
      ${
        report
          ? askReportBlock(report, true)
          : [conclusion(headOf(answer)), parents ? askBaziBlock(parents, asked?.kinWho ?? '', true) : nothing]
      }
      ${timings.map((timing) => timingView(timing, now))}
      ${conclusion(loveSource(answer))}
    </div>`;
}
