/*
 * Turns the data of a palace's section into lit-html templates: a heading and notes, then links,
 * rows and chips, whose containers are left out when the list is empty. A tap on a link writes the
 * branch into the shared state and asks for a redraw, so no callback has to be passed in.
 */
import { html, nothing } from 'lit-html';
import { huaMark } from '../../shared/hua.ts';
import { render } from '../../shared/render.ts';
import { state } from '../../shared/state.ts';
import type { PalaceLink, Row, Section } from './section.ts';

/** Draws the matters of a palace, one below the other. */

const go = (branch: PalaceLink['branch']) => () => {
  // Set before the redraw, so that drawing can already read the new branch.
  state.selectedBranch = branch;
  render();
};

/**
 * An empty title becomes `nothing`, for which lit-html leaves out the attribute.
 */
const link = ({ branch, label, name, detail, title, strong }: PalaceLink) => html`
  <button type="button" class="pal-link ${strong ? 'strong' : ''}" title=${title || nothing} @click=${go(branch)}>
    <small>${label}</small><b>${name}</b>${detail ? html`<span>${detail}</span>` : nothing}
  </button>`;

/**
 * Rows and chips share this template; only the class of the list around them differs.
 */
const row = ({ hua, text, tag, cls = '', note }: Row) => html`
  <li>
    ${hua ? huaMark(hua) : nothing} ${text} ${tag ? html`<span class="chip ${cls}">${tag}</span>` : nothing}
    ${note ? html`<p class="tip">${note}</p>` : nothing}
  </li>`;

export const section = ({ title, notes = [], links = [], rows = [], chips = [] }: Section) => html`
  <section class="pal-sec">
    <h3>${title}</h3>
    ${notes.map((note) => html`<p class="tip">${note}</p>`)}
    ${links.length ? html`<div class="pal-links">${links.map(link)}</div>` : nothing}
    ${rows.length ? html`<ul class="pal-rows">${rows.map(row)}</ul>` : nothing}
    ${chips.length ? html`<ul class="pal-chips">${chips.map(row)}</ul>` : nothing}
  </section>`;
