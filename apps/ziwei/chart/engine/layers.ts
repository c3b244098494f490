import { branchOf, mod, monthStemOf, twelve } from '../../core/ganzhi.ts';
import { ageIn } from '../../core/layers.ts';
import { opposite, PALACES, roleOn, trines } from '../../core/palaces.ts';
import { sihuaFor } from '../../core/sihua.ts';
import type {
  BirthInput,
  Branch,
  Chart,
  DayLayer,
  DecadeLayer,
  HourLayer,
  MinorLimit,
  MonthLayer,
  PalaceName,
  Twelve,
  YearLayer,
} from '../../core/types.ts';
import { pairText, sanheGroup, yearBranch, yearStem } from './year.ts';

/** A chart's time layers: each takes one natal palace as its own life palace, the layer's `branch`. */

type AnyChart = Chart<BirthInput>;

export function liunian(chart: AnyChart, year: number): YearLayer {
  const gan = yearStem(year);
  const zhi = yearBranch(year);
  return {
    year,
    gan,
    zhi,
    ganzhi: pairText(gan, zhi),
    branch: zhi,
    sihua: sihuaFor(chart, gan),
    age: ageIn(chart, year),
  };
}

export function daxianOf(chart: AnyChart, branch: number | null): DecadeLayer | null {
  const palace = branch === null ? undefined : chart.palaces.find((p) => p.branch === mod(branch, 12));
  if (!palace) return null;
  const { daxian, ganzhi, gan, name } = palace;
  return { branch: palace.branch, range: daxian, ganzhi, gan, name, sihua: sihuaFor(chart, gan) };
}

/** Opposite the tomb of the year's triad: 辰, 戌, 未 or 丑. */
const MINOR_LIMIT_START = [4, 10, 7, 1] as const;

/** One palace a year of age: forward for a man, backward for a woman. */
export function xiaoxian(chart: AnyChart, age: number): MinorLimit {
  const start = MINOR_LIMIT_START[sanheGroup(chart.yearZhi)];
  const steps = chart.input.gender === 'm' ? age - 1 : 1 - age;
  return { age, branch: branchOf(start + steps) };
}

export type DouMode = 'A' | 'B';

let douDirection: DouMode = 'A';

export const douMode = (): DouMode => douDirection;

/** Anything but "B" or "b" means "A". */
export function setDouMode(mode?: string): DouMode {
  douDirection = String(mode).toUpperCase() === 'B' ? 'B' : 'A';
  return douDirection;
}

/**
 * The palace of the year's first month: from the year's palace back to the birth month, then forward to the
 * birth hour. Mode B counts both the other way.
 */
export function doujun({ input }: AnyChart, year: YearLayer): Branch {
  const steps = input.hourZhi - (input.lunarMonth - 1);
  return branchOf(year.zhi + (douDirection === 'A' ? steps : -steps));
}

export function liuyue(chart: AnyChart, year: YearLayer, month: number): MonthLayer {
  const branch = branchOf(doujun(chart, year) + month - 1);
  const gan = monthStemOf(year.gan, branch);
  return { month, branch, gan, ganzhi: pairText(gan, branch), sihua: sihuaFor(chart, gan) };
}

export const liuri = (month: MonthLayer, day: number): DayLayer => ({
  day,
  branch: branchOf(month.branch + day - 1),
});

export const liushi = (day: DayLayer, hourZhi: Branch): HourLayer => ({
  hourZhi,
  branch: branchOf(day.branch + hourZhi),
});

/** The palace itself, its two triad partners and its opposite. */
export const related = (branch: Branch): [Branch, Branch, Branch, Branch] => [
  branch,
  ...trines(branch),
  opposite(branch),
];

/** The name that each branch bears when another palace serves as the life palace. */
export const palaceNamesFrom = (ming: Branch): Twelve<PalaceName> =>
  twelve((branch) => PALACES[roleOn(ming, branch)]);
