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

function weightOf({ type, act }: WholeLifeLine): number {
  if (type === '忌') return act === '冲' ? 3 : 2;
  return type === '权' && act === '冲' ? 2 : 1;
}

/** The year's line that weighs most for each kind; the first of equals. */
function heaviestLines(decade: WholeLifeDecade): Map<EventKind, Omit<Candidate, 'pillarYears'>> {
  const heaviest = new Map<EventKind, Omit<Candidate, 'pillarYears'>>();
  for (const { year, age, themes } of decade.years) {
    for (const line of themes.flatMap(({ lines }) => lines)) {
      const kind = line.toLayer === '流' ? zwKind(line) : null;
      if (!kind || !isOfAge(kind, age)) continue;
      const weight = weightOf(line);
      if (weight > (heaviest.get(kind)?.weight ?? 0)) {
        heaviest.set(kind, { year, age, kind, line, weight, decade });
      }
    }
  }
  return heaviest;
}

function candidatesOf(chart: Chart, decade: WholeLifeDecade): Candidate[] {
  const pillars = bzChartOf(chart);
  const life = chart.palaces.find(({ name }) => name === decade.dxName);
  if (!life) return [];
  const stirred = decadeKinds(chart, life.branch);
  const years = decade.years.map(({ year, age }) => ({ year, kinds: pillarKinds(pillars, year, age) }));
  return [...heaviestLines(decade).values()].flatMap((event) => {
    const pillarYears = years.filter(({ kinds }) => kinds.includes(event.kind)).map(({ year }) => year);
    const agree = stirred.has(event.kind) && pillarYears.length > 0;
    return agree && event.age >= COMES_OF_AGE ? [{ ...event, pillarYears }] : [];
  });
}

/** Each kind once as long as its decade has room, then the heaviest of the rest. */
function chosen(candidates: readonly Candidate[]): Candidate[] {
  const taken: Candidate[] = [];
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

function monthOf(chart: Chart, { year, kind, line, pillarYears }: Candidate): string {
  const [month] = line.months;
  if (month) return month.name;
  const [nearest = year] = pillarYears.toSorted((a, b) => Math.abs(a - year) - Math.abs(b - year));
  return bzMonthsOf(bzChartOf(chart), nearest, kind)[0] ?? '';
}

export function bigEvents(chart: Chart): BigEvent[] {
  const candidates = lifeOf(chart, LIFE)
    .flatMap((decade) => candidatesOf(chart, decade))
    .toSorted((a, b) => b.weight - a.weight || a.year - b.year);
  return chosen(candidates)
    .toSorted((a, b) => a.year - b.year)
    .map((event) => {
      const { year, age, kind, line } = event;
      return { year, age, kind, line, month: monthOf(chart, event) };
    });
}
