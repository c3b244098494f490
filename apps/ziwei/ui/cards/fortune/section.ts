import { html, nothing } from 'lit-html';
import { keyed } from 'lit-html/directives/keyed.js';
import { render } from '../../render.ts';
import type { BaseLine } from './base-line.ts';
import type { Pager, PagerStep } from './pager.ts';

/** What the card's sections are built of. */

export interface SectionHead {
  title: string;
  sub: string;
}

export const section = ({ title, sub }: SectionHead, content: unknown) => html`
  <details class="yun-sec" open>
    <summary class="yun-h"><h3>${title}</h3> ${sub ? html`<small>${sub}</small>` : nothing}</summary>
    ${content}
  </details>`;

/** A matter in a few words; the rest opens on a tap, and stays open while the matter is shown. */
export interface Matter {
  key: string;
  /** How it stands, or from when on it counts. */
  mark: string;
  /** Colours the edge. */
  tone: string;
  say: unknown;
  rest: unknown;
}

export function matter({ key, mark, tone, say, rest }: Matter) {
  const head = html`<b class="fz-tag">${key}${mark ? html`<small>${mark}</small>` : nothing}</b><div>${say}</div>`;
  return keyed(
    key,
    html`<details class="fz-card ${tone}"><summary>${head}</summary><div class="fz-more">${rest}</div></details>`,
  );
}

export const baseLineView = (line: BaseLine | null) =>
  line ? html`<p class="zd-ybase"><b>${line.label}｜</b>${line.text}</p>` : nothing;

/** `shift` moves the choice and says whether it could. */
export function pagerView([back, on]: Pager, now: string, shift: (dir: 1 | -1) => boolean) {
  const button = ({ text, title, disabled }: PagerStep, dir: 1 | -1) => html`
    <button type="button" class="yb" title=${title} ?disabled=${disabled}
      @click=${() => {
        if (shift(dir)) render();
      }}>${text}</button>`;
  return html`<nav class="yun-yr">${button(back, -1)}<span>${now}</span>${button(on, 1)}</nav>`;
}
