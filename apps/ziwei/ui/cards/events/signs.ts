/** What points to a kind of event: the flights of a decade, and the four pillars in a year and its months. */

import { monthSpanJie } from '../../../chart/engine/months.ts';
import { branchOf, monthStemOf, twelve } from '../../../core/ganzhi.ts';
import { opposite, ROLES } from '../../../core/palaces.ts';
import type { Branch, Chart } from '../../../core/types.ts';
import { flyTo, base as formulaBase } from '../../../formula/base.ts';
import { roleAt, TYPES } from '../../../formula/roles.ts';
import { dayunAt } from '../../../pillars/bazi-fusion/decades.ts';
import type { BaziChart } from '../../../pillars/bazi-fusion/index.ts';
import { liunian } from '../../../pillars/bazi-fusion/pillars.ts';
import { godName } from '../../../pillars/bazi-fusion/ten-gods.ts';
import { analyze as analyzeYear } from '../../../pillars/liunian/analyze.ts';
import { dxKind } from './flights.ts';
import { EVENT_KINDS, type EventKind, isBrought, isOfAge, KINDS } from './kinds.ts';

/** What the palaces do to each other while one of them rules the decade. */
export function decadeKinds(chart: Chart, life: Branch): ReadonlySet<EventKind> {
  const B = formulaBase(chart, { daxianBranch: life });
  const kinds = ROLES.flatMap((from) =>
    TYPES.flatMap((type) => {
      const flight = flyTo(B, '大', from, type);
      if (!flight || flight.self) return [];
      const strikes = type === '忌' || type === '权';
      const places = strikes ? [flight.to, opposite(flight.to)] : [flight.to];
      return places.flatMap((place) => dxKind(from, roleAt(life, place), type) ?? []);
    }),
  );
  return new Set(kinds);
}

/** A branch strikes the one opposite; of a birth the month and the day count. */
const strikesBirth = ({ pillars: [, month, day] }: BaziChart, branch: Branch): boolean =>
  [month, day].some(({ zhi }) => opposite(zhi) === branch);

/** The kinds that a year brings by its ten gods, and that its text or the decade confirms. */
export function pillarKinds(pillars: BaziChart, year: number, age: number): EventKind[] {
  const { ganGod, zhiGod, events, plain, extra } = analyzeYear(pillars, year, age);
  const text = [...Object.values(events), plain, extra].join('；');
  const decade = dayunAt(pillars, age)?.gods.gan;
  const { zhi: branch } = liunian(year);
  const flow = {
    gods: [ganGod, zhiGod],
    branch,
    clash: strikesBirth(pillars, branch),
    female: !pillars.male,
  };
  return EVENT_KINDS.filter((kind) => {
    const { words, decadeGods } = KINDS[kind];
    const isConfirmed = words.test(text) || (decade !== undefined && decadeGods.includes(decade));
    return isOfAge(kind, age) && isConfirmed && isBrought(kind, flow);
  });
}

/** The two months of a year that point to a kind most. They follow the solar terms, as the four pillars do. */
export function bzMonthsOf(pillars: BaziChart, year: number, kind: EventKind): string[] {
  const yearStem = liunian(year).gan;
  return twelve((index) => {
    const branch = branchOf(index + 2);
    const god = godName(pillars.dayMaster.gan, monthStemOf(yearStem, branch));
    const isNamed = god !== '' && KINDS[kind].monthGods.includes(god);
    return { index, score: (isNamed ? 2 : 0) + (strikesBirth(pillars, branch) ? 1 : 0) };
  })
    .filter(({ score }) => score > 0)
    .toSorted((a, b) => b.score - a.score)
    .slice(0, 2)
    .map(({ index }) => monthSpanJie(index).text);
}
