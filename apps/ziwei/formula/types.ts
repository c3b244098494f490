import type { Branch, Chart, Hua, Palace, PalaceName, Role, Stem, Twelve, Zhi } from '../core/types.ts';
import type { VoiceFrame } from '../fxvoice/index.ts';

/** Natal, decade and year. */
export type Layer = '本' | '大' | '流';

/** What a clause's transformation leaves from and lands in, as far as the clause leaves it open. */
export interface LayerPair {
  fl: Layer;
  tl: Layer;
}

interface Written {
  /** The clause text. */
  raw: string;
}

/** The palace a clause starts from; a layer that isn't written is tried in all. */
interface Source {
  fl: Layer;
  fr: string;
  flGiven: boolean;
}

interface Target {
  tl: Layer;
  tr: string;
  tlGiven: boolean;
}

export interface FlyClause extends Written, Source, Target {
  k: 'fly';
  t: Hua;
  a: '入' | '冲' | '压';
}
export interface SelfClause extends Written, Source {
  k: 'self';
  t: Hua;
  a: '自化';
}
export interface ShootClause extends Written, Source {
  k: 'shoot';
  t: Hua;
  a: '射出';
}
export interface BornClause extends Written, Target {
  k: 'born';
  t: Hua;
}
export interface SeatClause extends Written, Source, Target {
  k: 'seat';
  a: '坐';
}
export interface StarClause extends Written {
  k: 'star';
  roles: string[];
  stars: string[];
}
export interface SquareClause extends Written {
  k: 'square';
  role: string;
  stars: string[];
}
export interface BornBranchClause extends Written {
  k: 'bornZhi';
  t: Hua;
  zhi: Zhi;
}
export interface SelfBranchClause extends Written {
  k: 'selfZhi';
  t: Hua;
  a: '自化' | '射出';
  zhi: Zhi;
}
export interface BirthMarkClause extends Written {
  k: 'clean' | 'onlyJi';
  lv: Layer;
  role: string;
  lvGiven: boolean;
}
export interface StarSelfClause extends Written {
  k: 'starSelf';
  star: string;
  t: Hua;
}

export type FormulaClause =
  | FlyClause
  | SelfClause
  | ShootClause
  | BornClause
  | SeatClause
  | StarClause
  | SquareClause
  | BornBranchClause
  | SelfBranchClause
  | BirthMarkClause
  | StarSelfClause;

export interface Landing {
  star: string;
  /** Where the star sits, if anywhere. */
  to: Branch | null;
}

export interface SelfTransformation {
  star: string;
  /** An empty palace borrows the star from the palace opposite. */
  kind: 'self' | 'borrow';
}

/** A chart prepared for testing. Lists of twelve go by branch. */
export interface FormulaBase {
  chart: Chart;
  P: Chart['palaces'];
  byBranch: Twelve<Palace>;
  ganOf: Twelve<Stem>;
  pNameOf: Twelve<PalaceName>;
  /** Palaces without a main star. */
  kong: Twelve<boolean>;
  /** Where the transformations of each palace's stem land. */
  land: Twelve<Record<Hua, Landing>>;
  born: Record<Hua, { star: string; branch: Branch | null }>;
  bornBranch: Partial<Record<Branch, Hua>>;
  /** The branch of each layer's life palace. */
  anchor: Record<Layer, Branch | null>;
  selfOf: Twelve<Partial<Record<Hua, SelfTransformation>>>;
  hasStar(branch: Branch, names: readonly string[]): boolean;
  /** The palace itself, its two companions and the one opposite. */
  squareOf(branch: Branch): [Branch, Branch, Branch, Branch];
  liunianYear?: number;
}

export interface FormulaFlight {
  lv: Layer;
  role: string;
  type: Hua;
  from: Branch;
  fromRole: Role;
  to: Branch;
  toRole: Role;
  star: string;
  self: boolean;
  shoot: boolean;
  chongBranch: Branch;
  chongRole: Role;
  isKong: boolean;
  pressRole: Role;
}

