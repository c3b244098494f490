/** The big events of a life: where the chart and the four pillars point to the same kind in one part of life. */

import { ageIn } from '../../../core/layers.ts';
import { perChart } from '../../../core/memory.ts';
import { palaceOf } from '../../../core/palaces.ts';
import type { Branch, Chart } from '../../../core/types.ts';
import type { WholeLifeLine, WholeLifeYear } from '../../../years/wholelife/index.ts';
import { bzChartOf } from '../shared/birth-pillars.ts';
import { lifeOf, lifeSteps } from '../shared/life.ts';
import { zwKind } from './flights.ts';
import { type EventKind, isOfAge } from './kinds.ts';
import { bzMonthsOf, decadeKinds, pillarKinds } from './signs.ts';

export interface BigEvent {
  readonly year: number;
  readonly age: number;
  readonly kind: EventKind;
  readonly line: WholeLifeLine;
  /** The ten years of life that it lies in. */
  readonly segment: number;
  readonly weight: number;
  /** The days in which it shows most; empty when nothing tells them. */
  readonly month: string;
}

/** The nominal ages that are searched; events are told from 18 on. */
const LIFE = { from: 6, to: 90 };
const COMES_OF_AGE = 18;
const LAST_SEGMENT = 8;
const MOST_IN_SEGMENT = 4;
const MOST_OF_KIND = 5;

/** From 6 on a life is searched ten years at a time, whenever the chart's own decades begin. */
const segmentOf = (age: number): number =>
  Math.min(Math.max(Math.floor((age - LIFE.from) / 10), 0), LAST_SEGMENT);

function weightOf({ type, act }: WholeLifeLine): number {
  if (type === '忌') return act === '冲' ? 3 : 2;
  return type === '权' && act === '冲' ? 2 : 1;
}

const kindsInYear = perChart((chart: Chart, year: number): readonly EventKind[] =>
  pillarKinds(bzChartOf(chart), year, ageIn(chart, year)),
);

const kindsInDecade = perChart((chart: Chart, life: Branch) => decadeKinds(chart, life));

type Found = Pick<BigEvent, 'year' | 'age' | 'line' | 'weight'>;

/** The heaviest line of each kind in a segment; of equals the first. */
function heaviest(years: readonly WholeLifeYear[]): Map<EventKind, Found> {
  const found = new Map<EventKind, Found>();
  for (const { year, age, themes } of years) {
    for (const line of themes.flatMap(({ lines }) => lines)) {
      const kind = line.toLayer === '流' ? zwKind(line) : null;
      if (!kind || !isOfAge(kind, age)) continue;
      const weight = weightOf(line);
      if (weight > (found.get(kind)?.weight ?? 0)) found.set(kind, { year, age, line, weight });
    }
  }
  return found;
}

function monthOf(chart: Chart, kind: EventKind, { year, line }: Found, hits: readonly number[]): string {
  const [month] = line.months;
  if (month) return month.name;
  const [nearest = year] = hits.toSorted((a, b) => Math.abs(a - year) - Math.abs(b - year));
  return bzMonthsOf(bzChartOf(chart), nearest, kind)[0] ?? '';
}

function candidates(chart: Chart): BigEvent[] {
  const decades = lifeOf(chart, LIFE);
  const years = decades.flatMap((decade) => decade.years);
  // The first decade listed speaks for the first segment, and so on.
  return decades.flatMap(({ dxName }, segment) => {
    const { branch } = palaceOf(chart, dxName);
    const within = years.filter(({ age }) => segmentOf(age) === segment);
    return [...heaviest(within)].flatMap(([kind, found]) => {
      const hits = within.map(({ year }) => year).filter((year) => kindsInYear(chart, year).includes(kind));
      const isTold = found.age >= COMES_OF_AGE && hits.length > 0;
      if (!isTold || !kindsInDecade(chart, branch).has(kind)) return [];
      return [{ ...found, kind, segment, month: monthOf(chart, kind, found, hits) }];
    });
  });
}

/** Each kind once as long as its segment has room, then the heaviest of the rest. */
function chosen(sorted: readonly BigEvent[]): BigEvent[] {
  const taken: BigEvent[] = [];
  const count = (same: (other: BigEvent) => boolean): number => taken.filter(same).length;
  for (const mostOfKind of [1, MOST_OF_KIND]) {
    for (const one of sorted) {
      const hasRoom = count(({ segment }) => segment === one.segment) < MOST_IN_SEGMENT;
      const isWanted = count(({ kind }) => kind === one.kind) < mostOfKind;
      if (!taken.includes(one) && hasRoom && isWanted) taken.push(one);
    }
  }
  return taken;
}

export const bigEvents = perChart((chart: Chart): readonly BigEvent[] =>
  chosen(candidates(chart).toSorted((a, b) => b.weight - a.weight || a.year - b.year)).toSorted(
    (a, b) => a.year - b.year,
  ),
);

/** The same work in pieces, for a card's `prepare`. */
export function* eventSteps(chart: Chart): Generator<void> {
  yield* lifeSteps(chart, LIFE);
  for (const { dxName, years } of lifeOf(chart, LIFE)) {
    kindsInDecade(chart, palaceOf(chart, dxName).branch);
    yield;
    for (const { year } of years) {
      kindsInYear(chart, year);
      yield;
    }
  }
  bigEvents(chart);
}
