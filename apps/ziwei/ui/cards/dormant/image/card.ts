/*
 * Tells a decade and a year as images by topic, with signs and the months in which they show.
 * ownTime settles which decade and year are meant, one set of formulas is worked out for both, and
 * ZHX.produce is run once for each view. Each view becomes a section with its own pager. Body and
 * summary both ask ownTime, so they name the same time.
 */
import { html, nothing } from 'lit-html';
import { ZW } from '../../../../chart/engine/index.ts';
import { attempt } from '../../../../core/attempt.ts';
import { ZHI } from '../../../../core/ganzhi.ts';
import {
  type ImageSign,
  type MonthHit,
  type TaijiRow,
  type TopicImage,
  type YearImage,
  ZHX,
} from '../../../../overviews/huaxiang/index.ts';
import { section } from '../../fortune/section.ts';
import { monthText } from '../../shared/months.ts';
import type { DormantCard } from '../card.ts';
import { fewFirst, group } from '../folds.ts';
import { ownFormulas } from '../own-formulas.ts';
import { decadePager, type OwnTime, ownTime, yearPager } from '../own-time.ts';

/** A decade and a year in ten topics: what they look like, and in which months. */

const MOST_SIGNS = 4;
/**
 * 象 has no colour of its own, so its class stays empty.
 */
const TONES = { 吉: 'pos', 凶: 'neg', 象: '' };

/**
 * The keys match what ZW.monthMode returns, and the text tells the reader which month boundary was
 * used.
 */
const MONTHS = {
  lunar: '农历月界（正月初一起算，教材口径），已附公历区间',
  jieqi: '节气月界（立春起算），已换算成公历区间',
};

const rotation = ({ as, ben, zhi, hint }: TaijiRow) => html`
  <li><b>${as}</b>＝本命${ben}（${zhi}）${hint ? html` · <i>${hint}</i>` : nothing}</li>`;

const sign = ({ w, say, hua }: ImageSign) => html`
  <p class=${TONES[w]}><b class="fz-tag">${w}</b>｜${say} ${hua.length > 0 ? html`<small>参与四化：${hua.join('；')}</small>` : nothing}</p>`;

const month = (hit: MonthHit) => html`
  <p><b>${monthText(hit)}${hit.ganzhi && `（${hit.ganzhi}月）`}</b> ${hit.why.join('、')}。</p>`;

/**
 * Empty signs and empty months each get a sentence of their own, so a quiet topic still explains
 * itself. With seven signs, four are shown and three are folded.
 */
const topic = ({ label, count, overlap, taijiRows, signs, months, hint }: TopicImage) =>
  group(
    label,
    `${count} 条`,
    html`
      <p>${overlap}</p>
      <h4>把这一宫当命宫看（立太极）</h4>
      <ul>${taijiRows.map(rotation)}</ul>
      <h4>今年会怎样</h4>
      ${signs.length > 0 ? fewFirst(signs.map(sign), MOST_SIGNS) : html`<p>这一块今年没有公式出象，照本命底色走。</p>`}
      <h4>哪个月动静最大（按公历区间，只列前二）</h4>
      ${months.length > 0 ? months.map(month) : html`<p>十二个流月都没有明显落点，这件事今年偏静。</p>`}
      <p class="tip">月份口径：${MONTHS[ZW.monthMode()]}；年份定调，月份只作「事情落在哪一段」的参考，不作必应。</p>
      <p class="tip">口径：${hint}</p>`,
  );

/**
 * The pager stands above the lead, so it can be reached however long the topics are.
 */
const told = (title: string, { lead, topics }: YearImage, pager: unknown) =>
  section({ title, sub: '' }, [pager, html`<p>${lead}</p>`, topics.map(topic)]);

/**
 * Both views or nothing: if either comes back empty, the card shows its apology instead of half a
 * reading.
 */
function imagesOf(own: OwnTime) {
  const formulas = ownFormulas(own);
  const image = (which: 'dx' | 'ln') =>
    ZHX.produce(own.chart, formulas, { lnYear: own.ln, dxBranch: own.dx, which });
  const [decade, year] = [image('dx'), image('ln')];
  return decade && year && { decade, year };
}

export const imageCard: DormantCard = {
  title: '白话象解',
  body: 'huaxiangBody',
  on: ['full', 'year', 'layer'],
  content({ chart }) {
    const own = ownTime(chart);
    // Formulas and images are worked out inside attempt, so a failure ends in the message below.
    const images = attempt(() => imagesOf(own));
    if (!images) return html`<p class="tip">这一版的排盘数据算不出白话象解，请重新起盘。</p>`;
    return [
      told('一、这一限（大运）', images.decade, decadePager(own)),
      told('二、这一年（流年）', images.year, yearPager(own)),
    ];
  },
  sum({ chart }) {
    const { dx, ln } = ownTime(chart);
    return `大限 ${ZHI[dx]} · 流年 ${ln}`;
  },
};
