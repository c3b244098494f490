/** What to watch in a year, with the days on which it shows most. */

import { ZWCRUX } from '../../answers/crux/index.ts';
import { ZW } from '../../chart/engine/index.ts';
import { ageIn } from '../../core/layers.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart } from '../../core/types.ts';
import { ZWPX } from '../../flights/palhua/index.ts';
import { type Category, type FormulaResult, ZWFORM } from '../../formula/index.ts';
import { type DigestItem, type DigestMonth, ZWPR } from '../private/index.ts';
import { readable } from './gates.ts';
import { mainsAt } from './palaces.ts';
import type { Stage } from './stage.ts';

const MOST_SPANS = 3;

/** Months that follow on each other without a gap read as one span. */
function spansOf(year: number, months: readonly Pick<DigestMonth, 'm'>[]): string {
  const spans: { from: string; to: string }[] = [];
  for (const { m } of months) {
    const { from, to } = ZW.monthSpan(year, m - 1);
    const last = spans.at(-1);
    if (last?.to === from) last.to = to;
    else spans.push({ from, to });
  }
  return spans
    .slice(0, MOST_SPANS)
    .map(({ from, to }) => `${from}–${to}`)
    .join('、');
}

/** The months that lean to a tone while the topic moves. */
const monthsOf = (months: readonly DigestMonth[], topic: string, tone: 'good' | 'bad'): DigestMonth[] =>
  months.filter(({ rows, worst }) => worst === tone && rows.some(({ k }) => k === topic));

/** Good news shows in good months; trouble in bad ones, and where it has none, in those that ease it. */
function tailOf(year: number, { k, tone }: DigestItem, months: readonly DigestMonth[]): string {
  const tell = (wanted: 'good' | 'bad', word: string): string => {
    const spans = spansOf(year, monthsOf(months, k, wanted));
    return spans && `公历 ${spans} ${word}`;
  };
  const told =
    k === '财运'
      ? [tell('bad', '开销大'), tell('good', '进账多')].filter(Boolean).join('；')
      : (tone !== 'good' && tell('bad', '最明显')) || tell('good', '转得顺');
  return told && `　${told}`;
}

/** Before it many have no partner yet. */
const GROWN_UP = 23;

/** The year's own news; what the chart says in every year is told before. */
function gistOf(chart: Chart, { t }: DigestItem, age: number): string {
  const [partner = ''] = mainsAt(chart, '夫妻');
  const [news = ''] = t.split(/｜教材|；底色：|（本命|（生年/);
  const said = news
    .replace(`${ZWPX.temperamentOf(partner)}，`, '')
    .replace(/底色：|这一位：/g, '')
    .trim();
  return age < GROWN_UP ? said.replaceAll('另一半', '喜欢的人') : said;
}

/** What would frighten, or not everybody has. */
const KINDER: readonly (readonly [said: string, instead: string])[] = [
  ['另一半', '对方'],
  ['钱留不住，计划外的开销接着来', '计划外的开销一笔接着一笔'],
  ['被挑毛病，位置坐不稳', '容易被挑毛病，做好的事要改几遍'],
];

/** Trouble doesn't stand alone. */
const HELP: Readonly<Record<string, string>> = {
  感情: '说好什么时候再谈，两边都松口气。',
  财运: '大件先列个单子，隔几天再买。',
  事业: '先挑最要紧的一件做完。',
  学业: '不懂的当天就问。',
};

/** The topics that people ask about first; studies as long as somebody may be studying. */
const isKept = (topic: string, age: number): boolean =>
  topic === '感情' ||
  (topic === '财运' && age >= 18) ||
  (topic === '事业' && age < 61) ||
  (topic === '学业' && age < 35);

interface News {
  said: string;
  help: string;
  /** The days on which it shows. */
  tail: string;
}

