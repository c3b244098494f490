/** Questions that come before their age, or after it. */

import { ageIn } from '../../core/layers.ts';
import { isMinor } from '../../core/minors.ts';
import { asksPregnancy } from '../../core/questions.ts';
import type { Chart } from '../../core/types.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { baseYear, isMale } from '../shared/chart.ts';
import type { AgeGate } from '../shared/insight.ts';

export interface TopicGate extends AgeGate {
  kind: 'child' | 'edu' | 'job' | 'wealth' | 'year';
  label: string;
  top: [];
  low: [];
  all: [];
  keys: [];
  /** Speaks to a teenager who may be pregnant. */
  teenGuard?: true;
}

interface GateRow {
  topic: string;
  kind: TopicGate['kind'];
  /** Up to this age. */
  under: number;
  head: (age: number) => string;
  detail: string;
}

const ROWS: readonly GateRow[] = [
  {
    topic: '子女',
    kind: 'child',
    under: 12,
    head: (age) => `子女：现在虚岁 ${age}，还谈不上子女与生育。`,
    detail: '十二岁以前不看子女宫，也不谈生育。这个年纪先看身体和成长。',
  },
  {
    topic: '学业',
    kind: 'edu',
    under: 6,
    head: (age) => `学业：现在虚岁 ${age}，还没到上学的年纪。`,
    detail: '六岁以前先看身体和成长，上学以后再问读书和考试。',
  },
  {
    topic: '事业',
    kind: 'job',
    under: 16,
    head: (age) => `事业：现在虚岁 ${age}，还在读书的年纪，谈不上事业。`,
    detail: '十六岁以前先看学业和成长，开始工作或实习了再问事业。',
  },
  {
    topic: '财运',
    kind: 'wealth',
    under: 14,
    head: (age) => `财运：现在虚岁 ${age}，还谈不上独立财运。`,
    detail: '十四岁以前用的是家里的钱，这时候学业和身体更要紧。',
  },
  {
    topic: '出外',
    kind: 'year',
    under: 16,
    head: (age) => `出外：现在虚岁 ${age}，多是随家人搬迁，谈不上自己出外发展。`,
    detail: '十六岁以前去哪里，多由家里安排；等自己独立了，再问出外发展。',
  },
  {
    topic: '是非',
    kind: 'year',
    under: 12,
    head: (age) => `是非：现在虚岁 ${age}，谈不上是非官非。`,
    detail: '十二岁以前，最多是同学间的小摩擦，不当是非官司来看。',
  },
];

const TEENAGER = 12;
const GROWN_UP = 18;

const GUARD_HEAD = '子女 / 怀孕：未成年阶段，这件事要单独、谨慎地看。';
const GUARD =
  '十二到十七岁，身体上可能怀孕。这是健康和安全的事，有没有怀、要不要留，都不该由命盘来说。' +
  '有过没做保护的性行为，尽早验孕、去看医生。' +
  '先告诉一个信得过的大人，也可以去正规医院、妇幼保健院，或找青少年服务机构。' +
  '任何决定，都不要拿算命当依据。';

const LATE_HEAD = '岁以后，再谈「生育」的应期意义不大。';
const LATE =
  '这个年纪不排生育的应期。想看和孩子、晚辈的缘分，可以问「和孩子关系怎么样」或「和晚辈处得来吗」。';

const gate = (
  kind: TopicGate['kind'],
  label: string,
  age: number,
  head: string,
  detail: string,
): TopicGate => ({
  kind,
  label,
  ageGate: true,
  age,
  head,
  detail,
  top: [],
  low: [],
  all: [],
  lines: [],
  keys: [],
});

type Result = Pick<FormulaResult, 'liunianYear'> | null | undefined;

/** Whatever the question seems to be about: a minor who may be pregnant needs people, not a chart. */
export function teenGuard(chart: Chart, result: Result, topic: string, q: string): TopicGate | null {
  const age = ageIn(chart, baseYear(result));
  const isMeant = topic === '子女' || asksPregnancy(q);
  // The nominal age runs ahead of the real one. A child who fears to be pregnant needs people all the more.
  const isTeenager = age >= TEENAGER && (age < GROWN_UP || isMinor(chart));
  const isChild = isMinor(chart) && /怀孕|怀上/.test(q);
  if (!isMeant || !(isTeenager || isChild)) return null;
  return { ...gate('child', '子女', age, GUARD_HEAD, GUARD), teenGuard: true };
}

/** Judged by the year on the page. */
export function askAgeGate(chart: Chart, result: Result, topic: string, q: string): TopicGate | null {
  const age = ageIn(chart, baseYear(result));
  const row = ROWS.find((one) => one.topic === topic && age < one.under);
  if (row) return gate(row.kind, topic, age, row.head(age), row.detail);
  const [last, inWords] = isMale(chart) ? [60, '六十'] : [50, '五十'];
  if (topic !== '子女' || age < last || !asksPregnancy(q)) return null;
  return gate('child', topic, age, `子女：${inWords}${LATE_HEAD}`, LATE);
}
