/*
 * Lists shop formulas graded 象: one that holds adds to the hits, not the score.
 */
import type { RuleTable } from '../types.ts';

export const shopOther: RuleTable = {
  cat: '开店',
  sub: '开店干预·其他',
  src: '公式三',
  rows: [
    { n: '六亲权忌入疾', r: ['父权入疾'], w: '象', x: '' },
    { n: '六亲权忌入官', r: ['父权入官'], w: '象', x: '' },
    { n: '开店类别·专业店', r: ['星@疾:天机|太阴'], w: '象', x: '' },
  ],
};
