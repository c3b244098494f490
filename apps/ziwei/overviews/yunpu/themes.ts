/*
 * Decides which life theme a formula belongs to. THEME_DEF gives each theme its note and its test
 * and sets the order of display, while MATCH_ORDER sets the order in which themeOf tries the
 * tests. The tests overlap and the first match wins, so each formula has exactly one theme.
 * Reordering THEME_DEF moves sections; reordering MATCH_ORDER moves formulas between them.
 */
import type { PalaceName } from '../../core/types.ts';
import type { FormulaItem } from '../../formula/index.ts';

/** Eleven life themes as buckets for the formulas, and the five palaces of kin. */

export type ThemeKey =
  '财运' | '感情' | '桃花' | '健康' | '事业' | '六亲' | '房产' | '学业' | '出外' | '心情性格' | '其他';

type Filed = Pick<FormulaItem, 'n' | 'cat' | 'sub'>;

export interface LifeTheme {
  k: ThemeKey;
  tip: string;
  f(item: Filed): boolean;
}

export const THEME_DEF: readonly LifeTheme[] = [
  {
    k: '财运',
    tip: '钱从哪里来、往哪里去，进账和花销要连着看。',
    // 开店亏钱·心烦 lands here by its sub-category; 开店时机 does not and falls to 事业.
    f: ({ cat, sub }) =>
      cat === '动产' ||
      (cat === '事业' && sub === '行运赚钱') ||
      (cat === '不动产' && sub === '投资·买卖房产') ||
      (cat === '合伙' && sub === '合伙盈亏') ||
      (cat === '开店' && /赚钱|亏钱/.test(sub)),
  },
  {
    k: '感情',
    tip: '说的是怎么相处，往后怎么走仍由两个人商量。',
    f: ({ cat, sub }) => cat === '感情' && !/桃花|外缘/.test(sub),
  },
  {
    k: '桃花',
    tip: '桃花是姻缘与外缘，不等于婚姻，更不等于好坏。',
    // The name counts in every category: a 健康 formula called 命宫见红鸾 is filed here.
    f: ({ n, cat, sub }) => (cat === '感情' && /桃花|外缘/.test(sub)) || /桃花|姻缘|外遇|红鸾/.test(n),
  },
  {
    k: '健康',
    tip: '提醒你哪里多照顾一些，身体的事以医生的检查为准。',
    f: ({ cat }) => cat === '健康' || cat === '灾厄',
  },
  {
    k: '事业',
    tip: '工作会怎样变、谁帮得上忙，变动不等于升降。',
    f: ({ cat }) => cat === '事业' || cat === '开店' || cat === '合伙',
  },
  { k: '六亲', tip: '家人有亲有疏，远一点近一点都有相处的办法。', f: ({ cat }) => cat === '六亲' },
  { k: '房产', tip: '置产、搬家与屋里的安稳都在这里，买不买先量力。', f: ({ cat }) => cat === '不动产' },
  { k: '学业', tip: '劲头和机会各有早晚，考试的功夫仍在平日。', f: ({ cat }) => cat === '学业' },
  {
    k: '出外',
    tip: '出门有顺当也有奔波，行程留些余地更安心。',
    f: ({ cat, sub }) => cat === '出外' || (cat === '事业' && sub === '出外·奔波'),
  },
  { k: '心情性格', tip: '脾气与心事各有来由，性格没有高下之分。', f: ({ cat }) => cat === '性格' },
  { k: '其他', tip: '特殊格局与反弓忌一类，单列不混进日常主题。', f: () => true },
];

/** Romance takes its formulas out of every category; work gets what no narrower theme has taken. */
const MATCH_ORDER: readonly ThemeKey[] = [
  '桃花',
  '财运',
  '感情',
  '健康',
  '六亲',
  '房产',
  '学业',
  '出外',
  '心情性格',
  '事业',
];

/**
 * 事业 with 出外·奔波 passes the tests of both 出外 and 事业; 出外 comes first in MATCH_ORDER and takes it. 其他
 * is not in that list and is the answer when nothing there matches.
 */
export const themeOf = (item: Filed): ThemeKey =>
  MATCH_ORDER.find((key) => THEME_DEF.some(({ k, f }) => k === key && f(item))) ?? '其他';

export interface FamilyRow {
  r: string;
  name: PalaceName;
  who: string;
}

/**
 * produce looks for name inside written-out clauses and among the chart's palace names, so it has
 * to be the full name used in both.
 */
export const FAMILY: readonly FamilyRow[] = [
  { r: '父', name: '父母', who: '长辈、上级、文书' },
  { r: '兄', name: '兄弟', who: '手足、合作搭档' },
  { r: '夫', name: '夫妻', who: '伴侣、亲密关系' },
  { r: '子', name: '子女', who: '孩子、晚辈、作品' },
  { r: '奴', name: '交友', who: '朋友、同事、合伙人' },
];
