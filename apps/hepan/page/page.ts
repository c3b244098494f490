/*
 * Puts the form and the outcome below it into one template, drawn from the state alone. The kind
 * of the shown value picks one of four views, and user events travel back through the actions. The
 * result container stays in the page even when empty and hidden, so there is an element to scroll
 * to after a run.
 */
import { html, nothing } from 'lit-html';
import { type FormActions, formSection } from './form.ts';
import { type ResultActions, resultView } from './result.ts';
import type { PageState } from './state.ts';
import { untoldView } from './untold.ts';

export type Actions = FormActions & ResultActions;

function shownView({ shown, copied }: PageState, actions: Actions) {
  switch (shown.kind) {
    case 'nothing':
      return nothing;
    case 'result':
      return resultView(shown.result, shown.year, copied, actions);
    case 'untold':
      return untoldView(shown.untold);
    case 'error':
      return html`<p class="error" role="alert">出错了：${shown.message}</p>`;
  }
}

export const page = (state: PageState, actions: Actions) => html`
  ${formSection(state, actions)}
  <div id="result" ?hidden=${state.shown.kind === 'nothing'}>${shownView(state, actions)}</div>
`;
