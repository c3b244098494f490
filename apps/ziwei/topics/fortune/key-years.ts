/** The years of a decade that stand out, and what they bring. */

import { ZW } from '../../chart/engine/index.ts';
import { yearOfAge } from '../../core/layers.ts';
import { perChart } from '../../core/memory.ts';
import { fullName, opposite, PAL_LIFE, PALACES, palaceAt, roleOn } from '../../core/palaces.ts';
import { shownName } from '../../core/safety.ts';
import { type Landed, landed, sihuaFor } from '../../core/sihua.ts';
import type { Branch, Chart, Palace, PalaceName, YearLayer } from '../../core/types.ts';
import { evaluateFor } from '../../formula/for-reader.ts';
import { daFlow } from '../../formula/years.ts';
import { JC_SAY } from '../teaching/says.ts';

export interface YunKeyYear extends Pick<YearLayer, 'year' | 'age' | 'ganzhi'> {
  /**
   * The first two come from a 忌, 大限压流年 from a formula, and the rest from 禄, 科 and 权.
   */
  kind: '忌坐' | '忌冲' | '进项' | '文书' | '名分' | '担子' | '大限压流年';
  star: string;
  pal: string;
  /** What the palace is to the decade. */
  role: string;
  /** How many of birth, decade and year meet there. */
  layers: number;
  text: string;
  /**
   * Ranks the kinds against each other: 5 for a 忌, 3 for 禄, 2.5 for 科 and 权, 0 for a formula.
   */
  w: number;
}

type Event = Pick<YunKeyYear, 'kind' | 'text' | 'w'>;

/**
 * Counted for each year, not for the decade.
 */
const MOST_FORMULAS = 3;
const LONGEST = 60;

/**
 * Only a 忌 in the year's own palace or the one facing it counts. In a 子 year that is 子 (忌坐) or 午
 * (忌冲); anywhere else gives null.
 */
function struck(chart: Chart, { home }: Landed, year: YearLayer): Event | null {
  const life = PAL_LIFE[home.name];
  if (home.branch === year.branch) {
    const text = `${life}这块会被直接压上来：事情落在自己头上，绕不开，得正面处理。`;
    return { kind: '忌坐', text, w: 5 };
  }
  // Compares palace objects by identity, so home has to be the very object that palaceAt returns,
  // not a copy.
  if (home !== palaceAt(chart, opposite(year.branch))) return null;
  const text = `${life}这块容易起波动：不是直接压在这一块，是从对面撞过来，来得急，容易被推着走。`;
  return { kind: '忌冲', text, w: 5 };
}

/** By the palace's own name and by what it is to the decade. */
function brought({ type }: Landed, natal: PalaceName, role: PalaceName): Event | null {
  // Work counts if the palace is 官禄 at birth or in the decade, and for 禄 it is asked first: a
  // natal 田宅 that is the decade's 官禄 tells of work, not of property.
  const isWork = natal === '官禄' || role === '官禄';
  if (type === '禄') {
    if (isWork) return { kind: '进项', text: JC_SAY.事业.官禄.禄, w: 3 };
    if (natal === '田宅') return { kind: '进项', text: JC_SAY.财运.田宅.禄, w: 3 };
    return natal === '财帛' || role === '财帛' ? { kind: '进项', text: JC_SAY.财运.财帛.禄, w: 3 } : null;
  }
  if (type === '科') {
    // Papers go before work here, so a natal 父母 gives 文书 even where the decade counts it as 官禄.
    if (natal === '父母') return { kind: '文书', text: JC_SAY.学业.父母.科, w: 2.5 };
    return isWork || natal === '命宫' ? { kind: '名分', text: JC_SAY.事业.官禄.科, w: 2.5 } : null;
  }
  // Only 权 is left by now: 禄 and 科 have returned, and landingsOf sends each 忌 to struck.
  if (natal === '命宫') return { kind: '担子', text: JC_SAY.事业.命宫.权, w: 2.5 };
  return isWork ? { kind: '担子', text: JC_SAY.事业.官禄.权, w: 2.5 } : null;
}

function landingsOf(chart: Chart, decade: Palace, year: YearLayer): YunKeyYear[] {
  const branchesOf = (hua: readonly Landed[]): Branch[] => hua.map(({ home }) => home.branch);
  // Two lists of branches: where the transformations of birth land, and where those of the
  // decade's stem do.
  const behind = [landed(chart, chart.sihua), landed(chart, sihuaFor(chart, decade.gan))].map(branchesOf);
  return landed(chart, year.sihua).flatMap((hua) => {
    const { name, branch } = hua.home;
    // The same palace counted from the decade's life palace instead of the natal one.
    const role = PALACES[roleOn(decade.branch, branch)];
    const event = hua.type === '忌' ? struck(chart, hua, year) : brought(hua, name, role);
    if (!event) return [];
    // A layer behind the year joins in if any of its transformations, not just one of the same
    // type, lands in this palace or the one facing it. With the year itself that makes 1 to 3.
    const meeting = behind.filter(
      (branches) => branches.includes(branch) || branches.includes(opposite(branch)),
    );
    return {
      year: year.year,
      age: year.age,
      ganzhi: year.ganzhi,
      star: hua.star,
      pal: fullName(name),
      role,
      layers: 1 + meeting.length,
      ...event,
    };
  });
}

/** The formulas by which the decade presses on the year. */
function formulasOf(chart: Chart, decade: Palace, { year, age, ganzhi }: YearLayer): YunKeyYear[] {
  // The order that daFlow returns decides which formulas survive the cut. They belong to no star
  // or palace, so those fields stay empty, and layers is fixed at 2 for decade and year.
  return daFlow(evaluateFor(chart, { liunianYear: year, daxianBranch: decade.branch }))
    .slice(0, MOST_FORMULAS)
    .map(({ n, rawX: x }) => ({
      year,
      age,
      ganzhi,
      kind: '大限压流年',
      star: '',
      pal: '',
      role: '',
      layers: 2,
      text: `十年压到今年：${shownName(n)}${x && `（${x.slice(0, LONGEST)}）`}`,
      w: 0,
    }));
}

/** Asked for every year of a life, and the same for ten of them. */
export const keyYears = perChart((chart: Chart, decade: Palace): readonly YunKeyYear[] => {
  // Both ends belong to the decade: 24 to 33 gives ten years.
  const [from, to] = decade.daxian;
  const years = Array.from({ length: to - from + 1 }, (_, i) =>
    ZW.liunian(chart, yearOfAge(chart, from + i)),
  );
  // All landings come before all formulas, so the list as a whole isn't in order of years.
  return [
    ...years.flatMap((year) => landingsOf(chart, decade, year)),
    ...years.flatMap((year) => formulasOf(chart, decade, year)),
  ];
});
