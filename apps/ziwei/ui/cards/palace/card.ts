/*
 * Draws the detail card of one palace with its stars, sections and reading. The palace comes from
 * the shared state, and the sections are gathered from their builders, cut down for a minor and
 * stripped of empty ones before they are drawn. The reading is worked out separately and may be
 * missing. The teaching setting adds the explanations around them.
 */
import { html, nothing } from 'lit-html';
import { ZW } from '../../../chart/engine/index.ts';
import { fitsReader, isMinor, sayTo } from '../../../core/minors.ts';
import { palaceAt } from '../../../core/palaces.ts';
import type { Chart, Palace } from '../../../core/types.ts';
import { huaMark } from '../../shared/hua.ts';
import type { ReadingCard } from '../../shared/reading-cards.ts';
import { state } from '../../shared/state.ts';
import type { View } from '../../shared/view.ts';
import { CASTING_RULES } from './casting-rules.ts';
import { flightSections } from './flights.ts';
import { changeSections, kinSection } from './kin.ts';
import { bornSection, layersSection, pillsOf, sidesSection } from './place.ts';
import { readBoxView } from './read-box.ts';
import { readBox } from './reading.ts';
import { hasContent, type Section, sectionForMinors } from './section.ts';
import { section } from './sections.ts';
import { starRows } from './stars.ts';
import '../shared/basis.css';
import './palace.css';
import { aliasOf } from '../../../flights/zhuan/rotation.ts';

/**
 * A star without a birth transformation gets no mark, and `nothing` leaves that place blank.
 */
const star = ({ name, born, kind, text }: ReturnType<typeof starRows>[number]) => html`
  <li><b>${name}</b> ${born ? huaMark(born) : nothing} <small>${kind}</small><p>${text}</p></li>`;

/** How other palaces' points of view name this one. */
function rotationNames(chart: Chart, { index }: Palace) {
  // Yields a test bound to this reader, so each name is judged by its sense. The count in the
  // summary is taken after that, and with no name left the whole fold is dropped.
  const fits = fitsReader(chart);
  const names = aliasOf(index).filter(({ sense }) => fits(sense));
  if (!names.length) return nothing;
  return html`
    <details class="zhuan-box">
      <summary>转 宫 法 · 本 宫 写 法 <small>${names.length} 条</small></summary>
      ${names.map(
        ({ rel, sense, src }) =>
          html`<p><b>&lt;${rel}&gt;</b> ${sense} ${src === 'p01' ? nothing : html`<small>${src}</small>`}</p>`,
      )}
    </details>`;
}

function sectionsOf({ chart, ctx, fx }: View, palace: Palace): Section[] {
  // Null for a palace that has no such view; the spread below then adds nothing, so the list holds
  // real sections only.
  const kin = kinSection(chart, palace, state.lnSrc);
  const sections = [
    ...flightSections(fx, fx.byBranch[palace.branch]),
    sidesSection(chart, palace),
    bornSection(palace),
    ...(kin ? [kin] : []),
    ...changeSections(chart, palace),
    layersSection(ctx, palace),
  ];
  // The order matters: cutting for minors can take the last row out of a section, and only a check
  // made afterwards notices that its heading would stand alone.
  return (isMinor(chart) ? sections.map(sectionForMinors) : sections).filter(hasContent);
}

function content(view: View) {
  const { chart } = view;
  // With no palace selected the card shows the life palace. `??` gives way only to null or
  // undefined, so a branch numbered 0 would still count as selected.
  const palace = palaceAt(chart, state.selectedBranch ?? chart.mingBranch);
  const reading = readBox(chart, palace);
  const { teach } = state.settings;
  return html`
    <header class="ptitle">
      <h3>${palace.name}</h3> ${palace.ganzhi}
      ${pillsOf(chart, palace).map((pill) => html`<span class="chip">${pill}</span>`)}
    </header>
    ${teach ? html`<p class="tip">${sayTo(chart)(ZW.PALACE_INFO[palace.name])}</p>${rotationNames(chart, palace)}` : nothing}
    <div class="dgrid">
      <section class="pal-sec pal-stars"><h3>星 曜</h3><ul>${starRows(chart, palace).map(star)}</ul></section>
      <div>
        ${sectionsOf(view, palace).map(section)}
        <details><summary>排盘口径</summary>${CASTING_RULES.map((rule) => html`<p class="tip">· ${rule}</p>`)}</details>
      </div>
    </div>
    ${reading ? readBoxView(reading) : nothing}
    ${teach ? html`<p class="tip">排盘与术语按传统紫微斗数口径。</p>` : nothing}`;
}

/**
 * `content` reads the state when it is called, so a new selection shows only once the card is
 * drawn again.
 */
export const palaceCard: ReadingCard = {
  key: 'palace',
  title: '宫位详解',
  body: 'detail',
  on: ['full', 'year', 'layer', 'palace'],
  content,
};
