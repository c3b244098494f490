/** The vocabulary of the Xiao Liuren tool: plain data, no behaviour. */
import type { Branch, Element, Zhi } from '../ziwei/core/types.ts';

export type { Branch, Element, Twelve, Zhi } from '../ziwei/core/types.ts';

/** 大安 留连 速喜 赤口 小吉 空亡 */
export type Palace = 0 | 1 | 2 | 3 | 4 | 5;
/** One entry a palace, in that order. */
export type Six<T> = readonly [T, T, T, T, T, T];

export type Luck = '吉' | '平' | '凶';
export type GodName = '青龙' | '朱雀' | '勾陈' | '白虎' | '玄武' | '腾蛇';
export type Relative = '兄弟' | '父母' | '子孙' | '妻财' | '官鬼';
export type Kin = Relative | '自身';
export type Season = '春' | '夏' | '秋' | '冬' | '四季';
/** Strength in the season, strongest first. */
export type Grade = '旺' | '相' | '休' | '囚' | '死';

export interface Gong {
  n: string;
  wx: Element;
  dir: string;
  gua: string;
  role: string;
  /** Chinese numerals joined by 、 */
  nums: string;
  luck: Luck;
  body: string;
  brief: string;
  jue: string;
  yi: string;
  xing: string;
  bing: string;
  fang: string;
  ze: string;
}

export interface God {
  n: GodName;
  wx: Element;
  xiang: string;
}

export interface Star {
  n: string;
  ji: Luck;
  t: string;
}

export interface LrDayPillar {
  /** 0 甲子 … 59 癸亥 */
  idx: number;
  gan: string;
  zhi: Zhi;
  zi: Branch;
  gz: string;
}

export interface LrLunarDay {
  m: number;
  d: number;
  raw: string;
}

export interface LrVoid {
  /** The pillar that opens the decade. */
  xun: string;
  kong: readonly [Zhi, Zhi];
}

export type Mode = 'ritime' | 'shike' | 'number' | 'zeji';

/** Text for a reported number with more digits than a number holds exactly. */
export type Reported = number | string;

/** The inputs of one cast, stored whole in the history. */
export interface LrCfg {
  mode: Mode;
  zhi: Branch;
  ke: Branch;
  cat: string;
  fmt: string;
  ask: string;
  question: string;
  timeLabel: string;
  /** Modes "ritime" and "zeji". */
  day?: number;
  /** Mode "zeji". */
  month?: number;
  /** Mode "number". */
  num?: Reported;
  lunarText: string;
  lunarMonth: number;
  /** Absent in some early history entries. */
  dayGZ?: LrDayPillar;
}

export type YongSpec = Exclude<Relative, '兄弟'> | '青龙' | '勾陈' | '日宫' | '自身';

export interface Category {
  y: readonly YongSpec[];
  rule: string;
  duan: Six<string>;
}

export interface LrChart {
  ri: Palace;
  shen: Palace;
  zhiIdx: Branch;
  stars: Six<Star>;
  gods: Six<God>;
  gods2: Six<God>;
  zhis: Six<Branch>;
  qins: Six<Kin>;
  selfQin: Relative;
  wang: Six<Grade>;
  zhiWang: Six<Grade>;
  yueM: number;
  yueZhi: Zhi;
  season: Season;
  dayGZ: LrDayPillar;
  xk: LrVoid;
  cat: Category;
  yongIdx: Palace[];
  startNote: string;
  cfg: LrCfg;
  catLabel: string;
  catPicked: boolean;
}
