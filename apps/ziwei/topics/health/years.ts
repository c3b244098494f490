/** How hard a year presses on the body, and the form in which it would show. */

import { mainStars, starsAmong } from '../../core/palaces.ts';
import { forEach } from '../../core/score.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart, YearLayer } from '../../core/types.ts';
import { isMale, SHA6 } from '../shared/chart.ts';
import { type ScoredYear, scoredYear } from '../shared/year-picks.ts';
import {
  bornJiReason,
  facing,
  type LandingRow,
  landingReasons,
  type MeetingRow,
  meetingReasons,
  natal,
  type Passing,
  palaceOn,
  passing,
  passingYear,
} from '../shared/years.ts';
import { type BodyParts, organOf } from './organs.ts';
import { NO_PART, NO_RISK, ORGAN_H, SHA_ILL } from './texts.ts';

/**
 * The const tuple keeps the literal names, which lets SHA_ILL be indexed by them without a
 * fallback; a star added here needs a text there.
 */
export const SICK = ['天月', '天刑', '天虚', '天伤', '阴煞', '破碎'] as const;
/** Stars that ease an illness. */
const SOFT_H = ['解神', '天寿', '天梁', '禄存', '天福'];

/**
 * The natal 疾厄 and the one that moves with the year, for rows that treat both alike. The 忌 rows
 * name them one by one because their texts differ.
 */
const BODY = [natal('疾厄'), passing('疾厄')];

/**
 * Positive points press on the body and negative ones relieve it. A 忌 at 3.5 does not by itself
 * reach the 5 that health asks of a heavy year.
 */
const LANDINGS: readonly LandingRow[] = [
  { type: '禄', in: BODY, points: -2, text: '化禄入疾厄宫：这段时间恢复得快' },
  { type: '权', in: BODY, points: 1.8, text: '化权入疾厄宫：硬扛病痛、不当回事' },
  { type: '权', in: BODY.map(facing), points: 1.2, text: '化权压疾厄：为事、为人硬撑，累出病来' },
  { type: '忌', in: natal('疾厄'), points: 3.5, text: '化忌入本命疾厄宫' },
  { type: '忌', in: passing('疾厄'), points: 3.5, text: '化忌入流年疾厄宫' },
  { type: '忌', in: facing(natal('疾厄')), points: 3, text: '化忌冲本命疾厄宫' },
  { type: '忌', in: passing('命宫'), points: 2, text: '化忌入流年命宫' },
  { type: '忌', in: passing('福德'), points: 1.8, text: '化忌入流年福德宫：情绪拖身体' },
];

const MEETINGS: readonly MeetingRow[] = [
  { meet: [passing('命宫'), natal('疾厄')], points: 2, text: '流年命宫走进本命疾厄宫' },
  { meet: [passing('疾厄'), natal('疾厄')], points: 1.5, text: '流年疾厄宫叠本命疾厄宫' },
];

export interface Illness {
  part: string;
  /** The stars that it is read from. */
  at: string;
  /**
   * Parts for the second main star, empty when the palace has fewer than two.
   */
  sec: string;
  risk: string;
}

export interface BodyYear extends ScoredYear {
  ill: Illness;
}

function illnessIn(at: Passing<YearLayer>, base: BodyParts | null): Illness {
  const [body, life] = [palaceOn(at, passing('疾厄')), palaceOn(at, passing('命宫'))];
  const [first, second] = mainStars(body);
  const main = first === undefined ? undefined : entryOf(ORGAN_H, first);
  // base already covers the natal 疾厄, so the natal 命宫 is read only when that palace gave no row at
  // all.
  const fallback = base ?? organOf(palaceOn(at, natal('命宫')), isMale(at.chart));
  // Order decides what survives the cut to two: SHA6 stars in the year's 疾厄, then those in its 命宫,
  // then the SICK stars. Two SHA6 stars in 疾厄 thus leave no room for the rest.
  const forms = [...starsAmong([body], SHA6), ...starsAmong([life], SHA6), ...starsAmong([body, life], SICK)]
    .slice(0, 2)
    .map((star) => SHA_ILL[star]);
  // risk uses || where part uses ??, because joining an empty list gives an empty string, which ??
  // would keep. Star forms win over the main star's advice, then come the fallback's advice and
  // NO_RISK.
  return {
    part: main?.o ?? fallback?.o ?? NO_PART,
    at: mainStars(body).join('、') || '借本命疾厄',
    sec: second === undefined ? '' : (entryOf(ORGAN_H, second)?.o ?? ''),
    risk: forms.join('；也防') || main?.d || fallback?.d || NO_RISK,
  };
}

/** The stars only shape an illness: they weigh too little to decide which years stand out. */
export function bodyYear(chart: Chart, year: number, base: BodyParts | null): BodyYear {
  const at = passingYear(chart, year);
  const [body, life] = [palaceOn(at, passing('疾厄')), palaceOn(at, passing('命宫'))];
  // A SHA6 star in the year's 疾厄 carries 0.6 points against 3.5 for a 忌 landing there. Signs
  // matter later, as pickOf sorts reasons into top and low by them.
  const reasons = [
    ...landingReasons(at, LANDINGS),
    ...bornJiReason(at, passing('疾厄'), 2.5, '流年疾厄宫坐生年'),
    ...meetingReasons(at, MEETINGS),
    ...forEach(starsAmong([body], SHA6), { points: 0.6 }, (s) => `流年疾厄见${s}（取病形，不判轻重）`),
    ...forEach(starsAmong([life], SHA6), { points: 0.4 }, (s) => `流年命宫见${s}（取病形）`),
    ...forEach(starsAmong([body, life], SICK), { points: 0.3 }, (s) => `流年命宫或疾厄见${s}`),
    ...forEach(
      starsAmong([body, life], SOFT_H),
      { points: -1.5, most: 2 },
      (s) => `流年命宫或疾厄见${s}，病来能解`,
    ),
  ];
  return { ...scoredYear(at.layer, reasons), ill: illnessIn(at, base) };
}
