/** The page tells of love and marriage, so it reads adults only. */
import type { SolarDate } from '../../ziwei/core/types.ts';
import type { PairPerson } from '../reading/index.ts';

/** Why a pair isn't read: a date still stands where the form opened, or somebody isn't of age. */
export interface Untold {
  kind: 'unborn' | 'young';
  names: string[];
}

const OF_AGE = 18;

const isBefore = (a: SolarDate, b: SolarDate): boolean => (a.y - b.y || a.m - b.m || a.d - b.d) < 0;

/** Null when both are adults. */
export function untoldOf(people: readonly PairPerson[], today: SolarDate): Untold | null {
  const names = (is: (birth: SolarDate) => boolean) =>
    people.filter(({ solar }) => is(solar)).map(({ name }) => name);
  const unborn = names((birth) => !isBefore(birth, today));
  if (unborn.length > 0) return { kind: 'unborn', names: unborn };
  const young = names((birth) => isBefore(today, { ...birth, y: birth.y + OF_AGE }));
  return young.length > 0 ? { kind: 'young', names: young } : null;
}

/** No year is read in which one of the two was still a child. */
export const firstYear = (people: readonly PairPerson[], chosen: number): number =>
  Math.max(chosen, ...people.map(({ solar }) => solar.y + OF_AGE));
