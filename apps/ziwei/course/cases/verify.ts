/*
 * Measures each case's clauses against a freshly cast chart. verify gets the chart from chartOf,
 * fixes the decade and flow-year branches for the case's year or the current one, builds one
 * formula base from them and lets rowOf test each clause on it; summary runs this over CASES and
 * adds up the figures. Errors from casting a chart or testing a clause are caught on the way and
 * end as a missing chart or a miss.
 */
import { ZW } from '../../chart/engine/index.ts';
import { branchOf } from '../../core/ganzhi.ts';
import { ageIn, decadeAt } from '../../core/layers.ts';
import type { Chart } from '../../core/types.ts';
import { base as formulaBase } from '../../formula/base.ts';
import type { FormulaBase, RuleMatch } from '../../formula/index.ts';
import { describe, hitLv, testRule } from '../../formula/match.ts';
import { CASES } from './rows.ts';
import type { CaseCheck, CaseCheckRow, CaseSummary, CourseCase } from './types.ts';

/** Casts a case again and tests its clauses. What doesn't hold is reported as a miss. */

export function chartOf(course?: Partial<Pick<CourseCase, 'birth'>> | null): Chart | null {
  const birth = course?.birth;
  if (!birth || birth.hh === null) return null;
  const { y, m, d, hh, gender } = birth;
  const mm = birth.mm ?? 0;
  try {
    return ZW.chartFromSolar({ y, m, d, hh, mm, gender, hourZhi: ZW.hourZhiOf(hh, mm) });
  } catch {
    return null;
  }
}

function matchesOf(base: FormulaBase, clause: string): RuleMatch[] {
  try {
    return testRule(base, { r: [clause] });
  } catch {
    // A clause that makes testRule throw becomes a miss and still counts in the total.
    return [];
  }
}

function rowOf(base: FormulaBase, cl: string, hasYear: boolean): CaseCheckRow {
  const matches = matchesOf(base, cl);
  const [first] = matches;
  if (!first) return { cl, hit: false, lv: [], txt: '', ...(!hasYear && { pending: true }) };
  // Matches may lie in several layers; each layer is listed once, while the text describes the
  // first match alone.
  const lv = [...new Set(matches.map(hitLv))];
  return { cl, hit: true, lv, txt: describe(first) };
}

export function verify(course?: CourseCase | null, thisYear = new Date().getFullYear()): CaseCheck {
  const chart = chartOf(course);
  const check: CaseCheck = {
    chart,
    year: course?.year ?? null,
    anchors: null,
    rows: [],
    hit: 0,
    total: 0,
    note: '',
  };
  if (!course || !chart) return { ...check, note: '原文未给完整出生时刻，无法排盘复核' };

  const year = course.year ?? thisYear;
  // Subtracting 4 lines the years up with the cycle of branches: 1984 gives 1980, a multiple of
  // twelve, so 子. Before the first decade there is no entry to take a branch from, and 大 is null.
  const anchors = { 大: decadeAt(chart, ageIn(chart, year))?.branch ?? null, 流: branchOf(year - 4) };
  const base = formulaBase(chart, { daxianBranch: anchors.大, liunianBranch: anchors.流 });
  const rows = course.rules.map((cl) => rowOf(base, cl, course.year !== null));
  return {
    chart,
    year,
    anchors,
    rows,
    hit: rows.filter(({ hit }) => hit).length,
    total: rows.length,
    note: course.year === null ? '原文未指定断事年份：大限/流年层只按今年核对，本命层为准' : '',
  };
}

export function summary(thisYear?: number): CaseSummary {
  const detail = CASES.flatMap((course) => {
    // An undefined thisYear lets verify's default, the current year, take over.
    const { chart, hit, total, rows } = verify(course, thisYear);
    return chart ? [{ id: course.id, title: course.title, hit, total, rows }] : [];
  });
  const rules = detail.reduce((sum, { total }) => sum + total, 0);
  const hit = detail.reduce((sum, row) => sum + row.hit, 0);
  const rate = rules ? Math.round((hit / rules) * 100) : 0;
  return { cases: CASES.length, charts: detail.length, rules, hit, rate, detail };
}
