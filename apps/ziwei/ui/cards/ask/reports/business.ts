/*
 * Ranks the years in scope by how their transformations land in the business palaces, then turns
 * the strongest and weakest into a headline and two lists.
 */
import { type AskReport, listsOf } from './report.ts';
import { type Asked, askScopeLabel, bizYearScore, standOut, yearList, yearsAnd } from './years.ts';

/** When a running business picks up, and when its money gets tight. */
export function buildBizReport(question: Asked): AskReport {
  // When the question names no year, 财运 sets the ages searched to 14 through 100.
  const asked = { ...question, topic: '财运' };
  const { good, tight } = standOut(asked, (year) => bizYearScore(asked.chart, year), {
    good: { score: 1.5, most: 3 },
    tight: { score: -1, most: 3 },
  });
  const opening =
    good.length > 0
      ? `${yearsAnd(asked, good)} 年最明显。`
      : `${askScopeLabel(asked)}没有四化落到财位与官禄，按平时的节奏做，把老客与口碑守住。`;
  const care = tight.length > 0 ? `${yearList(asked, tight)} 年钱上卡得紧，别压货、别赊账，现金留足。` : '';
  return { kind: 'biz', head: opening + care, years: listsOf(['引动年', good], ['受压年', tight]) };
}
