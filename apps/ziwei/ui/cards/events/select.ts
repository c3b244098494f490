/** The big events of a life: where the chart and the four pillars point to the same kind in one decade. */

import type { Chart } from '../../../core/types.ts';
import type { WholeLifeDecade, WholeLifeLine } from '../../../years/wholelife/index.ts';
import { bzChartOf } from '../shared/birth-pillars.ts';
import { lifeOf } from '../shared/life.ts';
import { zwKind } from './flights.ts';
import { type EventKind, isOfAge } from './kinds.ts';
import { bzMonthsOf, decadeKinds, pillarKinds } from './signs.ts';

export interface BigEvent {
  readonly year: number;
  readonly age: number;
  readonly kind: EventKind;
  readonly line: WholeLifeLine;
  readonly isGood: boolean;
  /** The days in which it shows most; empty when nothing tells them. */
  readonly month: string;
}

interface Candidate extends Omit<BigEvent, 'month'> {
  readonly weight: number;
  readonly decade: WholeLifeDecade;
  /** The years of the decade in which the four pillars point to the kind. */
  readonly pillarYears: readonly number[];
}

/** The nominal ages that are searched; events are told from 18 on. */
export const LIFE = { from: 6, to: 90 };
const COMES_OF_AGE = 18;
const MOST_IN_DECADE = 4;
const MOST_OF_KIND = 5;
const GOOD_IN_DECADE = 2;
const GOOD_OF_KIND = 3;

function weightOf({ type, act }: WholeLifeLine): number {
  if (type === '忌') return act === '冲' ? 3 : 2;
  return type === '权' && act === '冲' ? 2 : 1;
}

const isGain = ({ type, act }: WholeLifeLine): boolean => act === '入' && type !== '忌';

/** What the decade's years bring, as far as the decade itself and the four pillars point to it, too. */
function eventsIn(chart: Chart, decade: WholeLifeDecade): Candidate[] {
  const pillars = bzChartOf(chart);
  const life = chart.palaces.find(({ name }) => name === decade.dxName);
  if (!life) return [];
  const stirred = decadeKinds(chart, life.branch);
  const years = decade.years.map(({ year, age }) => ({ year, kinds: pillarKinds(pillars, year, age) }));
  return decade.years.flatMap(({ year, age, themes }) =>
    themes
      .flatMap(({ lines }) => lines)
      .flatMap((line) => {
        const kind = line.toLayer === '流' ? zwKind(line) : null;
        if (!kind || !stirred.has(kind) || !isOfAge(kind, age)) return [];
        const pillarYears = years.filter(({ kinds }) => kinds.includes(kind)).map((one) => one.year);
        if (pillarYears.length === 0) return [];
        const weight = weightOf(line);
        return [{ year, age, kind, line, isGood: isGain(line), weight, decade, pillarYears }];
      }),
  );
}

/** The one that weighs most for each kind; the first of equals. */
function heaviest(events: readonly Candidate[]): Candidate[] {
  const found = new Map<EventKind, Candidate>();
  for (const event of events) {
    if (event.weight > (found.get(event.kind)?.weight ?? 0)) found.set(event.kind, event);
  }
  return [...found.values()];
}

/** Beside the good years each kind once as long as its decade has room, then the heaviest of the rest. */
function chosen(candidates: readonly Candidate[], good: readonly Candidate[]): Candidate[] {
  const taken = [...good];
  const count = (same: (other: Candidate) => boolean): number => taken.filter(same).length;
  const takeUpTo = (mostOfKind: number): void => {
    for (const one of candidates) {
      const hasRoom = count(({ decade }) => decade === one.decade) < MOST_IN_DECADE;
      const isWanted = count(({ kind }) => kind === one.kind) < mostOfKind;
      if (!taken.includes(one) && hasRoom && isWanted) taken.push(one);
    }
  };
  takeUpTo(1);
  takeUpTo(MOST_OF_KIND);
  return taken;
}

/**
 * Trouble weighs more than luck, and would fill the table by itself. So each decade keeps room for its good years, of
 * the kinds that had the fewest, and where possible those in which the four pillars agree to the year.
 */
function goodYears(decades: readonly (readonly Candidate[])[], weighty: readonly Candidate[]): Candidate[] {
  const good: Candidate[] = [];
  const had = ({ kind }: Candidate): number => good.filter((one) => one.kind === kind).length;
  const agree = ({ year, pillarYears }: Candidate): number => Number(pillarYears.includes(year));
  for (const events of decades) {
    const isNew = ({ kind, year }: Candidate): boolean =>
      !weighty.some((one) => one.kind === kind && one.year === year && !one.isGood) &&
      !good.some((one) => one.kind === kind && events.includes(one));
    for (let i = 0; i < GOOD_IN_DECADE; i++) {
      const [next] = events
        .filter((event) => event.isGood && isNew(event) && had(event) < GOOD_OF_KIND)
        .toSorted((a, b) => had(a) - had(b) || agree(b) - agree(a));
      if (next) good.push(next);
    }
  }
  return good;
}

function monthOf(chart: Chart, { year, kind, line, pillarYears }: Candidate): string {
  const [month] = line.months;
  if (month) return month.name;
  const [nearest = year] = pillarYears.toSorted((a, b) => Math.abs(a - year) - Math.abs(b - year));
  return bzMonthsOf(bzChartOf(chart), nearest, kind)[0] ?? '';
}

export function bigEvents(chart: Chart): BigEvent[] {
  const decades = lifeOf(chart, LIFE).map((decade) => eventsIn(chart, decade));
  const grownUp = ({ age }: Candidate): boolean => age >= COMES_OF_AGE;
  const weighty = decades
    .flatMap((events) => heaviest(events).filter(grownUp))
    .toSorted((a, b) => b.weight - a.weight || a.year - b.year);
  const good = goodYears(
    decades.map((events) => events.filter(grownUp)),
    weighty,
  );
  return chosen(weighty, good)
    .toSorted((a, b) => a.year - b.year)
    .map((event) => {
      const { year, age, kind, line, isGood } = event;
      return { year, age, kind, line, isGood, month: monthOf(chart, event) };
    });
}
