/** The page tells of love and marriage, so it reads adults only. */
import { isBelowAge } from '../../ziwei/core/minors.ts';
import type { SolarDate } from '../../ziwei/core/types.ts';
import type { PairPerson } from '../reading/index.ts';

/** Why a pair isn't read: a date still stands where the form opened, or somebody isn't of age. */
export interface Untold {
  kind: 'unborn' | 'young';
  names: string[];
}

const isBorn = ({ y, m, d }: SolarDate, today: SolarDate): boolean =>
  (y - today.y || m - today.m || d - today.d) < 0;

/** Null when both are adults. */
export function untoldOf(people: readonly PairPerson[], today: SolarDate): Untold | null {
  const names = (is: (birth: SolarDate) => boolean) =>
    people.filter(({ solar }) => is(solar)).map(({ name }) => name);
  const unborn = names((birth) => !isBorn(birth, today));
  if (unborn.length > 0) return { kind: 'unborn', names: unborn };
  const young = names((birth) => isBelowAge(birth, today));
  return young.length > 0 ? { kind: 'young', names: young } : null;
}
