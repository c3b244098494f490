import type {
  Branch,
  Chart,
  ChartSettings,
  DayLayer,
  DecadeLayer,
  Gender,
  HourLayer,
  LayerKey,
  LunarDay,
  MinorLimit,
  MonthLayer,
  SihuaEntry,
  SolarDate,
  YearLayer,
} from '../../core/types.ts';
import type { Category, FocusBranches, Layer } from '../../formula/index.ts';
import type { Answer, Unanswered } from '../cards/ask/answer.ts';

/** The tool's one state record: events write it, the render reads it. */

export interface TrueSolarInput {
  on: boolean;
  lng: number;
  lat: number;
  tz: number;
  hh: number;
  mm: number;
  /** Empty after coordinates were typed or a zone was picked by hand. */
  city: string;
  /** False while the clock time is only the middle of the chosen double-hour. */
  manual: boolean;
  /** One hour of daylight saving, set by hand; counts only while `zone` is empty. */
  dst: boolean;
  zone: string;
}

export interface Settings extends Required<ChartSettings> {
  douMode: 'a' | 'b';
  monthMode: 'lunar' | 'jieqi';
  showAdj: boolean;
  showGods: boolean;
  twinSecond: boolean;
  showBright: boolean;
  showXiaoxian: boolean;
  starMode: 'full' | 'brief';
  showFly: boolean;
  showShoot: boolean;
  showLnLine: boolean;
  /** While it is off, panels leave out their reasoning, sources and small notes. */
  teach: boolean;
  uiScale: 1 | 1.1 | 1.2 | 1.3;
}

export const DEFAULT_SETTINGS: Readonly<Settings> = {
  leapMonth: 'split',
  douMode: 'a',
  monthMode: 'lunar',
  sihuaGeng: '',
  showAdj: true,
  showGods: true,
  twinSecond: false,
  showBright: true,
  showXiaoxian: true,
  starMode: 'full',
  showFly: true,
  showShoot: true,
  showLnLine: true,
  teach: false,
  uiScale: 1.1,
};

/** A cell of the flight table that the pointer rests on. */
export interface FlyHover extends SihuaEntry {
  branch: Branch;
  to: Branch | null;
}

/** The palaces of a formula's hit, marked on the chart. */
export interface LocateMark extends FocusBranches {
  text: string;
  /** Another decade or year takes the mark away. */
  dx: Branch | null;
  year: number | null;
}

/** What the formula card lists; kept while the page stays open. */
export interface FormulaChoice {
  fxQ: string;
  fxLv: '全部' | Layer;
  fxCat: '全部' | Category;
  fxView: 'hit' | 'all';
  fxRank: { open: boolean; theme: string; span: 'dx' | '12' };
}

/** The chosen layers of one render, worked out on the chart. */
export interface XianContext {
  year: number;
  ln: YearLayer;
  dx: DecadeLayer | null;
  xx: MinorLimit | null;
  ly: MonthLayer | null;
  lr: DayLayer | null;
  ls: HourLayer | null;
}

export interface UiState extends FormulaChoice {
  gender: Gender;
  calendar: 'solar' | 'lunar' | 'bazi';
  /** The date that the clock showed, before any solar-time correction. */
  solar: SolarDate;
  lunar: LunarDay;
  hourZhi: Branch;
  subHour: 0 | 1;
  birthHH: number | null;
  birthMM: number | null;
  name: string;
  tst: TrueSolarInput;
  selectedBranch: Branch | null;
  chart: Chart | null;
  settings: Settings;
  dxBranch: Branch | null;
  /** Null shows the current year. */
  lnYear: number | null;
  lnExplicit: boolean;
  lyMonth: number | null;
  lrDay: number | null;
  lsHour: Branch | null;
  /** The layer whose life palace the lines and palace names start from. */
  lnSrc: LayerKey;
  /** One of those lines, picked in their legend: 禄|天同. */
  lnHi: string | null;
  /** Whether the lines show the transformations of the layer, or the flights of its life palace. */
  lnMode: 'year' | 'gong';
  flyPinned: boolean;
  flyPicked: boolean;
  hl: FlyHover | null;
  flyView: 'table' | 'matrix';
  fxHi: LocateMark | null;
  /** The question as typed, and its answer with the chart and time that it belongs to. */
  ask: { q: string; ans: { key: string; answer: Answer | Unanswered } | null };
  fold: Record<string, boolean>;
  /** The nominal ages that the year-by-year card tells. */
  lifeAges: { readonly from: number; readonly to: number };
  ctx: XianContext | null;
  histKey: string | null;
}

export const initialState = (): UiState => ({
  gender: 'm',
  calendar: 'solar',
  solar: { y: 1990, m: 5, d: 15 },
  lunar: { year: 1990, month: 4, day: 21, leap: false },
  hourZhi: 5,
  subHour: 0,
  birthHH: null,
  birthMM: null,
  name: '',
  tst: {
    on: false,
    lng: 116.41,
    lat: 39.9,
    tz: 8,
    hh: 12,
    mm: 0,
    city: '北京',
    manual: false,
    dst: false,
    zone: 'Asia/Shanghai',
  },
  selectedBranch: null,
  chart: null,
  settings: { ...DEFAULT_SETTINGS },
  dxBranch: null,
  lnYear: null,
  lnExplicit: false,
  lyMonth: null,
  lrDay: null,
  lsHour: null,
  lnSrc: 'ben',
  lnHi: null,
  lnMode: 'year',
  flyPinned: true,
  flyPicked: false,
  hl: null,
  flyView: 'table',
  fxHi: null,
  ask: { q: '', ans: null },
  fxQ: '',
  fxLv: '全部',
  fxCat: '全部',
  fxView: 'hit',
  fxRank: { open: false, theme: '事业', span: 'dx' },
  fold: {},
  lifeAges: { from: 6, to: 90 },
  ctx: null,
  histKey: null,
});

export const state: UiState = initialState();
