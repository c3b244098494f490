/*
 * Draws the year section: base line, then the crux box where trouble gathers, then one foldable
 * answer per theme. It works on a finished YearSection and computes nothing about the chart. An
 * answer without a tone is drawn quietly, and one with neither groups nor base says that the year
 * doesn't move it. The `live(false)` on an answer closes it again at the next render, even though
 * the reader opened it without the template knowing.
 */
import { html, nothing } from 'lit-html';
import { live } from 'lit-html/directives/live.js';
import { foldButton, nameFold } from '../shared/fold-button.ts';
import type { Answer, AnswerRow } from './answers.ts';
import type { CruxBox } from './crux-box.ts';
import { line } from './matter.ts';
import { baseLineView, section } from './section.ts';
import type { YearSection } from './year.ts';

/**
 * Labels are added only to a non-empty text, as `line` would otherwise take a bare '依据：' for
 * content. The box for shape and ji is drawn if either is there, and `line` drops the one that is
 * missing.
 */
const cruxView = ({ title, why, body, shape, ji, when, act, proof }: CruxBox) => html`
  <div class="zd-crux">
    <h4 class="cz-h">${title}</h4>
    ${line('cz-whyline teach-only', why && `依据：${why}`)}
    <p>${body}</p>
    ${
      shape || ji
        ? html`<div class="cz-shape"><b class="cz-shape-h">这一块的样子</b>${line('cz-line', shape)}${line('cz-ji', ji)}</div>`
        : nothing
    }
    ${line('cz-when', when)}
    ${line('cz-act', act)}
    ${
      proof
        ? html`<details class="cz-deep teach-only"><summary>完整依据（点开）</summary><p class="cz-proof">${proof}</p></details>`
        : nothing
    }
  </div>`;

const rowView = ({ text, when }: AnswerRow) => html`
  <div class="zd-l"><span class="zd-tx">${text}${when ? html`<span class="zd-mo">${when}</span>` : nothing}</span></div>`;

const groupLabel = (text: string) => html`<div class="zd-grp">${text}</div>`;

/** A new reading closes what was opened. */
const answerView = ({ key, tone, verdict, segments, groups, base }: Answer) => html`
  <details class=${tone ? 'zd-topic' : 'zd-topic zd-quiet'} .open=${live(false)} @toggle=${nameFold}>
    <summary>
      <b class="zd-k">${key}</b>
      ${tone ? html`<span class="wl-tone ${tone === '要留意' ? 'neg' : 'pos'}">${tone}</span>` : nothing}
      <span class="zd-v">${verdict}${segments.map((text) => html`<span class="zd-seg">${text}</span>`)}</span>
      ${foldButton(false, '主题')}
    </summary>
    <div class="zd-body">
      ${groups.map(({ title, rows }) => [groupLabel(title), rows.map(rowView)])}
      ${
        base.length > 0
          ? [
              groupLabel('本命底子 · 静态不改'),
              base.map(({ name, text }) => html`<div class="zd-base"><b>${name}：</b>${text}</div>`),
            ]
          : nothing
      }
      ${groups.length + base.length > 0 ? nothing : html`<div class="zd-l">这一年这一块没有被四化引动，照大限底色走。</div>`}
    </div>
  </details>`;

/**
 * With no answers, one sentence replaces the note and the decade's contribution as well. yearSteps
 * gives an empty list when it has no record or no topic can be said; the base line and the crux
 * are drawn separately and may still appear.
 */
const answersView = ({ note, fromDecade, answers }: YearSection) =>
  answers.length > 0
    ? html`
      ${line('zd-band teach-only', note)}
      ${fromDecade ? html`<p class="zd-top"><b>十年推到今年｜</b>${fromDecade}</p>` : nothing}
      ${answers.map(answerView)}`
    : html`<p class="yun-empty">这一年算不出来，换个年份试试。</p>`;

/**
 * Marked as told by the chart, which gives it the class zw-sec; the pager goes into the section's
 * header.
 */
export const yearView = (year: YearSection, pager: unknown) =>
  section(
    { title: '这一年', sub: `${year.span} · 主题直答`, pager, isOfChart: true },
    html`
      ${baseLineView(year.base)}
      ${year.crux ? cruxView(year.crux) : nothing}
      ${answersView(year)}`,
  );
