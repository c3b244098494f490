/*
 * Lays out a section for each relative's palace from the texts that kinReadings prepares. Missing
 * aliases get a sentence, while missing flights leave no line.
 */
import { html, nothing } from 'lit-html';
import type { DormantCard } from '../card.ts';
import { type KinReading, kinReadings } from './reading.ts';

const relative = ({ name, ganzhi, own, partner, aliases, flights }: KinReading) => html`
  <section class="yun-sec">
    <h3>${name} <small>${ganzhi}</small></h3>
    <p>${own}</p>
    <p><b>对待位</b> ${partner.where} ${partner.text}</p>
    ${
      aliases.length > 0
        ? html`<ul>${aliases.map(({ rel, base, sense }) => html`<li><b>${rel}</b> <small>${base}</small> ${sense}</li>`)}</ul>`
        : html`<p>教材没有给这一宫别的名分。</p>`
    }
    ${flights ? html`<p><b>在动的事</b> ${flights}</p>` : nothing}
  </section>`;

export const kinCard: DormantCard = {
  title: '六亲宫位',
  body: 'aliasBody',
  on: ['full'],
  content: ({ chart }) => html`
    ${kinReadings(chart).map(relative)}
    <p class="tip">财帛、疾厄、迁移、官禄、田宅、福德是事项宫，不当「谁」看；它们的对待位与飞化落到哪里，看上方「立太极」与「转宫法」两张卡。</p>`,
  // A fixed text that reads no chart; it has to change together with the list of palaces in
  // reading.ts.
  sum: () => '六亲 6 宫',
};
