/*
 * Renders a report's headline and, when it has year lists, a line of titled years with a separator
 * before each list but the first.
 */
import { html, nothing } from 'lit-html';
import type { AskReport, YearList } from './report.ts';

const yearsOf = ({ title, years }: YearList, i: number) =>
  html`${i > 0 ? '\u3000·\u3000' : ''}<span>${title}：${years.join(' / ')}</span>`;

export const askReportBlock = ({ head, years }: AskReport, isCompact: boolean) => html`
  <p class=${isCompact ? 'ask-head' : 'ask-lead'}>${head}</p>
  ${years.length > 0 ? html`<p class="ask-years">${years.map(yearsOf)}</p>` : nothing}`;
