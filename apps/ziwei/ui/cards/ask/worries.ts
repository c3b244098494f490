/** What has to be said before the chart, or in its place. */

import { EXPECTING, FIRST, UNSEEN, type Worry } from './worry-texts.ts';

const tellIn = (rows: readonly Worry[], q: string): string =>
  rows.find(([asked]) => asked.test(q))?.[1] ?? '';

export const unseenIn = (q: string, isChild: boolean): string =>
  (isChild ? '' : tellIn(EXPECTING, q)) || tellIn(UNSEEN, q);
export const firstWordOn = (q: string): string => tellIn(FIRST, q);
