/** One topic in a named year: judged by the year's own stem, with decade and birth chart behind it. */

import { ZW } from '../../chart/engine/index.ts';
import { askedYear } from '../../core/questions.ts';
import type { Chart } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { baseYear, lifePalaceIn } from '../shared/chart.ts';
import type { AskOptions, Insight } from '../shared/insight.ts';
import { type JcHit, saysOf } from '../teaching/hits.ts';
import { type JcReading, jcRead } from '../teaching/reading.ts';
import { JC_AW, type JcRelation } from '../teaching/topics.ts';
import { QUIET, saidOf, YEARLY_NOTE } from './words.ts';

export interface YearlyInsight extends Insight {
  kind: 'year';
  topic: string;
  year: number;
  ganzhi: string;
  tier: string;
  motion: JcReading['motion'];
  counts: Record<JcRelation, number>;
  note: string;
}

/**
 * Judges the year's own hits alone. Weight goes before number: one hit as heavy as an entering 忌
 * makes 压得重, whatever stands beside it; below that, two or more stir and one touches.
 */
function tierOf(hits: readonly JcHit[]): string {
  if (hits.length === 0) return '今年没出象';
  if (hits.some(({ w }) => w >= JC_AW.忌.入)) return '压得重';
  return hits.length > 1 ? '有引动' : '沾到边';
}

function headOf({ topic, label, year, ganzhi, layers }: JcReading): string {
  // The year speaks first with up to two sentences; decade and birth chart add at most one each,
  // the first not yet told. The order matters, as each layer is checked against those before it.
  const ofYear = saysOf(topic, layers.流年).slice(0, 2);
  const ofDecade = saysOf(topic, layers.大限).find((say) => !ofYear.includes(say));
  const ofBirth = saysOf(topic, layers.本命).find((say) => !ofYear.includes(say) && say !== ofDecade);
  return [
    `${year} ${ganzhi}年「${label}」：${tierOf(layers.流年)}。`,
    ofYear.length > 0 ? `今年：${ofYear.join('；')}。` : QUIET,
    ofDecade ? `这十年：${ofDecade}。` : '',
    ofBirth ? `底色：${ofBirth}。` : '',
  ].join('');
}

export function yearly(
  chart: Chart | null | undefined,
  result: Pick<FormulaResult, 'liunianYear'> | null | undefined,
  topicKey: string,
  { q }: AskOptions = {},
): YearlyInsight | null {
  const base = baseYear(result);
  const { year, how } = askedYear(q, base);
  const reading = jcRead(chart, result, topicKey, { year });
  // jcRead gives null for a key that is no topic, such as 流年; the chart is tested too because the
  // life palace below needs it.
  if (!chart || !reading) return null;
  const { hits, layers } = reading;
  // Counts over the hits of the whole reading, whereas tier and motion go by the year's layer:
  // without a hit there, motion is none, whatever the reading says.
  const count = (rel: JcRelation) => hits.filter((hit) => hit.rel === rel).length;
  return {
    kind: 'year',
    topic: topicKey,
    year,
    ganzhi: reading.ganzhi,
    tier: tierOf(layers.流年),
    motion: layers.流年.length > 0 ? reading.motion : 'none',
    head: saidOf(year, base, headOf(reading)),
    detail: `${reading.detail}${lifePalaceIn(chart, ZW.liunian(chart, year), '，空宫借对宫看')}。`,
    lines: reading.lines,
    counts: { 入: count('入'), 冲: count('冲'), 自: count('自') },
    note: how + YEARLY_NOTE,
  };
}
