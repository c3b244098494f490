/** What comes in and what goes out, year by year; the two are never netted against each other in a pick. */

import { decadeAt } from '../../core/layers.ts';
import { opposite, palaceAt } from '../../core/palaces.ts';
import { type Reason, scoreOf } from '../../core/score.ts';
import type { Chart, YearLayer } from '../../core/types.ts';
import { huaOf } from '../shared/chart.ts';
import { type ScoredYear, scoredYear } from '../shared/year-picks.ts';
import {
  facing,
  type LandingRow,
  landingReasons,
  type MeetingRow,
  meetingReasons,
  natal,
  type Passing,
  passing,
  passingYear,
} from '../shared/years.ts';

/** Above 0 a gain, below 0 a loss. */
const LANDINGS: readonly LandingRow[] = [
  { type: '禄', in: passing('财帛'), points: 3, text: '化禄入流年财帛宫' },
  { type: '禄', in: natal('财帛'), points: 2.5, text: '化禄入本命财帛宫' },
  { type: '禄', in: natal('官禄'), points: 2.5, text: '化禄入官禄宫：职务收入或奖金加' },
  { type: '禄', in: natal('交友'), points: 2, text: '化禄入交友宫：客户与朋友带钱' },
  { type: '禄', in: natal('田宅'), points: 2, text: '化禄入田宅宫：钱落到家底' },
  { type: '禄', in: passing('命宫'), points: 1.5, text: '化禄入流年命宫' },
  { type: '权', in: natal('官禄'), points: 1.5, text: '化权入官禄宫：有升职或加薪的由头' },
  { type: '权', in: passing('财帛'), points: 1.5, text: '化权入流年财帛宫' },
  { type: '权', in: facing(passing('财帛')), points: -1.5, text: '化权压流年财帛：钱被管着，想花不自在' },
  { type: '忌', in: passing('财帛'), points: -3, text: '化忌入流年财帛宫：投资与周转容易失手' },
  { type: '忌', in: natal('财帛'), points: -2.5, text: '化忌入本命财帛宫：钱路出岔子' },
  { type: '忌', in: natal('交友'), points: -2, text: '化忌入交友宫：被熟人、合伙人拖下水' },
  { type: '忌', in: passing('交友'), points: -2, text: '化忌入流年交友宫：合作的账要盯紧' },
  { type: '忌', in: natal('田宅'), points: -2, text: '化忌入田宅宫：房子或家底要出钱' },
  { type: '忌', in: passing('命宫'), points: -2, text: '化忌入流年命宫' },
  { type: '忌', in: passing('福德'), points: -1.5, text: '化忌入流年福德宫：为享受或情绪花钱' },
];

/**
 * These ask where the year's palaces stand, whatever the transformations do, so they can add to a
 * landing in the same year.
 */
const MEETINGS: readonly MeetingRow[] = [
  { meet: [passing('财帛'), natal('财帛')], points: 1.5, text: '流年财帛宫叠在本命财帛宫' },
  { meet: [passing('命宫'), natal('财帛')], points: 1, text: '流年命宫走进本命财帛宫' },
];

/** The decade's money palace sends its 忌 against the year. */
const STRUCK = [
  {
    spot: passing('财帛'),
    text: '大运财帛化忌冲流年财帛：这十年最重的一笔破在这里，别加杠杆、别替人担保',
  },
  { spot: passing('命宫'), text: '大运财帛化忌冲流年命宫：破大财的年，钱离你而去' },
];

/**
 * Finds the decade's money palace, follows the 忌 of its stem and looks at the palace opposite the
 * landing. With money in 亥 and the 忌 in 巳, the blow goes back to 亥, which is the money palace of a
 * 卯 year such as 2011: 4 points of loss. A missing decade or 忌 gives an empty list.
 */
function decadeLoss(at: Passing<YearLayer>): Reason[] {
  const decade = decadeAt(at.chart, at.layer.age);
  const purse = decade && palaceAt(at.chart, passing('财帛')({ layer: decade }));
  const ji = purse && huaOf(at.chart, purse, '忌');
  // The year's money palace is tried before its life palace, and one row at most applies, so a
  // year bears this blow once.
  const struck = ji && STRUCK.find(({ spot }) => spot(at) === opposite(ji.home.branch));
  return struck ? [{ points: -4, text: struck.text }] : [];
}

export interface MoneyYear {
  gain: ScoredYear;
  loss: ScoredYear;
  net: number;
}

/**
 * Collects signed reasons and splits them by sign, so that a good landing cannot hide a bad one. A
 * 禄 worth 3 and the decade's blow of -4, with nothing else, give a gain of 3, a loss of 4 and a
 * net of -1.
 */
export function moneyYear(chart: Chart, year: number): MoneyYear {
  const at = passingYear(chart, year);
  const reasons = [...landingReasons(at, LANDINGS), ...meetingReasons(at, MEETINGS), ...decadeLoss(at)];
  const losses = reasons.filter(({ points }) => points < 0);
  return {
    gain: scoredYear(
      at.layer,
      reasons.filter(({ points }) => points > 0),
    ),
    loss: scoredYear(
      at.layer,
      losses.map(({ points, text }) => ({ points: -points, text })),
    ),
    net: scoreOf(reasons),
  };
}
