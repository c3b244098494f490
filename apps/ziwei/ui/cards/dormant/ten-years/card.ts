/*
 * Tells which years of a decade stand out and what they bring. The decade comes from yunOf for the
 * one chosen on the chart, and dxTenYearSummary turns it into the span, the starred years and the
 * rest. Unlike the overviews with pagers, this card reads the chart's choice directly and keeps no
 * time of its own.
 */
import { html, nothing } from 'lit-html';
import '../../../shared/hua.css';
import { yunOf } from '../../../../topics/fortune/yun.ts';
import { state } from '../../../shared/state.ts';
import type { DormantCard } from '../card.ts';
import type { YearGroup } from './key-years.ts';
import { dxTenYearSummary, type StarredYear, type TenYears } from './summary.ts';

/** The colours of the four transformations. */
const BADGE = { ji: 'J', jin: 'L', kao: 'K', ming: 'K', quan: 'Q', da: 'J' } satisfies Record<
  YearGroup['tone'],
  string
>;

/**
 * The letter is a class for the colour, and groups may share it: kao and ming are both K, ji and
 * da both J.
 */
const badge = (tone: YearGroup['tone'], text: string) => html`<span class="ok ${BADGE[tone]}">${text}</span>`;

const starredYear = ({ year, age, tone, kind, text }: StarredYear) => html`
  <p><b>${year}</b> ${age} ${badge(tone, kind)} ${text}</p>`;

/**
 * Starred years get a full sentence, the others one line for each group; either part disappears
 * when it has nothing to tell.
 */
const years = ({ starred, others, noYears }: TenYears) => html`
  ${starred ? html`<h4>${starred.title} <small>${starred.note}</small></h4>${starred.years.map(starredYear)}` : nothing}
  ${
    others.length > 0
      ? html`
        <h4>其余有动静的年份 <small>只标年份和落到哪一块，细说在下面</small></h4>
        ${others.map(({ tone, name, text }) => html`<p>${badge(tone, name)} ${text}</p>`)}`
      : nothing
  }
  ${noYears ? html`<p>${noYears}</p>` : nothing}`;

/**
 * A quiet decade gets its one sentence in place of the years, while span and introduction stay.
 */
const told = (summary: TenYears) => html`
  <p>${summary.span}</p>
  <p class="tip">这十年里，有几年的动静会比别的年明显。下面按「那一年大概是什么事」分组：先看年份和年龄，后面一句话说会发生什么。说的都是会碰到什么事，不是好坏。</p>
  ${summary.punch ? html`<p class="rp-punch">${summary.punch}</p>` : nothing}
  ${summary.quiet ? html`<p>${summary.quiet}</p>` : years(summary)}`;

export const tenYearsCard: DormantCard = {
  title: '这十年怎么过',
  body: 'tenYearsBody',
  on: ['full', 'year', 'layer'],
  content({ chart, fxr }) {
    const decade = yunOf(chart, fxr, { dxBranch: state.dxBranch })?.dx;
    // Without a decade the body is empty and no message is shown.
    return decade ? told(dxTenYearSummary(chart, decade)) : nothing;
  },
};
