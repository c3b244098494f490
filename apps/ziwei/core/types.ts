/** The vocabulary that every module of the Ziwei tool shares: plain data, no behaviour. */

/** 甲 … 癸 */
export type Stem = 0 | 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9;
/** 子 … 亥 */
export type Branch = Stem | 10 | 11;
/** The place of a palace in the order of `Role`. */
export type RoleIndex = Branch;
/** The twelve palaces in one character each: the matters of a life. */
export type Role =
  | '命' // self
  | '兄' // siblings, and cash at hand
  | '夫' // partner
  | '子' // children
  | '财' // money
  | '疾' // body
  | '迁' // away from home
  | '奴' // friends and colleagues, 交友
  | '官' // work and study
  | '田' // home and property
  | '福' // peace of mind
  | '父'; // parents, elders, papers

/** The characters of the stems and branches, in the order of their numbers. */
export type Gan = '甲' | '乙' | '丙' | '丁' | '戊' | '己' | '庚' | '辛' | '壬' | '癸';
export type Zhi = '子' | '丑' | '寅' | '卯' | '辰' | '巳' | '午' | '未' | '申' | '酉' | '戌' | '亥';

export type Ten<T> = readonly [T, T, T, T, T, T, T, T, T, T];
export type Twelve<T> = readonly [T, T, T, T, T, T, T, T, T, T, T, T];

/** The four transformations: what a stem makes of four stars. */
export type Hua =
  | '禄' // gain, ease, liking
  | '权' // power, pressure
  | '科' // name, help, clarity
  | '忌'; // trouble, owing, not letting go
export type Element = '木' | '火' | '土' | '金' | '水';
export type Gender = 'm' | 'f';
export type PalaceName =
  '命宫' | '兄弟' | '夫妻' | '子女' | '财帛' | '疾厄' | '迁移' | '交友' | '官禄' | '田宅' | '福德' | '父母';
/** The fourteen main stars, helping, harming and minor ones. */
export type StarType = 'main' | 'soft' | 'tough' | 'adj';
/** From radiant (庙) to fallen (陷). */
export type Brightness = '庙' | '旺' | '得' | '利' | '平' | '不' | '陷' | '';
/** The number of a bureau (水二局 … 火六局), which is also the age at which the first decade starts. */
export type Bureau = 2 | 3 | 4 | 5 | 6;

export interface SolarDate {
  y: number;
  m: number;
  d: number;
}

export interface LunarDay {
  year: number;
  month: number;
  day: number;
  leap: boolean;
}

export interface LunarDate extends LunarDay {
  yearGan: Stem;
  yearZhi: Branch;
}

export interface StarEntry {
  name: string;
  type: StarType;
  brightness: Brightness;
  mutagen?: Hua;
}

export interface SihuaEntry {
  star: string;
  type: Hua;
}

/** Always in the order 禄 权 科 忌. */
export type Sihua = [SihuaEntry, SihuaEntry, SihuaEntry, SihuaEntry];

export interface FlyEntry {
  type: Hua;
  star: string;
  to: Branch | null;
  toName: PalaceName | '';
  self: boolean;
}

export interface Palace {
  index: RoleIndex;
  branch: Branch;
  name: PalaceName;
  gan: Stem;
  ganzhi: string;
  isMing: boolean;
  isShen: boolean;
  stars: StarEntry[];
  daxian: [from: number, to: number];
  boshi: string;
  changsheng: string;
  jiangqian: string;
  suiqian: string;
  feixing: [FlyEntry, FlyEntry, FlyEntry, FlyEntry];
}

/** The choices that travel with a chart; the tool's whole settings record fits here. */
export interface ChartSettings {
  /** Where a leap month's births are placed; empty means "split". */
  leapMonth?: 'next' | 'split' | 'same' | '';
  /** The row of transformations that 庚 takes; empty means the standard one. */
  sihuaGeng?: '' | '2' | '3' | '4' | '5';
}

/** What every page's charts keep of the birth. */
export interface BirthInput {
  name: string;
  gender: Gender;
  hourZhi: Branch;
  lunarYear: number;
  /** As entered, before the leap-month rule. */
  lunarMonth: number;
  lunarDay: number;
  leap: boolean;
}

