/*
 * Collects the labels for the bar above the formulas: the birth chart, the decade if there is one,
 * the year with its neighbours, and the month, day and hour. Everything is derived from the view,
 * and paging is only described here as target years; nothing is changed.
 */
import { ZW } from '../../../chart/engine/index.ts';
import { ZHI } from '../../../core/ganzhi.ts';
import { inLife } from '../../../core/layers.ts';
import { palaceAt } from '../../../core/palaces.ts';
import type { View } from '../../shared/view.ts';

/** Where the layers of the formulas have their life palace. */

export interface Anchor {
  key: string;
  value: string;
  extra: string;
}

export interface YearStep {
  /** Null at the end of the 120 years. */
  year: number | null;
  title: string;
}

export interface Anchors {
  layers: Anchor[];
  year: { text: string; place: string; before: YearStep; after: YearStep };
  finer: Anchor[];
}

export function anchorsOf({ chart, ctx, fxr, layerRows }: View): Anchors {
  const { 大: decade } = fxr.anchor;
  // The year that the formulas were evaluated for comes first, so that the bar agrees with the
  // list below it.
  const year = fxr.liunianYear ?? ctx.year;
  const yearText = (y: number): string => `${y} ${ZW.liunian(chart, y).ganzhi}`;
  // A target outside the life span gets a null year and the given end text as its title. Otherwise
  // the first space is widened: '1991 辛未' becomes '1991 年 辛未'.
  const step = (to: number, end: string): YearStep =>
    inLife(chart, to) ? { year: to, title: yearText(to).replace(' ', ' 年 ') } : { year: null, title: end };
  const layers = [{ key: '本命', value: `${ZHI[chart.mingBranch]}宫立命`, extra: chart.mingGanzhi }];
  // Compared with null because a branch is an index, and 0 is a valid one.
  if (decade !== null) {
    const { daxian, ganzhi } = palaceAt(chart, decade);
    layers.push({ key: '大限', value: `${daxian.join('–')} 岁`, extra: `${ZHI[decade]}宫·${ganzhi}` });
  }
  // The year's branch falls back with ??, which keeps an index of 0. A finer layer without a
  // branch has an empty value, and one without a ganzhi shows its palace instead.
  return {
    layers,
    year: {
      text: yearText(year),
      place: `· ${ZHI[fxr.anchor.流 ?? ctx.ln.branch]}宫立命`,
      before: step(year - 1, '已到出生年'),
      after: step(year + 1, '已到 120 岁'),
    },
    finer: layerRows
      .filter(({ key }) => key === 'yue' || key === 'ri' || key === 'shi')
      .map(({ label, branch, ganzhi, palace }) => ({
        key: label,
        value: branch === null ? '' : `${ZHI[branch]}宫`,
        extra: ganzhi || palace,
      })),
  };
}
