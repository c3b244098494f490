/*
 * Renders the centre panel from a finished CentreView and reports button presses through the
 * caller's actions. Text arrives ready to show; the only lookup made here is the element of each
 * stem or branch, which the style sheet colours through `data-wx`. Nothing is stored, so stepping
 * a day or an hour shows only once the caller renders a new view.
 */
import { html, nothing } from 'lit-html';
import { branchOf, GAN, stemOf, ZHI } from '../core/ganzhi.ts';
import type { Element } from '../core/types.ts';
import { GAN_WX, WX, ZHI_WX } from '../core/wuxing.ts';
import type { CentreView } from './centre.ts';

/** Draws the centre of the board. */

export interface CentreActions {
  stepDay: (days: 1 | -1) => void;
  stepHour: (hours: 1 | -1) => void;
  openPicker: () => void;
}

/**
 * Stems and branches share no character, so one map serves both. A character found in neither gets
 * no `data-wx` attribute.
 */
const ELEMENT_OF = new Map<string, Element>([
  ...GAN_WX.map((wx, i) => [GAN[stemOf(i)], WX[wx]] as const),
  ...ZHI_WX.map((wx, i) => [ZHI[branchOf(i)], WX[wx]] as const),
]);

/** A stem or a branch in the colour of its element. */
const coloured = (character: string) =>
  html`<span data-wx=${ELEMENT_OF.get(character) ?? nothing}>${character}</span>`;

/**
 * Each pillar is a two-character string taken apart by position: 甲子 puts 甲 in the upper row and 子
 * in the lower. The empty defaults cover a shorter string.
 */
const pillarsView = ({ title, pillars }: CentreView['pillars'][number]) => html`
  <span class="four"
    ><i>${title}</i><span>${pillars.map(([gan = '']) => coloured(gan))}</span
    ><span>${pillars.map(([, zhi = '']) => coloured(zhi))}</span></span
  >`;

export function centrePanel(view: CentreView, { stepDay, stepHour, openPicker }: CentreActions) {
  // The page area closes an open dialog on every click that reaches it; these stay here.
  const button = (label: string, act: () => void) => html`
    <button
      type="button"
      @click=${(event: Event) => {
        event.stopPropagation();
        act();
      }}
    >${label}</button>`;
  // Up steps forward by one and down steps back by one, for the day and the hour alike.
  return html`
    <div class="centre">
      <p class="identity"><span>姓名:${view.name}</span><span>${view.kind}</span></p>
      <p class="solar-time">真太阳时:${view.solarTime}</p>
      <p class="clock-time">钟表时间:${view.clockTime}</p>
      <p class="lunar-date">农历:${view.lunarDate}</p>
      <p class="masters">${view.masters.map((master) => html`<span>${master}</span>`)}</p>
      <p class="pillars">${view.pillars.map(pillarsView)}</p>
      <p class="luck">${view.luck}</p>
      <p class="decades">${view.decades.map(
        ({ ganzhi, age, year }) => html`
          <span><b>${[...ganzhi].map(coloured)}</b><span>${age}岁</span><i>${year}</i></span>`,
      )}</p>
      <p class="buttons">
        ${button('日↑', () => stepDay(1))}${button('日↓', () => stepDay(-1))}${button('天盘', openPicker)}
        ${button('时↑', () => stepHour(1))}${button('时↓', () => stepHour(-1))}
      </p>
      <p class="legend">自化图示： ${(['禄', '权', '科', '忌'] as const).map(
        (hua) => html`<span data-hua=${hua}>→${hua}</span> `,
      )}</p>
    </div>`;
}
