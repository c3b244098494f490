/*
 * Lists partnership formulas graded 象, which count as hits but not towards the score; among the
 * themes only 全部 takes them.
 */
import type { RuleTable } from '../types.ts';

export const partnerChance: RuleTable = {
  cat: '合伙',
  sub: '合伙机会',
  src: '公式四',
  rows: [
    { n: '子权入官·合伙', r: ['子权入官'], w: '象', x: '' },
    { n: '子权入命·合伙', r: ['子权入命'], w: '象', x: '' },
    { n: '奴权入官·合伙', r: ['奴权入官'], w: '象', x: '' },
    { n: '命权入子', r: ['命权入子'], w: '象', x: '' },
    { n: '官权入子', r: ['官权入子'], w: '象', x: '' },
    { n: '子权入子', r: ['子权入子'], w: '象', x: '' },
  ],
};
