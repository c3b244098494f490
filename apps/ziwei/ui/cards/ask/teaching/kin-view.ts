/*
 * Renders the relatives of a 'kin' insight: the mode on top, a row for each, the legend, and a
 * block on the hour if one is given with rows. The insight view checks that there are relatives
 * before it calls in here, so the list isn't tested again.
 */
import { html, nothing } from 'lit-html';
import type { TopicAnswer } from '../../../../topics/infer.ts';
import { afterDot } from './law-view.ts';

/** One row for each relative that a question is about. */

type Kin = Extract<TopicAnswer, { kind: 'kin' }>;
type KinRow = Kin['rows'][number];

const LEGEND =
  '有「助力」的，是这一位把禄权科送进了你的命宫，或本身带禄存、魁钺、辅弼。' +
  '「四化对待」看两边互飞：命宫干化禄权科入他那宫＝你肯给，化忌入＝你放不下；他那宫干化禄权科入命宫＝实地给你，化忌入命或入迁移冲命＝拉扯；忌落他的对宫，也算冲他。' +
  '领导按上司读、同事按同侪读；问「今年」时再看当年流年四化落宫。' +
  '问到家中的祖辈、媳妇、孙辈、次子时，会按转宫法（<A之B>）多列一位，取哪一宫写在依据里。';

/**
 * Looked up by `ysort`; a missing one counts as 'q', which leaves the chip without a colour.
 */
const YEAR_TONE = { s: 'good', z: 'bad', q: '' };

const row = ({ name, note, level, boost, ytag, ysort, line, help, trade, why }: KinRow) => html`
  <li>
    <b>${name}</b> ${note ? html`<small>${note}</small>` : nothing} <span class="chip">${level}</span>
    ${boost ? html`<span class="chip">有助力</span>` : nothing}
    ${ytag ? html`<span class="chip ${YEAR_TONE[ysort ?? 'q']}">${ytag}</span>` : nothing}
    <p>${line}</p>
    ${help ? html`<p>能帮到你：${help}</p>` : nothing}
    ${
      trade
        ? html`<div class="ask-facts"><b>四化对待</b> ${trade.pairTxt}${trade.lines.map((text) => html`<p>· ${text}</p>`)}</div>`
        : nothing
    }
    ${why.length > 0 ? html`<p class="tip">${why.join('；')}</p>` : nothing}
  </li>`;

/**
 * The filter compares the exact wording 未引动, so a change of that text at its source would let
 * unmoved rows through. If no row is left, title and line still stand without chips.
 */
function hourView({ title, line, rows }: NonNullable<Kin['hour']>) {
  const moved = rows.filter(({ tone }) => tone !== '未引动');
  return html`
    <div>
      <h4>流时对待 · ${afterDot(title)}</h4>
      <p>${line}</p>
      ${moved.length > 0 ? html`<p>${moved.map(({ name, tone }) => html`<span class="chip">${name} ${tone}</span> `)}</p>` : nothing}
      <p class="tip">（按流时命宫宫干飞化，只作这一时辰的参考，不改常年底子）</p>
    </div>`;
}

export const askKinRows = ({ rows, mode, modeTxt, hour }: Kin) => html`
  <span class="chip ${mode}">${modeTxt}</span>
  <ul>${rows.map(row)}</ul>
  <p class="tip">${LEGEND}</p>
  ${hour && hour.rows.length > 0 ? hourView(hour) : nothing}`;
