/** Finds the record of a year and tests which of its formulas a chart answers. */
import { GAN, ZHI } from '../../core/ganzhi.ts';
import type { Gan, Zhi } from '../../core/types.ts';
import { ZWLIUNIAN_DATA } from './data/index.ts';
import type { YearFormula, YearRuleRecord } from './types.ts';

/** The day master with its element or without: 庚金 or 庚. */
export const findRule = (ganzhi: string, dayMaster: string): YearRuleRecord | null =>
  ZWLIUNIAN_DATA.find((rule) => rule.ganzhi === ganzhi && rule.dayMaster[0] === dayMaster[0]) ?? null;

export function parseCond(cond: string): { gans: Gan[]; zhis: Zhi[] } {
  const named = [...new Set(cond)];
  return {
    gans: named.flatMap((char) => GAN.find((gan) => gan === char) ?? []),
    zhis: named.flatMap((char) => ZHI.find((zhi) => zhi === char) ?? []),
  };
}

/** The stems and branches of a chart and of its running decade. */
export interface Present {
  gans: ReadonlySet<string>;
  zhis: ReadonlySet<string>;
}

/** One of the named stems or branches is enough. */
export function evalFormula({ cond, level = 'low' }: Pick<YearFormula, 'cond' | 'level'>, present: Present) {
  const { gans, zhis } = parseCond(cond);
  const matched: string[] = [
    ...gans.filter((gan) => present.gans.has(gan)),
    ...zhis.filter((zhi) => present.zhis.has(zhi)),
  ];
  return { hit: matched.length > 0, matched, level };
}
