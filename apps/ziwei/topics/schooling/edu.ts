/** How far somebody will study, and the school years that decide it. */

import { ageIn } from '../../core/layers.ts';
import { scoreOf, textsOf, weightiest } from '../../core/score.ts';
import type { Chart } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { baseYear } from '../shared/chart.ts';
import { type AgeGate, type Insight, lineOf } from '../shared/insight.ts';
import { type EduBand, eduSpan } from './bands.ts';
import { studyEvidence } from './evidence.ts';
import { eduTiming, type SchoolTiming } from './timing.ts';

/**
 * The timing's `note` is left out because it is joined to `detail`.
 */
export interface EduReading extends Insight, Omit<SchoolTiming, 'note'> {
  kind: 'edu';
  score: number;
  span: EduBand;
  neutral: string[];
}

/** Asked too early. */
export interface EduAgeGate extends AgeGate {
  kind: 'edu';
  note: string;
}

/**
 * Where the score stands before any evidence; with evidence that cancels out, 50 falls in the band
 * from 大专 to 本科.
 */
const START = 50;
const PRIMARY_SCHOOL_UNTIL = 11;

const ageGate = (age: number): EduAgeGate => ({
  kind: 'edu',
  ageGate: true,
  age,
  head: `现在虚岁 ${age}，还在小学，学历这件事还谈不上。`,
  detail:
    '等过了初中（十二三岁）再看才准。眼下能看的是读书资质与家里的支持度，' +
    '这两样在本命盘里已经定了，不必急着问「考到哪」。',
  lines: [],
  note: '学历要等读到那个阶段才判得了。',
});

export function edu(
  chart: Chart,
  result?: Pick<FormulaResult, 'liunianYear'> | null | undefined,
): EduReading | EduAgeGate {
  const age = ageIn(chart, baseYear(result));
  // Inclusive: at 11 the answer is the gate, at 12 a full reading.
  if (age <= PRIMARY_SCHOOL_UNTIL) return ageGate(age);

  const evidence = studyEvidence(chart);
  const score = START + scoreOf(evidence);
  const span = eduSpan(score);
  // The timing depends on the span, so the score has to be settled first.
  const { note, ...timing } = eduTiming(chart, span);
  // At most four reasons for and two against are shown, picked separately so that strong points on
  // one side cannot crowd out the other. The score still counts all the evidence, and the second
  // sorting below only merges the two groups by weight.
  const shown = [
    ...weightiest(
      evidence.filter(({ points }) => points > 0),
      4,
    ),
    ...weightiest(
      evidence.filter(({ points }) => points < 0),
      2,
    ),
  ];
  // A band with equal ends is told as one level, not as a range.
  const range = span.low === span.high ? span.low : `${span.low} — ${span.high}`;
  return {
    kind: 'edu',
    score,
    span,
    head: `学历区间：${range}`,
    detail: span.note + note,
    lines: weightiest(shown, shown.length).map(lineOf),
    neutral: textsOf(evidence.filter(({ points }) => points === 0)),
    ...timing,
  };
}
