/*
 * Lists study formulas of one clause each, all graded 吉, so one that holds raises a year's score.
 */
import type { RuleTable } from '../types.ts';

export const examsGood: RuleTable = {
  cat: '学业',
  sub: '考运有利',
  src: '公式二',
  rows: [
    { n: '大官科入流命', r: ['大官科入流命'], w: '吉', x: '' },
    { n: '大官科入流官', r: ['大官科入流官'], w: '吉', x: '' },
    { n: '流命科入流官', r: ['流命科入流官'], w: '吉', x: '' },
    { n: '流命科入本官', r: ['流命科入本官'], w: '吉', x: '' },
    { n: '大奴科入本官', r: ['大奴科入本官'], w: '吉', x: '' },
  ],
};
