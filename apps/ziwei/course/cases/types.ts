import type { Branch, Chart, Gender } from '../../core/types.ts';
import type { Layer } from '../../formula/index.ts';

export interface CaseBirth {
  y: number;
  m: number;
  d: number;
  /** Both null when the case gives no time. */
  hh: number | null;
  mm: number | null;
  gender: Gender;
}

/** A worked example. Its person, birth and words are invented. */
export interface CourseCase {
  id: string;
  vol: '第三编' | '第二编' | '第一编';
  /** The place it would have in the course: hours, minutes, seconds. */
  t: string;
  title: string;
  birth: CaseBirth;
  /** What the chart shows. */
  plot: string;
  ask: string;
  said: string;
  /** Formula clauses that the answer rests on. */
  rules: readonly string[];
  /** The year that the answer speaks of. */
  year: number | null;
  tags: readonly string[];
  caveat: string;
}

export interface CaseCheckRow {
  cl: string;
  hit: boolean;
  lv: Layer[];
  txt: string;
  /** A miss in a case without a year: the layers of time were those of the current one. */
  pending?: true;
}

export interface CaseCheck {
  chart: Chart | null;
  year: number | null;
  anchors: { 大: Branch | null; 流: Branch } | null;
  rows: CaseCheckRow[];
  hit: number;
  total: number;
  note: string;
}

export interface CaseSummary {
  cases: number;
  charts: number;
  rules: number;
  hit: number;
  /** In whole percent. */
  rate: number;
  detail: (Pick<CourseCase, 'id' | 'title'> & Pick<CaseCheck, 'hit' | 'total' | 'rows'>)[];
}
