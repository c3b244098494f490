/** A line of a year as an event of a life. */

import { entryOf } from '../../core/table.ts';
import type { WholeLifeLine } from '../wholelife/index.ts';
import { actName } from './acts.ts';
import { aliasOf } from './telling.ts';
import { BE_ALT, BE_EVENT, BE_MORE, type EventKey } from './texts/events.ts';

type EventLine = Pick<WholeLifeLine, 'type' | 'act'>;

/** Null for what no table tells: a gain or a task that runs off by itself. */
function eventKeyOf({ type, act }: EventLine): EventKey | null {
  const name = actName(type, act);
  if (name === '禄自化' || name === '权自化') return null;
  return name === '权压' ? '权冲' : name;
}

/** The event for its first, second, third … time in a life (0, 1, 2 …), each time from another side. */
export function bigEventSay(topic: string, line: EventLine | null | undefined, idx = 0): string {
  if (!line) return '';
  const key = eventKeyOf(line);
  const main = key && entryOf(BE_EVENT, topic)?.[key];
  const other = key && entryOf(BE_ALT, topic)?.[key];
  const further = entryOf(BE_MORE, topic) ?? [];
  const later = idx < 2 ? undefined : further[(idx - 2) % further.length];
  const said = idx === 0 ? main : (later ?? other ?? main);
  return said ?? (key && entryOf(BE_EVENT, aliasOf(topic))?.[key]) ?? '';
}
