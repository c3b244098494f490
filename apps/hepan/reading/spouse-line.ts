/** One chart's spouse line: what reaches the spouse palace, and what leaves it. */
import { palaceOf, starHomes } from '../../ziwei/core/palaces.ts';
import type { Branch, FlyEntry, Palace, SihuaEntry } from '../../ziwei/core/types.ts';
import { line } from './lines.ts';
import { FU_TO, REL_CHONG, REL_IN } from './texts.ts';
import type { PairChart, PairLine } from './types.ts';

/** Always the palace of work. */
const OPPOSITE = '官禄';

export const fuPalace = (chart: PairChart): Palace => palaceOf(chart, '夫妻');

export interface Touch extends SihuaEntry {
  how: '入' | '冲';
}

/** Which of these transformations enter the spouse palace or strike it from the one opposite. */
export const touching = (chart: PairChart, sihua: readonly SihuaEntry[]): Touch[] =>
  sihua.flatMap((hua): Touch[] => {
    const home = starHomes(chart).get(hua.star)?.name;
    if (home === '夫妻') return [{ ...hua, how: '入' }];
    return home === OPPOSITE ? [{ ...hua, how: '冲' }] : [];
  });

export const fuSelf = (chart: PairChart): FlyEntry[] => fuPalace(chart).feixing.filter(({ self }) => self);

export interface FlyOut extends FlyEntry {
  toName: keyof typeof FU_TO;
}

const leaves = (fly: FlyEntry): fly is FlyOut => !fly.self && Object.hasOwn(FU_TO, fly.toName);

export const fuFlyOut = (chart: PairChart): FlyOut[] => fuPalace(chart).feixing.filter(leaves);

/** The palace's transformations that land where the other person's life palace is. */
export const landingOn = ({ feixing }: Palace, life: Branch): FlyEntry[] =>
  feixing.filter(({ self, to }) => !self && to === life);

const enters = ({ star, type }: SihuaEntry): PairLine =>
  line(`夫妻这一头：${REL_IN[type]}。`, `生年${star}化${type}落夫妻宫`);
const strikes = ({ star, type }: SihuaEntry): PairLine =>
  line(`夫妻这一头从对面被撞上，${REL_CHONG[type]}。`, `生年${star}化${type}落夫妻宫对宫（${OPPOSITE}）`);

/** What a birth year brings to the spouse line. */
export function relSigs(chart: PairChart) {
  const touches = touching(chart, chart.sihua);
  const entering = touches.filter(({ how }) => how === '入');
  const striking = touches.filter(({ how }) => how === '冲');
  return {
    inN: entering.length,
    chongN: striking.length,
    selfN: fuSelf(chart).length,
    lines: [...entering.map(enters), ...striking.map(strikes)],
  };
}

/** How a flight of the spouse palace is named as a ground. */
export const flightWhy = ({ type, star }: FlyEntry, palace = '夫妻'): string =>
  `${palace}宫宫干化${type}（${star}）`;
