/** Whether an exam goes through in the year that the question names. */

import { ZW } from '../../chart/engine/index.ts';
import { fullName, starHomes } from '../../core/palaces.ts';
import { askedYear } from '../../core/questions.ts';
import type { Chart, YearLayer } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { ageAt, baseYear, lifePalaceIn, sihuaPlace } from '../shared/chart.ts';
import type { AgeGate, AskOptions, Insight } from '../shared/insight.ts';
import { examStage } from '../shared/school.ts';
import { type JcHit, jcSay } from '../teaching/hits.ts';
import { jcRead } from '../teaching/reading.ts';
import { bookish, EARLY_TEXT, GATE_NOTE, NO_VERDICT, NOTE, pupilText, VERDICTS } from './texts.ts';

interface ExamFields {
  kind: 'exam';
  year: number;
  ganzhi: string;
  tier: string;
  score: 0;
  good: 0;
  bad: 0;
  /** How many transformations of the year reach the matter. */
  xiang: number;
  note: string;
}

export type ExamInsight = Insight & ExamFields;
export type ExamGate = AgeGate & ExamFields & { stage: string };

/**
 * Literal zeros, matching the field types: a result of either kind can't carry a score.
 */
const UNCOUNTED = { score: 0, good: 0, bad: 0 } as const;

/** 生年文曲化科在官禄宫 */
function bornKe(chart: Chart): string {
  // With no 科 found this is an empty string, and callers test for that before they add punctuation
  // around it.
  const ke = sihuaPlace(chart, '科');
  return ke ? `生年${ke.star}化科在${fullName(ke.home.name)}` : '';
}

/**
 * A gated stage other than 'primary' gets the early text, with the birth 科 added if there is one.
 * The pupil text needs a clause on learning in either case, so 昌曲 fills in when there is no 科.
 */
function gateDetail(chart: Chart, year: YearLayer, stage: string): string {
  const place = bornKe(chart);
  if (stage !== 'primary') return EARLY_TEXT + (place && bookish(place));
  return pupilText(
    place ? `${place}，文书之气在` : '昌曲与命宫的配合',
    lifePalaceIn(chart, year, '，空宫借对宫'),
  );
}

/**
 * The order of VERDICTS decides, not the order of the hits: with 禄 and 忌 both 入, 忌 stands higher
 * in the table and gives 卡在一处. A 禄 that strikes matches no row, so alone it ends in NO_VERDICT,
 * although exam still counts it in xiang.
 */
function verdictOf(hits: readonly JcHit[]): typeof NO_VERDICT {
  for (const { type, rel, tier } of VERDICTS) {
    const hit = hits.find((one) => one.type === type && one.rel === rel);
    if (hit) return { tier, say: jcSay('学业', hit) };
  }
  return NO_VERDICT;
}

/** Where the two stars of writing stand: an image, not counted. */
function writingStars(chart: Chart): string {
  const homes = starHomes(chart);
  // A star without a home drops out of the list; if both do, the whole clause disappears together
  // with its closing mark.
  const seats = ['文昌', '文曲'].flatMap((star) => {
    const home = homes.get(star);
    return home ? [`${star}在${fullName(home.name)}`] : [];
  });
  return seats.length > 0 ? `${seats.join('、')}（只作取象，不作加减）；` : '';
}

export function exam(
  chart: Chart | null | undefined,
  result: Pick<FormulaResult, 'liunianYear'> | null | undefined,
  { q }: AskOptions = {},
): ExamInsight | ExamGate | null {
  if (!chart) return null;
  // The year is settled before anything else, because the layer, the age and the stage are all
  // taken for it. The gate therefore follows the year asked about, not the page's.
  const { year, how } = askedYear(q, baseYear(result));
  const layer = ZW.liunian(chart, year);
  const age = ageAt(chart, year);
  const stage = examStage(age);
  const asked = { kind: 'exam', year, ganzhi: layer.ganzhi, ...UNCOUNTED } as const;

  if (age !== null && stage && !stage.exam) {
    return {
      ...asked,
      ageGate: true,
      age,
      stage: stage.l,
      tier: '未到年纪',
      xiang: 0,
      head: `先看年纪：${year} 年他 ${age} 岁（虚岁），${stage.l}，还没到要过升学关口的岁数。这一年不必按考运来断。`,
      detail: gateDetail(chart, layer, stage.k),
      lines: [],
      note: how + GATE_NOTE,
    };
  }

  // The year is passed on its own because result may name another: a page on 2026 with a question
  // on 明年 has to be read for 2027.
  const reading = jcRead(chart, result, '学业', { year });
  if (!reading) return null;
  const hits = reading.layers.流年;
  const { tier, say } = verdictOf(hits);
  // Without a stage, as before birth, the head begins directly with the year.
  const whose = stage ? `${age} 岁（${stage.l}）\u3000` : '';
  const place = bornKe(chart);
  return {
    ...asked,
    tier,
    xiang: hits.length,
    head: `${whose}${year} ${layer.ganzhi}年考运：${tier}，${say}。`,
    detail:
      `${reading.detail}${lifePalaceIn(chart, layer, '，空宫借对宫看')}；` +
      writingStars(chart) +
      (place && `${place}。`),
    lines: reading.lines,
    note: how + NOTE,
  };
}
