/** Where a kin or a god stands on the board. */

import type { GodName, LrChart, Palace, Relative } from '../types.ts';
import { PALACES } from './six.ts';

/** Of a kin that stands twice the first palace; null for one that no palace carries. */
export const gongByQin = ({ qins }: LrChart, kin: Relative): Palace | null =>
  PALACES.find((i) => qins[i] === kin) ?? null;

/** Every god stands on one palace. */
export const gongByGod = ({ gods }: LrChart, name: GodName): Palace =>
  gods.findIndex((god) => god.n === name) as Palace;

export const missingOf = (chart: LrChart, kin: readonly Relative[]): Relative[] =>
  kin.filter((one) => gongByQin(chart, one) === null);
