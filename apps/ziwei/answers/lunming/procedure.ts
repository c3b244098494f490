/*
 * Turns a chart, its optional layers and an optional question into the ordered list of steps.
 * Everything is first gathered into one reading, which the steps share and do not change. A step
 * with nothing to tell may return null and is left out at the end.
 */
import type { Chart } from '../../core/types.ts';
import { askedStep, linksStep, toneOf, verdictStep } from './closing-steps.ts';
import { kinStep } from './kin-step.ts';
import { moneyStep } from './money-step.ts';
import { doubleStep, jiStep, natalStep, OPENING } from './natal-steps.ts';
import { type Asked, type ProcedureContext, type ProcedureStep, readingOf } from './reading.ts';
import { decadeStep, yearStep } from './time-steps.ts';

/** Walks a chart in a fixed order and writes down what each step finds. */

export interface ReadingProcedure {
  steps: ProcedureStep[];
  rules: readonly string[];
  /** The verdict in one sentence. */
  tone: string;
}

export const RULES: readonly string[] = [
  '禄和忌是一对：禄补不了忌，两个落在同一宫，要当成两个忌来看，先甜后苦。',
  '权和科是一对：权是带着责任的力气，课上叫它小忌；科能让忌缓一缓，只减几分，消不掉。',
  '命、财、官、田、疾、福是自己这边，兄、夫、子、迁、友、父是别人那边；忌在自己这边，扛得住。',
  '对宫有吉星叫「照」，是远处来的帮手；对宫有凶星叫「冲」，是迎面撞上来的事。',
];

export function procedure(
  chart: Chart | null,
  ctx: ProcedureContext = {},
  ask: Asked = {},
): ReadingProcedure | null {
  // Also catches an object without palaces, so the steps may count on a life palace at index 0.
  if (!chart?.palaces?.length) return null;
  const reading = readingOf(chart, ctx);
  // Computed once, so the verdict step and the returned tone are the same sentence.
  const tone = toneOf(reading);
  const steps = [
    OPENING,
    natalStep(reading),
    jiStep(reading),
    doubleStep(reading),
    decadeStep(reading),
    yearStep(reading),
    kinStep(reading),
    moneyStep(reading),
    askedStep(reading, ask),
    verdictStep(tone),
    linksStep(reading),
  ];
  return { steps: steps.filter((step) => step !== null), rules: RULES, tone };
}
