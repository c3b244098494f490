/** Every year of a life: what it stirs in each theme, and what the decade adds. */

import { ZW } from '../../chart/engine/index.ts';
import { birthYearOf, decadeAt } from '../../core/layers.ts';
import { ROLES } from '../../core/palaces.ts';
import type { Chart, Hua, Role, YearLayer } from '../../core/types.ts';
import { base as formulaBase } from '../../formula/base.ts';
import type { FormulaBase } from '../../formula/index.ts';
import { TYPES } from '../../formula/roles.ts';
import { ageSafe, childSay } from './ages.ts';
import { decadeLandings, roleView } from './decade.ts';
import { byWeight, type Landing, type ThemeLandings, themesOfBranch } from './landings.ts';
import { type Calendar, calendarOf } from './months.ts';
import { isOpenAt } from './themes.ts';
import type {
  ThemeView,
  WholeLifeDecade,
  WholeLifeLine,
  WholeLifeRecord,
  WholeLifeTheme,
  WholeLifeYear,
} from './types.ts';

/** The places that matter to everyone; elsewhere only a formula makes a landing worth telling. */
const CORE: readonly Role[] = ['命', '财', '官', '夫', '疾', '子', '田'];

/**
 * Without a formula, 禄 landing on 财 is told, but 禄 on 兄 isn't, as 兄 is no core place, nor is 科 on
 * 财. What transforms within its own palace needs neither a formula nor a core place.
 */
export const hasXiang = ({
  formula,
  act,
  toRole,
  type,
}: Pick<WholeLifeLine, 'formula' | 'act' | 'toRole' | 'type'>): boolean =>
  Boolean(formula?.length) || act === '自化' || (type !== '科' && CORE.includes(toRole));

/**
 * Makes a copy, since the landing holds for each year with the same life palace while the months
 * belong to one year. Writing them into the landing would carry one year's months into another.
 */
const dated = (calendar: Calendar, { source, seat, line }: Landing): WholeLifeLine => ({
  ...line,
  months: calendar(seat, source),
});

const toldAt = (age: number, lines: readonly WholeLifeLine[]): WholeLifeLine[] =>
  lines.filter((line) => ageSafe(line, age)).map((line) => childSay(line, age));

/**
 * Gives a list of one theme or none, so that the caller's `flatMap` drops themes that are closed
 * at this age or have no line left.
 */
function themeAt(
  age: number,
  calendar: Calendar,
  { theme, views, landings }: ThemeLandings,
): WholeLifeTheme[] {
  if (!isOpenAt(theme, age)) return [];
  const lines = toldAt(
    age,
    landings.filter(({ line }) => hasXiang(line)).map((landing) => dated(calendar, landing)),
  );
  if (lines.length === 0) return [];
  const { k, note } = theme;
  return [{ k, note, views: views.map(({ label, pal, role, who }) => ({ label, pal, role, who })), lines }];
}

/**
 * The decade's lines for one view and one transformation, neither sorted nor fitted to an age. `B`
 * needs the year's life palace as an anchor; without it the list is empty.
 */
export function daLines(
  chart: Chart,
  B: FormulaBase,
  flowYear: YearLayer,
  view: ThemeView,
  type: Hua,
): WholeLifeLine[] {
  const calendar = calendarOf(chart, flowYear, '大限');
  return decadeLandings(B, view, type).map((landing) => dated(calendar, landing));
}

function decadeLines(B: FormulaBase, year: YearLayer): WholeLifeLine[] {
  const calendar = calendarOf(B.chart, year, '大限');
  // The sort keeps the order of roles and types among landings of equal weight.
  const landings = ROLES.flatMap((role) => TYPES.flatMap((type) => decadeLandings(B, roleView(role), type)));
  return landings.sort(byWeight).map((landing) => dated(calendar, landing));
}

export interface WholeLifeOptions {
  /** Nominal ages, both included. */
  from?: number;
  to?: number;
}

export function build(
  chart: Chart | null | undefined,
  { from = 6, to = 90 }: WholeLifeOptions = {},
): WholeLifeRecord {
  if (!chart?.palaces) return [];
  const decades = new Map<string, WholeLifeDecade & { years: WholeLifeYear[] }>();
  for (let age = from; age <= to; age++) {
    const palace = decadeAt(chart, age);
    if (!palace) continue;
    // Nominal age counts the birth year as 1, hence the 1 taken off: born in 1990, age 30 falls in
    // 2019.
    const flowYear = ZW.liunian(chart, birthYearOf(chart) + age - 1);
    const { year, ganzhi, branch } = flowYear;
    // Carries both layers because the decade lines fly from the decade's palaces and land on the
    // year's. The themes don't use it: they depend on the year's branch alone.
    const B = formulaBase(chart, { daxianBranch: palace.branch, liunianBranch: branch });
    const calendar = calendarOf(chart, flowYear);
    const themes = themesOfBranch(chart, branch).flatMap((theme) => themeAt(age, calendar, theme));
    const daLines = toldAt(age, decadeLines(B, flowYear));
    // Leaves before the decade is entered in the map, so a decade without a telling year doesn't
    // appear in the record.
    if (themes.length === 0 && daLines.length === 0) continue;
    const { name: dxName, daxian } = palace;
    // The bounds are those of the full decade even when the range cuts it: starting at 6 within a
    // decade of 4 to 13 still gives `lo` 4. The map keeps the order of insertion, so decades come
    // out by age.
    const decade = decades.get(dxName) ?? { lo: daxian[0], hi: daxian[1], dxName, years: [] };
    decades.set(dxName, decade);
    decade.years.push({ year, age, ganzhi, themes, daLines });
  }
  return [...decades.values()];
}
