import { html, nothing } from 'lit-html';

/** A part of life in a decade or a year: the chart and the four pillars tell it in the same form. */

export interface Matter {
  tag: string;
  /** How strongly it is moved, not whether it goes well. */
  tone: 'high' | 'mid' | 'low';
  /** What it rests on. */
  why: string;
  text: string;
  /** What this part of life is like by its stars. */
  shape: string;
  /** What moves it, for the craft. */
  mark: string;
  /** When it shows, or what to do about it. */
  end: string;
}

/** Nothing for an empty text. */
export const line = (kind: string, text: string) => (text ? html`<p class=${kind}>${text}</p>` : nothing);

export const matterView = ({ tag, tone, why, text, shape, mark, end }: Matter) => html`
  <article class="fz-card tone-${tone} ${why ? 'has-why' : ''}">
    <h4 class="fz-t"><span class="fz-tag">${tag}</span></h4>
    ${line('fz-why teach-only', why && `依据：${why}`)}
    ${line('fz-say3', text)}
    ${shape ? html`<div class="fz-shape"><b class="fz-shape-h">这一块的样子</b><p>${shape}</p></div>` : nothing}
    ${line('fz-say3 fz-say3-fm teach-only', mark)}
    ${line('fz-say3 fz-say3-da', end)}
  </article>`;
