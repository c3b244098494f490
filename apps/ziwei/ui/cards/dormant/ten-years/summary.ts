/*
 * Composes all the texts that sum up a decade. dxTenYearSummary gets the grouped years from
 * dxKeyYears, lets starredIn choose the most telling ones, and lists what is left by part of life,
 * so that a starred entry isn't told again below. The punch line comes from the topics and not
 * from the years, so either can be missing without the other.
 */
import { yearOfAge } from '../../../../core/layers.ts';
import type { Chart } from '../../../../core/types.ts';
import {
  byLayers,
  type Decade,
  dxKeyYears,
  type GroupedYears,
  type KeyYear,
  type Kind,
  lifeOf,
  type YearGroup,
} from './key-years.ts';
import { yunPunch } from './sentences.ts';

/** How to live the next ten years: what matters, and in which years. */

export interface TenYears {
  span: string;
  /** Said when nothing stands out, in place of all else. */
  quiet: string;
  /**
   * Empty when no topic has content; the lead-in is then left out as well.
   */
  punch: string;
  /** The years that matter most, under what they have in common. */
  starred: { title: string; note: string; years: StarredYear[] } | null;
  others: { tone: YearGroup['tone']; name: string; text: string }[];
  /** Said when there are no years to name. */
  noYears: string;
}

export interface StarredYear {
  year: string;
  age: string;
  tone: YearGroup['tone'];
  kind: string;
  text: string;
}

const KIND_WORD = {
  忌坐: '压身上',
  忌冲: '撞过来',
  进项: '有钱进',
  文书: '办证顺',
  名分: '被看见',
  担子: '担子加',
  大限压流年: '十年压今年',
} satisfies Record<Kind, string>;

const MOST_STARRED = 4;
const MEETING = [
  { layers: 3, title: '最要留意的几年', note: '本命、这十年、这一年三处都指到同一件事，这种年份最实' },
  { layers: 2, title: '比较要留意的几年', note: '这十年和这一年都指到同一件事' },
];

function starredIn(groups: readonly GroupedYears[]) {
  // Each year takes the tone of its group along, because the groups are dissolved here.
  const years = groups.flatMap(({ tone, items }) => items.map((year) => ({ ...year, tone })));
  // Two layers count only when no year has exactly three, so the two levels are never mixed under
  // one title. Without either the result is undefined.
  const [found] = MEETING.map(({ layers, title, note }) => ({
    title,
    note,
    years: years.filter((year) => year.layers === layers),
  })).filter((meeting) => meeting.years.length > 0);
  return found && { ...found, years: found.years.sort(byLayers).slice(0, MOST_STARRED) };
}

/** 工作和事业 2031、2034；身体 2033 */
function yearsByLife(years: readonly KeyYear[]): string {
  const lives = new Map<string, Set<number>>();
  for (const { pal, year } of years) {
    const life = lifeOf(pal);
    // Parts of life keep the order in which they first appear, and a year that comes twice for one
    // of them is named once.
    lives.set(life, (lives.get(life) ?? new Set()).add(year));
  }
  return [...lives].map(([life, own]) => `${life} ${[...own].join('、')}`.trim()).join('；');
}

export function dxTenYearSummary(chart: Chart, decade: Decade): TenYears {
  const { range } = decade;
  const groups = dxKeyYears(decade);
  const punch = yunPunch(decade.topics);
  const starred = starredIn(groups);
  // Compared by year and kind because starredIn has copied the entries. A year starred for one
  // kind can still be listed under another.
  const isStarred = ({ year, kind }: KeyYear): boolean =>
    starred?.years.some((one) => one.year === year && one.kind === kind) ?? false;
  const others = groups.map(({ s, tone, items }) => ({
    tone,
    name: s,
    text: yearsByLife(items.filter((year) => !isStarred(year))),
  }));
  // Groups without a punch line are not quiet, and a punch line without groups brings the noYears
  // text instead.
  const isQuiet = !punch && groups.length === 0;
  return {
    span: `${range.map((age) => yearOfAge(chart, age)).join('–')} 年\u3000·\u3000${range.join('–')} 岁`,
    quiet: isQuiet ? '这十年没啥特别要紧的事，按现在的日子稳稳过就行。' : '',
    punch: punch && `一句话｜${punch}`,
    starred: starred
      ? {
          ...starred,
          years: starred.years.map(({ year, ganzhi, age, tone, kind, text }) => ({
            year: `${year} 年 ${ganzhi}`,
            age: `${age} 岁`,
            tone,
            kind: KIND_WORD[kind],
            text,
          })),
        }
      : null,
    others: others.filter(({ text }) => text !== ''),
    noYears: isQuiet || groups.length > 0 ? '' : '这十年没算出特别具体的年份，看下面的主题就行。',
  };
}
