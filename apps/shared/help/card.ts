/** What stands in place of a reading when a question is a cry for help; `why` says why there is none. */
import { html } from 'lit-html';
import { HELP, LINES, type Need } from './texts.ts';
import './card.css';

export const helpCard = (need: Need, why: string) => {
  const { title, steps, lines } = HELP[need];
  return html`
    <div class="help">
      <h3>${title}</h3>
      <p class="calls">
        ${lines.map((line) => html`<a class="btn" href="tel:${line}"><b>${line}</b> ${LINES[line]}</a>`)}
      </p>
      <ul>
        ${steps.map((step) => html`<li>${step}</li>`)}
      </ul>
      <p>这些是中国大陆的号码；在别的地方，请拨当地的报警或急救电话。</p>
      <p>${why}写的不是这个意思，换个说法就能接着问。</p>
    </div>
  `;
};
