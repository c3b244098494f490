import { branchOf, ganzhiText, hourStemOf, monthStemOf, stemOf } from '../core/ganzhi.ts';
import { palaceAt } from '../core/palaces.ts';
import type { Branch, Chart, Hua, Stem } from '../core/types.ts';
import { ZW } from './lib/engine.ts';

/** Which palace a decade, year, month, day or hour stands on, as the face counts them. */

/** The chosen layers: decade and year by index and offset from the birth year, the rest by number. */
export interface Pager {
  /** −1 is the childhood before the first decade; it counts as no decade. */
  dx: number | null;
  ln: number | null;
  mo: number | null;
  day: number | null;
  hour: Branch | null;
}

export const NO_LAYERS: Readonly<Pager> = { dx: null, ln: null, mo: null, day: null, hour: null };

export const hasDecade = (pk: Pager): pk is Pager & { dx: number } => pk.dx !== null && pk.dx >= 0;

export type GenderWord = '男' | '女';

/** Whose fortune is counted: the direction of the decades follows the gender beside the chart. */
export interface Person {
  chart: Chart;
  gender: GenderWord;
}

export type LayerWord = '大' | '年' | '月' | '日' | '时';

export interface Layer {
  word: LayerWord;
  /** Where the layer's life palace stands. */
  branch: Branch;
  /** Null for a decade that nobody chose: it names palaces but sets no stars. */
  gan: Stem | null;
  hua: ReadonlyMap<string, Hua>;
}

export const birthYear = (chart: Chart): number => chart.input.lunarYear;
export const gzOfYear = (year: number): string => ganzhiText(year - 4);

/** Forward for a man of a yang year and a woman of a yin year. */
const dxDir = ({ chart, gender }: Person): 1 | -1 =>
  (chart.yinYang === '阳') === (gender === '男') ? 1 : -1;

export const decadeBranch = (person: Person, decade: number): Branch =>
  branchOf(person.chart.mingBranch + dxDir(person) * decade);

export const decadeStart = (chart: Chart, decade: number): number => chart.ju + 10 * decade;

export const decadeOfAge = (chart: Chart, age: number): number => Math.floor((age - chart.ju) / 10);

/** The first age, 1 to 12, whose flow year stands on the branch. */
export const firstAgeOn = (chart: Chart, branch: Branch): number => branchOf(branch - chart.yearZhi) + 1;

export const liuSeq = (chart: Chart, branch: Branch): number[] =>
  [0, 12, 24, 36, 48].map((years) => firstAgeOn(chart, branch) + years);

/** The small limit moves one palace a year, so it comes back every twelve years. */
export function xiaoSeq(chart: Chart, branch: Branch): number[] {
  const first = 1 + [...Array(12).keys()].findIndex((i) => ZW.xiaoxian(chart, i + 1).branch === branch);
  return [0, 12, 24, 36, 48].map((years) => first + years);
}

/**
 * The palace of a year's first month. The board counts the birth month and hour forward from the year's
 * branch, whatever 斗君 rule the tool is set to.
 */
export const douJun = (chart: Chart, year: number): Branch =>
  branchOf(year - 4 + (chart.input.lunarMonth - 1) + chart.input.hourZhi);

const layer = (chart: Chart, word: LayerWord, branch: Branch, gan: Stem | null): Layer => ({
  word,
  branch,
  gan,
  hua: new Map(gan === null ? [] : ZW.sihuaFor(chart, gan).map(({ star, type }) => [star, type])),
});

export function decadeLayer(person: Person, decade: number): Layer {
  const { branch, gan } = palaceAt(person.chart, decadeBranch(person, decade));
  return layer(person.chart, '大', branch, gan);
}

/** The layers of a flow year, down to the finest chosen one. */
export interface FlowYear {
  gan: Stem;
  /** The palace of the year's small limit, and that of its first month. */
  limit: Branch;
  monthOne: Branch;
  /** From the decade down. */
  layers: [decade: Layer, year: Layer, ...finer: Layer[]];
}

export function flowYear(person: Person, pk: Pager, offset: number): FlowYear {
  const { chart } = person;
  const age = offset + 1;
  const year = birthYear(chart) + offset;
  const gan = stemOf(year - 4);
  const monthOne = douJun(chart, year);
  const decade = hasDecade(pk)
    ? decadeLayer(person, pk.dx)
    : layer(chart, '大', decadeBranch(person, Math.max(0, decadeOfAge(chart, age))), null);
  const flow: FlowYear = {
    gan,
    limit: ZW.xiaoxian(chart, age).branch,
    monthOne,
    layers: [decade, layer(chart, '年', branchOf(year - 4), gan)],
  };
  if (pk.mo === null) return flow;

  const month = branchOf(monthOne + pk.mo - 1);
  const monthGan = monthStemOf(gan, month);
  flow.layers.push(layer(chart, '月', month, monthGan));
  if (pk.day === null) return flow;

  const day = branchOf(month + pk.day - 1);
  const dayGan = stemOf(monthGan + pk.day - 1);
  flow.layers.push(layer(chart, '日', day, dayGan));
  if (pk.hour === null) return flow;

  flow.layers.push(layer(chart, '时', branchOf(day + pk.hour), hourStemOf(dayGan, pk.hour)));
  return flow;
}

/** The life palace of the deepest chosen layer. */
export function layerOf(person: Person, pk: Pager): Branch | null {
  if (pk.ln !== null) return flowYear(person, pk, pk.ln).layers.at(-1)?.branch ?? null;
  return hasDecade(pk) ? decadeBranch(person, pk.dx) : null;
}
