/*
 * Assembles the whole fortune overview of a chart from its evaluated formulas. produce takes the
 * birth-layer items once and uses them twice, for the birth section and, filtered by palace name,
 * for the five kin sections; decade and year get their own layer's items beside the labels from
 * periods. Grouping works on copies, while the kin sections hold the very item objects of the
 * birth list. Without a chart or a result there is no overview at all.
 */
import { starHomes } from '../../core/palaces.ts';
import type { Branch, Chart, Palace, PalaceName, SihuaEntry, StarType } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { groupThemes, itemsOfLevel, type OverviewItem, type ThemeGroup } from './items.ts';
import { type DecadeInfo, decadeInfo, type YearInfo, yearInfo } from './periods.ts';
import { FAMILY, type FamilyRow, THEME_DEF, type ThemeKey } from './themes.ts';

/** The formulas of a chart in four layers: birth, kin, decade and year. */

export interface BornLanding extends SihuaEntry {
  palace: PalaceName | '—';
  branch: Branch | null;
  text: string;
}

export interface FamilySection extends FamilyRow {
  stars: string;
  born: BornLanding[];
  items: OverviewItem[];
  total: number;
}

interface Themed {
  themes: ThemeGroup[];
  total: number;
}

export interface FortuneOverview {
  ben: Themed & { mingStars: string; shen: string; ju: string; born: BornLanding[] };
  qin: FamilySection[];
  dx: DecadeInfo & Themed;
  ln: YearInfo & Themed;
  themeOrder: ThemeKey[];
}

export interface OverviewOptions {
  dxBranch?: Branch | null;
  lnYear?: number | null;
  /** Tell the year's formulas, too. */
  showLn?: boolean;
}

const themed = (items: readonly OverviewItem[]): Themed => ({
  themes: groupThemes(items),
  total: items.length,
});

/**
 * Main stars are mentioned even when absent, as an empty palace; the other groups vanish when they
 * have no star. A palace with the main stars 太阳 and 紫微 alone reads 主星 太阳、紫微.
 */
function starLine({ stars }: Palace): string {
  const names = (wanted: StarType): string =>
    stars
      .filter(({ type }) => type === wanted)
      .map(({ name }) => name)
      .join('、');
  const group = (title: string, list: string): string[] => (list ? [`${title} ${list}`] : []);
  const main = names('main');
  return [
    main ? `主星 ${main}` : '空宫（借对宫主星看）',
    ...group('吉星', names('soft')),
    ...group('煞星', names('tough')),
    ...group('杂曜', names('adj')),
  ].join('；');
}

function bornLandings(chart: Chart): BornLanding[] {
  const homes = starHomes(chart);
  // A star without a home keeps its entry under the palace —, which matches no kin row, so it
  // shows in the birth section only.
  return chart.sihua.map(({ type, star }) => {
    const home = homes.get(star);
    const title = `生年${type}・${star}`;
    return home
      ? { type, star, palace: home.name, branch: home.branch, text: `${title} 落在${home.name}` }
      : { type, star, palace: '—', branch: null, text: `${title}（星曜未落宫）` };
  });
}

export function produce(
  chart: Chart | null | undefined,
  result: FormulaResult | null | undefined,
  { dxBranch = null, lnYear = null, showLn = false }: OverviewOptions = {},
): FortuneOverview | null {
  if (!chart || !result) return null;
  const natal = itemsOfLevel(result, '本');
  const born = bornLandings(chart);
  const body = chart.palaces.find(({ isShen }) => isShen);
  const family = (row: FamilyRow): FamilySection => {
    // Searches the written-out clauses, where palaces have their full names. 兄之财冲夫 becomes
    // 兄弟之财帛冲夫妻 and counts for both 兄弟 and 夫妻, so the kin totals can add up to more than the birth
    // total.
    const items = natal.filter(({ hua }) => hua.some((clause) => clause.includes(row.name)));
    return {
      ...row,
      stars: chart.palaces
        .filter(({ name }) => name === row.name)
        .map(starLine)
        .join(''),
      born: born.filter(({ palace }) => palace === row.name),
      items,
      total: items.length,
    };
  };
  // The life palace has to be the first of chart.palaces. Leaving showLn off empties the year's
  // themes and total but keeps its label and neighbours.
  return {
    ben: {
      mingStars: starLine(chart.palaces[0]),
      shen: body ? `${body.name}（${starLine(body)}）` : '',
      ju: chart.juName,
      born,
      ...themed(natal),
    },
    qin: FAMILY.map(family),
    dx: { ...decadeInfo(chart, dxBranch), ...themed(itemsOfLevel(result, '大')) },
    ln: { ...yearInfo(chart, lnYear), ...themed(showLn ? itemsOfLevel(result, '流') : []) },
    themeOrder: THEME_DEF.map(({ k }) => k),
  };
}
