import { palaceOf, starsSeen } from '../../core/palaces.ts';
import type { Chart, PalaceName } from '../../core/types.ts';

/** At most two main stars speak for a palace. */
export const mainsAt = (chart: Chart, name: PalaceName): string[] => starsSeen(chart, name).slice(0, 2);

/** A palace's own minor stars. */
export const minorsAt = (chart: Chart, name: PalaceName): string[] =>
  palaceOf(chart, name)
    .stars.filter(({ type }) => type !== 'main')
    .map((star) => star.name);