/** A clause that holds, and where. Which fields there are depends on the clause. */
export interface ClauseMatch {
  ok: true;
  text: string;
  lvF?: Layer;
  lvT?: Layer;
  type?: Hua;
  from?: Branch;
  fromRole?: Role;
  to?: Branch;
  tgt?: Branch;
  tgtBranch?: Branch;
  tgtRole?: Role;
  branch?: Branch;
  branches?: Branch[];
  star?: string;
  self?: boolean;
  borrow?: boolean;
  chong?: boolean;
  press?: boolean;
  shoot?: boolean;
  kind?: SelfTransformation['kind'];
}

export interface RuleMatch {
  pair: LayerPair;
  parts: ClauseMatch[];
}

/** The branches that a match lights up: sources and targets. */
export interface FocusBranches {
  readonly s: readonly Branch[];
  readonly d: readonly Branch[];
}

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

export interface FormulaHit {
  readonly pair: LayerPair;
  readonly text: string;
  /** The deepest layer of the match. */
  readonly lv: Layer;
  readonly lvs: readonly Layer[];
  readonly f: FocusBranches;
}

export interface SwapRead extends SecondReading {
  readonly ok: boolean;
  readonly texts: readonly Pick<FormulaHit, 'text' | 'lv' | 'f'>[];
  readonly lvs: readonly Layer[];
}

/** The rules of one category that have the same clauses, told under the first one's name. */
export interface FormulaItem {
  readonly id: number;
  readonly cat: Category;
  readonly sub: string;
  readonly src: string;
  /** The clauses joined by &. */
  readonly key: string;
  readonly n: string;
  /** In the common wording, for callers outside. */
  readonly x: string;
  /** As written, for people to read. */
  readonly rawX: string;
  readonly w: Grade;
  readonly t: string;
  /** Its own clauses hold, not only the second reading. */
  readonly main: boolean;
  readonly sw: SwapRead | null;
  readonly twin: string;
  readonly hit: boolean;
  readonly hits: readonly FormulaHit[];
  readonly lvs: readonly Layer[];
  readonly alts: readonly Pick<FormulaRule, 'n' | 'x' | 'rawX' | 'w'>[];
  /** Holds within the natal layer. */
  readonly innate: boolean;
  /** Holds in a layer of time. */
  readonly luck: boolean;
}

/** What tells whether somebody may read a formula. */
export type FormulaText = Pick<FormulaItem, 'cat' | 'n' | 'rawX'>;

export interface FormulaCategory {
  readonly name: Category;
  readonly subs: readonly string[];
  readonly items: readonly FormulaItem[];
}

export interface FormulaTally {
  readonly total: number;
  readonly hit: number;
  readonly ji: number;
  readonly xiong: number;
  /** Hit through the second reading alone. */
  readonly swOnly: number;
  /** Has a second reading. */
  readonly swap: number;
  readonly lv: Record<Layer, number>;
  readonly cats: { name: Category; hit: number; total: number }[];
}

export interface FormulaResult {
  readonly B: FormulaBase;
  readonly anchor: FormulaBase['anchor'];
  readonly liunianYear?: number;
  readonly items: readonly FormulaItem[];
  readonly cats: readonly FormulaCategory[];
  readonly tally: FormulaTally;
}

export interface DecadeToYearHit {
  readonly n: string;
  readonly x: string;
  readonly rawX: string;
  readonly w: Grade;
  readonly cat: Category;
  readonly sub: string;
  readonly text: string;
  readonly focus: FocusBranches;
}

export interface YearRank {
  year: number;
  ganzhi: string;
  branch: Branch | null;
  dx: Branch | null;
  score: number;
  ji: number;
  xiong: number;
  xiang: number;
  hit: number;
  total: number;
  good: string[];
  bad: string[];
  da: string[];
}

export interface DecadeSpan {
  branch: Branch;
  range: [from: number, to: number];
  name: PalaceName;
  ganzhi: string;
}
