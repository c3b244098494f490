import type { VoiceFrame } from '../fxvoice/index.ts';
import type { Hua } from '../types.ts';

export type Category =
  | '事业'
  | '学业'
  | '开店'
  | '合伙'
  | '感情'
  | '不动产'
  | '动产'
  | '健康'
  | '六亲'
  | '灾厄'
  | '出外'
  | '性格'
  | '特殊';

/** 吉 favourable, 凶 unfavourable, 象 a phenomenon without a verdict. */
export type Grade = '吉' | '凶' | '象';

/** One formula as its table states it: all its clauses must hold. */
export interface RuleRow {
  n: string;
  r: string[];
  w: Grade;
  /** The reading, in plain words. */
  x: string;
}

export interface RuleTable {
  cat: Category;
  sub: string;
  /** The lecture that the table follows. */
  src: string;
  rows: RuleRow[];
}

/** The clause read once more with 权 for 忌, or 忌 for 权. */
export interface SecondReading {
  from: Hua;
  to: Hua;
  alt: string;
}

export interface FormulaRule extends RuleRow {
  /** Position in the rule base. */
  id: number;
  cat: Category;
  sub: string;
  src: string;
  /** The reading as written; `x` holds it behind the common wording. */
  rawX: string;
  framed: VoiceFrame;
  say: string;
  sw?: SecondReading;
  /** The rule of the same category that already states the second reading. */
  twin?: string;
}
