import { html } from 'lit-html';
import type { ParentsNote } from '../../../answers/qin.ts';

/** What the four pillars say of the parents, or of the one parent that the question names. */
export function askBaziBlock({ father, mother, bond }: ParentsNote, kinWho: string, isCompact: boolean) {
  const said = [
    ...(kinWho === '母亲' ? [] : [`父亲：${father}`]),
    ...(kinWho === '父亲' ? [] : [`母亲：${mother}`]),
    ...(kinWho === '母亲' || kinWho === '父亲' ? [] : [`相处：${bond}`]),
  ];
  if (isCompact) return said.map((text) => html`<p class="ask-head">${text}</p>`);
  return html`<p class="ask-facts"><b>八字看父母</b>\u3000${said.join('；')}</p>`;
}
