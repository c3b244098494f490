/*
 * Lists unfavourable 田 clashes; the last row is tested as 田射出忌 and graded 象, which leaves a year's
 * score alone.
 */
import type { RuleTable } from '../types.ts';

export const homeInfluence: RuleTable = {
  cat: '不动产',
  sub: '风水福祸',
  src: '公式六',
  rows: [
    { n: '田冲财', r: ['田冲财'], w: '凶', x: '' },
    { n: '田冲官', r: ['田冲官'], w: '凶', x: '' },
    { n: '田冲夫', r: ['田冲夫'], w: '凶', x: '' },
    { n: '田冲疾', r: ['田冲疾'], w: '凶', x: '' },
    { n: '田冲子', r: ['田冲子'], w: '凶', x: '' },
    { n: '田冲田', r: ['田射出忌'], w: '象', x: '' },
  ],
};
