/** Where the body gives way, what wears it out, and in which years to take care. */

import { ageIn } from '../../core/layers.ts';
import { mainStars, palaceOf, starsAmong } from '../../core/palaces.ts';
import { best, worst } from '../../core/score.ts';
import type { Chart, YearLayer } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { baseYear, isMale, SHA6 } from '../shared/chart.ts';
import { type BornRow, type FlowLine, matterFlows } from '../shared/flows.ts';
import type { Insight } from '../shared/insight.ts';
import { type YearPick, yearPick } from '../shared/year-picks.ts';
import { allLifeYears, WHOLE_LIFE } from '../shared/years.ts';
import { type BodyParts, organOf } from './organs.ts';
import { bodySay, CALM, EMPTY_SEAT, FOR_A_CHILD, FOR_A_MAN, METHOD, SHA_ILL } from './texts.ts';
import { type BodyYear, bodyYear, type Illness, SICK } from './years.ts';

/**
 * Both sides share this shape, but worst is only ever true in top; a low year keeps the false that
 * pickOf sets.
 */
export interface HealthPick extends YearPick {
  ill: Illness;
  /** The heaviest of all. */
  worst: boolean;
}

export interface HealthReading extends Insight {
  kind: 'health';
  /**
   * An empty string when the age is 12 or more, so callers can test it without a null check.
   */
  childNote: string;
  win: string;
  male: boolean;
  flow: FlowLine[];
  /** Body parts or stars with what to mind. */
  weak: { n: string; d: string }[];
  /** Years that press on the body, and years that leave it alone. */
  top: HealthPick[];
  low: HealthPick[];
  all: (Pick<YearLayer, 'year' | 'ganzhi' | 'age'> & { score: number; part: string })[];
}

const BORN: readonly BornRow[] = [
  { type: '忌', in: '疾厄', w: 5, src: '化忌入疾厄', t: '化忌坐疾厄，这一处天生弱，一辈子要养着' },
  {
    type: '忌',
    in: '父母',
    w: 5,
    src: '化忌冲疾厄',
    t: '化忌冲疾厄，身体容易突然出状况',
  },
  { type: '禄', in: '疾厄', w: 3.5, src: '化禄入疾厄', t: '化禄坐疾厄，底子有余力，病来了能挡一挡' },
];

/**
 * Least score for a year in top, so a life without such years gives fewer than three picks or
 * none.
 */
const PRESSED = 5;
/** Scores come in tenths. */
const BELOW_ZERO = -0.1;
const CHILD_UNTIL = 12;

function headOf(chart: Chart, flow: readonly FlowLine[], base: BodyParts | null): string {
  const [first, second] = mainStars(palaceOf(chart, '疾厄'));
  // Both conditions matter: with 文昌 alone in the palace base exists, yet there is no main star to
  // name, so the seat counts as empty.
  const seat = first && base ? `取象在${base.o}${second ? `，兼看${second}` : ''}` : EMPTY_SEAT;
  const body = flow.slice(0, 2).map(({ t }) => t);
  return `身体这条线：${body.join('；')}。病位${seat}（只指方向，不是诊断）。`;
}

function weakParts(chart: Chart, base: BodyParts | null): HealthReading['weak'] {
  // With a base, the cut to four below leaves room for three stars; without one, four stars fit.
  const forms = starsAmong([palaceOf(chart, '疾厄')], [...SICK, ...SHA6]);
  return [
    ...(base ? [{ n: base.o, d: base.d }] : []),
    ...forms.map((star) => ({ n: star, d: SHA_ILL[star] })),
  ].slice(0, 4);
}

/** A pick's reasons speak for its side alone. */
function pickOf(year: BodyYear, side: 1 | -1): HealthPick {
  // Side 1 keeps positive points and side -1 negative ones, while zero fits neither. The score
  // still counts all reasons, because only the list of reasons is replaced.
  const reasons = year.reasons.filter(({ points }) => points * side > 0);
  return { ...yearPick({ ...year, reasons }, 3), ill: year.ill, worst: false };
}

export function health(
  chart: Chart,
  result?: Pick<FormulaResult, 'liunianYear'> | null | undefined,
): HealthReading {
  // Gender has to be known before organOf runs, since it picks the advice in base, which then
  // feeds the head, the weak parts and the fallback for each year.
  const male = isMale(chart);
  const base = organOf(palaceOf(chart, '疾厄'), male);
  // Only childNote depends on the year asked about; the flow and the scored years come from the
  // chart alone.
  const age = ageIn(chart, baseYear(result));
  const flow = matterFlows(chart, '疾厄', bodySay, BORN);
  const scored = allLifeYears(chart).map((year) => bodyYear(chart, year, base));
  return {
    kind: 'health',
    head: headOf(chart, flow, base),
    detail: METHOD + (male ? FOR_A_MAN : ''),
    childNote: age < CHILD_UNTIL ? FOR_A_CHILD : '',
    win: WHOLE_LIFE,
    male,
    flow,
    weak: weakParts(chart, base),
    lines: flow.slice(0, 4).map(({ src, t }) => ({ t: `${src} → ${t}`, w: 0 })),
    top: best(scored, PRESSED, 3).map((year, i) => ({ ...pickOf(year, 1), worst: i === 0 })),
    low: worst(scored, BELOW_ZERO, 2).map((year) => {
      // illnessIn finds some risk for a light year as well, so it is overwritten with CALM.
      // Copying pick.ill keeps the scored year unchanged for the list in all.
      const pick = pickOf(year, -1);
      return { ...pick, ill: { ...pick.ill, risk: CALM } };
    }),
    all: scored.map(({ year, ganzhi, age, score, ill }) => ({ year, ganzhi, age, score, part: ill.part })),
  };
}
