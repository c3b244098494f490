import { type AskReport, listsOf } from './report.ts';
import { type Asked, askScopeLabel, bizYearScore, standOut, yearList, yearsAnd } from './years.ts';

/** When a running business picks up, and when its money gets tight. */
export function buildBizReport(asked: Asked): AskReport {
  const { good, tight } = standOut(asked, (year) => bizYearScore(asked.chart, year), {
    good: { score: 1.5, most: 3 },
    tight: { score: -1, most: 3 },
  });
  const opening =
    good.length > 0
      ? `${yearsAnd(good)} 年最明显。`
      : `${askScopeLabel(asked)}没有四化落到财位与官禄，按平时的节奏做，把老客与口碑守住。`;
  const care = tight.length > 0 ? `${yearList(tight)} 年钱上卡得紧，别压货、别赊账，现金留足。` : '';
  return {
    kind: 'biz',
    head: opening + care,
    plain: good.length + tight.length > 0 ? '' : '这几年没有特别旺的年份，把老客和口碑守住。',
    when: good.length > 0 ? `生意最有起色的是 ${yearsAnd(good)} 年。` : '',
    years: listsOf(
      { title: '引动年', tone: 'good', years: good },
      { title: '受压年', tone: 'bad', years: tight },
    ),
  };
}
