import type { Branch, Element, Stem } from '../../core/types.ts';
import type { ElementIndex, TenGod } from '../../core/wuxing.ts';
import type { BirthMoment } from '../bazi/index.ts';

/** One value for each pillar; that of the hour is absent when the birth hour is unknown. */
export type ByPillar<T> = Record<'year' | 'month' | 'day', T> & { hour?: T };

export interface BaziBirth extends Omit<BirthMoment, 'tz'> {
  /** False casts three pillars, at noon; the clock time is not read. */
  hourKnown?: boolean;
}

export interface FusionPillar {
  name: '年柱' | '月柱' | '日柱' | '时柱';
  gan: Stem;
  zhi: Branch;
  ganName: string;
  zhiName: string;
  ganzhi: string;
}

export interface HiddenGod {
  gan: string;
  god: TenGod;
}

export interface TenGods {
  gan: ByPillar<TenGod | '日主'>;
  zhi: ByPillar<HiddenGod[]>;
  /** In the order of first occurrence. */
  count: Partial<Record<TenGod, number>>;
}

export type StrengthLevel = '身强' | '偏强' | '中和' | '偏弱' | '身弱';

export interface Strength {
  /** From the month, from the hidden stems, and from the other pillars' stems. */
  ling: number;
  di: number;
  shi: number;
  score: number;
  level: StrengthLevel;
}

export interface UsefulElement {
  wx: ElementIndex;
  name: Element;
  gods: [TenGod, TenGod];
  role: '耗' | '克' | '泄' | '生' | '扶';
}

export interface UsefulElements {
  level: StrengthLevel;
  xiyong: UsefulElement[];
  note: string;
}

export interface DayunStep {
  index: number;
  ganzhi: string;
  gan: Stem;
  zhi: Branch;
  /** Whole years after birth, both inclusive. */
  age: number;
  ageTo: number;
  gods: { gan: TenGod; zhi: TenGod[] };
}

export interface Dayun {
  forward: boolean;
  startAge: number;
  startMonth: number;
  list: DayunStep[];
  daysToJie: number;
}

/** What is known once the pillars stand; the analysis reads it. */
export interface CastPillars {
  input: { y: number; m: number; d: number; hh: number; mm: number; gender: string };
  pillars: [year: FusionPillar, month: FusionPillar, day: FusionPillar, hour?: FusionPillar];
  dayMaster: { gan: Stem; name: string; wx: ElementIndex; wxName: Element };
  /** The term that opened the birth month, and the calendar year that it fell in. */
  monthNode: { name: string; branch: Branch; year: number };
  lichunYear: number;
  male: boolean;
  _jd: { birth: number; lichun: number; node: number };
}

export interface BaziChart extends CastPillars {
  tenGods: TenGods;
  wang: Strength;
  xiyong: UsefulElements;
  dayun: Dayun;
}
