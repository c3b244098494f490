/** The years and months that suit opening a shop. */

import { ZW } from '../../chart/engine/index.ts';
import { starsAmong } from '../../core/palaces.ts';
import { forEach, type Reason, scoreOf } from '../../core/score.ts';
import type { Chart, MonthLayer, YearLayer } from '../../core/types.ts';
import { SHA6 } from '../shared/chart.ts';
import { type ScoredYear, scoredYear } from '../shared/year-picks.ts';
import {
  bornJiReason,
  type LandingRow,
  landingReasons,
  type MeetingRow,
  meetingReasons,
  natal,
  palaceOn,
  passing,
  passingYear,
} from '../shared/years.ts';
import { allies, clashes, punishes } from './branches.ts';
import type { OwnerPillars } from './owner.ts';

/**
 * Each is a function of the passing year or month that looks only at the chart, so the same spots
 * serve the year tables and the month tables.
 */
const [WORK, MONEY, PREMISES] = [natal('官禄'), natal('财帛'), natal('田宅')];

const YEAR_MEETINGS: readonly MeetingRow[] = [
  { meet: [passing('命宫'), WORK], points: 3, text: '流年命宫走进本命官禄宫' },
  { meet: [passing('官禄'), WORK], points: 2.5, text: '流年官禄宫叠本命官禄宫' },
  { meet: [passing('命宫'), MONEY], points: 1.5, text: '流年命宫走进本命财帛宫' },
];

/**
 * Order matters within a type, because landingReasons takes the first row that fits. When the
 * year's own 命宫 stands on the natal 官禄 and 忌 lands there, only -3.5 counts, not the -2 of the last
 * row as well.
 */
const YEAR_LANDINGS: readonly LandingRow[] = [
  { type: '禄', in: WORK, points: 3, text: '化禄入官禄宫，开张有客' },
  { type: '禄', in: MONEY, points: 2, text: '化禄入财帛宫' },
  { type: '禄', in: PREMISES, points: 1.5, text: '化禄入田宅宫，铺面有着落' },
  { type: '权', in: WORK, points: 2.5, text: '化权入官禄宫，自己作主' },
  { type: '权', in: MONEY, points: 1.5, text: '化权入财帛宫' },
  { type: '科', in: WORK, points: 1.5, text: '化科入官禄宫' },
  { type: '科', in: MONEY, points: 1.5, text: '化科入财帛宫' },
  { type: '忌', in: WORK, points: -3.5, text: '化忌入官禄宫，开张即遇阻' },
  { type: '忌', in: MONEY, points: -3, text: '化忌入财帛宫，周转会紧' },
  { type: '忌', in: passing('命宫'), points: -2, text: '化忌入流年命宫' },
];

/**
 * Keeps the year's layer because shopMonth needs it to lay out the months of that year.
 */
export interface ShopYear extends ScoredYear {
  layer: YearLayer;
}

export function shopYear(chart: Chart, year: number): ShopYear {
  const at = passingYear(chart, year);
  // The palace where the year's 官禄 falls, with the stars that the birth chart has there; both star
  // checks below read it.
  const work = [palaceOn(at, passing('官禄'))];
  const reasons = [
    ...meetingReasons(at, YEAR_MEETINGS),
    ...landingReasons(at, YEAR_LANDINGS),
    ...forEach(starsAmong(work, SHA6), { points: -2, most: 2 }, (stars) => `流年官禄宫坐${stars}`),
    ...bornJiReason(at, passing('官禄'), -2, '流年官禄宫坐生年'),
    ...forEach(
      starsAmong(work, ['禄存', '左辅', '右弼']),
      { points: 1.5 },
      () => '流年官禄宫见禄存或辅弼，有人手帮',
    ),
  ];
  return { ...scoredYear(at.layer, reasons), layer: at.layer };
}

const MONTH_MEETINGS: readonly MeetingRow[] = [
  { meet: [passing('命宫'), WORK], points: 2, text: '流月命宫叠本命官禄宫' },
  { meet: [passing('命宫'), MONEY], points: 1.5, text: '流月命宫叠本命财帛宫' },
];

const MONTH_LANDINGS: readonly LandingRow[] = [
  { type: '禄', in: WORK, points: 2, text: '化禄入官禄宫' },
  { type: '权', in: WORK, points: 1.5, text: '化权入官禄宫' },
  { type: '忌', in: WORK, points: -2.5, text: '化忌入官禄宫' },
  { type: '忌', in: MONEY, points: -2.5, text: '化忌入财帛宫' },
];

export interface ShopMonth extends Pick<MonthLayer, 'month' | 'ganzhi'> {
  score: number;
  reasons: Reason[];
}

/**
 * Weighs a month by how its branch gets on with the owner's birth month, by where its palaces and
 * transformations fall in the chart, and by the SHA6 stars in its own 命宫. `month` counts within
 * the year that the `year` layer describes.
 */
export function shopMonth(chart: Chart, owner: OwnerPillars, year: YearLayer, month: number): ShopMonth {
  const layer = ZW.liuyue(chart, year, month);
  const at = { chart, word: '流月', layer } as const;
  const born = owner.month;
  // Every row that holds counts, unlike the marks of a day, where a clash hides a punishment. 寅
  // and 申 both clash and punish, so such a month gets -2.5 and -1 together.
  const withOwner: [boolean, Reason][] = [
    [clashes(layer.branch, born.z), { points: -2.5, text: `流月冲命主出生月（${born.txt}）` }],
    [punishes(layer.branch, born.z), { points: -1, text: '流月刑命主出生月' }],
    [allies(layer.branch, born.z), { points: 1.5, text: '流月与命主出生月三合，顺着来' }],
  ];
  const reasons = [
    ...withOwner.flatMap(([isSo, reason]) => (isSo ? [reason] : [])),
    ...meetingReasons(at, MONTH_MEETINGS),
    ...landingReasons(at, MONTH_LANDINGS),
    ...forEach(
      starsAmong([palaceOn(at, passing('命宫'))], SHA6),
      { points: -1.5, most: 2 },
      (stars) => `流月宫坐${stars}`,
    ),
  ];
  return { month, ganzhi: layer.ganzhi, score: scoreOf(reasons), reasons };
}
