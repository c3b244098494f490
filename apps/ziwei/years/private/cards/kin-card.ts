/** A palace as the life of the person or matter that it stands for. */

import { html, nothing } from 'lit-html';
import type { Chart, Hua, LayerKey, LayerOption } from '../../../core/types.ts';
import type { KinView, KinViewFlight, KinViewRow } from '../../../flights/zhuan/index.ts';
import { kinView } from '../../../flights/zhuan/kin-view.ts';
import { drawInto, empty } from '../panels/draw.ts';

const SPAN: Readonly<Record<LayerKey, string>> = {
  ben: '这一层',
  dx: '这十年',
  ln: '这一年',
  ly: '这个月',
  lr: '这一天',
  ls: '这个时辰',
};

/**
 * Sort rank, lower meaning heavier, so 忌 comes before 权, 禄 and 科.
 */
const GRAVITY: Readonly<Record<Hua, number>> = { 忌: 0, 权: 1, 禄: 2, 科: 3 };

/** The two heaviest kinds. */
const pickHua = (flights: readonly KinViewFlight[]): KinViewFlight[] => {
  // toSorted works on a copy, because rowView still needs the flights in their given order for the
  // tooltip. Flights of one kind keep their order among themselves, so the earliest of the
  // heaviest kind comes first.
  const [first, ...others] = flights.toSorted((a, b) => GRAVITY[a.type] - GRAVITY[b.type]);
  // Looks for another kind, not just the next flight: 忌, 忌, 禄 gives the first 忌 and the 禄. An
  // empty list leaves both undefined, and the filter below drops them.
  const second = others.find(({ type }) => type !== first?.type);
  return [first, second].filter((flight) => flight !== undefined);
};

/** The meaning without its example. */
const cleanSense = (text: string): string =>
  (text.split('；飞化例：')[0] ?? '').replace(/^飞化例：/, '').trim();

/**
 * An empty layerWord marks the natal view, which joins the palace's own meanings or says in
 * brackets that there are none. Any other view names the span and the natal palace underneath.
 */
function ownOf({ layer, layerWord, subj, baseHome, own }: KinView): string {
  if (!layerWord) {
    const meanings = own.map(({ sense }) => cleanSense(sense)).filter((sense) => sense !== '');
    return meanings.join('；') || '（这里未单列本义）';
  }
  const who = subj === '你' ? `${SPAN[layer]}的你，` : `${subj}在${SPAN[layer]}的处境，`;
  return `${who}重心落在本命${baseHome}这一块`;
}

/**
 * Needs the same layerWord test as ownOf, since cardView sets both texts in one card and they must
 * speak of the same layer.
 */
function treatmentOf({ layerWord, subj, pal, treat }: KinView): string {
  if (!layerWord)
    return `｜以${pal}立太极，${treat.rel}就是对待位 —— 这一格的飞化讲的是「${treat.who}」与${subj}之间怎么相处`;
  const between = subj === '你' ? '这段时间两个人怎么对待彼此' : `${subj}与${treat.who}这段时间怎么相处`;
  return `｜以${layerWord}${pal}立太极，夫妻位就是对待位 —— 这一格的飞化讲的是${between}`;
}

/**
 * The clash line appears just for a 忌 that has a clashRel other than 自己.
 */
const flightView = ({ type, star, toRel, say, clashRel, clashHome }: KinViewFlight) => html`
  <div class="kn-h1"><span class="kn-${type}">${type}</span>${star} → ${toRel}</div>
  <div class="kn-h2">${say}</div>
  ${
    type === '忌' && clashRel && clashRel !== '自己'
      ? html`<div class="kn-h3">同时冲 ${clashRel}（${clashHome}）</div>`
      : nothing
  }`;

function rowView({ rel, home, ganzhi, sense, stars, isSelf, isTreat, hua }: KinViewRow) {
  const told = pickHua(hua);
  // Counts what pickHua left out, repeats of a kind included: 忌, 忌, 禄 shows two and leaves 1.
  const more = hua.length - told.length;
  const flights = hua.map(({ type, star, toRel }) => `${type}${star}→${toRel}`).join('　');
  // The line break hangs on flights being non-empty, so a palace without flights gets a one-line
  // tooltip.
  const tip = (stars.join('、') || '空宫') + (flights && `\n${flights}`);
  return html`
    <div class="kn-row ${isSelf ? 'self' : ''} ${isTreat ? 'treat' : ''}" title=${tip}>
      <span class="kn-rel">${rel}</span><span class="kn-home">${home}·${ganzhi}</span>
      <span class="kn-say">${cleanSense(sense) || '—'}</span>
      ${
        told.length > 0
          ? html`
            <div class="kn-hua"
              >${told.map(flightView)}${more > 0 ? html`<div class="kn-more">还有 ${more} 个四化</div>` : nothing}</div>`
          : nothing
      }
    </div>`;
}

const cardView = (view: KinView) => {
  const { layerWord, subj, pal, baseHome, baseGanzhi, treat, rows } = view;
  // With an empty layerWord this is the empty string itself, so the natal heading shows the palace
  // name alone.
  const seat = layerWord && ` · 落本命${baseHome}（${baseGanzhi}）`;
  return html`
    <div class="kn-wrap">
      <div class="kn-head"><b>${subj}</b><i>${layerWord}${pal}${seat} 立太极</i>${ownOf(view)}</div>
      <div class="kn-treat"
        ><b>对待位</b><i>${treat.rel} ＝ 本命${treat.home}（${treat.who}）</i
        >${cleanSense(treat.sense)}${treatmentOf(view)}</div>
      <div class="kn-list">${rows.map(rowView)}</div>
    </div>`;
};

export function buildKin(
  host: HTMLElement | null | undefined,
  chart: Chart | null | undefined,
  name: string,
  option?: LayerOption,
): KinView | null {
  // Null comes back both without a host, where nothing is computed, and for a palace that kinView
  // can't give, where a notice is drawn.
  if (!host) return null;
  const view = kinView(chart, name, option);
  drawInto(host, () => (view ? cardView(view) : empty('这一宫取不到。')));
  return view;
}