function newsOf(chart: Chart | null | undefined, R: FormulaResult | null | undefined, year: number): News[] {
  if (!chart || !R) return [];
  const age = ageIn(chart, year);
  const [row] = ZWPR.yearRows(chart, R, { from: age, to: age });
  const kept = row?.rows.filter(({ k }) => isKept(k, age)) ?? [];
  if (!row || kept.length === 0) return [];
  const months = ZWPR.monthBreak(chart, R, row);
  return kept.map((item) => ({
    said: `${item.k}：${gistOf(chart, item, age)}`,
    help: item.tone === 'bad' ? (entryOf(HELP, item.k) ?? '') : '',
    tail: tailOf(year, item, months),
  }));
}

export const yearLines = (...asked: Parameters<typeof newsOf>): string[] =>
  newsOf(...asked).map(({ said, tail }) => said + tail);

/** The same lines with what helps. */
export const yearNews = (...asked: Parameters<typeof newsOf>): string[] =>
  newsOf(...asked).flatMap(({ said, help, tail }) => {
    const told = KINDER.reduce((kind, [hard, instead]) => kind.replaceAll(hard, instead), readable(said));
    return told ? [`${told}。${help}${tail}`] : [];
  });

function isOver(year: number, month: number): boolean {
  const [last = 0, day = 0] = ZW.monthSpan(year, month - 1)
    .to.split('/')
    .map(Number);
  // The last months end after New Year.
  const endsIn = month > 10 && last < 3 ? year + 1 : year;
  return new Date(endsIn, last - 1, day + 1) <= new Date();
}

/** Where the year's trouble gathers, for a year in which nothing else stands out. */
export function cruxLine(chart: Chart, year: number): string {
  const crux = ZWCRUX.of(chart, year);
  if (!crux) return '';
  const days = `公历 ${spansOf(year, [{ m: crux.month }])}`;
  // Whoever checks the chart against a month gone by has no use for advice on it.
  if (isOver(year, crux.month)) return `今年最费心的是${crux.say}。　${days} 最明显`;
  const advice = crux.act.replace(/^这段时间/, '').replace(/。$/, '');
  return `${advice}。　${days} 最要留意`;
}

/** Remarks on the formula's strength, not on the year. */
const METHOD = /力道次之|仍主|教材说|公式|挺薄弱|可参考|不能绝对/;
const CRAFT = /四化|宫干|飞进|冲流|入流|本命|大限|流年/;

const PREFIX: Readonly<Record<string, string>> = {
  事业: '工作上，',
  感情: '感情上，',
  动产: '钱上，',
  健康: '身体上，',
};

const firstSentence = (text: string): string => text.split('。')[0] ?? '';

function coreOf(text: string): string {
  if (text.includes('原句：')) return firstSentence(text);
  const sentence = firstSentence(text);
  const [label = '', ...rest] = sentence.split('：');
  const told = rest.join('：');
  return told === '' ? sentence : CRAFT.test(told) ? label : told;
}

/** They tell of posts, weddings and savings: the young hear of studies alone, and after work the money stays. */
const ELSEWHERE: Readonly<Record<Exclude<Stage, 'working'>, readonly Category[]>> = {
  child: [],
  young: ['学业'],
  retired: ['动产'],
  old: ['动产'],
};
const isToldAt = (stage: Stage, category: Category): boolean =>
  stage === 'working' || ELSEWHERE[stage].includes(category);

const SHORTEST = 5;

/** What the decade brings into the year. */
export function decadeLines(R: FormulaResult | null | undefined, stage: Stage): string[] {
  return ZWFORM.daFlow(R)
    .slice(0, 3)
    .filter(({ cat }) => isToldAt(stage, cat))
    .flatMap(({ rawX: x, cat }) => {
      const core = METHOD.test(x)
        ? ''
        : readable(coreOf(x))
            .replace(/^这十年的?/, '')
            .replace(/^当年度?/, '')
            .replace(/在当年/g, '');
      return core.length < SHORTEST ? [] : [`今年${entryOf(PREFIX, cat) ?? ''}${core}。`];
    })
    .slice(0, 2);
}
