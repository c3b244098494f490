/** A chart told in six sections, so that people can hold it against their life. */

import { ZW } from '../../chart/engine/index.ts';
import { whole } from '../../core/steps.ts';
import type { Chart, LayerOption } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { clipClause, readable } from './gates.ts';
import { familyParagraph } from './kin.ts';
import { bodySelf, moneySelf, palaceLine, workSelf } from './matters.ts';
import { auxSelfLines } from './minor.ts';
import { parentSelf, spouseSelf, starSelfLines } from './persons.ts';
import { baziSelf, baziWorkMoney } from './pillars.ts';
import { palaceFly, pivotHuaLines, pivotPaths } from './pivot.ts';
import { decadeLines, yearLineSteps } from './year.ts';

export interface SummarySection {
  title: string;
  lines: string[];
  /** Of the family: how the mother is found from the father, and where the parents' palaces send help. */
  pivot?: string[];
  fly?: string[];
}

export interface SummaryOptions {
  /** The device's own year unless given. */
  year?: number | null | undefined;
  /** The layer in which the family is told; the natal one unless given. */
  layerOpt?: LayerOption | undefined;
}

const withoutStop = (text: string): string => text.replace(/。$/, '');

function self(chart: Chart): string[] {
  // The closing stop is taken off because the traits are joined into one sentence, which gets its
  // own stop below.
  const [first, second] = starSelfLines(chart)
    .map((trait) => withoutStop(clipClause(readable(trait))))
    .filter((trait) => trait !== '');
  // Of the second trait only the part before the first ； is added: 直来直往，成败自己担；性子看着冲 adds
  // ，同时直来直往，成败自己担.
  const more = second ? `，同时${second.split('；')[0]}` : '';
  // The sentence speaks to the reader already, so 你想得多、落地慢 becomes 还有一面，想得多、落地慢.
  const aside = auxSelfLines(chart).map((line) => line.replace(/^你/, ''));
  return [
    first ? `你这个人${first}${more}。` : '你这个人不是一句话框得住的，性子更看后天怎么养。',
    baziSelf(chart),
    aside.length > 0 ? `还有一面，${aside.join('；')}。` : '',
  ];
}

/** The mother is the father's partner, so she is read from the palace that is 夫妻 to 父母. */
const family = (chart: Chart, layerOpt: LayerOption | undefined): string[] => [
  clipClause(
    readable(parentSelf('父母', chart, 'father', '父亲')) || readable(palaceLine('父母', chart, '父亲')),
  ),
  clipClause(
    readable(parentSelf('兄弟', chart, 'mother', '母亲')) || readable(palaceLine('兄弟', chart, '母亲')),
  ),
  familyParagraph(chart, layerOpt),
];

/** The clauses name money and business once each. */
function partnership(chart: Chart): string {
  // Both forms that pivotSay gives a money question, with 在…上 for an actor and without it, are
  // brought to the same short head, so that the step below can recognise a repeated one.
  const clauses = pivotHuaLines(chart, ['合伙能不能赚到钱', '合伙的事业做得怎样']).map((text) =>
    text
      .replace(/^在合伙赚到的钱上，|^合伙赚到的钱，/, '钱上，')
      .replace(/^在合伙的事业上，|^合伙的事业，/, '事业上，')
      .replace('合伙人放不下', '合伙人那边有笔账放不下'),
  );
  if (clauses.length === 0) return '合伙这块，眼下没看到明显动静，先把手头的工作和钱顾好。';
  const told = clauses.map((clause, i) => {
    const head = /^(?:钱上|事业上)，/.exec(clause)?.[0];
    // The search runs over the clauses as they were before any head was cut. 钱上，甲 and 钱上，乙 are
    // told as 钱上，甲；乙. As pivotHuaLines returns two clauses at most by default, a repeated head
    // directly follows its first mention.
    const isNamed = head && clauses.slice(0, i).some((before) => before.startsWith(head));
    return isNamed ? clause.slice(head.length) : clause;
  });
  return `真要拉人合伙，${told.join('；')}。`;
}

function love(chart: Chart): string[] {
  // palaceLine ends without a stop, so one is added below. Its remark on a palace without main
  // stars is left out here, since it tells nothing of the partner.
  const event = palaceLine('夫妻', chart, '另一半');
  const treated = pivotHuaLines(chart, ['配偶怎么待我'])
    .map((text) => readable(text.replace(/^另一半/, '他')))
    .filter((clause) => clause !== '');
  return [
    clipClause(readable(spouseSelf(chart))),
    event === '' || event.includes('没有主星') ? '' : `${event}。`,
    treated.length > 0 ? `${treated.join('；')}。` : '',
  ];
}

export const QUIET_YEAR = '今年没看到特别强的引动，日子照前面说的过就行。';

/**
 * The year's lines come before those of the decade. The quiet line stands in only when nothing is
 * left after readable has emptied what it rejects.
 */
function* thisYear(
  chart: Chart,
  R: FormulaResult | null | undefined,
  year: number,
): Generator<void, string[]> {
  const ofYear = yield* yearLineSteps(chart, R, year);
  const lines = [...ofYear.map(readable), ...decadeLines(R)].filter((line) => line !== '');
  return lines.length > 0 ? lines : [QUIET_YEAR];
}

export function* produceSteps(
  chart: Chart | null | undefined,
  R?: FormulaResult | null,
  { year: asked, layerOpt }: SummaryOptions = {},
): Generator<void, SummarySection[]> {
  if (!chart?.palaces) return [];
  // A year of 0 counts as not given, just like null.
  const year = asked || new Date().getFullYear();
  const months = ZW.monthMode() === 'jieqi' ? '节气' : '农历';
  // Helpers may return an empty text for nothing to tell, as it is dropped here. A section left
  // without lines keeps its title, so the number of sections doesn't change.
  const section = (title: string, lines: readonly string[]): SummarySection => ({
    title,
    lines: lines.filter((line) => line !== ''),
  });
  const ofPerson = [
    section('你这个人', self(chart)),
    {
      ...section('家里人', family(chart, layerOpt)),
      pivot: pivotPaths(chart, ['父亲与母亲之间']),
      fly: [palaceFly(chart, '兄弟')],
    },
    section('工作和钱', [workSelf(chart), moneySelf(chart), baziWorkMoney(chart), partnership(chart)]),
    section('感情', love(chart)),
    section('身体', [bodySelf(chart)]),
  ];
  // A caller that steps through can pause here, before the months of the year are worked out; the
  // sections themselves are handed over only as the final return value.
  yield;
  const title = `${year} 年盯这几件（月份给出公历区间，月界按${months}）`;
  return [...ofPerson, section(title, yield* thisYear(chart, R, year))];
}

export const produce = (...asked: Parameters<typeof produceSteps>): SummarySection[] =>
  whole(produceSteps(...asked));
