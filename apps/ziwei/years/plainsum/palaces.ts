import { mainStars, opposite, palaceAt, palaceOf } from '../../core/palaces.ts';
import type { Chart, PalaceName } from '../../core/types.ts';

/** At most two main stars speak for a palace; an empty one borrows those across. */
export function mainsAt(chart: Chart, name: PalaceName): string[] {
  const palace = palaceOf(chart, name);
  const own = mainStars(palace);
  return (own.length > 0 ? own : mainStars(palaceAt(chart, opposite(palace.branch)))).slice(0, 2);
}

/** A palace's own minor stars. */
export const minorsAt = (chart: Chart, name: PalaceName): string[] =>
  palaceOf(chart, name)
    .stars.filter(({ type }) => type !== 'main')
    .map((star) => star.name);
