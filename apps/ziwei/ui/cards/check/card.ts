import { html, nothing } from 'lit-html';
import { twinCompareBlock } from '../../panels/twin/block.ts';
import type { ReadingCard } from '../../reading-cards.ts';
import { state } from '../../state.ts';
import type { View } from '../../view.ts';
import { foldWord } from '../shared/lazy-fold.ts';
import { type CheckSection, checkSections } from './reading.ts';
import './check.css';

/** The remark behind a title stands back. */
function heading(title: string) {
  const remark = title.indexOf('（');
  if (remark < 0) return html`<h3 class="ps-h">${title}</h3>`;
  return html`<h3 class="ps-h">${title.slice(0, remark)}<small>${title.slice(remark)}</small></h3>`;
}

/** The days on which a matter shows stand behind a wide space. */
function line(text: string) {
  const [said, days] = text.split('\u3000');
  return html`<p class="ps-l">${said}${days ? html`<small>${days}</small>` : nothing}</p>`;
}

/** The first line speaks for the section; the others come with a tap. */
function section({ title, lines: [first, ...others], isChosen }: CheckSection, index: number) {
  const className = `ps-sec ${isChosen ? 'hot' : ''}`;
  const opening = html`${heading(title)}${first ? line(first) : nothing}`;
  if (others.length === 0) return html`<section class=${className}>${opening}</section>`;
  return html`
    <details class=${className} ?open=${index === 0 || isChosen}>
      <summary>${opening}${foldWord('再看')}</summary>
      ${others.map(line)}
    </details>`;
}

function content(view: View) {
  const sections = checkSections(view.chart, view.fxr, state);
  return html`
    ${state.settings.twinSecond ? twinCompareBlock(view) : nothing}
    ${sections.length > 0 ? sections.map(section) : html`<p class="tip">这张盘暂时讲不出总结，先看下面各张卡。</p>`}`;
}

export const checkCard: ReadingCard = {
  key: 'plainsum',
  title: '验盘',
  body: 'plainsumBody',
  on: ['full', 'year'],
  content,
  sum: () => '6 段 · 说人话',
};
