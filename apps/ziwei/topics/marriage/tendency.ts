/** Whether marriage comes early or late: where the partner palace's stem goes, and what the birth year put there. */

import { fullName, mainStars, palaceOf, starsAmong } from '../../core/palaces.ts';
import { type Reason, scoreOf } from '../../core/score.ts';
import { type Landed, landed } from '../../core/sihua.ts';
import type { Chart, Hua } from '../../core/types.ts';
import { SHA4 } from '../shared/chart.ts';
import { flowsOf } from '../shared/flows.ts';

const BORN_HERE = {
  禄: { points: 1.5, say: '有人主动走近你' },
  权: { points: 1.5, say: '这段关系里想自己做主，拉扯多' },
  科: { points: 1, say: '要一个正式的说法，不肯将就' },
  忌: { points: 2.5, say: '天生有个解不开的结，放不下' },
} satisfies Record<Hua, { points: number; say: string }>;

/** Where a transformation of the partner palace's stem ends; `toLife` where the life palace has a reading of its own. */
const FLIGHTS: Readonly<Record<Hua, { self: Reason; toLife?: Reason; away: number }>> = {
  禄: {
    self: { points: -1.5, text: '夫妻宫自化禄：自己这头先松，认识人容易，散得也快' },
    toLife: { points: -1.5, text: '夫妻干化禄入命：对方主动走近' },
    away: 0.5,
  },
  权: { self: { points: 1.5, text: '夫妻宫自化权：想当说了算的那个，不肯让' }, away: 0.5 },
  科: { self: { points: 1, text: '夫妻宫自化科：看重名分和体面，不轻易定下来' }, away: 0.5 },
  忌: {
    self: { points: 2.5, text: '夫妻宫自化忌：对方容易想退开，关系要多花力气留' },
    toLife: { points: 2, text: '夫妻干化忌入命：为感情操心，心里搁不下' },
    away: 1,
  },
};

function flightReason({ type, home }: Landed): Reason {
  const { self, toLife, away } = FLIGHTS[type];
  if (home.name === '夫妻') return self;
  if (home.name === '命宫' && toLife) return toLife;
  const demand = type === '权' ? '：关系里的事要拿主意' : '';
  return { points: away, text: `夫妻干化${type}入${fullName(home.name)}${demand}` };
}

export interface Tendency {
  tend: '偏晚婚' | '中平' | '偏早婚';
  reasons: Reason[];
}

/** What four transformations come to that all leave the palace, as with nearly half of all charts. */
const USUAL = 2.5;
const EARLY = 1;

function tendOf(score: number): Tendency['tend'] {
  if (score > USUAL) return '偏晚婚';
  return score <= EARLY ? '偏早婚' : '中平';
}

export function tendencyOf(chart: Chart): Tendency {
  const partner = palaceOf(chart, '夫妻');
  const born = landed(chart, chart.sihua).filter(({ home }) => home === partner);
  const hard = starsAmong([partner], SHA4);
  const reasons: Reason[] = [
    ...born.map(({ star, type }) => {
      const { points, say } = BORN_HERE[type];
      return { points, text: `生年${star}化${type}坐夫妻宫：${say}` };
    }),
    ...flowsOf(chart, partner).map(flightReason),
  ];
  const images = [
    ...(hard.length > 0 ? [`夫妻宫见${hard.join('、')}（取象：过程多磨，不判轻重）`] : []),
    ...(mainStars(partner).length === 0 ? ['夫妻宫空宫，缘分多由外人牵'] : []),
  ];
  return {
    tend: tendOf(scoreOf(reasons)),
    reasons: [...reasons, ...images.map((text) => ({ points: 0, text }))],
  };
}
