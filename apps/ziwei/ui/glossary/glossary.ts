/*
 * Draws the glossary into its dialog: the groups that match the keyword, with the rotation tool
 * ahead of them when there is none. The tool's choice lives only in the closures of the current
 * drawing, so a change draws everything again, and a new call of `renderGlossary` starts from the
 * first choice.
 */
import { html, nothing, render } from 'lit-html';
import { FIRST_CHOICE, type RotationChoice } from './landing.ts';
import { rotationTool } from './rotation-tool.ts';
import { findTerms } from './search.ts';
import './glossary.css';

/** Draws the dialog "术语速查" for the text in its search field; without one, the rotation tool comes first. */
export const renderGlossary = (text: string): void => draw(text.trim(), FIRST_CHOICE);

function draw(keyword: string, choice: RotationChoice): void {
  const body = document.getElementById('glBody');
  if (!body) return;
  // `change` holds just the altered field; the spread keeps the others.
  const tool = rotationTool(choice, (change) => draw(keyword, { ...choice, ...change }));
  render(html`${keyword ? nothing : tool}${terms(keyword)}`, body);
}

function terms(keyword: string) {
  const groups = findTerms(keyword);
  if (!groups.length) return html`<p class="tip">未找到相关术语。</p>`;
  return groups.map(
    ({ g, items }) => html`
      <section class="gl-group">
        <h3>${g}</h3>
        <dl>${items.map(([term, explanation]) => html`<div><dt>${term}</dt><dd>${explanation}</dd></div>`)}</dl>
      </section>`,
  );
}
