/** A reader below 18 is told nothing of romance, marriage, childbirth, sex or the body's private side. */
import type { Chart, SolarDate } from './types.ts';

export const OF_AGE = 18;

/** By the real birthday, not by the nominal age, which runs ahead of it by up to two years. */
export function isBelowAge(birth: SolarDate, today: SolarDate): boolean {
  const years = today.y - birth.y;
  return years < OF_AGE || (years === OF_AGE && (today.m - birth.m || today.d - birth.d) < 0);
}

/** Whoever the chart is of reads it, whichever year of that life is told. The chart of today is nobody's yet. */
export function isMinor({ solar: { y, m, d } }: Pick<Chart, 'solar'>, now = new Date()): boolean {
  const today = { y: now.getFullYear(), m: now.getMonth() + 1, d: now.getDate() };
  const isOfToday = y === today.y && m === today.m && d === today.d;
  return !isOfToday && isBelowAge({ y, m, d }, today);
}

const GROWN_UP = new RegExp(
  [
    '恋爱|恋情|早恋|初恋|失恋|爱情|感情|情缘|情人|情侣|情敌|桃花|姻缘|正缘|外缘|短缘|暧昧|追求者|约会|相亲|求偶',
    '婚|出嫁|嫁给|娶|伴侣|另一半|配偶|夫妻|夫婿|丈夫|妻子|老公|老婆|男友|女友|男朋友|女朋友|异性|谈对象|找对象',
    '媳|女婿|岳[父母]|公婆|成家|三心二意|酒色',
    '小三|第三者|出轨|劈腿|外遇|偷情|性行为|性关系|性生活|性欲|(?<![慢急])性病|性侵|性暴力|性疏离|强暴|情欲|欲求|床事|床上|房事|亲密|肌肤',
    '怀孕|怀上|生育|生小孩|生孩子|要孩子|有个孩子|造人|备孕|避孕|堕胎|流产|小产|(?<![胞轮车爆])胎|添丁|临盆|产厄|产后|坐月子',
    '妇科|妇女病|子宫|月经|月事|经期|经血|乳房|卵巢|输卵管|生殖|下体|私处',
  ].join('|'),
);
/** A minor has none. 孩子气 is anybody's, and 子女宫 is a place on the chart. */
const OWN_CHILDREN = /孩子(?!气)|子女(?!宫)|儿女/;
/** How the parents get on is a child's matter, too. */
const OF_PARENTS = /(?:父母|爸妈)(?:的|之间的?)?感情/g;

/** A child may well ask about other children. */
export const isOfGrownUps = (text: string): boolean => GROWN_UP.test(text.replace(OF_PARENTS, ''));

export const fitsMinors = (text: string): boolean => !isOfGrownUps(text) && !OWN_CHILDREN.test(text);

/** Chooses among short texts for whoever the chart is of; without a chart that may be anybody. */
export const fitsReader = (chart: Pick<Chart, 'solar'> | null): ((text: string) => boolean) =>
  chart && !isMinor(chart) ? () => true : fitsMinors;

/** The sentences that a minor may read; empty when none is left. */
export const forMinors = (text: string): string =>
  text
    .split(/(?<=[。！？；])/)
    .filter(fitsMinors)
    .join('')
    .replace(/；$/, '。');

/** All texts of a record as a minor may read them. A row that loses one leaves its list, and a heading its empty list. */
export function recordForMinors<Told>(record: Told): Told {
  const told = (value: unknown): unknown => {
    if (typeof value === 'string') return forMinors(value);
    if (Array.isArray(value)) return value.map(told).filter((row, i) => !lacks(row, value[i]));
    if (typeof value !== 'object' || value === null) return value;
    return Object.fromEntries(Object.entries(value).map(([key, text]) => [key, told(text)]));
  };
  return told(record) as Told;
}

function lacks(row: unknown, before: unknown): boolean {
  if (typeof before === 'string') return row === '' && before !== '';
  if (Array.isArray(before)) return before.length > 0 && (row as unknown[]).length === 0;
  if (typeof before !== 'object' || before === null) return false;
  return Object.entries(before).some(([key, text]) => lacks((row as Record<string, unknown>)[key], text));
}

/** What of a text somebody may read; empty when that is nothing. */
export type Say = (text: string) => string;

export const sayTo = (chart: Pick<Chart, 'solar'>): Say => (isMinor(chart) ? forMinors : (text) => text);
