import { ageIn } from '../../core/layers.ts';
import type { Chart } from '../../core/types.ts';

/** Where somebody stands in life: a child isn't told of a spouse, a pensioner of no partner in business. */
export type Stage = 'child' | 'young' | 'working' | 'retired' | 'old';

const UNTIL: readonly (readonly [age: number, stage: Stage])[] = [
  // Somebody who looks back past the own birth isn't a child.
  [0, 'working'],
  [17, 'child'],
  [22, 'young'],
  [60, 'working'],
  [75, 'retired'],
];

export function stageIn(chart: Chart, year: number): Stage {
  const age = ageIn(chart, year);
  return UNTIL.find(([until]) => age <= until)?.[1] ?? 'old';
}

export const isWorkingAge = (stage: Stage): boolean => stage === 'young' || stage === 'working';
