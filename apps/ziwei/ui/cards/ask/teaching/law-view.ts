/*
 * Renders the layers of time of a law record as a list, followed by how they cross and a closing
 * line. `row` skips a layer that is null and asks `verdictOf` for the words under its items.
 * `afterDot` cuts a title's leading part and serves the kin view as well.
 */
import { html, nothing } from 'lit-html';
import type { LawLayer, LawRecord } from '../../../../topics/infer.ts';
import { huaMark } from '../../../shared/hua.ts';

/** What the six layers of time do to each other. */

const VERDICTS = [
  ['vsMing', '忌冲本命命宫（最重）', '忌入本命命宫（次之）'],
  ['vsDx', '忌冲大限命宫（最重）', '忌坐大限命宫（次之）'],
  ['vsLn', '忌冲流年命宫（这一年主沉滞）', '忌坐流年命宫'],
  ['vsYue', '忌冲流月命宫（最重）', '忌入流月命宫（次之）'],
  ['vsRi', '忌冲流日命宫（最重）', '忌入流日命宫（次之）'],
  ['vsShi', '忌冲流时命宫（最重）', '忌入流时命宫（次之）'],
] as const;

/**
 * Every field that is set adds a phrase in table order: 冲 takes the first wording, any other value
 * the second. With `vsMing` 冲 and `vsLn` 入 the result is 忌冲本命命宫（最重）；忌坐流年命宫.
 */
function verdictOf(layer: LawLayer & { jiRole?: string }): string {
  const told = VERDICTS.flatMap(([field, struck, entered]) => {
    const verdict = layer[field];
    return verdict ? [verdict === '冲' ? struck : entered] : [];
  });
  // `jiRole` is a fallback, told only if no field gave a phrase.
  return told.join('；') || (layer.jiRole ? `该盘看，忌落${layer.jiRole}` : '');
}

/** 人盘 · 流年四化（…） → 流年四化（…） */
export const afterDot = (title: string): string => title.replace(/^[^·]*·\s*/, '');

function row(tag: string, layer: LawLayer | null) {
  if (!layer) return nothing;
  const verdict = verdictOf(layer);
  return html`
    <li>
      <b>${tag}</b> ${afterDot(layer.title)}
      <p>${layer.items.map(({ star, type, pal }) => html`<span>${star}${huaMark(type)}→${pal}</span> `)}</p>
      ${verdict ? html`<p class="tip">${verdict}</p>` : nothing}
    </li>`;
}

export const askLawBlock = (law: LawRecord) => html`
  <div>
    <h5>四化六层\u3000<small>生年定底色 · 大限管十年 · 流年管一年 · 月日时逐层收窄</small></h5>
    <ul>
      ${row('天', law.tian)} ${row('地', law.di)} ${row('人', law.ren)}
      ${row('月', law.yue)} ${row('日', law.ri)} ${row('时', law.shi)}
    </ul>
    ${law.cross.map(({ rel, t }) => html`<p class=${{ 冲: 'bad', 压: 'press', 入: 'tip' }[rel]}>${t}</p>`)}
    <p class="tip">${law.head}</p>
  </div>`;
