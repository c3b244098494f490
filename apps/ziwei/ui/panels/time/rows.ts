/*
 * Turns a chart and the current choices into plain data for five rows, without drawing anything or
 * changing state. Each builder marks the choice equal to the stored one, and null stands for
 * nothing chosen. The decade decides which years are listed; until a month is chosen, or the
 * context holds a day, the day and hour rows carry only a hint.
 */
import { ZW } from '../../../chart/engine/index.ts';
import { ganzhiText, ZHI } from '../../../core/ganzhi.ts';
import { inLife, yearOfAge } from '../../../core/layers.ts';
import type { Branch, Chart } from '../../../core/types.ts';
import type { UiState, XianContext } from '../../shared/state.ts';
import { lnYearSpanText } from '../../shared/year-months.ts';

/** The rows under the chart in which people move through time, from the decade to the hour. */

export interface Choice<V> {
  value: V;
  text: string;
  title?: string;
  on: boolean;
}

export interface TimeRow<V> {
  label: string;
  title?: string;
  /** Takes the choice back. */
  clear?: Omit<Choice<null>, 'value'>;
  choices: Choice<V>[];
  /** What to choose first, while there is nothing to choose from. */
  hint?: string;
}

/** A year that "‹" or "›" leads to, and whether the life still holds it. */
export interface YearStep {
  year: number;
  isOpen: boolean;
}

/**
 * The steps start from the chosen year and may leave the listed decade; only the bounds of the
 * life close them.
 */
export interface YearRow extends TimeRow<number> {
  before: YearStep;
  after: YearStep;
}

type Place = Pick<UiState, 'dxBranch' | 'lnYear' | 'lyMonth' | 'lrDay' | 'lsHour'>;

/**
 * Branch 0 is 子, a real choice, so an empty one is tested against null, not for truthiness.
 */
export function decadeRow(chart: Chart, { dxBranch }: Place): TimeRow<Branch> {
  // A sorted copy, so the chart's own palace order stays untouched.
  const decades = chart.palaces.toSorted((a, b) => a.daxian[0] - b.daxian[0]);
  return {
    label: '大限',
    clear: { text: '本命', on: dxBranch === null },
    choices: decades.map(({ branch, daxian, name, ganzhi }) => ({
      value: branch,
      text: daxian.join('–'),
      title: `${name} ${ganzhi}`,
      on: branch === dxBranch,
    })),
  };
}

/** Without a decade, the first twelve years. */
export function yearRow(chart: Chart, { dxBranch, lnYear }: Place): YearRow {
  // Both ages are inclusive: 5–14 gives 14 − 5 + 1 = 10 years.
  const [from, to] = ZW.daxianOf(chart, dxBranch)?.range ?? [1, 12];
  // With no year chosen, the arrows step from the first listed year.
  const base = lnYear ?? yearOfAge(chart, from);
  const step = (year: number): YearStep => ({ year, isOpen: inLife(chart, year) });
  return {
    label: '流年',
    title: `流年干支按农历年换：${lnYearSpanText(lnYear ?? chart.input.lunarYear)}`,
    choices: Array.from({ length: to - from + 1 }, (_, i) => {
      const age = from + i;
      // The title counts the sixty-year cycle from year 4, a 甲子 year: 2027 − 4 = 2023 leaves 43,
      // which is 丁未.
      const year = yearOfAge(chart, age);
      return {
        value: year,
        text: `${year}·${age}`,
        title: `${year} 年 ${ganzhiText(year - 4)}`,
        on: year === lnYear,
      };
    }),
    before: step(base - 1),
    after: step(base + 1),
  };
}

const MONTH_TITLE = {
  lunar: '月界按农历初一（教材口径）：正月=斗君宫，一月一宫顺行',
  jieqi: '月界按节气交节（对照口径）：立春=正月，一月一宫顺行',
};

export function monthRow(chart: Chart, { ln, year }: XianContext, { lyMonth }: Place): TimeRow<number> {
  const mode = ZW.monthMode();
  return {
    label: '流月',
    title: MONTH_TITLE[mode],
    clear: { text: '—', on: lyMonth === null },
    choices: ZHI.map((_, i) => {
      // Months count from 1 for liuyue and the stored choice, but monthSpan takes the index from
      // 0. Under solar terms month 1 reads ZHI[2], 寅, and month 11 wraps to ZHI[0], 子.
      const month = i + 1;
      const { ganzhi, branch } = ZW.liuyue(chart, ln, month);
      const { name, from, to } = ZW.monthSpan(year, i);
      return {
        value: month,
        text: mode === 'lunar' ? String(month) : ZHI[ZW.mod(month + 1, 12)],
        title: `${name} ${from}–${to} · 宫干支${ganzhi} · 流月命宫在${ZHI[branch]}宫`,
        on: month === lyMonth,
      };
    }),
  };
}

/**
 * With never as its value type, the empty row fits number and Branch rows alike.
 */
const notYet = (label: string, hint: string): TimeRow<never> => ({ label, choices: [], hint });

export function dayRow({ lyMonth, lrDay }: Place): TimeRow<number> {
  if (lyMonth === null) return notYet('流日', '先选流月');
  return {
    label: '流日',
    clear: { text: '—', on: lrDay === null },
    choices: Array.from({ length: 30 }, (_, i) => ({
      value: i + 1,
      text: String(i + 1),
      on: i + 1 === lrDay,
    })),
  };
}

export function hourRow({ lr }: XianContext, { lsHour }: Place): TimeRow<Branch> {
  if (!lr) return notYet('流时', '先选流日');
  return {
    label: '流时',
    clear: { text: '—', title: '回到出生时辰', on: lsHour === null },
    choices: ZW.SHICHEN.map(({ z, label, range }) => ({
      value: z,
      text: label.replace('时', ''),
      title: `${label}（${range}）· 流时命宫在${ZHI[ZW.liushi(lr, z).branch]}宫`,
      on: z === lsHour,
    })),
  };
}
