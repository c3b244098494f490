/** What is told about two people, and what it is told from. */
import type {
  BirthInput,
  Branch,
  Chart,
  ChartSettings,
  Gender,
  LunarDay,
  SolarDate,
} from '../../ziwei/core/types.ts';
import type { BaziChart } from '../../ziwei/pillars/bazi-fusion/index.ts';

export interface PairPersonInput {
  name: string;
  gender: Gender;
  calendar: 'solar' | 'lunar';
  /** Whether a lunar date lies in the leap month. */
  leap: boolean;
  /** The date as entered, in its own calendar. */
  solar: SolarDate;
  /** Null when the hour is unknown. */
  hourZhi: Branch | null;
  hh?: number;
  mm?: number;
  settings?: ChartSettings;
}

export type PairChart = Chart<BirthInput>;

export interface PairPerson {
  input: PairPersonInput;
  name: string;
  gender: Gender;
  hasHour: boolean;
  /** Cast at noon when the hour is unknown: its palaces are then a guess. */
  zw: PairChart;
  /** Three pillars when the hour is unknown. */
  bz: BaziChart;
  calendar: 'solar' | 'lunar';
  lunar: LunarDay | null;
  solar: SolarDate;
  hourZhi: Branch;
}

export type Pair = readonly [PairPerson, PairPerson];

export interface PairLine {
  t: string;
  /** What the sentence rests on. */
  why: string;
}

export interface PairView {
  src: '八字' | '紫微';
  srcClass: 'src-bazi' | 'src-ziwei';
  lines: PairLine[];
}

interface Section<Key extends string> {
  key: Key;
  title: string;
  views: [bazi: PairView, ziwei: PairView];
}

export interface PairSummary {
  word: '对得上' | '半对半' | '分歧多';
  tone: 'yes' | 'soft' | 'no';
  title: string;
  /** The sum of the four-pillar steps. */
  score: number;
  pct: number;
  bzPct: number;
  zwPct: number;
  /** The weighted landings. */
  zwRaw: number;
  plus: number;
  minus: number;
  text: string;
}

export interface PairYear {
  year: number;
  level: 'high' | 'mid' | 'watch';
  score: number;
  why: string[];
}

export interface MatchSection extends Section<'match'> {
  summary: PairSummary;
}

export interface TimingSection extends Section<'timing'> {
  /** The strongest first. */
  years: PairYear[];
  high: PairYear[];
  mid: PairYear[];
  watch: PairYear[];
}

export type GetalongSection = Section<'getalong'>;
export type CareerSection = Section<'career'>;
export type PairSections = [MatchSection, GetalongSection, TimingSection, CareerSection];

export interface PairBrief {
  key: 'brief';
  title: string;
  text: string;
}

export interface PairResult {
  people: [PairPerson, PairPerson];
  /** One note for each person without an hour. */
  degraded: string[];
  summary: PairSummary;
  inputNote: string;
  sections: PairSections;
  brief: PairBrief;
  disclaimer: string;
}
