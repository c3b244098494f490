/*
 * Lays out the rules of a life in four sections: natal, relatives, decade and year. ownTime gives
 * the time, overviewOf the whole overview, and the small helpers turn its themes and items into
 * folds. The pagers get the same time that the overview was built from, so a step starts from what
 * is on the screen.
 */
import { html } from 'lit-html';
import type { FamilySection, OverviewItem, ThemeGroup } from '../../../../overviews/yunpu/index.ts';
import { section } from '../../fortune/section.ts';
import type { DormantCard } from '../card.ts';
import { fewFirst, group } from '../folds.ts';
import { decadePager, ownTime, yearPager } from '../own-time.ts';
import { itemRow, kinNotes, natalNotes, overviewOf, sumOf } from './reading.ts';

/**
 * Applies to each list by itself: of ten items in a theme, six are open and four are folded.
 */
const YP_LIMIT = 6;
const TONES = { 吉: 'pos', 凶: 'neg', 象: '' };

/**
 * The wording comes from itemRow, which also puts a neutral name where one is needed; the raw name
 * is not shown here.
 */
function item(each: OverviewItem) {
  const { name, grade, lines } = itemRow(each);
  return html`
    <div class=${TONES[grade]}>
      <b class="fz-tag">${name}</b> <span class="chip">${grade}</span>
      ${lines.map((line) => html`<p>${line}</p>`)}
    </div>`;
}

const items = (list: readonly OverviewItem[]) => fewFirst(list.map(item), YP_LIMIT);
const note = (text: string) => html`<p class="tip">${text}</p>`;

const theme = ({ k, tip, items: own }: ThemeGroup) => group(k, `${own.length} 条 ${tip}`, items(own));

/**
 * The decade and the year may have no themes at all, and each then says so in its own words.
 */
const themes = (groups: readonly ThemeGroup[], empty: string) =>
  groups.length > 0 ? groups.map(theme) : note(empty);

/**
 * The notes on stars stay even when no formula touches the palace, because the sentence for that
 * case refers to them.
 */
const kin = (each: FamilySection) =>
  group(
    each.name,
    `${each.who} · ${each.total} 条`,
    html`
      ${kinNotes(each).map(note)}
      ${each.total > 0 ? items(each.items) : note('本命层没有公式引动这一宫，先看本宫星曜与生年四化。')}`,
  );

export const rulesCard: DormantCard = {
  title: '运程总则',
  body: 'yunpuBody',
  on: ['full', 'year', 'layer'],
  content({ chart }) {
    const own = ownTime(chart);
    const overview = overviewOf(own);
    // Returned before the sections, since all four take their parts from the overview.
    if (!overview) return note('这一版的排盘数据算不出总则，请重新起盘。');
    const { ben, qin, dx, ln } = overview;
    return html`
      ${section({ title: '一、本命', sub: ben.ju }, [natalNotes(ben).map(note), ben.themes.map(theme)])}
      ${section({ title: '二、六亲关系', sub: '本命层 · 五宫' }, qin.map(kin))}
      ${section({ title: '三、大运', sub: dx.label }, [
        decadePager(own),
        themes(dx.themes, '这一限没有公式出象，按本命底色走。'),
      ])}
      ${section({ title: '四、流年', sub: ln.label }, [
        yearPager(own),
        themes(ln.themes, '这一年没有公式出象，照大限底色看。'),
      ])}`;
  },
  // Goes through ownTime as the body does, so the totals belong to the decade and year shown
  // there.
  sum({ chart }) {
    const overview = overviewOf(ownTime(chart));
    return overview ? sumOf(overview) : '';
  },
};
