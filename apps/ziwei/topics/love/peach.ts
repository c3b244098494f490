/** Love in one year: how much is moving, of which kind, in which months, and how two people get on. */

import { DIR12, fullName, mainStars, palaceAt, starHomes } from '../../core/palaces.ts';
import { askedYear } from '../../core/questions.ts';
import type { Chart, YearLayer } from '../../core/types.ts';
import type { FormulaResult, ZWFORM } from '../../formula/index.ts';
import { ageAt, baseYear } from '../shared/chart.ts';
import type { AgeGate, AskOptions, Insight, InsightLine } from '../shared/insight.ts';
import { examStage } from '../shared/school.ts';
import { passingYear } from '../shared/years.ts';
import { bondIn } from './bond.ts';
import { lovePool, mainKindOf, type PeachKind, peachKind } from './kinds.ts';
import { type LoveMonth, loveMonths } from './months.ts';
import { detailOf, headOf, type LoveYear, linesOf, tierOf } from './sentences.ts';
import { entryText, GATE_NOTE, gateText, stateText } from './texts.ts';

interface LoveFields {
  kind: 'peach';
  label: string;
  year: number;
  ganzhi: string;
  score: number;
  tier: string;
  state: number;
  stateTxt: string;
  events: InsightLine[];
  months: LoveMonth[];
  dir: string;
  dirWhy: string;
  note: string;
}

export type LoveInsight = Insight &
  LoveFields & {
    entry: number;
    entryTxt: string;
    /**
     * `plain` formulas are not counted here, so the sum can be lower than the year's hits.
     */
    counts: Record<'young' | 'married' | 'third', number>;
    mainKind: PeachKind | null;
  };

/**
 * Shares `LoveFields` with the full reading, so a caller can read score, events or months without
 * first asking which of the two it got.
 */
export type LoveGate = AgeGate & LoveFields & { stage: string };

export interface LoveOptions extends AskOptions {
  /** 桃花 or 感情. */
  label?: string | undefined;
}

const FRIENDSHIP_FROM = 12;

/**
 * Builds the answer for someone too young: the shared fields are zero or empty, and the label is
 * 感情 whatever the question called it. If the year's palace has no main star, the detail names the
 * palace instead.
 */
function gate(chart: Chart, layer: YearLayer, age: number, how: string): LoveGate {
  const { year, ganzhi, branch } = layer;
  const stage = examStage(age)?.l ?? '';
  const palace = palaceAt(chart, branch);
  const stars = mainStars(palace).join('、');
  return {
    kind: 'peach',
    label: '感情',
    ageGate: true,
    age,
    stage,
    year,
    ganzhi,
    score: 0,
    tier: '未到年纪',
    head: `先看年纪：${year} 年他 ${age} 岁（虚岁），${stage || '还没上学'}，还不到谈感情的年纪。这一年不必按桃花断。`,
    detail: gateText(stars ? `坐${stars}` : `落${fullName(palace.name)}`),
    state: 0,
    stateTxt: '',
    events: [],
    lines: [],
    months: [],
    dir: '',
    dirWhy: '',
    note: how + GATE_NOTE,
  };
}

/** Where people meet: the side on which 红鸾 stands. */
const directionOf = (chart: Chart): string => {
  // Without a home for 红鸾 this is '', and `detailOf` then leaves out the sentence on direction.
  const home = starHomes(chart).get('红鸾');
  return home ? DIR12[home.branch] : '';
};

export function peach(
  chart: Chart | null | undefined,
  result: FormulaResult | null | undefined,
  engine: Pick<typeof ZWFORM, 'evaluate'> | null | undefined,
  { q, label = '桃花' }: LoveOptions = {},
): LoveInsight | LoveGate | null {
  // An engine is required even when the given result already fits. The result itself may be
  // absent; the year is then evaluated below.
  if (!chart || !engine?.evaluate) return null;
  const { year, how } = askedYear(q, baseYear(result));
  const at = passingYear(chart, year);
  const age = ageAt(chart, year);
  // An unknown age passes the gate, and so does 12 itself. Returning here also spares the
  // evaluation of the formulas.
  if (age !== null && age < FRIENDSHIP_FROM) return gate(chart, at.layer, age, how);

  // The page's result is reused just for its own year; for another year its hits would describe
  // the wrong time.
  const evaluated = result?.liunianYear === year ? result : engine.evaluate(chart, { liunianYear: year });
  const pool = lovePool(evaluated);
  const ofKind = (kind: PeachKind) => pool.year.filter((item) => peachKind(item) === kind);
  const byKind = {
    third: ofKind('third'),
    married: ofKind('married'),
    young: ofKind('young'),
    plain: ofKind('plain'),
  };
  const bad = pool.year.filter(({ w }) => w === '凶').length;
  const months = loveMonths(chart, at.layer);
  // Courting is true once one of the year's formulas is filed under something other than 感情外缘.
  // With the count of hits it adds up to 2 points to `entry`.
  const bond = bondIn(
    at,
    pool.year.length,
    pool.year.some(({ sub }) => sub !== '感情外缘'),
  );
  // Months stay strongest first in here, since the detail names the first one. The returned list
  // is a sorted copy, so this order is not disturbed.
  const love: LoveYear = {
    layer: at.layer,
    age,
    label,
    pool,
    byKind,
    bad,
    mainKind: mainKindOf(byKind),
    months,
    dir: directionOf(chart),
  };
  // A 凶 formula still adds 3 net points (6 − 3), because it too is movement: four hits with one 凶
  // give 20 + 24 − 3 = 41. `state` sums all events, although no more than four of them are shown,
  // so the two need not add up on the page.
  return {
    kind: 'peach',
    label,
    year,
    ganzhi: at.layer.ganzhi,
    score: Math.min(Math.max(20 + 6 * pool.year.length - 3 * bad, 5), 95),
    tier: tierOf(pool.year.length),
    head: headOf(love),
    detail: detailOf(love),
    lines: linesOf(love),
    entry: bond.entry,
    entryTxt: entryText(bond),
    state: bond.state,
    stateTxt: stateText(bond, byKind.third.length > 0),
    events: bond.events.slice(0, 4),
    months: months.toSorted((a, b) => a.m - b.m),
    dir: love.dir,
    dirWhy: '按红鸾所在宫看',
    counts: { young: byKind.young.length, married: byKind.married.length, third: byKind.third.length },
    mainKind: love.mainKind,
    note: `${how}；${label}按这一年的流年层判，月份取流月命宫、红鸾天喜与月干四化三样合看。`,
  };
}
