/** The school years that matter: the best, the hardest, and those of the great exams. */

import { bestFirst, worst } from '../../core/score.ts';
import type { Chart } from '../../core/types.ts';
import { type YearPick, yearPick } from '../shared/year-picks.ts';
import type { EduBand } from './bands.ts';
import { GAOKAO_AGE, type SchoolYear, type StageKey, schoolYear, schoolYears } from './years.ts';

/**
 * `stage` is a plain string because 专升本 can stand here, which is not among the labels of
 * `SchoolYear`.
 */
export interface SchoolYearPick extends YearPick {
  stage: string;
}

export interface SchoolTiming {
  top: SchoolYearPick[];
  low: SchoolYearPick[];
  /** 中考, 高考 and 考研, as far as the band reaches. */
  keys: SchoolYearPick[];
  /** The year of 高考. */
  gk: SchoolYearPick;
  /**
   * Begins with ；, so it reads as the continuation of another sentence.
   */
  note: string;
  all: (Omit<YearPick, 'why'> & { stage: string })[];
}

/** Years of exams come before others of the same score. */
const BONUS = {
  junior: -2,
  zhongkao: 1.5,
  senior: 0.5,
  gaokao: 2,
  daxue: 0.5,
  kaoyan: 1.5,
  yanjiu: 0.5,
} satisfies Record<StageKey, number>;

const GOOD = 2.5;
const HARD = -2;
const CLEARLY_GOOD = 3;

function noteOf({ year, score }: SchoolYear, band: EduBand | undefined): string {
  const { low, high } = band ?? { low: '区间下沿', high: '区间上沿' };
  if (score >= CLEARLY_GOOD) return `；高考那年（${year}）科名星与文书宫叠得上，落点偏上沿（${high}）`;
  if (score > HARD) return `；高考那年（${year}）信号不偏，落在区间中段`;
  return low === high
    ? `；高考那年（${year}）煞忌压命宫／官禄，读得吃力，但区间就这一档（${low}）`
    : `；高考那年（${year}）煞忌压命宫／官禄，落点偏下沿（${low}）`;
}

export function eduTiming(chart: Chart, band?: EduBand): SchoolTiming {
  const years = schoolYears(chart);
  const isVocational = band?.high === '大专';
  // Without a band both flags are false, so the three exams are listed under their usual names.
  const endsEarly = band !== undefined && ['高中', '中专', '初中'].includes(band.high);
  const pick = (year: SchoolYear): SchoolYearPick => ({
    ...yearPick(year, 4),
    stage: year.stage === 'kaoyan' && isVocational ? '专升本' : year.stageLabel,
  });
  const exams = years.filter(
    ({ stage }) => stage === 'zhongkao' || stage === 'gaokao' || (stage === 'kaoyan' && !endsEarly),
  );
  const gaokao = schoolYear(chart, GAOKAO_AGE);
  // The bonus moves a year in the order but not over the bar. A 高考 year of 2.5 ranks as 4.5, ahead
  // of a 初中 year of 4, which ranks as 2; a 高考 year of 2 ranks as 4 and is still filtered out, as
  // `GOOD` is held against the bare score. `pick` also shows the bare score.
  const ranked = bestFirst(years.map((row) => ({ row, score: row.score + BONUS[row.stage] })));
  return {
    top: ranked
      .filter(({ row }) => row.score >= GOOD)
      .slice(0, 3)
      .map(({ row }) => pick(row)),
    low: worst(years, HARD, 2).map(pick),
    keys: exams.map(pick),
    gk: pick(gaokao),
    note: noteOf(gaokao, band),
    all: years.map(({ year, ganzhi, age, score, stageLabel }) => ({
      year,
      ganzhi,
      age,
      score,
      stage: stageLabel,
    })),
  };
}
