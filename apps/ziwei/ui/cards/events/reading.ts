/** The big events of a life as the card shows them: kind by kind, the kind that comes first in life first. */

import { isMinor, recordForMinors } from '../../../core/minors.ts';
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
}

export interface EventGroup {
  readonly kind: EventKind;
  readonly rows: readonly EventRow[];
}

function rowsOf(events: readonly BigEvent[]): EventRow[] {
  const used: string[] = [];
  return events.map((event) => {
    const say = sentenceOf(event, used);
    if (!used.includes(say)) used.push(say);
    return { year: event.year, age: event.age, month: monthText(event.month), say };
  });
}

export function eventGroups(chart: Chart): EventGroup[] {
  const byKind = new Map<EventKind, BigEvent[]>();
  for (const event of bigEvents(chart)) {
    byKind.set(event.kind, [...(byKind.get(event.kind) ?? []), event]);
  }
  const groups = [...byKind].map(([kind, events]) => ({ kind, rows: rowsOf(events) }));
  return isMinor(chart) ? recordForMinors(groups) : groups;
}

/** How many events of how many kinds; the empty text without any. */
export function eventSum(groups: readonly EventGroup[]): string {
  const count = groups.reduce((sum, { rows }) => sum + rows.length, 0);
  return count > 0 ? `${count} 件 · ${groups.length} 类主题 · 两边同指（18 岁后）` : '';
}
