/** 四化对待: what the life palace and another palace send each other, and so how you and that person get on. */

import { fullName, opposite, palaceOf } from '../../core/palaces.ts';
import { flightsOf, type Landed } from '../../core/sihua.ts';
import type { Chart, Palace, PalaceName } from '../../core/types.ts';
import { sihuaPlace } from '../shared/chart.ts';
import { HIS_GIFT, HIS_OWN, MY_GIFT, TRADE_DOMAIN, TRADE_PAIR } from './trade-texts.ts';

/** One observation about a relation. */
export interface KinSignal {
  /** Above 0 it is good for the relation; 0 only adds an image. */
  w: number;
  t: string;
  /** What this person helps with, or nothing. */
  help: string;
  /** From whom it comes, when it passes between the two. */
  tag?: 'me' | 'he';
  /** It stays with this person, rather than pass between the two. */
  rests: boolean;
}

interface TradeSignal extends KinSignal {
  tag: 'me' | 'he';
  does?: 'give' | 'hold';
}

export interface TradeResult {
  d: number;
  sigs: KinSignal[];
  pair: keyof typeof TRADE_PAIR;
  pairTxt: string;
  lines: string[];
  /** Whether either gives to the other or holds on to them. */
  has: boolean;
}

export interface TradeEntry extends Pick<TradeResult, 'pair' | 'pairTxt' | 'lines'> {
  pal: PalaceName;
}

const MY_WEIGHT = { 禄: 3, 权: 1.5, 科: 1.5 };
const HIS_WEIGHT = { 禄: 3, 权: 2, 科: 1.5 };

type Said = Omit<TradeSignal, 'tag' | 'help' | 'rests'> & { rests?: boolean };

function fromMe(him: Palace, { star, type, home }: Landed): Said | null {
  const [his, there] = [fullName(him.name), fullName(home.name)];
  const sent = `命宫干化${star}${type}入${there}`;
  if (home === him) {
    return type === '忌'
      ? { w: -5, does: 'hold', t: `${sent}，你对这一位放不下，越在意越容易较劲起来` }
      : { w: MY_WEIGHT[type], does: 'give', t: `${sent}，${MY_GIFT[type]}` };
  }
  if (home.branch !== opposite(him.branch)) return null;
  if (type === '忌') {
    const t = `${sent}，冲${his}：你这边的事容易冲到他，不是你存心，是结构上对着干`;
    return { w: -4, does: 'hold', rests: true, t };
  }
  if (type !== '权') return null;
  return { w: -3, rests: true, t: `${sent}，压${his}：你拿主意过了头，这份强势反压到这一位身上` };
}

function jiFromHim(him: Palace, { star, home }: Landed): Said | null {
  const sent = `${fullName(him.name)}干化${star}`;
  if (home.name === '命宫') {
    return { w: -4, does: 'hold', t: `${sent}忌入命宫，他对你是拉扯，话常说到你痛处` };
  }
  if (home.name === '迁移') {
    return { w: -3, does: 'hold', t: `${sent}忌入迁移，冲命宫：他那边的事会冲到你` };
  }
  if (home !== him) return null;
  const t = `${fullName(him.name)}自化${star}忌，这一位自己心里有结，帮不上也说不清`;
  return { w: -2, rests: true, t };
}

function fromHim(him: Palace, hua: Landed): Said | null {
  const { star, type, home } = hua;
  if (type === '忌') return jiFromHim(him, hua);
  const his = fullName(him.name);
  const sent = `${his}干化${star}${type}入`;
  if (home === him) {
    return { w: type === '权' ? -1.5 : 0.5, rests: true, t: `${his}自化${star}${type}，${HIS_OWN[type]}` };
  }
  if (home.name === '命宫') {
    return { w: HIS_WEIGHT[type] + 1, does: 'give', t: `${sent}命宫，${HIS_GIFT[type]}` };
  }
  if (home.name === '迁移' && type === '权') {
    return {
      w: -3,
      does: 'hold',
      t: `${his}干化${star}权入迁移，压命宫：他这边的事反过来压着你，你要替他兜`,
    };
  }
  const domain = TRADE_DOMAIN[home.name];
  return domain
    ? { w: HIS_WEIGHT[type] * 0.6, does: 'give', t: `${sent}${fullName(home.name)}，在${domain}帮到你` }
    : null;
}

/** A star that birth made 禄 and that I make 忌. */
function sameStar(chart: Chart, him: Palace, mine: readonly Landed[]): Said[] {
  const born = sihuaPlace(chart, '禄');
  const ji = mine.find(({ type }) => type === '忌');
  if (ji?.home !== him || born?.star !== ji.star) return [];
  const t = `同一颗${ji.star}：生年化禄落在${fullName(him.name)}，命宫又飞忌进来，禄忌同宫，是又亲又拧的一线`;
  return [{ w: 0, t }];
}

function pairOf(signals: readonly TradeSignal[]): TradeResult['pair'] {
  const does = (tag: 'me' | 'he', what: 'give' | 'hold') =>
    signals.some((signal) => signal.tag === tag && signal.does === what);
  const [iHold, heHolds] = [does('me', 'hold'), does('he', 'hold')];
  const [iGive, heGives] = [does('me', 'give'), does('he', 'give')];
  // Holding comes first: one 禄 and one 忌 aren't two people who give.
  if (iHold && heHolds) return 'both_hold';
  if (heHolds) return iGive ? 'give_take' : 'his_hold';
  if (iHold) return heGives ? 'hold_give' : 'my_hold';
  if (iGive) return heGives ? 'both_give' : 'my_give';
  return heGives ? 'his_give' : 'flat';
}

const EXTRA: Partial<Record<TradeResult['pair'], number>> = { both_hold: -3, both_give: 2 };

/** None with the life palace itself. */
export function kinTrade(chart: Chart, name: PalaceName): TradeResult | null {
  if (name === '命宫') return null;
  const [me, him] = [palaceOf(chart, '命宫'), palaceOf(chart, name)];
  const mine = flightsOf(chart, me);
  const signals = (tag: TradeSignal['tag'], said: readonly (Said | null)[]): TradeSignal[] =>
    said.flatMap((one) => (one ? { help: '', rests: false, ...one, tag } : []));
  const sigs = [
    ...signals('me', [...mine.map((hua) => fromMe(him, hua)), ...sameStar(chart, him, mine)]),
    ...signals(
      'he',
      flightsOf(chart, him).map((hua) => fromHim(him, hua)),
    ),
  ];
  const pair = pairOf(sigs);
  const sum = sigs.reduce((total, { w }) => total + w, EXTRA[pair] ?? 0);
  return {
    d: Math.round(sum * 10) / 10,
    sigs,
    pair,
    pairTxt: TRADE_PAIR[pair],
    lines: sigs.map(({ t }) => t),
    has: sigs.some(({ does }) => does !== undefined),
  };
}

/** The summary that answers carry; nothing where the two leave each other alone. */
export function tradeEntry(chart: Chart, pal: PalaceName): TradeEntry | null {
  const trade = kinTrade(chart, pal);
  return trade?.has ? { pal, pair: trade.pair, pairTxt: trade.pairTxt, lines: trade.lines } : null;
}
