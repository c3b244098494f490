/**
 * Parts of the result that are drawn on every cast and kept out of view by the one rule for `.backstage`
 * in the style sheet. After the first cast they follow the answer, one whenever the page is idle.
 */
import { html, nothing, type TemplateResult } from 'lit-html';
import { whenIdle } from '../../../shared/when-idle.ts';
import type { LrChart } from '../../types.ts';
import { refresh } from '../refresh.ts';
import type { PageState } from '../state.ts';
import './backstage.css';
import { askCard } from './ask-card.ts';
import { copyButton } from './chart-text.ts';
import { detail } from './detail.ts';
import { tabBox } from './tab-box.ts';
import { verdictCard } from './verdict-card.ts';

type View = (chart: LrChart, state: PageState) => TemplateResult;

/** In the order of the page. */
const VIEWS: readonly View[] = [copyButton, detail, askCard, verdictCard, tabBox];

/** A part that fails leaves only itself out. */
function guarded(view: View, chart: LrChart, state: PageState): TemplateResult | typeof nothing {
  try {
    return view(chart, state);
  } catch (error) {
    console.error(error);
    return nothing;
  }
}

export const backstage = (chart: LrChart, state: PageState) => html`
  <div class="backstage">${VIEWS.slice(0, state.behind).map((view) => guarded(view, chart, state))}</div>
`;

/** Goes on with the parts that are not drawn yet. */
export function drawNextPart(state: PageState): void {
  if (!state.chart || state.behind >= VIEWS.length) return;
  whenIdle(() => {
    state.behind += 1;
    refresh();
  });
}
