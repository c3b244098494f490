import { entryOf } from '../../core/table.ts';
import { publish } from '../../fxvoice/publish.ts';
import { ALIAS, BY_STAR, type PhrasePair } from './phrases.ts';

/** What concretely happens in a part of life when one of the main stars is struck. */

const rows: Readonly<Record<string, Readonly<Record<string, PhrasePair>>>> = BY_STAR;

const pairOf = (topic: string, star: string): PhrasePair | undefined =>
  entryOf(entryOf(rows, entryOf(ALIAS, topic) ?? topic), star);

/** Any tone but "good" asks for the bad phrase. Empty for a topic or star without one. */
const byStar = (topic: string, star: string, tone?: string): string =>
  pairOf(topic, star)?.[tone === 'good' ? 'good' : 'bad'] ?? '';

const has = (topic: string, star: string): boolean => pairOf(topic, star) !== undefined;

export const ZWDT = publish('ZWDT', { byStar, has, BY_STAR, ALIAS }, ['byStar']);
