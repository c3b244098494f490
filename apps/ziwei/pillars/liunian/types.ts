import type { TenGod } from '../../core/wuxing.ts';

/** What a year can speak of, in the order of every record. */
export const THEME_KEYS = [
  '财运',
  '事业',
  '感情',
  '健康',
  '考试',
  '生育',
  '合伙',
  '创业',
  '是非',
  '贵人',
  '长辈',
  '居宅',
  '名声',
  '心情',
  '学业',
] as const;

export type ThemeKey = (typeof THEME_KEYS)[number];
export type YearEvents = Partial<Record<ThemeKey, string>>;

/** The conditional ones name an exception in the verdict. */
export type YearTone = 'good' | 'good-conditional' | 'mixed' | 'bad-conditional' | 'bad';

/** What a year touches in a chart that carries certain stems or branches. */
export interface YearFormula {
  name: string;
  /** Read character by character: each stem or branch in it is enough for the formula to hold. */
  cond: string;
  god: TenGod;
  effect: string;
  level?: 'high' | 'mid' | 'low';
  src: string;
}

/** One year for one day master. */
export interface YearRuleRecord {
  id: string;
  year: number;
  ganzhi: string;
  /** The day stem and its element: 庚金. */
  dayMaster: string;
  dayGan: string;
  ganGod: TenGod;
  zhiGod: TenGod;
  verdict: string;
  tone: YearTone;
  formulas: YearFormula[];
  events: YearEvents;
  caveats: string;
  cClass: string[];
  quality: string;
}
