/** An answer for people who read no chart: what it comes to, when, and what it looks like in life. */

import { ageIn } from '../../../core/layers.ts';
import { entryOf } from '../../../core/table.ts';
import type { Chart } from '../../../core/types.ts';
import type { TopicAnswer } from '../../../topics/infer.ts';
import type { Answer } from './answer.ts';
import { isGate, isOfOthers } from './insights.ts';
import { plainSource } from './love-source.ts';
import type { YearList } from './reports/report.ts';
import { sayOf } from './say.ts';
import { RETIRED, type Sign, signsFor, type Tone } from './signs.ts';
import { type DayRow, timingFor } from './timing.ts';

export interface WhenRow {
  year: number;
  /** The asker's; nothing in a year of somebody else's. */
  age: number | null;
  /** What the year brings, where there is more to say than that it stands out. */
  text: string;
}

export interface WhenList {
  title: string;
  tone: Tone;
  rows: WhenRow[];
}

export interface ResultView {
  label: string;
  /** The answer in a sentence, and what follows it. */
  lead: string;
  rest: string[];
  when: WhenList[];
  /** The day on which to open a shop. */
  day: DayRow[];
  signs: Sign[];
  note: string;
}

/** Years in which much money comes and goes. */
const mixedYears = (insight: TopicAnswer | null): readonly number[] =>
  insight && 'mix' in insight ? insight.mix : [];

/** What follows the craft's own words: 流年天梁化禄入官禄宫：职务收入或奖金加. */
const inPlainWords = (why: readonly string[]): string =>
  why
    .filter((reason) => !reason.includes('取象'))
    .flatMap((reason) =>
      reason
        .replace(/[（）]/g, '')
        .split('：')
        .slice(1),
    )
    .slice(0, 1)
    .join('');

function reasonFor(insight: TopicAnswer | null, year: number, tone: Tone): string {
  // Organs read like a diagnosis, and what moves a year for children fits only who has some.
  if (!insight || !('top' in insight) || insight.kind === 'health' || insight.kind === 'child') return '';
  if (mixedYears(insight).includes(year)) return '进得多，花得也多';
  const pick = insight[tone === 'good' ? 'top' : 'low'].find((one) => one.year === year);
  return pick ? inPlainWords(pick.why) : '';
}

type Schooling = Exclude<Extract<TopicAnswer, { kind: 'edu' }>, { ageGate: true }>;

/** The great exams that are still to come. */
function examsAhead({ keys }: Schooling, now: number): WhenList[] {
  const rows = keys
    .filter(({ year }) => year >= now)
    .map(({ year, age, stage, score }) => {
      const chance = score >= 3 ? '容易考出好成绩' : score <= -2 ? '要早点准备，多留余地' : '按平时的步子来';
      return { year, age, text: `${stage}：${chance}` };
    });
  return rows.length > 0 ? [{ title: '往后的考试', tone: 'good', rows }] : [];
}

const DAY_ROWS: readonly string[] = ['日', '时', '备选'];

const dayIn = (insight: TopicAnswer | null): DayRow[] =>
  timingFor(insight, null)?.day.filter(({ label }) => DAY_ROWS.includes(label)) ?? [];

/** Where love comes from; whoever has long had a partner, or worries about one, has no use for it. */
const loveSource = (chart: Chart, { asked, insight, firstWord }: Answer, age: number): string =>
  asked && !firstWord && age < 50 && (insight?.kind === 'marry' || insight?.kind === 'peach')
    ? plainSource(chart, asked.loveSrc)
    : '';

function whenOf(
  chart: Chart,
  now: number,
  { topic, asked, insight, report, firstWord, isChild }: Answer,
): WhenList[] {
  // Good years for money are no comfort to who owes some.
  if (firstWord && (isChild || topic === '财运' || topic === '学业')) return [];
  const list = ({ title, tone, years }: YearList): WhenList => ({
    title: entryOf(PLAIN_TITLE, title) ?? title,
    tone,
    rows: years.map((year) => ({
      year,
      age: isOfOthers(insight) ? null : ageIn(chart, year),
      text: ageIn(chart, now) < RETIRED ? reasonFor(insight, year, tone) : '',
    })),
  });
  if (insight?.kind === 'edu' && !isGate(insight)) return examsAhead(insight, now);
  if (report) {
    // A year that both brings and takes is named once.
    const both = mixedYears(insight);
    const lists = report.years.map(list).map((one) => ({
      ...one,
      rows: one.rows.filter(({ year }) => one.tone === 'good' || !both.includes(year)),
    }));
    return lists.filter(({ rows }) => rows.length > 0);
  }
  if (insight || !asked?.timing) return [];
  const { top, low } = asked.timing;
  const yearsOf = (rows: typeof top) =>
    rows
      .map(({ year }) => year)
      .filter((year) => year >= now)
      .sort();
  const lists = [
    list({ title: '更合适的年份', tone: 'good', years: yearsOf(top) }),
    list({ title: '缓一缓的年份', tone: 'bad', years: yearsOf(low) }),
  ];
  return lists.filter(({ rows }) => rows.length > 0);
}

/** What a list of years is called by people who read no chart. */
const PLAIN_TITLE: Readonly<Record<string, string>> = {
  引动年: '有动静的年份',
  卡住年: '容易卡住的年份',
  冲突年: '容易起冲突的年份',
  变动年: '容易有变动的年份',
  进项年: '进账多的年份',
  出项年: '花销大的年份',
  受压年: '钱上吃紧的年份',
  体检年: '多留意身体的年份',
  子女上卡住的年: '要多费心的年份',
};

/** The first sentence by itself. */
export function openingOf(said: readonly string[]): Pick<ResultView, 'lead' | 'rest'> {
  const [first = '', ...others] = said.flatMap((text) => text.split('\n'));
  const end = first.indexOf('。') + 1 || first.length;
  return { lead: first.slice(0, end), rest: [first.slice(end), ...others].filter(Boolean) };
}

/** The other thing that was asked, in short. */
function alsoSaid(chart: Chart, year: number, { also }: Answer): string[] {
  if (!also) return [];
  const { label, lead, rest } = resultOf(chart, year, also);
  return [`${label}：${lead}${rest[0] ?? ''}`];
}

/** `year` is the one on the page. */
export function resultOf(chart: Chart, year: number, answer: Answer): ResultView {
  return {
    label: answer.label,
    ...openingOf(
      [
        answer.firstWord,
        ...sayOf(chart, answer),
        loveSource(chart, answer, ageIn(chart, year)),
        ...alsoSaid(chart, year, answer),
      ].filter(Boolean),
    ),
    when: whenOf(chart, year, answer),
    day: dayIn(answer.insight),
    signs: signsFor(chart, answer, ageIn(chart, year)),
    note: answer.topic === '健康' ? '身体不舒服，先去看医生，命盘只说个大概。' : '',
  };
}
