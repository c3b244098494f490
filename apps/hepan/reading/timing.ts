/** 哪年结婚: the years in which the relationship is set moving, for both or for one. */
import { bothViews } from './lines.ts';
import { relSigs } from './spouse-line.ts';
import { BAZI_YEARS, natalCounts, ZIWEI_YEARS } from './timing-texts.ts';
import type { Pair, PairLine, PairPerson, PairYear, TimingSection } from './types.ts';
import { type BaziYear, baziYear, type ZiweiYear, ziweiYear } from './year-signals.ts';

/**
 * Zero counts as missing in both fields, because the defaults are taken with ||: a span of 0 reads
 * 17 years, the first and 16 after it.
 */
export interface TimingOptions {
  /** The current year when missing. */
  baseYear?: number;
  /** How many years after the first are read. */
  span?: number;
}

/**
 * Index 0 is the first person of the pair and index 1 the second. Null means that the year gives
 * that person no sign or lies outside the ages that are read.
 */
type Two<T> = readonly [T | null, T | null];

/**
 * A row keeps the raw signals beside the public fields, because the two view lines filter on them;
 * timingLayer leaves them out of what it returns.
 */
interface Row extends PairYear {
  ziwei: Two<ZiweiYear>;
  bazi: Two<BaziYear>;
}

/**
 * A signal can be present with side evidence alone. Its sig is then empty and the year does not
 * count as touched.
 */
const touched = (signal: ZiweiYear | null): boolean => signal !== null && signal.sig.length > 0;

const both = <T>(signals: Two<T>): boolean => signals.every((signal) => signal !== null);

/**
 * The level goes by who is touched, not by the score. Two touches on one person and one touch on
 * each both add up to 4, yet the first is mid and the second high. Four-pillar signs alone reach
 * mid at best, and only when both people have them; side evidence alone stays at watch.
 */
function levelOf(ziwei: Two<ZiweiYear>, bazi: Two<BaziYear>): PairYear['level'] {
  if (ziwei.every(touched)) return 'high';
  return ziwei.some(touched) || both(bazi) ? 'mid' : 'watch';
}

/**
 * Only the first two touches are quoted, while the score has counted them all.
 */
const ziweiWhy = (name: string, { sig, side }: ZiweiYear): string[] => [
  ...(sig.length > 0 ? [`${name}紫微：${sig.slice(0, 2).join('；')}`] : []),
  ...(side.length > 0 ? [`${name}旁证：${side.join('、')}`] : []),
];

/**
 * Gives a list of one row or none, so that flatMap in rowsOf drops the years in which neither
 * person has a signal.
 */
function rowOf([a, b]: Pair, year: number): Row[] {
  const ziwei = [ziweiYear(a, year), ziweiYear(b, year)] as const;
  const bazi = [baziYear(a, year), baziYear(b, year)] as const;
  const signals = [...ziwei, ...bazi].filter((signal) => signal !== null);
  if (signals.length === 0) return [];
  const names = [a.name, b.name];
  const why = [
    ...ziwei.flatMap((signal, i) => (signal ? ziweiWhy(names[i] ?? '', signal) : [])),
    ...bazi.flatMap((signal, i) => (signal ? [`${names[i]}八字：${signal.sig.join('、')}`] : [])),
  ];
  const score = signals.reduce((sum, signal) => sum + signal.score, 0);
  return [{ year, level: levelOf(ziwei, bazi), score, why, ziwei, bazi }];
}

function rowsOf(pair: Pair, { baseYear, span }: TimingOptions): Row[] {
  const first = baseYear || new Date().getFullYear();
  const years = Array.from({ length: (span || 16) + 1 }, (_, i) => first + i);
  // The order matters further on: strongest and the three lists by level just cut from the front.
  // Equal scores put the earlier year first.
  return years.flatMap((year) => rowOf(pair, year)).sort((a, b) => b.score - a.score || a.year - b.year);
}

/** The strongest, as they follow each other in time. */
const strongest = (rows: readonly Row[], n: number): number[] =>
  rows
    .slice(0, n)
    .map(({ year }) => year)
    .sort((a, b) => a - b);

/**
 * Counts only years in which both people have a four-pillar sign, and names at most four of them.
 */
function baziLine(rows: readonly Row[]): PairLine {
  const moving = rows.filter(({ bazi }) => both(bazi));
  return moving.length > 0 ? BAZI_YEARS.some(strongest(moving, 4)) : BAZI_YEARS.none;
}

/**
 * One touched person is enough here, unlike in the four-pillar line, and up to five years are
 * named.
 */
function ziweiLine(rows: readonly Row[]): PairLine {
  const moving = rows.filter(({ ziwei }) => ziwei.some(touched));
  return moving.length > 0 ? ZIWEI_YEARS.some(strongest(moving, 5)) : ZIWEI_YEARS.none;
}

function natalLine({ name, zw }: PairPerson): PairLine {
  const { inN, chongN, selfN } = relSigs(zw);
  return natalCounts(name, inN, chongN, selfN);
}

export function timingLayer(a: PairPerson, b: PairPerson, opt: TimingOptions = {}): TimingSection {
  const rows = rowsOf([a, b], opt);
  const years = rows.map(({ year, level, score, why }): PairYear => ({ year, level, score, why }));
  // The filter keeps the order of rowsOf, so these are the three highest scores of the level, not
  // the three earliest years.
  const best = (level: PairYear['level']) => years.filter((one) => one.level === level).slice(0, 3);
  return {
    key: 'timing',
    title: '哪年结婚',
    views: bothViews([baziLine(rows)], [ziweiLine(rows), natalLine(a), natalLine(b)]),
    years,
    high: best('high'),
    mid: best('mid'),
    watch: best('watch'),
  };
}
