/** Traits by minor stars. */

import { entryOf } from '../../core/table.ts';
import type { Chart, PalaceName } from '../../core/types.ts';
import { AUX_KIN, AUX_SELF } from './minor-texts.ts';
import { minorsAt } from './palaces.ts';

/** Advice on money is no trait. */
const ADVICE = /不宜|囤货|投机|钱一点点漏|漏财/;

const traitOf = (star: string): string =>
  (entryOf(AUX_SELF, star)?.say ?? '')
    .split('，')
    .filter((clause) => !ADVICE.test(clause))
    .join('，');

export function auxSelf(star: string): string {
  const trait = traitOf(star);
  return trait && `你${trait}`;
}

/** The first distinct traits; stars of one rank in the order given. */
function told(stars: readonly string[], sayOf: (star: string) => string, limit: number): string[] {
  const rankOf = (star: string): number => entryOf(AUX_SELF, star)?.rank ?? 5;
  const says = [...stars].sort((a, b) => rankOf(a) - rankOf(b)).map(sayOf);
  return [...new Set(says.filter((say) => say !== ''))].slice(0, limit);
}

export const auxSelfLines = (chart: Chart): string[] =>
  told(
    (['命宫', '迁移', '财帛', '官禄'] as const).flatMap((name) => minorsAt(chart, name)),
    auxSelf,
    2,
  );

/** Of kin it tells what they are like instead of the help that the star brings you. */
export const minorTraitsAt = (chart: Chart, name: PalaceName, limit: number, of?: 'kin'): string[] =>
  told(minorsAt(chart, name), (star) => (of && entryOf(AUX_KIN, star)) ?? traitOf(star), limit);

const MARKERS = ['直', '急', '想得', '规矩'];

/** Leaves out what the sentence, or a trait before, says already. */
export function dedupeAux(traits: readonly string[], said: readonly string[]): string[] {
  const used = MARKERS.filter((marker) => said.some((text) => text.includes(marker)));
  return traits.filter((trait) => {
    const own = MARKERS.filter((marker) => trait.includes(marker));
    if (own.some((marker) => used.includes(marker))) return false;
    used.push(...own);
    return true;
  });
}
