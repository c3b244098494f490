/** Traits by minor stars. */

import { entryOf } from '../../core/table.ts';
import type { Chart } from '../../core/types.ts';
import { AUX_SELF } from './minor-texts.ts';
import { minorsAt } from './palaces.ts';

export function auxSelf(star: string): string {
  const trait = entryOf(AUX_SELF, star);
  return trait ? `你${trait.say}` : '';
}

const rankOf = (star: string): number => entryOf(AUX_SELF, star)?.rank ?? 5;

/** The first distinct traits; stars of one rank in the order of the palaces. */
export function auxSelfLines(chart: Chart): string[] {
  const stars = (['命宫', '迁移', '财帛', '官禄'] as const).flatMap((name) => minorsAt(chart, name));
  const says = stars.sort((a, b) => rankOf(a) - rankOf(b)).map(auxSelf);
  return [...new Set(says.filter((say) => say !== ''))].slice(0, 2);
}
