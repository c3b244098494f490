import { ZW } from '../../../chart/engine/index.ts';
import { ageIn } from '../../../core/layers.ts';
import type { Chart } from '../../../core/types.ts';
import type { FormulaResult } from '../../../formula/index.ts';
import { ZWINF } from '../../../topics/infer.ts';
import type { UiState, XianContext } from '../../state.ts';
import { attempt } from '../shared/attempt.ts';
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
}

/** All there is to say when nothing is told. */
export interface Instead {
  kind: 'instead';
  text: string;
}

/** Choosing a decade sets a year, too, but only to have one: it is read once somebody asks for it. */
const readsYear = ({ lnYear, lnExplicit, lyMonth, lrDay, lsHour, lnSrc }: Chosen): boolean =>
  lnYear !== null &&
  (lnExplicit ||
    [lyMonth, lrDay, lsHour].some((finer) => finer !== null) ||
    (lnSrc !== 'ben' && lnSrc !== 'dx'));

/** Before anybody chooses, this year is read, and the chart stays as it is. */
const orThisYear = (chosen: Chosen, now: Date): Chosen =>
  chosen.dxBranch !== null || readsYear(chosen)
    ? chosen
    : { ...chosen, lnYear: now.getFullYear(), lnExplicit: true };

/** A few words for the card's header. */
export function summaryOf({ dx, year }: Pick<XianContext, 'dx' | 'year'>, chosen: Chosen): string {
  const decade = dx && `${dx.range.join('–')} 岁 · ${dx.ganzhi}`;
  return [decade, (!dx || readsYear(chosen)) && year].filter(Boolean).join(' · ');
}

function openingOf(decade: DecadeSection | null, year: YearSection | null): string {
  const spans = [
    decade && `先看这十年（${decade.span}）`,
    year && `${decade ? '再' : '先'}看 ${year.year} 这一年`,
  ].filter(Boolean);
  return `按生活主题看：哪一块有动静，就讲哪一块会出什么事；没动静的不列。${spans.join('，')}。`;
}

const instead = (text: string): Instead => ({ kind: 'instead', text });

type Steps<Result> = Generator<void, Result>;

function* told(
  chart: Chart,
  formulasOf: () => FormulaResult,
  chosen: Chosen,
  now: Date,
): Steps<Fortune | Instead> {
  const formulas = formulasOf();
  yield;
  const { dxBranch, lnYear } = chosen;
  const withYear = readsYear(chosen);
  const dx = dxBranch === null ? null : attempt(() => ZWINF.yunOf(chart, formulas, { dxBranch }))?.dx;
  if (dx === undefined) return instead('这一层算不出来，换个年份试试。');
  const decade =
    dx && decadeSection(chart, dx, lnYear === null ? dx.range[0] : ageIn(chart, lnYear), withYear);
  yield;
  const year =
    withYear && lnYear !== null ? yield* yearSteps(chart, ZW.liunian(chart, lnYear), formulas, now) : null;
  return {
    kind: 'told',
    opening: openingOf(decade, year),
    decade,
    year,
    pillars: pillarSections(chart, lnYear ?? now.getFullYear(), withYear),
  };
}

/** The reading in pieces that are each shorter than a tap can feel. */
export function* fortuneSteps(
  chart: Chart,
  formulasOf: () => FormulaResult,
  chosen: Chosen,
  now = new Date(),
): Steps<Fortune | Instead> {
  try {
    return yield* told(chart, formulasOf, orThisYear(chosen, now), now);
  } catch (error) {
    console.warn(error);
    return instead(`详解暂时算不出来：${(error instanceof Error && error.message) || '未知错误'}`);
  }
}
