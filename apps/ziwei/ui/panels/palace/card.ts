/*
 * Builds the card on the selected palace: its stars, its reading, the facts beside them and the
 * relations below. `content` collects the star texts first, because `readBox` takes them as input,
 * and `sectionsOf` then takes the finished reading. `RESULT_ONLY` decides between two layouts: the
 * teaching one shows explanations and flights openly, the plain one folds the grounds away.
 */
import { html, nothing } from 'lit-html';
import { ZW } from '../../../chart/engine/index.ts';
import { palaceAt } from '../../../core/palaces.ts';
import { isMinor, readerOf } from '../../../core/reader.ts';
import type { Chart, Palace } from '../../../core/types.ts';
import { ZWZ } from '../../../flights/zhuan/index.ts';
import { huaMark } from '../../hua.ts';
import type { ReadingCard } from '../../reading-cards.ts';
import { RESULT_ONLY, state } from '../../state.ts';
import type { View } from '../../view.ts';
import { CASTING_RULES } from './casting-rules.ts';
import { flightSections } from './flights.ts';
import { changeSections, kinSection } from './kin.ts';
import { bornSection, layersSection, pillsOf, sidesSection } from './place.ts';
import { modifiersView, readBoxView } from './read-box.ts';
import { type ReadBox, readBox } from './reading.ts';
import { hasContent, type Section } from './section.ts';
import { section } from './sections.ts';
import { senseFor } from './senses.ts';
import { starRows } from './stars.ts';
import './palace.css';

const star = ({ name, born, kind, text }: ReturnType<typeof starRows>[number]) => html`
  <li><b>${name}</b> ${born ? huaMark(born) : nothing} <small>${kind}</small><p>${text}</p></li>`;

/** How other palaces' points of view name this one. */
function rotationNames(chart: Chart, { index }: Palace) {
  // `senseFor` cuts out the senses of sources other than p01, so those must not pass through it
  // here or they would come back empty. A p01 sense can also end up empty, for instance when a
  // young reader's age removes its pieces; it is dropped before the count in the summary is taken.
  const names = ZWZ.aliasOf(index)
    .map((alias) => ({ ...alias, sense: alias.src === 'p01' ? senseFor(chart, alias.sense) : alias.sense }))
    .filter(({ sense }) => sense !== '');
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

const shown = (sections: readonly Section[]) => sections.filter(hasContent).map(section);

/** What fits beside the stars, and what follows the reading. */
function sectionsOf({ chart, ctx, fx }: View, palace: Palace, box: ReadBox | null) {
  // Flights are looked up by the palace's branch, not by its index or name.
  const flights = flightSections(fx, fx.byBranch[palace.branch]);
  const [sides, born, layers] = [
    sidesSection(chart, palace),
    bornSection(palace),
    layersSection(ctx, palace),
  ];
  // `lnSrc` does not change what is computed here; `kinSection` uses it to add a note that the
  // block stays with the birth chart when another layer is chosen.
  const relations = [kinSection(chart, palace, state.lnSrc), ...changeSections(chart, palace)];
  if (!RESULT_ONLY.on)
    return { facts: shown([...flights, sides, born, layers]), more: shown(relations), basis: nothing };
  // The plain layout moves the flights, the birth section and the relations in here, together with
  // the modifiers of the reading. Sides and layers remain outside.
  const basis = html`
    <details>
      <summary>命理依据</summary>
      ${box ? html`<div class="rd">${modifiersView(box)}</div>` : nothing} ${shown([...flights, born, ...relations])}
    </details>`;
  // It speaks of partners, children and trades.
  return { facts: shown([sides, layers]), more: nothing, basis: isMinor(readerOf(chart)) ? nothing : basis };
}

/**
 * Both the body and the summary of the card go through here, so they name the same palace. With
 * nothing selected it is the life palace.
 */
const selectedPalace = (chart: Chart): Palace => palaceAt(chart, state.selectedBranch ?? chart.mingBranch);

function content(view: View) {
  const { chart } = view;
  const palace = selectedPalace(chart);
  const teach = !RESULT_ONLY.on;
  // The reading says itself from where it borrows.
  const stars = starRows(chart, palace).filter(({ name }) => teach || name !== '空宫');
  // Joined after the filter, so `readBox` is told the texts that the list really shows. In the
  // plain layout the 空宫 row is therefore missing from both.
  const told = stars.map(({ text }) => text).join('\n');
  const reading = readBox(chart, palace, told);
  const { facts, more, basis } = sectionsOf(view, palace, reading);
  return html`
    <header class="ptitle">
      <h3>${palace.name}</h3> ${palace.ganzhi}
      ${pillsOf(chart, palace).map((pill) => html`<span class="chip">${pill}</span>`)}
    </header>
    ${teach ? html`<p class="tip">${ZW.PALACE_INFO[palace.name]}</p>${rotationNames(chart, palace)}` : nothing}
    <div class="dgrid ${teach ? '' : 'plain'}">
      ${stars.length ? html`<section class="pal-sec pal-stars"><h3>星 曜</h3><ul>${stars.map(star)}</ul></section>` : nothing}
      ${reading ? readBoxView(reading) : nothing}
      <div class="pal-facts">${facts}</div>
      <div class="pal-more">${more}</div>
    </div>
    ${basis}
    <details><summary>排盘口径</summary>${CASTING_RULES.map((rule) => html`<p class="tip">· ${rule}</p>`)}</details>
    ${teach ? html`<p class="tip">排盘与术语按传统紫微斗数口径。</p>` : nothing}`;
}

export const palaceCard: ReadingCard = {
  key: 'palace',
  title: '宫位详解',
  body: 'detail',
  on: ['full', 'year', 'layer', 'palace'],
  content,
  sum: ({ chart }) => selectedPalace(chart).name,
};
