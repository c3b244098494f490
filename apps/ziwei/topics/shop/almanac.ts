/** 黄历: the marks of a day that follow from stems and branches, and how the day suits its owner. */

import { branchOf, GAN, ZHI } from '../../core/ganzhi.ts';
import type { Branch, Gan, Stem, Twelve, Zhi } from '../../core/types.ts';
import { type InsightLine, lineOf } from '../shared/insight.ts';
import { allies, clashes, harms, pairsWith, punishes } from './branches.ts';
import { controlsOwner, elementOf, type OwnerPillars, wxScore } from './owner.ts';

export interface AlmanacMarks {
  good: string[];
  bad: string[];
  items: InsightLine[];
}

/** 天德 by the month's branch, from 子. */
const TIANDE: Twelve<Gan | Zhi> = ['巳', '庚', '丁', '申', '壬', '辛', '亥', '甲', '癸', '寅', '丙', '乙'];
/** 月德 by the month's triad: 申子辰, 巳酉丑, 寅午戌, 亥卯未. */
const YUEDE = ['壬', '庚', '丙', '甲'] as const;
/** 天赦 by season: months of 寅卯辰, 巳午未, 申酉戌, 亥子丑. */
const TIAN_SHE = ['戊寅', '甲午', '戊申', '甲子'] as const;
/** 杨公忌 by lunar month. */
const YANGGONG: Twelve<readonly number[]> = [
  [13],
  [11],
  [9],
  [7],
  [5],
  [3],
  [1, 29],
  [27],
  [25],
  [23],
  [21],
  [19],
];

interface Mark {
  points: number;
  /** The short name, and the fuller text where there is one. */
  text: string;
  full?: string;
  isBad?: boolean;
}

const marks = (rows: readonly [isSo: boolean, mark: Mark][]): Mark[] =>
  rows.flatMap(([isSo, mark]) => (isSo ? [mark] : []));

/** Of several marks of one kind only the first that holds counts. */
const firstOf = (rows: readonly [isSo: boolean, mark: Mark][]): Mark[] => marks(rows).slice(0, 1);

function dayMarks(month: number, day: number, monthZhi: Branch, dayGan: Stem, dayZhi: Branch): Mark[] {
  const virtue = TIANDE[monthZhi];
  const season = TIAN_SHE[Math.floor(branchOf(monthZhi - 2) / 3)];
  const isYanggong = YANGGONG[branchOf(month - 1)].includes(day);
  return [
    ...marks([
      // The day's officer, 破, already weighs.
      [clashes(dayZhi, monthZhi), { points: 0, text: '月破日', full: '月破日（日支冲月建）', isBad: true }],
      [virtue === GAN[dayGan] || virtue === ZHI[dayZhi], { points: 2, text: '天德日' }],
      [YUEDE[monthZhi % 4] === GAN[dayGan], { points: 2, text: '月德日' }],
      [season === GAN[dayGan] + ZHI[dayZhi], { points: 3, text: '天赦日' }],
    ]),
    ...firstOf([
      [allies(dayZhi, monthZhi), { points: 2, text: '与月建三合' }],
      [pairsWith(dayZhi, monthZhi), { points: 1.5, text: '与月建六合' }],
    ]),
    ...marks([
      [isYanggong, { points: -4, text: '杨公忌日', full: `杨公忌日（农历${month}月${day}）`, isBad: true }],
    ]),
  ];
}

function stemMark(dayGan: Stem, owner: OwnerPillars): Mark[] {
  const points = wxScore(dayGan, owner);
  const stem = `日干${elementOf(dayGan)}`;
  if (points === 0) return [];
  if (points < 0) {
    return [{ points, text: `${stem}克命主${owner.dayWx}`, full: `${stem}克命主日干`, isBad: true }];
  }
  const text = `${stem}${points === 1.5 ? '生' : '助'}命主${owner.dayWx}`;
  return [{ points, text, full: `${stem}生扶命主日干` }];
}

function ownerMarks(dayGan: Stem, dayZhi: Branch, owner: OwnerPillars): Mark[] {
  const { year, month, day } = owner;
  const bad = (points: number, text: string): Mark => ({ points, text, isBad: true });
  const isClash = clashes(dayZhi, day.z);
  return [
    ...firstOf([
      [isClash && controlsOwner(dayGan, owner), bad(-4, '天克地冲命主日柱')],
      [isClash, bad(-3, '日支冲命主日支')],
      [punishes(dayZhi, day.z), bad(-2, '日支刑命主日支')],
      [harms(dayZhi, day.z), bad(-1.5, '日支害命主日支')],
    ]),
    ...marks([
      [clashes(dayZhi, month.z), bad(-1.5, '日支冲命主出生月')],
      [clashes(dayZhi, year.z), bad(-1.5, '日支冲命主生年支')],
    ]),
    ...stemMark(dayGan, owner),
  ];
}

export function almanac(
  lunarMonth: number,
  lunarDay: number,
  monthZhi: Branch,
  dayGan: Stem,
  dayZhi: Branch,
  owner: OwnerPillars | null,
): AlmanacMarks {
  const found = [
    ...dayMarks(lunarMonth, lunarDay, monthZhi, dayGan, dayZhi),
    ...(owner ? ownerMarks(dayGan, dayZhi, owner) : []),
  ];
  const texts = (side: boolean) =>
    found.filter(({ isBad = false }) => isBad === side).map(({ text, full = text }) => full);
  return { good: texts(false), bad: texts(true), items: found.map(lineOf) };
}
