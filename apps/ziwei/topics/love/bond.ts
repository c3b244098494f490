/** Whether somebody comes closer in a year, and how two people get on. */

import { PALACES, palaceOf, roleOn, starsAmong } from '../../core/palaces.ts';
import { flightsOf } from '../../core/sihua.ts';
import type { Hua, Palace, YearLayer } from '../../core/types.ts';
import type { InsightLine } from '../shared/insight.ts';
import { type Passing, palaceOn, passing } from '../shared/years.ts';
import { FROM_PARTNER, FROM_SELF, type LoveEventRow, PARTNER_STARS } from './event-rows.ts';

const PEACH_STARS = ['红鸾', '天喜', '咸池', '天姚'];

/** The transformations of a palace's stem, told in the names that the year gives the palaces. */
const flights = ({ chart, layer }: Passing, palace: Palace) =>
  flightsOf(chart, palace).map(({ type, home }) => ({
    type,
    into: PALACES[roleOn(layer.branch, home.branch)],
  }));

const eventsOf = (at: Passing, from: Palace, rows: readonly LoveEventRow[]): InsightLine[] =>
  flights(at, from).flatMap(({ type, into }) => {
    const row = rows.find((one) => one.type === type && one.into === into);
    return row ? [{ t: row.t, w: row.w }] : [];
  });

function starEvents(partner: Palace): InsightLine[] {
  return PARTNER_STARS.flatMap(({ stars, w, say }) => {
    const [star] = starsAmong([partner], stars);
    return star ? [{ t: `流年夫妻位见${star}：${say}`, w }] : [];
  });
}

export interface Bond {
  events: InsightLine[];
  /** Below 0 it is tense. */
  state: number;
  /** How clearly somebody comes closer. */
  entry: number;
  /** Something old returns and holds on. */
  isEntangled: boolean;
}

/** `hits`: how many formulas the year sets off; `isCourting`: whether one of them speaks of meeting or marrying. */
export function bondIn(at: Passing<YearLayer>, hits: number, isCourting: boolean): Bond {
  const partner = palaceOn(at, passing('夫妻'));
  const events = [
    ...eventsOf(at, partner, FROM_PARTNER),
    ...eventsOf(at, palaceOn(at, passing('命宫')), FROM_SELF),
    ...starEvents(partner),
  ];
  const arriving = (types: readonly Hua[]): boolean =>
    flights(at, partner).some(({ type, into }) => into === '命宫' && types.includes(type));
  const signs: readonly [isThere: boolean, points: number][] = [
    [arriving(['禄', '科']), 2],
    [starsAmong([partner], PEACH_STARS).length > 0, 2],
    [starsAmong([palaceOf(at.chart, '夫妻')], PEACH_STARS).length > 0, 1],
    [isCourting, 1],
    [hits >= 3, 1],
  ];
  return {
    events,
    state: events.reduce((sum, { w }) => sum + w, 0),
    entry: signs.reduce((sum, [isThere, points]) => sum + (isThere ? points : 0), 0),
    isEntangled: arriving(['权', '忌']),
  };
}
