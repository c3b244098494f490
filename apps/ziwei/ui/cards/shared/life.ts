/** A whole life, worked out a decade at a time, so that no tap waits for all of it. */

import { perChart } from '../../../core/memory.ts';
import { fitsMinors, isMinor } from '../../../core/minors.ts';
import { palaceAt } from '../../../core/palaces.ts';
import type { Branch, Chart, Palace } from '../../../core/types.ts';
import { type WholeLifeDecade, type WholeLifeRecord, ZWWL } from '../../../years/wholelife/index.ts';

const decadeOfLife = perChart((chart: Chart, branch: Branch): WholeLifeDecade | null => {
  const [from, to] = palaceAt(chart, branch).daxian;
  const decade = ZWWL.build(chart, { from, to })[0];
  if (!decade || !isMinor(chart)) return decade ?? null;
  const years = decade.years.map((year) => ({
    ...year,
    themes: year.themes.filter(({ k }) => fitsMinors(k)),
  }));
  return { ...decade, years };
});

export interface Ages {
  readonly from: number;
  readonly to: number;
}

const decadesWithin = ({ palaces }: Chart, { from, to }: Ages): Palace[] =>
  palaces
    .filter(({ daxian: [first, last] }) => first <= to && from <= last)
    .toSorted((a, b) => a.daxian[0] - b.daxian[0]);

/** The years between two nominal ages that have something to tell, decade by decade. */
export const lifeOf = (chart: Chart, ages: Ages): WholeLifeRecord =>
  decadesWithin(chart, ages).flatMap(({ branch }) => {
    const decade = decadeOfLife(chart, branch);
    const years = decade?.years.filter(({ age }) => ages.from <= age && age <= ages.to) ?? [];
    return decade && years.length > 0 ? [{ ...decade, years }] : [];
  });

/** The same work a decade at a time, for a card's `prepare`. */
export function* lifeSteps(chart: Chart, ages: Ages): Generator<void> {
  for (const { branch } of decadesWithin(chart, ages)) {
    decadeOfLife(chart, branch);
    yield;
  }
}
