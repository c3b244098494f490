/*
 * Renders the steps of a reading with its rules, the rows of self-hua, and the palaces. Each
 * function takes its slice of the answer and keeps no state. The steps and the palaces yield
 * `nothing` when empty, while the self-hua block leaves that check to its caller.
 */
import { html, nothing } from 'lit-html';
import type { AskAnswer } from '../../../../answers/ask/index.ts';

/** What the chart holds on the matter, without a verdict: the reading in steps, the palaces, what runs off. */

export function askProcedure({ steps, rules }: NonNullable<AskAnswer['procedure']>) {
  // Without steps the rules aren't shown either, as the whole section goes.
  if (steps.length === 0) return nothing;
  return html`
    <section class="ask-box">
      <h4>论命程序 <small>起手三问 → 本命 → 大限 → 流年 → 六亲 → 论钱 → 所问 → 断法</small></h4>
      ${steps.map(
        ({ k, title, body, items }) => html`
          <h5><span class="chip">${k}</span> ${title}</h5>
          ${body ? html`<p>${body}</p>` : nothing} ${items.map((item) => html`<p>· ${item}</p>`)}`,
      )}
      ${rules.length > 0 ? html`<h5>断法四则</h5>${rules.map((rule) => html`<p>· ${rule}</p>`)}` : nothing}
    </section>`;
}

export const selfHuaView = ({ lead, rows }: NonNullable<AskAnswer['selfHua']>) => html`
  <div class="ask-facts">
    <p>${lead}</p>
    ${rows.map(({ pal, star, type, say }) => html`<p>${pal}·${star}自化${type}\u3000${say}</p>`)}
  </div>`;

/**
 * Only what follows the first full-width colon, up to a second one, is shown: '甲：乙' gives '乙'. The
 * angle brackets around `rel` are part of a text value, so lit prints them instead of making a
 * tag.
 */
const factView = ({ name, ganzhi, text, hua, alias }: AskAnswer['facts'][number]) => html`
  <p>
    <b>${name}</b>（${ganzhi}）\u3000${text.split('：')[1]}
    ${hua.length > 0 ? html`<span class="ask-born">${hua.join('、')}</span>` : nothing}
    ${alias.length > 0 ? html`<small>本宫另记 ${alias.map(({ rel, sense }) => `<${rel}> ${sense}`).join('；')}</small>` : nothing}
  </p>`;

export const factsView = (facts: AskAnswer['facts']) =>
  facts.length > 0 ? html`<div class="ask-facts">${facts.map(factView)}</div>` : nothing;
