/** What to watch in a year, with the days on which it shows most. */

import { ZW } from '../../chart/engine/index.ts';
import { ageIn } from '../../core/layers.ts';
import { whole } from '../../core/steps.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { daFlow } from '../../formula/years.ts';
import { monthSteps } from '../private/months.ts';
import type { DigestItem, DigestMonth } from '../private/types.ts';
import { yearRows } from '../private/year-rows.ts';
import { readable } from './gates.ts';

const MOST_SPANS = 3;

/** The months that lean to a tone while the topic moves; those that follow on each other without a gap are one span. */
function spansOf(year: number, months: readonly DigestMonth[], topic: string, tone: 'good' | 'bad'): string {
  const spans: { from: string; to: string }[] = [];
  for (const { m, rows, worst } of months) {
    if (worst !== tone || !rows.some(({ k }) => k === topic)) continue;
    const { from, to } = ZW.monthSpan(year, m - 1);
    const last = spans.at(-1);
    if (last?.to === from) last.to = to;
    else spans.push({ from, to });
  }
  return spans
    .slice(0, MOST_SPANS)
    .map(({ from, to }) => `${from}–${to}`)
    .join('、');
}

function tailOf(year: number, topic: string, months: readonly DigestMonth[]): string {
  const tell = (tone: 'good' | 'bad', word: string): string => {
    const spans = spansOf(year, months, topic, tone);
    return spans && `公历 ${spans} ${word}`;
  };
  const told =
    topic === '财运'
      ? [tell('bad', '开销大'), tell('good', '进账多')].filter(Boolean).join('；')
      : tell('bad', '最明显') || tell('good', '转得顺');
  return told && `\u3000${told}`;
}

/** The year's own news, without what the chart says in every year. */
const gistOf = ({ t }: DigestItem): string =>
  (t.split(/｜教材|（本命|（生年/)[0] ?? '').replace(/底色：|这一位：/g, '').trim();

const KEPT: readonly string[] = ['事业', '感情', '财运'];
const STUDIES_UNTIL = 35;

export function* yearLineSteps(
  chart: Chart | null | undefined,
  R: FormulaResult | null | undefined,
  year: number,
): Generator<void, string[]> {
  if (!chart || !R) return [];
  const age = ageIn(chart, year);
  const [row] = yearRows(chart, R, { from: age, to: age });
  const kept = row?.rows.filter(({ k }) => KEPT.includes(k) || (k === '学业' && age < STUDIES_UNTIL)) ?? [];
  if (!row || kept.length === 0) return [];
  const months = yield* monthSteps(chart, R, row);
  return kept.map((item) => `${item.k}：${gistOf(item)}${tailOf(year, item.k, months)}`);
}

export const yearLines = (...asked: Parameters<typeof yearLineSteps>): string[] =>
  whole(yearLineSteps(...asked));

/** Remarks on the formula's strength, not on the year. */
const METHOD = /力道次之|仍主|教材说|公式|挺薄弱|可参考|不能绝对/;

const PREFIX: Readonly<Record<string, string>> = {
  事业: '工作上，',
  感情: '感情上，',
  动产: '钱上，',
  健康: '身体上，',
};

const SHORTEST = 5;

/** What the decade brings into the year. */
export const decadeLines = (R: FormulaResult | null | undefined): string[] =>
  daFlow(R)
    .slice(0, 3)
    .filter(({ rawX }) => !METHOD.test(rawX))
    .map(({ rawX, cat }) => ({
      prefix: entryOf(PREFIX, cat) ?? '',
      core: readable(rawX.split('。')[0] ?? '')
        .replace(/^这十年的?/, '')
        .replace(/^当年度?/, '')
        .replace(/在当年/g, ''),
    }))
    .filter(({ core }) => core.length >= SHORTEST)
    .map(({ prefix, core }) => `今年${prefix}${core}。`)
    .slice(0, 2);
