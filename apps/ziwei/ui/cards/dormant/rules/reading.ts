/*
 * Gets the overview for a decade and a year and turns its parts into lines of text without markup.
 * The formulas come from ownFormulas with the same decade and year that go to the overview, so the
 * two can't fall apart. Failure gives null, which the card answers with a message.
 */
import { attempt } from '../../../../core/attempt.ts';
import { shownName } from '../../../../core/safety.ts';
import type { Grade } from '../../../../formula/index.ts';
import type { FamilySection, FortuneOverview, OverviewItem } from '../../../../overviews/yunpu/index.ts';
import { produce as overview } from '../../../../overviews/yunpu/overview.ts';
import { ownFormulas } from '../own-formulas.ts';
import type { OwnTime } from '../own-time.ts';

/** The formulas of a life, a decade and a year by life themes. */

export const overviewOf = (own: OwnTime): FortuneOverview | null =>
  attempt(() => overview(own.chart, ownFormulas(own), { dxBranch: own.dx, lnYear: own.ln, showLn: true }));

export const sumOf = ({ ben, dx, ln }: FortuneOverview): string =>
  `本命 ${ben.total} · 大限 ${dx.total} · 流年 ${ln.total}`;

const GAP = '\u3000';

/**
 * The life palace comes first and the transformations second. Without main stars a dash is shown,
 * and without a body palace its part is left out along with the separator.
 */
export function natalNotes({ mingStars, shen, born }: FortuneOverview['ben']): string[] {
  const body = shen && `${GAP}｜${GAP}身宫：${shen}`;
  const landings = born.map(({ type, star, palace }) => `${type}・${star}→${palace}`);
  return [`命宫：${mingStars || '—'}${body}`, `生年四化：${landings.join(GAP)}`];
}

/**
 * The second note exists just when a natal transformation lands in this palace.
 */
export function kinNotes({ stars, born }: FamilySection): string[] {
  const landed = born.map(({ type, star }) => `${type}・${star}`).join('、');
  return [`本宫：${stars || '—'}`, ...(landed ? [`生年四化落这里：${landed}`] : [])];
}

export interface ItemRow {
  name: string;
  grade: Grade;
  lines: string[];
}

/**
 * The clauses 甲 and 乙 become one line parted by a slash. The texts of the rows follow as a second
 * line, which is left out when they are all empty.
 */
export function itemRow({ n, w, hua, rows }: OverviewItem): ItemRow {
  const clauses = `参与四化${GAP}${hua.join(`${GAP}/${GAP}`)}`;
  const hits = rows.map(({ text }) => text).join('；');
  return { name: shownName(n), grade: w, lines: hits ? [clauses, hits] : [clauses] };
}
