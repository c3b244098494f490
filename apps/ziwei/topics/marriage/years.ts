/** What a year does for a marriage, or for meeting somebody. */

import { hongluanOf } from '../../core/ganzhi.ts';
import { opposite, starsAmong } from '../../core/palaces.ts';
import { forEach, type Reason } from '../../core/score.ts';
import type { Chart } from '../../core/types.ts';
import { SHA6 } from '../shared/chart.ts';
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
  type Spot,
} from '../shared/years.ts';

/**
 * A spot is a function that finds a branch for a given year. The natal one stays put for a chart,
 * while the two passing ones move with the year.
 */
const PARTNER = natal('夫妻');
const LIFE_NOW = passing('命宫');
const PARTNER_NOW = passing('夫妻');

const MEETINGS: readonly MeetingRow[] = [
  { meet: [LIFE_NOW, PARTNER], points: 3, text: '流年命宫走进本命夫妻宫' },
  { meet: [PARTNER_NOW, PARTNER], points: 3, text: '流年夫妻宫叠在本命夫妻宫' },
];

/**
 * Only 权 and 忌 also count from the opposite palace, and there both weigh against the year. The
 * sign matters beyond the score: a landing with positive points makes a year hard.
 */
const LANDINGS: readonly LandingRow[] = [
  { type: '禄', in: PARTNER, points: 3, text: '化禄入夫妻宫' },
  { type: '科', in: PARTNER, points: 2, text: '化科入夫妻宫' },
  { type: '权', in: PARTNER, points: 2.5, text: '化权入夫妻宫：关系里要拿主意、要个说法' },
  { type: '权', in: facing(PARTNER), points: -1.5, text: '化权入夫妻之对宫，压夫妻宫：你的事压着这段关系' },
  { type: '忌', in: PARTNER, points: -2, text: '化忌入夫妻宫' },
  { type: '忌', in: facing(PARTNER), points: -2, text: '化忌入夫妻之对宫，冲夫妻宫' },
];

/** Counts beside what lands in the partner palace. */
const ON_LIFE: readonly LandingRow[] = [{ type: '禄', in: LIFE_NOW, points: 1.5, text: '化禄入流年命宫' }];

/**
 * The first seat that fits is taken, so the order sets the priority. When the year's life palace
 * stands on the natal partner palace, a star there counts once, with 1.2.
 */
const STAR_SEATS: readonly { at: Spot; points: number; text: string }[] = [
  { at: PARTNER, points: 1.2, text: '入本命夫妻宫（取象，不算四化）' },
  { at: LIFE_NOW, points: 1, text: '入流年命宫（取象）' },
  { at: PARTNER_NOW, points: 1, text: '入流年夫妻宫（取象）' },
];

/** The year's own 红鸾 and 天喜. */
function joyfulStars(at: Passing): Reason[] {
  // 天喜 stands opposite 红鸾, so one lookup by the year's branch places both.
  const luan = hongluanOf(at.layer.branch);
  const stars = [
    { star: '红鸾', branch: luan },
    { star: '天喜', branch: opposite(luan) },
  ];
  return stars.flatMap(({ star, branch }) => {
    const seat = STAR_SEATS.find((one) => one.at(at) === branch);
    return seat ? [{ points: seat.points, text: star + seat.text }] : [];
  });
}

/**
 * Looked up among the chart's own stars, unlike the year's pair above, and only for a question
 * about love.
 */
const PEACH_STARS = ['咸池', '天姚', '红鸾', '天喜'];

export interface WeddingYear extends ScoredYear {
  /** The partner palace itself is reached, not only touched by an image. */
  isHard: boolean;
}

/** `rank`: what the formulas' ranking adds. */
export function weddingYear(
  chart: Chart,
  year: number,
  romance: boolean,
  rank: readonly Reason[] = [],
): WeddingYear {
  const at = passingYear(chart, year);
  // The palace of the chart that serves as partner palace in this year; it changes from year to
  // year.
  const partner = palaceOn(at, PARTNER_NOW);
  const meetings = meetingReasons(at, MEETINGS);
  // Kept apart from the `ON_LIFE` landings, which add to the score but must not make a year hard.
  // A year whose only landing is 忌 in the partner palace gets -2 and is not hard either.
  const landings = landingReasons(at, LANDINGS);
  const peach = romance ? starsAmong([palaceOn(at, LIFE_NOW), partner], PEACH_STARS) : [];
  return {
    ...scoredYear(at.layer, [
      ...meetings,
      ...joyfulStars(at),
      ...landings,
      ...landingReasons(at, ON_LIFE),
      ...forEach(starsAmong([partner], SHA6), { points: -2, most: 2 }, (names) => `流年夫妻宫坐${names}`),
      ...bornJiReason(at, PARTNER_NOW, -2.5, '流年夫妻宫坐生年'),
      ...forEach(peach, { points: 2, most: 2 }, (names) => `流年命宫或夫妻宫见${names}，这一年来往多`),
      ...rank,
    ]),
    isHard: meetings.length > 0 || landings.some(({ points }) => points > 0),
  };
}
