/** What has to be said before the chart, or in its place. */

import { isMinor, isRetired, type Reader } from '../../../core/reader.ts';
import { EXPECTING, FIRST, PUPILS, RETIRED_PEOPLE, UNSEEN, type Worry } from './worry-texts.ts';

/**
 * The first row whose pattern fits wins, so order within a table counts. No match gives '', which
 * is falsy and lets unseenIn go on from the reader's age to UNSEEN.
 */
const tellIn = (rows: readonly Worry[], q: string): string =>
  rows.find(([asked]) => asked.test(q))?.[1] ?? '';

function ofAge(reader: Pick<Reader, 'age'>): readonly Worry[] {
  if (isMinor(reader)) return PUPILS;
  return isRetired(reader) ? RETIRED_PEOPLE : EXPECTING;
}

export const unseenIn = (q: string, reader: Pick<Reader, 'age'>): string =>
  tellIn(ofAge(reader), q) || tellIn(UNSEEN, q);
export const firstWordOn = (q: string): string => tellIn(FIRST, q);
