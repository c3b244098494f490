/** What people in need are told: one text for whatever has happened. */
import { html } from 'lit-html';
import './card.css';

const FIRST = '先找信得过的人帮忙，别一个人扛；身体的事找医生。急的时候，现在就打电话。';
const ABROAD = '这些是中国大陆的号码；在别的地方，请拨当地的报警或急救电话。';

const LINES = [
  ['120', '急救'],
  ['110', '报警'],
  ['119', '火警'],
  ['12356', '心理援助'],
  ['12355', '青少年'],
] as const;

const calls = () => LINES.map(([line, whom]) => html`<a href="tel:${line}">${whom} <b>${line}</b></a> `);

/** In place of a reading; `why` says why there is none. */
export const helpCard = (why: string) => html`
  <div class="help">
    <h3>${FIRST}</h3>
    <p class="calls">${calls()}</p>
    <p>${ABROAD}</p>
    <p>${why}写的不是这个意思，换个说法就能接着问。</p>
  </div>`;

/** Above a reading. */
export const helpLine = () => html`<p class="help-line">${FIRST} ${calls()}</p>`;
