/** The big events of a life as the card shows them: kind by kind, the kind that comes first in life first. */

import { perChart } from '../../../core/memory.ts';
import type { Chart } from '../../../core/types.ts';
import { monthText } from '../shared/months.ts';
import type { EventKind } from './kinds.ts';
import { type BigEvent, bigEvents } from './select.ts';
import { sentenceOf } from './sentences.ts';

export interface EventRow {
  readonly year: number;
  readonly age: number;
  /** The days in which it shows most; may be empty. */
  readonly month: string;
  readonly say: string;
  /** What helps with it; may be empty. */
  readonly help: string;
  readonly isGood: boolean;
}

export interface EventGroup {
  readonly kind: EventKind;
  readonly rows: readonly EventRow[];
}

/** Every row says what happens to "you", so none needs to say it. */
const withoutAddress = (sentence: string): string => sentence.replace(/^你会/, '');

function rowsOf(events: readonly BigEvent[]): EventRow[] {
  const told = { good: [] as string[], bad: [] as string[] };
  return events.map((event) => {
    const used = event.isGood ? told.good : told.bad;
    const sentence = sentenceOf(event, used);
    if (!used.includes(sentence)) used.push(sentence);
    const { year, age, month, isGood } = event;
    const [say = '', help = ''] = withoutAddress(sentence).split(/；(.*)/);
    return { year, age, month: monthText(month), say, help, isGood };
  });
}

export const eventGroups = perChart((chart: Chart): readonly EventGroup[] => {
  const byKind = new Map<EventKind, BigEvent[]>();
  for (const event of bigEvents(chart)) {
    byKind.set(event.kind, [...(byKind.get(event.kind) ?? []), event]);
  }
  return [...byKind].map(([kind, events]) => ({ kind, rows: rowsOf(events) }));
});

/** The next event of a kind; when all have passed, the last. */
export const nearestRow = ({ rows }: EventGroup, year: number): EventRow | undefined =>
  rows.find((row) => row.year >= year) ?? rows.at(-1);

/** The kind whose next event is closest; when all have passed, the first. */
export function nextGroup(groups: readonly EventGroup[], year: number): EventGroup | undefined {
  const nextOf = (group: EventGroup): number => {
    const nearest = nearestRow(group, year)?.year ?? 0;
    return nearest >= year ? nearest : Number.POSITIVE_INFINITY;
  };
  return groups.toSorted((a, b) => nextOf(a) - nextOf(b))[0];
}
