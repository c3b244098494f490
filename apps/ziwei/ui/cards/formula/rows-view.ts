/*
 * Renders a group of formulas as a list, each with its hits, second reading, twin and
 * alternatives. Hits that have places become buttons handing their focus and text to locateFx, and
 * a tap elsewhere on the item does the same for its first hit.
 */
import { html, nothing } from 'lit-html';
import { hasPlaces, locateFx, WHERE } from '../shared/locate.ts';
import { type HitLine, LVN, type RuleGroup, type RuleRow } from './list.ts';

/** Draws the formulas of the card; a tap on a hit marks its palaces on the chart. */

const GRADES = { 吉: 'good', 凶: 'bad', 象: '' };

const locate =
  ({ focus, text }: HitLine) =>
  (event: Event) => {
    // The button lies inside an item with a click handler of its own. Without this, a tap on the
    // second hit would go on to locate the first.
    event.stopPropagation();
    locateFx(focus, text);
  };

const line = (badge: string, text: string, hit: HitLine | null, strong = false) => {
  const className = `fx-hit ${strong ? 'strong' : ''}`;
  const words = html`<span class="chip">${badge}</span> ${text}`;
  return hit && hasPlaces(hit.focus)
    ? html`<button type="button" class=${className} title=${WHERE} @click=${locate(hit)}>${words}</button>`
    : html`<p class=${className}>${words}</p>`;
};

function rule({ grade, name, text, visible, hits, second, twin, alts }: RuleRow) {
  const [first] = hits;
  // Only a visible formula with at least one hit answers to a tap on its item; otherwise no
  // listener is attached.
  const whole = visible && first ? locate(first) : nothing;
  return html`
    <li class=${visible ? '' : 'off'} @click=${whole}>
      <span class="chip ${GRADES[grade]}">${grade}</span> <b>${name}</b>
      ${text ? html`<p>${text}</p>` : nothing}
      ${hits.map((hit) => line(LVN[hit.lv], hit.text, hit))}
      ${second ? line(second.badge, second.text, second.hit, second.holds) : nothing}
      ${twin ? line('双读', `同分类另有「${twin}」，本条只验原式一种读法`, null) : nothing}
      ${alts.map((alt) => html`<p class="tip">另见\u3000${alt.name}：${alt.text}</p>`)}
    </li>`;
}

export const ruleGroup = ({ title, count, rows }: RuleGroup) => html`
  <section class="fx-group">
    <h3>${title} <small>${count}</small></h3>
    <ul>${rows.map(rule)}</ul>
  </section>`;
