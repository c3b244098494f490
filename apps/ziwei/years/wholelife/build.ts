/** Every year of a life: what it stirs in each theme, and what the decade adds. */

import { ZW } from '../../chart/engine/index.ts';
import { birthYearOf, decadeAt } from '../../core/layers.ts';
import { ROLES } from '../../core/palaces.ts';
import type { Chart, Hua, Role, YearLayer } from '../../core/types.ts';
import { type FormulaBase, ZWFORM } from '../../formula/index.ts';
import { ageSafe, childSay, formulasAt, isToldOfDecade } from './ages.ts';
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

export const hasXiang = ({
  formula,
  act,
  toRole,
  type,
}: Pick<WholeLifeLine, 'formula' | 'act' | 'toRole' | 'type'>): boolean =>
  Boolean(formula?.length) || act === '自化' || (type !== '科' && CORE.includes(toRole));

/** The landing as it is told at an age, if there is anything to tell. */
function lineAt(age: number, calendar: Calendar, { source, seat, line }: Landing): WholeLifeLine[] {
  const told = { ...line, formula: formulasAt(line.formula, age), age, months: calendar(seat, source) };
  return hasXiang(told) && ageSafe(told, age) ? [childSay(told, age)] : [];
}

function themeAt(
  age: number,
  calendar: Calendar,
  { theme, views, landings }: ThemeLandings,
): WholeLifeTheme[] {
  const lines = landings.flatMap((landing) => lineAt(age, calendar, landing));
  if (!isOpenAt(theme, age) || lines.length === 0) return [];
  const { k, note } = theme;
  return [{ k, note, views: views.map(({ label, pal, role, who }) => ({ label, pal, role, who })), lines }];
}

export function daLines(
  chart: Chart,
  B: FormulaBase,
  flowYear: YearLayer,
  view: ThemeView,
  type: Hua,
): WholeLifeLine[] {
  const calendar = calendarOf(chart, flowYear, '大限');
  return decadeLandings(B, view, type).flatMap((landing) => lineAt(flowYear.age, calendar, landing));
}

function decadeLines(B: FormulaBase, year: YearLayer): WholeLifeLine[] {
  const calendar = calendarOf(B.chart, year, '大限');
  return ROLES.filter((role) => isToldOfDecade(role, year.age))
    .flatMap((role) => ZWFORM.TYPES.flatMap((type) => decadeLandings(B, roleView(role, year.age), type)))
    .filter(({ line }) => isToldOfDecade(line.toRole, year.age))
    .sort(byWeight)
    .flatMap((landing) => lineAt(year.age, calendar, landing));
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
    const flowYear = { ...ZW.liunian(chart, birthYearOf(chart) + age - 1), age };
    const { year, ganzhi, branch } = flowYear;
    const B = ZWFORM.base(chart, { daxianBranch: palace.branch, liunianBranch: branch });
    const calendar = calendarOf(chart, flowYear);
    const themes = themesOfBranch(chart, branch).flatMap((theme) => themeAt(age, calendar, theme));
    const daLines = decadeLines(B, flowYear);
    if (themes.length === 0 && daLines.length === 0) continue;
    const { name: dxName, daxian } = palace;
    const decade = decades.get(dxName) ?? { lo: daxian[0], hi: daxian[1], dxName, years: [] };
    decades.set(dxName, decade);
    decade.years.push({ year, age, ganzhi, themes, daLines });
  }
  return [...decades.values()];
}
