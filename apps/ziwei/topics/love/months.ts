/** The months of a year that carry love. */

import { ZW } from '../../chart/engine/index.ts';
import { palaceAt, palaceOf, starsAmong } from '../../core/palaces.ts';
import { best, type Reason, scoreOf, textsOf } from '../../core/score.ts';
import { landed } from '../../core/sihua.ts';
import type { Chart, MonthLayer, YearLayer } from '../../core/types.ts';

export interface LoveMonth {
  m: number;
  name: string;
  score: number;
  why: string[];
}

const ENOUGH = 3;

/**
 * Palaces are compared by identity, so the lookups and `landed` must hand back the chart's own
 * palace objects; copies would make these tests fail silently.
 */
function reasonsOf(chart: Chart, month: MonthLayer): Reason[] {
  const partner = palaceOf(chart, '夫妻');
  const here = palaceAt(chart, month.branch);
  // Relies on the life palace being the first in the chart's list.
  const [life] = chart.palaces;
  const stars = starsAmong([here], ['红鸾', '天喜']).map((star) => ({ points: 2, text: `坐${star}` }));
  const flights = landed(chart, month.sihua).flatMap(({ type, star, home }): Reason[] => {
    if (type === '禄' && (home === partner || home === life))
      return [{ points: 2, text: `月干${star}化禄入${home.name}` }];
    // A 忌 in the partner palace also adds a point: it marks a month in which something moves,
    // pleasant or not.
    return type === '忌' && home === partner ? [{ points: 1, text: `月干${star}化忌入夫妻，纠缠` }] : [];
  });
  return [
    ...(here === partner ? [{ points: 3, text: '流月命宫叠夫妻位' }] : []),
    ...stars,
    ...(starsAmong([here], ['咸池', '天姚']).length > 0 ? [{ points: 1, text: '见咸池天姚' }] : []),
    ...flights,
  ];
}

/** At most three months, the strongest first. */
export function loveMonths(chart: Chart, year: YearLayer): LoveMonth[] {
  const months = Array.from({ length: 12 }, (_, i) => {
    // The month is counted from 1 here and in `m`, but from 0 in the `monthSpan` call below.
    const reasons = reasonsOf(chart, ZW.liuyue(chart, year, i + 1));
    return {
      m: i + 1,
      name: ZW.monthSpan(year.year, i).text,
      score: scoreOf(reasons),
      why: textsOf(reasons).slice(0, 2),
    };
  });
  // Strongest first, which `detailOf` needs to name the leading month; `peach` sorts by calendar
  // afterwards.
  return best(months, ENOUGH, 3);
}
