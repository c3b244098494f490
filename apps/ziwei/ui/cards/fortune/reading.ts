import { ZW } from '../../../chart/engine/index.ts';
import { attempt } from '../../../core/attempt.ts';
import { sayTo } from '../../../core/minors.ts';
import type { Chart } from '../../../core/types.ts';
import { forReader } from '../../../formula/for-reader.ts';
import type { FormulaResult } from '../../../formula/index.ts';
import { yunOf } from '../../../topics/fortune/yun.ts';
import type { UiState, XianContext } from '../../shared/state.ts';
import { type DecadeSection, decadeSection } from './decade.ts';
import { type PillarSection, pillarSections } from './pillars.ts';
import { type YearSection, yearSteps } from './year.ts';

/** What the chosen decade and year bring, in everyday words. */

export type Chosen = Pick<
  UiState,
  'dxBranch' | 'lnYear' | 'lnExplicit' | 'lyMonth' | 'lrDay' | 'lsHour' | 'lnSrc'
>;

export interface Fortune {
  kind: 'told';
  opening: string;
  decade: DecadeSection | null;
  year: YearSection | null;
  pillars: PillarSection[];
  /** Why it ends early; empty when it doesn't. */
  failed: string;
}

/** All there is to say when nothing is told. */
export interface Instead {
  kind: 'instead';
  text: string;
}

/** Choosing a decade sets a year, too, but only to have one: it is read once somebody asks for it. */
function yearRead({ lnYear, lnExplicit, lyMonth, lrDay, lsHour, lnSrc }: Chosen): number | null {
  const isFiner = [lyMonth, lrDay, lsHour].some((finer) => finer !== null);
  return lnExplicit || isFiner || (lnSrc !== 'ben' && lnSrc !== 'dx') ? lnYear : null;
}

/** A few words for the card's header. */
export function summaryOf({ dx }: Pick<XianContext, 'dx'>, chosen: Chosen): string {
  const decade = dx && `${dx.range.join('–')} 岁 · ${dx.ganzhi}`;
  return [decade, yearRead(chosen)].filter(Boolean).join(' · ') || '点大限或流年';
}

function openingOf(decade: string | undefined, year: number | null): string {
  const spans = [decade && `先看这十年（${decade}）`, year && `再看 ${year} 这一年`].filter(Boolean);
  return `按生活主题看：哪一块有动静，就讲哪一块会出什么事；没动静的不列。${spans.join('，')}。`;
}

const instead = (text: string): Instead => ({ kind: 'instead', text });

/** The reading in pieces that are each shorter than a tap can feel. */
export function* fortuneSteps(
  chart: Chart,
  formulasOf: () => FormulaResult,
  chosen: Chosen,
  now = new Date(),
): Generator<void, Fortune | Instead> {
  const { dxBranch, lnYear } = chosen;
  const year = yearRead(chosen);
  if (dxBranch === null && year === null) {
    return instead('先在盘上点一个大限或某一年，这里把参与四化的宫位按生活主题讲清楚。');
  }
  const formulas = forReader(chart, formulasOf());
  yield;
  const dx = dxBranch === null ? null : attempt(() => yunOf(chart, formulas, { dxBranch })?.dx);
  if (dxBranch !== null && !dx) return instead('这一层算不出来，换个年份试试。');

  yield;
  const say = sayTo(chart);
  const fortune: Fortune = {
    kind: 'told',
    opening: openingOf(dx?.title, year),
    decade: null,
    year: null,
    pillars: [],
    failed: '',
  };
  try {
    if (dx) fortune.decade = decadeSection(chart, dx, say);
    yield;
    if (year !== null) fortune.year = yield* yearSteps(chart, ZW.liunian(chart, year), formulas, say);
    fortune.pillars = pillarSections(chart, lnYear ?? now.getFullYear(), year !== null, say);
  } catch (error) {
    console.warn(error);
    fortune.failed = `详解暂时算不出来：${(error instanceof Error && error.message) || '未知错误'}`;
  }
  return fortune;
}
