/** Whether marriage comes early or late: where the partner palace's stem goes, and what the birth year put there. */

import { fullName, mainStars, palaceOf, starsAmong } from '../../core/palaces.ts';
import { type Reason, scoreOf } from '../../core/score.ts';
import { flightsOf, type Landed, landed } from '../../core/sihua.ts';
import type { Chart, Hua } from '../../core/types.ts';
import { SHA4 } from '../shared/chart.ts';

/** Follows 生年 and the star. */
const BORN_HERE = {
  禄: { points: 1.5, text: '化禄坐夫妻宫：有人主动走近' },
  权: { points: 1.5, text: '化权坐夫妻宫：关系里想自己做主，拉扯多' },
  科: { points: 1, text: '化科坐夫妻宫：要个正式的名分，不肯将就' },
  忌: { points: 2.5, text: '化忌坐夫妻宫：天生有个结，放不下' },
} satisfies Record<Hua, Reason>;

/** Where a transformation of the partner palace's stem ends; `toLife` where the life palace has a reading of its own. */
const FLIGHTS: Readonly<
  Record<Hua, { self: Reason; toLife?: Reason; away: { points: number; text: (to: string) => string } }>
> = {
  禄: {
    self: { points: -1.5, text: '夫妻宫自化禄：自己这头先松，认识人容易，散得也快' },
    toLife: { points: -1.5, text: '夫妻干化禄入命：对方主动走近' },
    away: { points: 0.5, text: (to) => `夫妻干化禄入${to}` },
  },
  权: {
    self: { points: 1.5, text: '夫妻宫自化权：想当说了算的那个，不肯让' },
    away: { points: 0.5, text: (to) => `夫妻干化权入${to}：关系里的事要拿主意` },
  },
  科: {
    self: { points: 1, text: '夫妻宫自化科：看重名分和体面，不轻易定下来' },
    away: { points: 0.5, text: (to) => `夫妻干化科入${to}` },
  },
  忌: {
    self: { points: 2.5, text: '夫妻宫自化忌：对方想走，这段关系留不住' },
    toLife: { points: 2, text: '夫妻干化忌入命：为感情操心，心里搁不下' },
    away: { points: 1, text: (to) => `夫妻干化忌入${to}` },
  },
};

/**
 * The order of the tests decides. 权 and 科 have no `toLife`, so 权 landing in 命宫 takes the `away`
 * row with 0.5 points.
 */
function flightReason({ type, home }: Landed): Reason {
  const { self, toLife, away } = FLIGHTS[type];
  if (home.name === '夫妻') return self;
  if (home.name === '命宫' && toLife) return toLife;
  return { points: away.points, text: away.text(fullName(home.name)) };
}

export interface Tendency {
  tend: '偏晚婚' | '中平';
  reasons: Reason[];
}

/**
 * Inclusive. Four flights that all take their `away` row already add up to 0.5 + 0.5 + 0.5 + 1 =
 * 2.5, so a chart with nothing else to say counts as late.
 */
const LATE = 2.5;

/**
 * Adds up two sources: birth-year stars seated in the partner palace, and the four flights of that
 * palace's own stem. A 忌 born there gives 2.5 and reaches the limit unless a flight pulls the sum
 * down.
 */
export function tendencyOf(chart: Chart): Tendency {
  const partner = palaceOf(chart, '夫妻');
  // Compares palace objects, not names, so both sides have to come from the same chart.
  const born = landed(chart, chart.sihua).filter(({ home }) => home === partner);
  const hard = starsAmong([partner], SHA4);
  const reasons: Reason[] = [
    ...born.map(({ star, type }) => {
      const { points, text } = BORN_HERE[type];
      return { points, text: `生年${star}${text}` };
    }),
    ...flightsOf(chart, partner).map(flightReason),
  ];
  // Images are told but carry no points. They are put after the scored reasons, so a reader who
  // cuts the list short loses them first.
  const images = [
    ...(hard.length > 0 ? [`夫妻宫见${hard.join('、')}（取象：过程多磨，不判轻重）`] : []),
    ...(mainStars(partner).length === 0 ? ['夫妻宫空宫，缘分多由外人牵'] : []),
  ];
  return {
    tend: scoreOf(reasons) >= LATE ? '偏晚婚' : '中平',
    reasons: [...reasons, ...images.map((text) => ({ points: 0, text }))],
  };
}
