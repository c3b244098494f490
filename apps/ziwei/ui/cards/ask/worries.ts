/** What has to be said before the chart, or in its place. */

import { EXPECTING, FIRST, PUPILS, UNSEEN, type Worry } from './worry-texts.ts';

const tellIn = (rows: readonly Worry[], q: string): string =>
  rows.find(([asked]) => asked.test(q))?.[1] ?? '';

export const unseenIn = (q: string, isChild: boolean): string =>
  tellIn(isChild ? PUPILS : EXPECTING, q) || tellIn(UNSEEN, q);
export const firstWordOn = (q: string): string => tellIn(FIRST, q);
