/** How the decades of school age carry somebody's studies. */

import { decadeAt } from '../../core/layers.ts';
import { opposite, palaceAt } from '../../core/palaces.ts';
import type { Reason } from '../../core/score.ts';
import type { Chart, Hua, Palace } from '../../core/types.ts';
import { huaOf } from '../shared/chart.ts';
import { passing } from '../shared/years.ts';

/**
 * Sample ages, not limits. They span seven years, so they touch one or two decades.
 */
const SCHOOL_AGES = [17, 20, 24];
/** Two decades share what one would weigh alone. */
const SHARED = 0.6;

function decadeReasons(chart: Chart, life: Palace): Reason[] {
  // The decade's palace takes the place of the life palace, and the career palace is counted from
  // there.
  const career = palaceAt(chart, passing('官禄')({ layer: life }));
  // True if the star transformed by `from` sits in one of the palaces; a transformation that finds
  // no star matches none.
  const lands = (from: Palace, type: Hua, ...palaces: Palace[]): boolean =>
    palaces.some((palace) => palace === huaOf(chart, from, type)?.home);
  // The rows are independent, so several can hold for one decade.
  const rows: [boolean, Reason][] = [
    [lands(career, '科', life), { points: 6, text: '大限官禄化科入大限命宫，这十年书读得住' }],
    [lands(career, '科', career), { points: 4, text: '大限官禄自化科' }],
    [
      lands(career, '忌', life, palaceAt(chart, opposite(career.branch))),
      { points: -4, text: '大限官禄化忌冲，读书容易被别的事打断' },
    ],
    [lands(life, '科', career), { points: 5, text: '大限命宫化科入大限官禄' }],
    [lands(life, '忌', career), { points: -3, text: '大限命宫化忌入大限官禄，自己绊住自己' }],
  ];
  const [from, to] = life.daxian;
  return rows.flatMap(([isSo, { points, text }]) =>
    isSo ? [{ points, text: `学龄大限（${from}–${to} 岁）${text}` }] : [],
  );
}

export function decadeEvidence(chart: Chart): Reason[] {
  // The set drops a decade met twice, and an age without a decade adds nothing.
  const decades = new Set(SCHOOL_AGES.flatMap((age) => decadeAt(chart, age) ?? []));
  // With two decades, 6 points become round(3.6) = 4 and -3 become -2.
  const share = decades.size > 1 ? SHARED : 1;
  return [...decades].flatMap((life) =>
    decadeReasons(chart, life).map(({ points, text }) => ({ points: Math.round(points * share), text })),
  );
}
