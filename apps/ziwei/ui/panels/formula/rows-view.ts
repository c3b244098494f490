/*
 * Turns the rows of list.ts into list items. rule sends hits, the second reading and the note on a
 * twin through line, which decides whether a line is a button or plain text. A tap runs locate,
 * which passes the palaces and the text on to locateFx.
 */
import { html, nothing } from 'lit-html';
import type { FocusBranches } from '../../../formula/index.ts';
import { type HitLine, hasPlaces, LVN, type RuleGroup, type RuleRow } from './list.ts';
import { locateFx } from './locate.ts';

/** Draws the formulas of the card; a tap on a hit marks its palaces on the chart. */

const WHERE = '点此在命盘上定位';
const GRADES = { 吉: 'good', 凶: 'bad', 象: '' };

/** Whoever selects text isn't tapping. */
const locate = (focus: FocusBranches, text: string) => (event: Event) => {
  // The list item listens as well. Without this a tap on the second hit would bubble up and locate
  // the first one right after.
  event.stopPropagation();
  // Just an existing, uncollapsed selection blocks the tap. If getSelection gives null, the
  // comparison is with undefined and the tap counts.
  if (getSelection()?.isCollapsed !== false) locateFx(focus, text);
};

const line = (badge: string, text: string, focus: FocusBranches | null, strong = false) => {
  const words = html`<span class="chip">${badge}</span> ${text}`;
  return focus && hasPlaces(focus)
    ? html`<button type="button" class="fx-hit ${strong ? 'strong' : ''}" title=${WHERE} @click=${locate(focus, text)}>${words}</button>`
    : html`<p class="fx-hit">${words}</p>`;
};

const hitLine = ({ lv, text, focus }: HitLine) => line(LVN[lv], text, focus);

function rule({ grade, name, text, visible, hits, second, twin, alts }: RuleRow) {
  const [first] = hits;
  // A tap elsewhere on a visible rule stands for its first hit; other rules get no listener.
  const whole = visible && first ? locate(first.focus, first.text) : nothing;
  return html`
    <li class=${visible ? '' : 'off'} @click=${whole}>
      <span class="chip ${GRADES[grade]}">${grade}</span> <b>${name}</b>
      ${text ? html`<p>${text}</p>` : nothing}
      ${hits.map(hitLine)}
      ${second ? line(second.badge, second.text, second.focus, true) : nothing}
      ${twin ? line('双读', `同分类另有「${twin}」，本条只验原式一种读法`, null) : nothing}
      ${alts.map((alt) => html`<p class="tip">另见\u3000${alt.name}：${alt.text}</p>`)}
    </li>`;
}

export const ruleGroup = ({ title, count, rows }: RuleGroup) => html`
  <section class="fx-group">
    <h3>${title} <small>${count}</small></h3>
    <ul>${rows.map(rule)}</ul>
  </section>`;
