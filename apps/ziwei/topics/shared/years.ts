/**
 * Readings that walk a life year by year. Each brings rows that say what a year's transformation is worth
 * where it lands (`LandingRow`), and what it is worth when two palaces meet (`MeetingRow`).
 */

import { ZW } from '../../chart/engine/index.ts';
import { yearOfAge } from '../../core/layers.ts';
import { branchOfRole, opposite, PALACES, palaceAt, palaceOf } from '../../core/palaces.ts';
import type { Reason } from '../../core/score.ts';
import { landed } from '../../core/sihua.ts';
import type { Branch, Chart, Hua, Palace, PalaceName, Sihua, YearLayer } from '../../core/types.ts';

const FIRST_YEAR = 1900;
const LAST_YEAR = 2200;

/** Every year of every decade of a life, in order. */
export const allLifeYears = (chart: Chart): number[] =>
  chart.palaces
    .flatMap(({ daxian: [from, to] }) =>
      Array.from({ length: to - from + 1 }, (_, i) => yearOfAge(chart, from + i)),
    )
    .filter((year) => year >= FIRST_YEAR && year <= LAST_YEAR)
    .sort((a, b) => a - b);

/** What readings that go through all of these call their span. */
export const WHOLE_LIFE = '一生所有大限';

/**
 * A year or a month moving over a chart, with its own life palace and its own stem; or a year that meets the
 * stem of its decade.
 */
export interface Passing<Layer extends { branch: Branch; sihua: Sihua } = { branch: Branch; sihua: Sihua }> {
  chart: Chart;
  word: '流年' | '流月' | '本大限';
  layer: Layer;
}

export const passingYear = (chart: Chart, year: number): Passing<YearLayer> => ({
  chart,
  word: '流年',
  layer: ZW.liunian(chart, year),
});

/** Where a palace stands: the chart's own, or the one that the year or month brings along. */
export type Spot = (passing: Passing) => Branch;

export const natal =
  (name: PalaceName): Spot =>
  ({ chart }) =>
    palaceOf(chart, name).branch;

/** Also serves for a decade, whose layer is its palace. */
export const passing =
  (name: PalaceName) =>
  ({ layer }: { layer: { branch: Branch } }): Branch =>
    branchOfRole(layer.branch, PALACES.indexOf(name));

export const facing =
  (spot: Spot): Spot =>
  (at) =>
    opposite(spot(at));

/** The chart's palace on a spot, with its stars. */
export const palaceOn = (at: Passing, spot: Spot): Palace => palaceAt(at.chart, spot(at));

export interface LandingRow {
  type: Hua;
  /** Any of these will do. */
  in: Spot | readonly Spot[];
  points: number;
  /** Follows 流年 or 流月 and the star: 化禄入夫妻宫. */
  text: string;
}

/** For each transformation of the year or month, the first row that fits; types in the order of the rows. */
export function landingReasons(at: Passing, rows: readonly LandingRow[]): Reason[] {
  const homes = landed(at.chart, at.layer.sihua);
  return [...new Set(rows.map(({ type }) => type))].flatMap((type) => {
    const hua = homes.find((one) => one.type === type);
    const row = rows.find(
      (one) => one.type === type && [one.in].flat().some((spot) => spot(at) === hua?.home.branch),
    );
    return hua && row ? [{ points: row.points, text: at.word + hua.star + row.text }] : [];
  });
}

export interface MeetingRow {
  meet: readonly [Spot, Spot];
  points: number;
  text: string;
}

export const meetingReasons = (at: Passing, rows: readonly MeetingRow[]): Reason[] =>
  rows
    .filter(({ meet: [one, other] }) => one(at) === other(at))
    .map(({ points, text }) => ({ points, text }));

/** The birth year's 忌 star on a spot; `text` names the spot, as in 流年夫妻宫坐生年. */
export function bornJiReason(at: Passing, spot: Spot, points: number, text: string): Reason[] {
  const ji = at.chart.sihua[3].star;
  const isThere = palaceOn(at, spot).stars.some((star) => star.name === ji);
  return isThere ? [{ points, text: `${text}${ji}化忌` }] : [];
}
