/** The layers of time: how a life's years, ages and decades belong together, and which palace each layer starts from. */
import { branchOf } from './ganzhi.ts';
import type { BirthInput, Branch, Chart, LayerKey, LayerOption, Palace } from './types.ts';

type Born = { input: Pick<BirthInput, 'lunarYear'> };

/** Ages are nominal: one at birth, and one more with each lunar year. */
export const ageIn = ({ input }: Born, year: number): number => year - input.lunarYear + 1;
export const yearOfAge = ({ input }: Born, age: number): number => input.lunarYear + age - 1;

/** The page follows a life for 120 years. */
export const LAST_AGE = 120;

export const inLife = (born: Born, year: number): boolean =>
  ageIn(born, year) >= 1 && ageIn(born, year) <= LAST_AGE;

/** The year, or the first or last of the life when it lies outside. */
export const yearInLife = (born: Born, year: number): number =>
  Math.min(Math.max(year, yearOfAge(born, 1)), yearOfAge(born, LAST_AGE));

/** The year from which the ages of a life are counted; a chart without a lunar birth year takes the solar one. */
export const birthYearOf = ({ input, solar }: Born & Pick<Chart, 'solar'>): number =>
  input.lunarYear || solar.y;

/** The palace that rules the decade of an age; none before the first decade begins. */
export const decadeAt = ({ palaces }: Pick<Chart, 'palaces'>, age: number): Palace | null =>
  palaces.find(({ daxian: [from, to] }) => from <= age && age <= to) ?? null;

/** The branch that serves as each layer's life palace; null for a layer that isn't chosen. */
export type Layers = Readonly<Record<Exclude<LayerKey, 'ben'>, Branch | null>> & { readonly ben: Branch };

const branchOrNull = (branch: number | null | undefined): Branch | null =>
  branch === null || branch === undefined ? null : branchOf(branch);

/** The layers that a caller chose, whatever it left out. */
export const layersOf = (chart: Pick<Chart, 'mingBranch'>, chosen: LayerOption = {}): Layers => ({
  ben: chart.mingBranch,
  dx: branchOrNull(chosen.dxBranch),
  // 1984 and every twelfth year from it is a year of 子.
  ln: branchOrNull(chosen.year ? chosen.year - 4 : null),
  ly: branchOrNull(chosen.monthBranch),
  lr: branchOrNull(chosen.dayBranch),
  ls: branchOrNull(chosen.hourBranch),
});
