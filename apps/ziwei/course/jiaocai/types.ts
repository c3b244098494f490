import type { MainStar } from '../../core/main-stars.ts';
import type { Hua } from '../../core/types.ts';

/** The shapes of the course's reference texts. All of them are written for this tool; nobody's lecture is quoted. */

export interface CourseConcept {
  title: string;
  text: string;
}

/** An illustrative sentence and the place it would have in the course: 第11集 00:04:20. */
export interface CourseQuote {
  t: string;
  text: string;
}

/** A star in company. Entries for two stars in one palace hold neither 独坐 nor 对宫 in their name. */
export interface CourseCombo {
  name: string;
  stars: readonly (MainStar | '擎羊' | '火星' | '铃星')[];
  points: readonly [string, string, string];
  quote: string;
}

/** Temperament, strengths, doubts, images. Pages show the first sentence of each. */
export type NatureKey = 'q' | 'o' | 'k' | 'y';

export interface CourseStar {
  name: MainStar;
  oneWord: string;
  nature: Readonly<Record<NatureKey, string>>;
  quotes: readonly CourseQuote[];
  /** What people commonly get wrong about the star; the first clause is the gist. */
  corrections: string;
  combos: readonly CourseCombo[];
}

export interface CourseStarTable {
  source: string;
  coreConcepts: readonly CourseConcept[];
  stars: readonly CourseStar[];
}

export interface CourseFormula {
  n: string;
  cond: string;
  result: string;
  w: '吉' | '凶' | '象';
  quote: string;
}

export interface CourseLecture {
  /** 第26集·… */
  sub: string;
  formulas: readonly CourseFormula[];
}

export interface CourseCategory {
  cat: string;
  subs: readonly CourseLecture[];
}

export interface CourseFormulaMatch {
  cat: string;
  sub: string;
  f: CourseFormula;
}

export interface CourseFormulaTable {
  source: string;
  coreConcepts: readonly CourseConcept[];
  mutagenMeaning: Readonly<Record<Hua, string>>;
  mechanics: readonly string[];
  categories: readonly CourseCategory[];
}
