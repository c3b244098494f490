/** The school years one by one: when study goes well, and when something comes between. */

import { decadeAt, yearOfAge } from '../../core/layers.ts';
import { fullName, starHomes, starsAmong } from '../../core/palaces.ts';
import { forEach, type Reason } from '../../core/score.ts';
import { sihuaFor } from '../../core/sihua.ts';
import type { Chart, Hua, YearLayer } from '../../core/types.ts';
import { SHA4 } from '../shared/chart.ts';
import { type InsightLine, lineOf } from '../shared/insight.ts';
import { type ScoredYear, scoredYear } from '../shared/year-picks.ts';
import {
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
import { WENCHANG } from './evidence.ts';

/**
 * Nominal ages, both ends included.
 */
const AGE_LO = 13;
const AGE_HI = 25;
export const GAOKAO_AGE = 19;

/**
 * `until` is the last age of a stage. `eduStage` takes the first entry that reaches the age, so
 * the list must stay in rising order.
 */
const STAGES = [
  { until: 15, k: 'junior', l: '初中' },
  { until: 16, k: 'zhongkao', l: '中考' },
  { until: 18, k: 'senior', l: '高中' },
  { until: 19, k: 'gaokao', l: '高考' },
  { until: 22, k: 'daxue', l: '大学' },
  { until: 23, k: 'kaoyan', l: '考研' },
] as const;
const LAST_STAGE = { k: 'yanjiu', l: '研究生' } as const;

type Stage = (typeof STAGES)[number] | typeof LAST_STAGE;
export type StageKey = Stage['k'];

/**
 * Age 17 passes 15 and 16 and stops at 18, 高中; 24 is beyond the last entry and falls to 研究生.
 */
const eduStage = (age: number): Stage => STAGES.find(({ until }) => age <= until) ?? LAST_STAGE;

export interface SchoolYear extends ScoredYear {
  stage: StageKey;
  stageLabel: Stage['l'];
}

/**
 * `LIFE` and `CAREER` move with the year, while `PAPERS` stays on the 父母 palace of birth. The
 * tables below hold these in place of fixed branches, so one table serves every year.
 */
const [LIFE, CAREER, PAPERS] = [passing('命宫'), passing('官禄'), natal('父母')];

/** The year transforms a star of writing itself. */
const ON_LITERARY = {
  科: { points: 3, text: '化科，正对考试' },
  禄: { points: 2.5, text: '化禄，读得下去' },
  权: { points: 1.5, text: '化权，学习抓得紧' },
  忌: { points: -3, text: '化忌，考场上容易出岔子' },
} satisfies Record<Hua, Reason>;

/**
 * 权 counts against the year here, though on a star of writing itself it counts for it: -1.5
 * against 1.5.
 */
const INTO_PAPERS: readonly LandingRow[] = [
  { type: '科', in: PAPERS, points: 2.5, text: '化科入父母宫（文书宫）' },
  { type: '禄', in: PAPERS, points: 2, text: '化禄入父母宫（文书宫）' },
  {
    type: '权',
    in: PAPERS,
    points: -1.5,
    text: '化权入父母宫（文书宫），家里盯得紧、被逼着读，压力大',
  },
  { type: '忌', in: PAPERS, points: -2, text: '化忌入父母宫（文书宫），家里供读或转学出状况' },
];

const INTO_YEAR: readonly LandingRow[] = [
  { type: '科', in: LIFE, points: 2, text: '化科入流年命宫' },
  { type: '科', in: CAREER, points: 2, text: '化科入流年官禄宫' },
  { type: '忌', in: LIFE, points: -2.5, text: '化忌入流年命宫，心思不在书上' },
  { type: '忌', in: CAREER, points: -2, text: '化忌入流年官禄宫' },
  {
    type: '忌',
    in: natal('官禄'),
    points: -2,
    text: '化忌入本命官禄宫，学业线受挫（转学、休学、换跑道）',
  },
];

const MEETINGS: readonly MeetingRow[] = [
  { meet: [CAREER, PAPERS], points: 1.5, text: '流年官禄宫叠在本命父母宫（文书宫）' },
  { meet: [LIFE, PAPERS], points: 1, text: '流年命宫走进本命父母宫（文书宫）' },
];

/**
 * The decade weighs less than the year for the same landing: 忌 into 父母 costs 1.5 instead of 2, and
 * into the year's 命宫 1 instead of 2.5.
 */
const DECADE_INTO_PAPERS: readonly LandingRow[] = [
  { type: '忌', in: PAPERS, points: -1.5, text: '化忌入文书宫' },
  { type: '科', in: PAPERS, points: 1.5, text: '化科入文书宫' },
];
const DECADE_INTO_YEAR: readonly LandingRow[] = [
  { type: '忌', in: LIFE, points: -1, text: '化忌入流年命宫' },
];

/**
 * Joins two separate questions: whether the year's palaces reach the star's seat, and whether the
 * year transforms the star. One star can answer both: 文昌 in the year's 命宫 with 化科 gives a reason
 * of 2.5 and another of 3.
 */
function literaryReasons(at: Passing): Reason[] {
  const homes = starHomes(at.chart);
  const met = WENCHANG.flatMap((star): Reason[] => {
    const home = homes.get(star);
    if (!home) return [];
    const seat = `${star}所在的${fullName(home.name)}`;
    // The seat is compared by branch, since the year's 命宫 is a place on the birth chart and not a
    // palace of its own.
    if (home.branch === LIFE(at)) return [{ points: 2.5, text: `流年命宫走进${seat}` }];
    return home.branch === CAREER(at) ? [{ points: 2, text: `流年官禄宫叠在${seat}` }] : [];
  });
  const transformed = at.layer.sihua
    .filter(({ star }) => WENCHANG.some((one) => one === star))
    .map(({ star, type }) => ({
      points: ON_LITERARY[type].points,
      text: `流年${star}${ON_LITERARY[type].text}`,
    }));
  return [...met, ...transformed];
}

/**
 * The stars are those of the birth chart that sit where the year's 命宫 and 官禄 fall. Both palaces
 * are searched together, so the texts don't say which of the two holds the star.
 */
function starReasons(at: Passing): Reason[] {
  const palaces = [palaceOn(at, LIFE), palaceOn(at, CAREER)];
  return [
    ...forEach(
      starsAmong(palaces, ['天魁', '天钺']),
      { points: 1.5 },
      () => '魁钺临流年命宫或官禄宫，有师长拉一把',
    ),
    ...forEach(starsAmong(palaces, ['左辅', '右弼']), { points: 1 }, () => '辅弼临流年命宫或官禄宫'),
    ...forEach(starsAmong(palaces, SHA4), { points: -1.5, most: 2 }, (stars) => `流年命宫或官禄宫坐${stars}`),
    ...forEach(
      starsAmong(palaces, ['地空', '地劫']),
      { points: -1, most: 2 },
      (stars) => `流年命宫或官禄宫坐${stars}，心散、易停学`,
    ),
  ];
}

/** The decade's transformations, met by the year's palaces. */
function decadeReasons({ chart, layer }: Passing<YearLayer>): Reason[] {
  const decade = decadeAt(chart, layer.age);
  // An age that belongs to no decade adds nothing, and the year is judged by its other reasons.
  if (!decade) return [];
  const sihua = sihuaFor(chart, decade.gan);
  // A deliberate mixture: the branch is the year's and the transformations are the decade's. With
  // the decade's branch, `LIFE` would point to the decade's 命宫, and the rows that speak of 流年命宫
  // would be wrong.
  const at: Passing = { chart, word: '本大限', layer: { branch: layer.branch, sihua } };
  return [...landingReasons(at, DECADE_INTO_PAPERS), ...landingReasons(at, DECADE_INTO_YEAR)];
}

/**
 * Turns the age into a calendar year, then into the year's place on the chart, which all the
 * groups of reasons share. `decadeReasons` also needs the age in that layer to find its decade.
 */
export function schoolYear(chart: Chart, age: number): SchoolYear {
  const at = passingYear(chart, yearOfAge(chart, age));
  const reasons = [
    ...literaryReasons(at),
    ...landingReasons(at, INTO_PAPERS),
    ...landingReasons(at, INTO_YEAR),
    ...meetingReasons(at, MEETINGS),
    ...starReasons(at),
    ...decadeReasons(at),
  ];
  const { k, l } = eduStage(age);
  return { ...scoredYear(at.layer, reasons), stage: k, stageLabel: l };
}

/**
 * The `+ 1` keeps the last age in: 25 - 13 + 1 gives 13 rows, with index 0 at age 13 and index 12
 * at age 25.
 */
export const schoolYears = (chart: Chart): SchoolYear[] =>
  Array.from({ length: AGE_HI - AGE_LO + 1 }, (_, i) => schoolYear(chart, AGE_LO + i));

export interface SchoolYearRow extends Omit<SchoolYear, 'reasons'> {
  sig: InsightLine[];
}

/**
 * The reasons are taken out of the row and come back as `sig`, with `text` as `t` and `points` as
 * `w`. No chart gives an empty list.
 */
export const eduYears = (chart: Chart | null | undefined): SchoolYearRow[] =>
  chart ? schoolYears(chart).map(({ reasons, ...row }) => ({ ...row, sig: reasons.map(lineOf) })) : [];
