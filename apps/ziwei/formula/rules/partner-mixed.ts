/*
 * Lists mixed outcomes of partnership; a row with two clauses, such as 奴禄入命 with 奴忌冲官, needs both
 * to hold.
 */
import type { RuleTable } from '../types.ts';

export const partnerMixed: RuleTable = {
  cat: '合伙',
  sub: '合伙赛局',
  src: '公式四',
  rows: [
    { n: '赚钱但不合', r: ['奴禄入命', '奴忌冲官'], w: '象', x: '' },
    { n: '赚钱但分钱谈不拢', r: ['子禄入命', '子权冲财'], w: '象', x: '' },
    { n: '合伙无利又无不合', r: ['子自化忌', '奴自化忌'], w: '凶', x: '' },
    { n: '生年四化在子', r: ['生忌在子'], w: '象', x: '' },
  ],
};
