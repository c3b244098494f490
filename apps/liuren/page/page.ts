import { html, nothing } from 'lit-html';
import { needOf } from '../../shared/help/need.ts';
import { actionBar, castingSection } from './casting-section.ts';
import { questionSection } from './question.ts';
import { resultSection } from './result.ts';
import type { PageState } from './shared/state.ts';

/** Beside a cry for help no reading is shown, not even an earlier one. */
export const page = (state: PageState) => {
  const need = needOf(state.fields.question);
  const isCry = need === 'unmistakable';
  return html`
    <div class="inputs">${questionSection(state, isCry)} ${castingSection(state)} ${actionBar(state)}</div>
    ${isCry ? nothing : resultSection(state, need !== null)}
  `;
};
