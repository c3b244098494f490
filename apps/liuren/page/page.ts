import { html } from 'lit-html';
import { actionBar, castingSection } from './casting-section.ts';
import { questionSection } from './question.ts';
import { resultSection } from './result.ts';
import type { PageState } from './state.ts';

export const page = (state: PageState) => html`
  <div class="inputs">${questionSection(state)} ${castingSection(state)} ${actionBar(state)}</div>
  ${resultSection(state)}
`;
