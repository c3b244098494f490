/** Which parts of the body a palace's stars point to: a direction, no diagnosis. */

import { entryOf } from '../../core/table.ts';
import type { Palace } from '../../core/types.ts';
import { ORGAN_H } from './texts.ts';

export interface BodyParts {
  o: string;
  d: string;
}

export function organOf({ stars }: Pick<Palace, 'stars'>, male: boolean): BodyParts | null {
  const rows = stars.flatMap(({ name }) => entryOf(ORGAN_H, name) ?? []);
  if (rows.length === 0) return null;
  const advice = rows.flatMap(({ d, m, f }) => [d, (male ? m : f) ?? []].flat());
  return { o: [...new Set(rows.map(({ o }) => o))].join('；'), d: advice.join('；') };
}
