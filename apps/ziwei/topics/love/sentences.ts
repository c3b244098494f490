/** What the reading of a year's love says. */

import { shownName } from '../../core/safety.ts';
import type { YearLayer } from '../../core/types.ts';
import type { FormulaItem, Grade } from '../../formula/index.ts';
import type { InsightLine } from '../shared/insight.ts';
import { type ByKind, type lovePool, PEACH_KINDS, type PeachKind } from './kinds.ts';
import type { LoveMonth } from './months.ts';
import { baseText, CLOSING, LOVE_LABEL, PEACH_LABEL, quietMonths, SOURCE } from './texts.ts';

/** What was found, before it is told. */
export interface LoveYear {
  layer: YearLayer;
  age: number | null;
  /** What the question called it. */
  label: string;
  pool: ReturnType<typeof lovePool>;
  /**
   * Sorted from `pool.year` alone; decade and birth formulas appear as counts, not by kind.
   */
  byKind: ByKind;
  /** How many of the year's formulas pull the wrong way. */
  bad: number;
  /**
   * Null when the year has no formula on love.
   */
  mainKind: PeachKind | null;
  /** The strongest first. */
  months: readonly LoveMonth[];
  dir: string;
}

/**
 * Inclusive: 15 still reads as friendship, 16 does not.
 */
const FRIENDSHIP_UNTIL = 15;

/**
 * Exactly 桃花 picks the first set of names; any other label falls to the second.
 */
const kindLabel = ({ label }: LoveYear, kind: PeachKind): string =>
  (label === '桃花' ? PEACH_LABEL : LOVE_LABEL)[kind];

export function tierOf(hits: number): string {
  if (hits >= 6) return '动静很大';
  if (hits >= 3) return '有动静';
  return hits > 0 ? '只有零星信号' : '几乎没有';
}

function agePrefix(age: number | null): string {
  if (age === null) return '';
  return age <= FRIENDSHIP_UNTIL ? `${age} 岁 · 按同学交往看\u3000` : `${age} 岁\u3000`;
}

/**
 * Without hits the head stops early and mentions the decade's formulas, if there are some, so that
 * a quiet year is not taken for an empty chart. Otherwise it gives tier, main kind and counts, the
 * 凶 ones being part of the total and not added to it.
 */
export function headOf(love: LoveYear): string {
  const { layer, age, label, pool, bad, mainKind } = love;
  const time = `${agePrefix(age)}${layer.year} ${layer.ganzhi}年`;
  const hits = pool.year.length;
  if (hits === 0) {
    const decade = pool.decade.length;
    const behind = decade > 0 ? `（大限层另有 ${decade} 条在铺底）` : '';
    return `${time}：${label}公式在这一年没有出象，感情上动静不大${behind}。`;
  }
  const main = mainKind ? `，主要是「${kindLabel(love, mainKind)}」这一路` : '';
  const against = bad > 0 ? `，其中 ${bad} 条带纠缠` : '';
  return `${time}${label}：${tierOf(hits)}${main}（当年出象 ${hits} 条${against}）。`;
}

/** Whose side most of the year's formulas begin from. */
function sourceText(hits: readonly FormulaItem[]): string {
  // The first character of a formula's name is the palace it begins from; 子四化入命 begins from 子.
  const sides = [...new Set(hits.map(({ n }) => n.charAt(0)))];
  const [first] = sides
    .flatMap((side) => {
      // Names that start with some other character have no entry and drop out. For 田, 子, 子 the
      // sides count 1 and 2, so 子 is told; of equal sides the one met first wins.
      const say = SOURCE[side];
      return say ? [{ side, say, count: hits.filter(({ n }) => n.startsWith(side)).length }] : [];
    })
    .toSorted((a, b) => b.count - a.count);
  return first ? `来源看，这一年的桃花多半是${first.say}（${first.side}宫起 ${first.count} 条）。` : '';
}

function kindsText(love: LoveYear): string {
  const counts = (['young', 'married', 'third', 'plain'] as const).flatMap((kind) => {
    const { length } = love.byKind[kind];
    return length > 0 ? [`${kindLabel(love, kind)} ${length} 条`] : [];
  });
  return counts.length > 0 ? `分路看：${counts.join('、')}。` : '';
}

export function detailOf(love: LoveYear): string {
  const { pool, label, dir } = love;
  const { natal, decade, year } = pool;
  // Relies on the months arriving strongest first; an empty list switches to the text for quiet
  // months.
  const [strongest] = love.months;
  return [
    natal.length + decade.length > 0 ? baseText(natal.length, decade.length, year.length) : '',
    sourceText(year),
    kindsText(love),
    strongest
      ? `最明显的是${strongest.name}（${strongest.why.join('、')}），其余月份见下。`
      : quietMonths(label),
    dir ? `方位按红鸾所在宫看落在${dir}，往这个方向的活动与场合更容易遇到人。` : '',
    CLOSING,
  ].join('');
}

const GRADE_WEIGHT = { 吉: 1, 凶: -1, 象: 0 } satisfies Record<Grade, number>;
/**
 * Three lines from each of three kinds and one plain could make 10. The cut follows the order of
 * `PEACH_KINDS`, so three third and three married lines leave no room for young.
 */
const MOST_LINES = 6;

/**
 * The dash is written only when the formula has a text of its own, and the grade becomes the
 * line's weight: 1, −1 or 0.
 */
export const linesOf = (love: LoveYear): InsightLine[] =>
  PEACH_KINDS.flatMap((kind) =>
    love.byKind[kind].slice(0, kind === 'plain' ? 1 : 3).map(({ n, rawX: x, w }) => ({
      t: `［${kindLabel(love, kind)}］${shownName(n)}${x && `——${x}`}`,
      w: GRADE_WEIGHT[w],
    })),
  ).slice(0, MOST_LINES);
