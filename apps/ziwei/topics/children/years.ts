/** How a year stands to having children. */

import { starsAmong } from '../../core/palaces.ts';
import { forEach } from '../../core/score.ts';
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
  palaceOn,
  passing,
  passingYear,
} from '../shared/years.ts';
import { byLean, childSex } from './lean.ts';

/**
 * The birth chart's children's palace and the one of the year. Rows that use this pair take either
 * as a place to land.
 */
const CHILDREN = [natal('子女'), passing('子女')];

/**
 * Both rows ask which palaces of the year fall on the natal children's palace.
 */
const MEETINGS: readonly MeetingRow[] = [
  { meet: [passing('命宫'), natal('子女')], points: 3, text: '流年命宫正好走进本命子女宫' },
  { meet: [passing('子女'), natal('子女')], points: 2.5, text: '流年子女宫叠在本命子女宫' },
];

/**
 * For the same transformation the natal palace weighs more than the passing one: 禄 gives 3 against
 * 2.5, 忌 takes 3 against 2.5. 权 changes sign with its place: 1.5 in a children's palace, -1.5
 * opposite one, where it presses on it.
 */
const LANDINGS: readonly LandingRow[] = [
  { type: '禄', in: natal('子女'), points: 3, text: '化禄入本命子女宫' },
  { type: '禄', in: passing('子女'), points: 2.5, text: '化禄入流年子女宫' },
  { type: '禄', in: passing('命宫'), points: 1.5, text: '化禄入流年命宫' },
  { type: '科', in: natal('子女'), points: 2, text: '化科入本命子女宫' },
  { type: '科', in: passing('子女'), points: 1.5, text: '化科入流年子女宫' },
  { type: '权', in: CHILDREN, points: 1.5, text: '化权入子女位，这一年想管着孩子、拿主意' },
  {
    type: '权',
    in: CHILDREN.map(facing),
    points: -1.5,
    text: '化权入子女之对宫，压子女位：孩子或晚辈的事压着你，脱不开身',
  },
  { type: '忌', in: natal('子女'), points: -3, text: '化忌入本命子女宫' },
  { type: '忌', in: passing('子女'), points: -2.5, text: '化忌入流年子女宫，这一年求子不顺' },
  { type: '忌', in: passing('命宫'), points: -1.5, text: '化忌入流年命宫，心绪不在此' },
];

/**
 * Kept apart from MEETINGS because childYear adds it only when the chart's gender is f.
 */
const FOR_A_WOMAN: readonly MeetingRow[] = [
  {
    meet: [passing('疾厄'), natal('子女')],
    points: 2,
    text: '流年疾厄宫叠本命子女宫，女命生育之年常见此象',
  },
];

const JOY = ['红鸾', '天喜', '天姚', '咸池'];

export interface ChildYear extends ScoredYear {
  /**
   * Empty when the balance is not clear. A lone main star without brightness weighs 0.5, which is
   * short of the 0.7 needed on either side.
   */
  sex: '男' | '女' | '';
}

/**
 * Collects every reason for one year and hands them to scoredYear together with the year's layer.
 * Meetings and landings carry the larger points; stars add or take 1 as images.
 */
export function childYear(chart: Chart, year: number): ChildYear {
  const at = passingYear(chart, year);
  // Both are the year's own palaces. The stars of joy are sought in the two together, the burdens
  // and helpers in the children's palace alone.
  const [life, children] = [palaceOn(at, passing('命宫')), palaceOn(at, passing('子女'))];
  const reasons = [
    ...meetingReasons(at, MEETINGS),
    ...landingReasons(at, LANDINGS),
    ...forEach(
      starsAmong([life, children], JOY),
      { points: 1, most: 2 },
      (stars) => `流年命宫或子女宫见${stars}（取象）`,
    ),
    ...bornJiReason(at, passing('子女'), -2.5, '流年子女宫坐生年'),
    ...forEach(
      starsAmong([children], SHA6),
      { points: -1, most: 2 },
      (stars) => `流年子女宫坐${stars}（取象：生育与带养多费心）`,
    ),
    ...forEach(
      starsAmong([children], ['禄存', '左辅', '右弼']),
      { points: 1 },
      () => '流年子女宫见禄存或辅弼（取象：有人帮带）',
    ),
    ...(chart.input.gender === 'f' ? meetingReasons(at, FOR_A_WOMAN) : []),
  ];
  // The sex goes by the year's children's palace, so it can differ from year to year and from the
  // heading in child, which reads the natal one.
  return { ...scoredYear(at.layer, reasons), sex: byLean(childSex(children), '男', '女', '') };
}
