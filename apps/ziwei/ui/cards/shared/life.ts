/** A whole life, worked out a year at a time, so that no tap waits for all of it. */

import { perChart } from '../../../core/memory.ts';
import type { Chart } from '../../../core/types.ts';
import { build as buildLife } from '../../../years/wholelife/build.ts';
import type { WholeLifeRecord } from '../../../years/wholelife/index.ts';

/** The decade of a nominal age, with that year alone. */
const yearOfLife = perChart((chart: Chart, age: number) => buildLife(chart, { from: age, to: age }));

export interface Ages {
  readonly from: number;
  readonly to: number;
}

/** The years between two nominal ages that have something to tell, decade by decade. */
export const lifeOf = (chart: Chart, { from, to }: Ages): WholeLifeRecord =>
  chart.palaces
    .toSorted((a, b) => a.daxian[0] - b.daxian[0])
    .flatMap(({ daxian: [first, last] }) => {
      const told = [];
      for (let age = Math.max(first, from); age <= Math.min(last, to); age++) {
        told.push(...yearOfLife(chart, age));
      }
      const [decade] = told;
      return decade ? [{ ...decade, years: told.flatMap(({ years }) => years) }] : [];
    });

/** The same work in pieces, for a card's `prepare`. */
export function* lifeSteps(chart: Chart, { from, to }: Ages): Generator<void> {
  for (let age = from; age <= to; age++) {
    yearOfLife(chart, age);
    yield;
  }
}
