/*
 * Turns a section of the four pillars into a template: pager, lead, further text, groups of cards
 * and a closing note, in that order. Texts and group titles that are empty leave no element
 * behind, so a sparse section shows no blank paragraphs.
 */
import { html, nothing } from 'lit-html';
import type { PillarCard, PillarSection } from './pillars.ts';
import { matter, section } from './section.ts';

const card = ({ key, tone, title, reason, mark }: PillarCard) =>
  matter({
    key,
    mark: '',
    tone: `tone-${tone}`,
    say: title,
    rest: html`<p>${reason}</p>${mark ? html`<p class="tip">${mark}</p>` : nothing}`,
  });

export const pillarView = (part: PillarSection, pager: unknown) =>
  section(
    part,
    html`
      ${pager}
      ${part.lead ? html`<p class="rp-punch">${part.lead}</p>` : nothing}
      ${part.more ? html`<p>${part.more}</p>` : nothing}
      ${part.groups.map(
        ({ title, cards }) => html`
          ${title ? html`<h4>${title}</h4>` : nothing}
          ${cards.map(card)}`,
      )}
      ${part.note ? html`<p class="tip">${part.note}</p>` : nothing}`,
  );