export interface ChartInput extends BirthInput {
  subHour: 0 | 1;
  hh: number | null;
  mm: number | null;
  hourZhiSrc: Branch;
  twin: 'second' | '';
}

/** The pair page's charts keep only a `BirthInput`. */
export interface Chart<Input extends BirthInput = ChartInput> {
  input: Input;
  yearGan: Stem;
  yearZhi: Branch;
  yearGanzhi: string;
  shengxiao: string;
  yinYang: '阳' | '阴';
  ju: Bureau;
  juName: string;
  mingBranch: Branch;
  shenBranch: Branch;
  mingGanzhi: string;
  shenGanzhi: string;
  mingZhu: string;
  shenZhu: string;
  ziweiBranch: Branch;
  tianfuBranch: Branch;
  /** By role index: the life palace comes first. */
  palaces: Twelve<Palace>;
  sihua: Sihua;
  daxianShun: boolean;
  daxianStart: Bureau;
  laiyin: [Branch, ...Branch[]];
  settings: ChartSettings;
  solar: SolarDate;
  /** With the year's stem and branch when the birth was entered as a solar date. */
  lunar: LunarDay | LunarDate;
  /** Set by the tool's own casting step: the solar-time correction and the clock's uncorrected date and hour. */
  tst?: TrueSolarResult | null;
  solarClock?: SolarDate;
  hourZhiClock?: Branch;
}

export interface YearLayer {
  year: number;
  gan: Stem;
  zhi: Branch;
  ganzhi: string;
  branch: Branch;
  sihua: Sihua;
  age: number;
}

export interface DecadeLayer {
  branch: Branch;
  range: [from: number, to: number];
  ganzhi: string;
  gan: Stem;
  name: PalaceName;
  sihua: Sihua;
}

export interface MinorLimit {
  age: number;
  branch: Branch;
}

export interface MonthLayer {
  month: number;
  branch: Branch;
  gan: Stem;
  ganzhi: string;
  sihua: Sihua;
}

export interface DayLayer {
  day: number;
  branch: Branch;
}

export interface HourLayer {
  hourZhi: Branch;
  branch: Branch;
}

/** Natal, decade, year, month, day and hour. */
export type LayerKey = 'ben' | 'dx' | 'ln' | 'ly' | 'lr' | 'ls';

/** The layer being read and where its life palace sits; what is missing falls back to the natal life palace. */
export interface LayerOption {
  layer?: LayerKey;
  dxBranch?: Branch | null;
  year?: number | null;
  monthBranch?: Branch | null;
  dayBranch?: Branch | null;
  hourBranch?: Branch | null;
}

interface MonthSpanTexts {
  /** 0 for the flow year's first month. */
  idx: Branch;
  month: number;
  name: string;
  /** Month and day: "2/17". */
  from: string;
  to: string;
  text: string;
}

/** The days of a lunar month, its leap month included. */
export interface LunarMonth extends MonthSpanTexts {
  mode: 'lunar';
  jie: '';
  fromY: number;
  fromM: number;
  fromD: number;
  toY: number;
  toM: number;
  toD: number;
}

/** The days from one solar term to the next. */
export interface JieMonth extends MonthSpanTexts {
  mode: 'jieqi';
  jie: string;
  nextJie: string;
}

export type MonthBounds = LunarMonth | JieMonth;

export interface TrueSolarResult {
  tz: number;
  lng: number;
  lat: number;
  zone: string;
  dstAdd: number;
  clock: SolarDate & { hh: number; mm: number };
  lngMin: number;
  eotMin: number;
  totalMin: number;
  y: number;
  m: number;
  d: number;
  hh: number;
  mm: number;
  dayShift: number;
  hourZhi: Branch;
  timeText: string;
  sunrise: string | null;
  sunset: string | null;
  polar: '' | 'day' | 'night';
}

export interface CityRecord {
  n: string;
  e: string;
  lng: number;
  lat: number;
  p: string;
  z: string;
  a: string[];
}
