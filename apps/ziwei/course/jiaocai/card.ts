/*
 * Draws the course's texts as a card with three tabs: star natures, star combinations and
 * transformation formulas. render builds the card in a fragment and returns a handle; both that
 * handle and the tab buttons go through the inner show, which records the tab and redraws buttons
 * and body with lit-html. The view functions take no arguments and read the tables STAR and SIHUA,
 * so the shown tab is the only state, held separately for each card.
 */
import { render as draw, html, nothing, type TemplateResult } from 'lit-html';
import { SIHUA_LABEL } from '../../core/sihua.ts';
import { SIHUA } from './formulas/index.ts';
import { formulaCount } from './lookups.ts';
import { withoutOneWord } from './person.ts';
import { STAR } from './stars/index.ts';
import type { CourseCombo, CourseFormula, CourseStar } from './types.ts';
import './card.css';

/** A card for browsing the reference texts in three tabs. */

type Tab = 'nature' | 'combo' | 'sihua';

/**
 * Keys into a star's nature, in the order of the rows on the page.
 */
const NATURE_ROWS = [
  ['q', '性情'],
  ['o', '优点'],
  ['k', '疑虑'],
  ['y', '象意'],
] as const;

/**
 * With satisfies, the compiler asks for a class as soon as a new grade is added to the formula
 * type.
 */
const GRADE_CLASS = { 吉: 'jc-ji', 凶: 'jc-xiong', 象: 'jc-xiang' } satisfies Record<
  CourseFormula['w'],
  string
>;

const tip = (text: string) => html`
  <div class="jc-tip">${text}</div>
  <p class="jc-note">文中的课堂语句、集数和时间都是本工具自拟的示意，不是任何人的讲课原话。</p>`;

const quoted = (text: string) => html`<div class="jc-quote jc-quote-solo">「${text}」</div>`;

/**
 * fix is an extra class; only the corrections row passes one.
 */
const row = (label: string, text: string, fix = '') =>
  html`<div class="jc-row ${fix}"><span class="jc-k">${label}</span><span class="jc-v">${text}</span></div>`;

/**
 * Tidies what withoutOneWord leaves: a pair of stops shrinks to its first mark and leading
 * punctuation goes, so ，很稳。；守约 becomes 很稳。守约.
 */
const natureText = (text: string): string =>
  withoutOneWord(text)
    .replace(/([。；])[。；]/g, '$1')
    .replace(/^[，、；：:\s]+/, '');

const starNature = ({ name, nature, corrections, quotes }: CourseStar) => html`
  <section class="jc-star">
    <div class="jc-star-h"><span class="jc-star-name">${name}</span></div>
    ${NATURE_ROWS.map(([key, label]) => row(label, natureText(nature[key])))}
    ${row('订正', corrections, 'jc-fix')}
    <div class="jc-quotes">
      ${quotes.map(
        ({ t, text }) => html`
          <div class="jc-quote"><span class="jc-qt">${t}</span><span class="jc-qx">「${text}」</span></div>`,
      )}
    </div>
  </section>`;

const viewNature = () => html`
  ${tip(' star 性情以课堂原话为准；与传统古籍相左处，已按订正。')}
  ${STAR.coreConcepts.map(
    ({ title, text }) => html`
      <div class="jc-concept">
        <div class="jc-concept-t">${title}</div>
        <div class="jc-concept-x">${text}</div>
      </div>`,
  )}
  ${STAR.stars.map(starNature)}`;

const comboBox = ({ name, stars, points, quote }: CourseCombo, index: number) => html`
  <div class="jc-combo">
    <div class="jc-combo-h">组合${index + 1}｜${name}</div>
    <div class="jc-combo-stars">星曜：${stars.join(' + ')}</div>
    ${points.map((point) => html`<div class="jc-point">· ${point}</div>`)}
    ${quoted(quote)}
  </div>`;

const viewCombo = () => html`
  ${tip(' 十四主星六种组合——每颗星与不同星曜同宫/会照的性情与事象，忠实课堂实录。')}
  ${STAR.stars.map(
    ({ name, combos }) => html`
      <section class="jc-star"><div class="jc-star-h">${name} · 六种组合</div>${combos.map(comboBox)}</section>`,
  )}`;

const formulaBox = ({ n, cond, result, w, quote }: CourseFormula) => html`
  <div class="jc-formula">
    <div class="jc-f-t"><span class="jc-badge ${GRADE_CLASS[w]}">${w}</span><span class="jc-f-n">${n}</span></div>
    <div class="jc-f-cond">条件：${cond}</div>
    <div class="jc-f-res">断语：${result}</div>
    ${quoted(quote)}
  </div>`;

const viewSihua = () => html`
  ${tip(' 四化像义与机制（课堂原话）：')}
  <div class="jc-mm">
    ${SIHUA_LABEL.map(
      (hua) => html`
        <div class="jc-mm-item">
          <span class="jc-mm-k jc-mm-${hua}">${hua}</span><span class="jc-mm-v">${SIHUA.mutagenMeaning[hua]}</span>
        </div>`,
    )}
  </div>
  <div class="jc-mech">
    <div class="jc-sub-t">飞星机制要点</div>
    ${SIHUA.mechanics.map((text, i) => html`<div class="jc-point">${i + 1}. ${text}</div>`)}
  </div>
  ${SIHUA.categories.map(
    ({ cat, subs }) => html`
      <section class="jc-cat">
        <div class="jc-cat-h">${cat}（${subs.flatMap(({ formulas }) => formulas).length} 条）</div>
        ${subs.map(({ sub, formulas }) => html`<div class="jc-sub">${sub}</div>${formulas.map(formulaBox)}`)}
      </section>`,
  )}`;

/**
 * The formula count is put into the label once, at load time; the views are functions and run only
 * when their tab is drawn.
 */
const TABS: Readonly<Record<Tab, { label: string; view: () => TemplateResult }>> = {
  nature: { label: '星性·观念', view: viewNature },
  combo: { label: '六组合', view: viewCombo },
  sihua: { label: `四化公式 ${formulaCount()} 条`, view: viewSihua },
};

/**
 * The order of keys in TABS is the order of the buttons.
 */
const KEYS = Object.keys(TABS) as Tab[];

export interface CourseCard {
  show(tab: Tab): void;
  current(): Tab;
}

/** Builds the card anew and forgets the one before; nothing without a container. */
export function render(container: HTMLElement | null, options: { tab?: Tab } = {}): CourseCard | undefined {
  if (!container) return undefined;
  // Later drawings must keep using this same fragment: lit-html stores its rendering state on it
  // and goes on updating the nodes after they have moved into the container.
  const card = document.createDocumentFragment();
  let shown = options.tab ?? 'nature';
  const show = (tab: Tab): void => {
    shown = tab;
    // The value nothing leaves the class attribute off altogether.
    const button = (key: Tab) => html`
      <button type="button" class=${key === tab ? 'on' : nothing} data-k=${key} @click=${() => show(key)}
        >${TABS[key].label}</button>`;
    draw(
      html`
        <div class="seg jc-tabs">${KEYS.map(button)}</div>
        <div class="jc-body"><div class="jc-view">${TABS[tab].view()}</div></div>`,
      card,
    );
  };
  // Drawing before the swap means that a view that throws leaves the container's old content in
  // place.
  show(shown);
  container.replaceChildren(card);
  return { show, current: () => shown };
}
