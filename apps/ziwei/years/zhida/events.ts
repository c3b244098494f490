/** A line of a year as an event of a life. */

import { entryOf } from '../../core/table.ts';
import type { WholeLifeLine } from '../wholelife/index.ts';
import { actName } from './acts.ts';
import { fitsAge } from './fits-age.ts';
import { BE_ALT, BE_EVENT, BE_MORE, type EventKey } from './texts/events.ts';
import { troublesAt } from './texts/events-by-age.ts';
import { BE_MORE_GAINS, gainsAt } from './texts/gains.ts';
import { MORE_TROUBLES, OTHER_SIDES } from './texts/more-events.ts';
import { aliasOf } from './ways.ts';

type EventLine = Pick<WholeLifeLine, 'type' | 'act'> & { readonly age?: number };

const events: Readonly<Record<string, Readonly<Record<EventKey, string>>>> = BE_EVENT;

const TROUBLES: readonly EventKey[] = ['忌入', '忌冲', '权冲', '忌自化'];
const GAINS: readonly EventKey[] = ['禄入', '权入', '科入'];

/** Null for a gain or a task that runs off by itself: nothing happens. */
function eventKeyOf({ type, act }: EventLine): EventKey | null {
  const name = actName(type, act);
  if (name === '禄自化' || name === '权自化') return null;
  return name === '权压' ? '权冲' : name;
}

const sides: Readonly<Record<string, Partial<Record<EventKey, string>>>> = BE_ALT;

type Sentences = Readonly<Record<string, readonly string[]>>;

/** The age's own words, and what is told from the third time on. */
function tellingsOf(topic: string, key: EventKey, age: number | undefined) {
  const of = (table: Sentences): readonly string[] => entryOf(table, topic) ?? [];
  if (TROUBLES.includes(key)) {
    return age === undefined
      ? { own: [], further: of(BE_MORE) }
      : { own: of(troublesAt(age)), further: [...of(BE_MORE), ...of(MORE_TROUBLES)] };
  }
  if (GAINS.includes(key))
    return { own: age === undefined ? [] : of(gainsAt(age)), further: of(BE_MORE_GAINS) };
  return { own: [], further: [] };
}

function otherSide(topic: string, key: EventKey, age: number | undefined): string | undefined {
  return entryOf(sides, topic)?.[key] ?? (age === undefined ? undefined : entryOf(OTHER_SIDES, topic)?.[key]);
}

/**
 * The event for its first, second, third … time in a life (0, 1, 2 …). The young and the old hear of it in words of
 * their own, of which `from` names the first. What tells only of trouble is never said of a gain.
 */
export function bigEventSay(topic: string, line: EventLine | null | undefined, idx = 0, from = 0): string {
  const key = line ? eventKeyOf(line) : null;
  if (!line || !key) return '';
  const { own, further } = tellingsOf(topic, key, line.age);
  const inOwnWords = own[(from + idx) % own.length];
  if (inOwnWords) return inOwnWords;
  const main = entryOf(events, topic)?.[key] ?? entryOf(events, aliasOf(topic))?.[key];
  const other = otherSide(topic, key, line.age);
  const later = idx < 2 ? undefined : further[(idx - 2) % further.length];
  const tellings = idx === 0 ? [main, other] : [later, other, main];
  return tellings.find((text) => text && fitsAge(text, line.age)) ?? '';
}
