import { ZW } from '../../../chart/engine/index.ts';
import { ganzhiText, ZHI } from '../../../core/ganzhi.ts';
import { ageIn, decadeAt, inLife, LAST_AGE, yearOfAge } from '../../../core/layers.ts';
import type { Branch, Chart } from '../../../core/types.ts';
import type { UiState, XianContext } from '../../state.ts';
import { dayOfMonth, flowMonthOf, lnYearSpanText } from '../../year-months.ts';

/** The rows under the chart in which people move through time, from the decade to the hour. */

export interface Choice<V> {
  value: V;
  text: string;
  /** A word on it, in small type. */
  small: string;
  title: string;
  on: boolean;
  /** The present moment lies in it. */
  now: boolean;
}

export interface TimeRow<V> {
  label: string;
  /** By which calendar its numbers count, where that isn't the one on the wall. */
  calendar: string;
  title: string;
  /** Takes the choice back. */
  clear: Pick<Choice<null>, 'text' | 'title' | 'on'> | null;
  choices: Choice<V>[];
  /** What to choose first, while there is nothing to choose from. */
  hint: string;
}

/** The years that "‹" and "›" lead to; null at the ends of the 120 years. */
export interface YearRow extends TimeRow<number> {
  before: number | null;
  after: number | null;
}

type Place = Pick<UiState, 'dxBranch' | 'lnYear' | 'lnExplicit' | 'lyMonth' | 'lrDay' | 'lsHour'>;

export function decadeRow(chart: Chart, { dxBranch, lnExplicit }: Place, now: Date): TimeRow<Branch> {
  const current = decadeAt(chart, ageIn(chart, now.getFullYear()));
  const decades = chart.palaces.toSorted((a, b) => a.daxian[0] - b.daxian[0]);
  return {
    label: '大限',
    calendar: '',
    title: '',
    // The face can choose a year without a decade; that, too, can be taken back here.
    clear: { text: '本命', title: '', on: dxBranch === null && !lnExplicit },
    choices: decades.map((palace) => ({
      value: palace.branch,
      text: palace.daxian.join('–'),
      small: '岁',
      title: `${palace.name} ${palace.ganzhi}`,
      on: palace.branch === dxBranch,
      now: palace === current,
    })),
    hint: '',
  };
}

/** The years before the first decade begins belong to it. */
function yearsOfDecade(chart: Chart, [from, to]: readonly [number, number]): [number, number] {
  const isFirst = chart.palaces.every(({ daxian }) => daxian[0] >= from);
  return [isFirst ? 1 : from, to];
}

/** Without a decade, the years from the birth to ten from now; a life that is over shows its childhood. */
const lifeSoFar = (chart: Chart, present: number): [number, number] =>
  inLife(chart, present) ? [1, Math.min(LAST_AGE, Math.max(12, ageIn(chart, present) + 10))] : [1, 12];

export function yearRow(chart: Chart, { dxBranch, lnYear }: Place, now: Date): YearRow {
  const present = flowMonthOf(now).year;
  const decade = ZW.daxianOf(chart, dxBranch);
  const [from, to] = decade ? yearsOfDecade(chart, decade.range) : lifeSoFar(chart, present);
  const shown = from <= ageIn(chart, present) && ageIn(chart, present) <= to;
  const base = lnYear ?? (shown ? present : yearOfAge(chart, from));
  const within = (year: number): number | null => (inLife(chart, year) ? year : null);
  return {
    label: '流年',
    calendar: '',
    title: `流年干支按农历年换：${lnYearSpanText(lnYear ?? chart.input.lunarYear)}`,
    clear: null,
    choices: Array.from({ length: to - from + 1 }, (_, i) => {
      const age = from + i;
      const year = yearOfAge(chart, age);
      return {
        value: year,
        text: String(year),
        small: `·${age}`,
        title: `${year} 年 ${ganzhiText(year - 4)}`,
        on: year === lnYear,
        now: year === present,
      };
    }),
    hint: '',
    before: within(base - 1),
    after: within(base + 1),
  };
}

const MONTH_TITLE = {
  lunar: '月界按农历初一（教材口径）：正月=斗君宫，一月一宫顺行',
  jieqi: '月界按节气交节（对照口径）：立春=正月，一月一宫顺行',
};

export function monthRow(
  chart: Chart,
  { ln, year }: XianContext,
  { lyMonth }: Place,
  now: Date,
): TimeRow<number> {
  const mode = ZW.monthMode();
  const present = flowMonthOf(now);
  return {
    label: '流月',
    calendar: mode === 'lunar' ? '农历' : '节气',
    title: MONTH_TITLE[mode],
    clear: { text: '—', title: '不选流月', on: lyMonth === null },
    choices: ZHI.map((_, i) => {
      const month = i + 1;
      const { ganzhi, branch } = ZW.liuyue(chart, ln, month);
      const { name, from, to } = ZW.monthSpan(year, i);
      return {
        value: month,
        text: mode === 'lunar' ? String(month) : ZHI[ZW.mod(month + 1, 12)],
        // People think in the calendar on their wall.
        small: from,
        title: `${name} ${from}–${to} · 宫干支${ganzhi} · 流月命宫在${ZHI[branch]}宫`,
        on: month === lyMonth,
        now: year === present.year && month === present.month,
      };
    }),
    hint: '',
  };
}

function dayChoices(
  { year, month, lrDay }: { year: number; month: number; lrDay: number | null },
  now: Date,
) {
  return Array.from({ length: 30 }, (_, i): Choice<number> => {
    const date = dayOfMonth(year, month, i + 1);
    return {
      value: i + 1,
      text: String(i + 1),
      small: date ? `${date.m}/${date.d}` : '',
      title: '',
      on: i + 1 === lrDay,
      now: date !== null && now.toDateString() === new Date(date.y, date.m - 1, date.d).toDateString(),
    };
  });
}

export const dayRow = (
  { year }: Pick<XianContext, 'year'>,
  { lyMonth, lrDay }: Place,
  now: Date,
): TimeRow<number> => ({
  label: '流日',
  calendar: '',
  title: '',
  clear: lyMonth === null ? null : { text: '—', title: '不选流日', on: lrDay === null },
  choices: lyMonth === null ? [] : dayChoices({ year, month: lyMonth, lrDay }, now),
  hint: lyMonth === null ? '先选流月' : '',
});

export const hourRow = ({ lr }: XianContext, { lsHour }: Place): TimeRow<Branch> => ({
  label: '流时',
  calendar: '',
  title: '',
  clear: lr && { text: '—', title: '回到出生时辰', on: lsHour === null },
  choices: lr
    ? ZW.SHICHEN.map(({ z, label, range }) => ({
        value: z,
        text: label.replace('时', ''),
        small: '',
        title: `${label}（${range}）· 流时命宫在${ZHI[ZW.liushi(lr, z).branch]}宫`,
        on: z === lsHour,
        now: false,
      }))
    : [],
  hint: lr ? '' : '先选流日',
});
