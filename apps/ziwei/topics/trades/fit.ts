/** Whether a chart shows a trade: its stars where the trade lives, and transformations on that line. */

import { fullName, palaceOf, starHomes } from '../../core/palaces.ts';
import { type Reason, textsOf, weightiest } from '../../core/score.ts';
import { flightsOf, type Landed, landed } from '../../core/sihua.ts';
import type { Chart, Hua } from '../../core/types.ts';
import { JC_GAN_TXT } from '../shared/chart.ts';
import { FLOW_WEIGHT } from '../shared/flows.ts';
import type { Insight } from '../shared/insight.ts';
import { IND_ALIAS, INDUSTRY, isTrade, TRADES, type Trade, type TradeRow } from './trades.ts';

/** 有卡点: a 忌 stands on the line; 有引动: another transformation does. */
export type TradeTier = '有引动' | '取象对得上' | '有卡点' | '取象不明';

export interface TradeFit extends Insight {
  kind: 'industry';
  name: Trade;
  score: 0;
  tier: TradeTier;
  /** How many of the trade's stars stand in its palaces, and how many transformations touch its line. */
  atN: number;
  flowN: number;
  note: string;
}

const STEM_WEIGHT: Partial<Record<Hua, number>> = { 禄: 3, 忌: 4 };

interface Touch extends Reason {
  type: Hua;
}

/**
 * Every palace's stem sends 忌 somewhere, so a transformation counts only on one of the trade's stars or in one of
 * its palaces: else every trade of every chart would have its snag.
 */
function touchesOf(chart: Chart, trade: Trade): Touch[] {
  const { stars, pals }: TradeRow = INDUSTRY[trade];
  const isOnLine = ({ star, home }: Landed) => stars.includes(star) || pals.includes(home.name);

  const born = landed(chart, chart.sihua)
    .filter(isOnLine)
    .map(({ star, type, home }) => {
      const what = stars.includes(star) ? '（这一行的取象星被点到）' : '（这一行的相关宫被点到）';
      return { type, points: FLOW_WEIGHT[type], text: `生年${star}化${type}在${home.name}${what}` };
    });
  const flown = pals.flatMap((name) => {
    const palace = palaceOf(chart, name);
    return flightsOf(chart, palace)
      .filter(isOnLine)
      .flatMap(({ star, type, home }) => {
        const points = STEM_WEIGHT[type];
        const text = `${fullName(name)}${JC_GAN_TXT(palace)} ${star}化${type}入${fullName(home.name)}`;
        return points ? [{ type, points, text }] : [];
      });
  });
  return [...born, ...flown];
}

function tierOf(touches: readonly Touch[], places: readonly string[]): TradeTier {
  if (touches.some(({ type }) => type === '忌')) return '有卡点';
  if (touches.length > 0) return '有引动';
  return places.length > 0 ? '取象对得上' : '取象不明';
}

export function fitOf(chart: Chart, trade: Trade): TradeFit {
  const { stars, pals, note }: TradeRow = INDUSTRY[trade];
  const homes = starHomes(chart);
  const places = stars.flatMap((star) => {
    const home = homes.get(star);
    return home && pals.includes(home.name) ? [`${star}在${home.name}`] : [];
  });
  const touches = touchesOf(chart, trade);
  const heaviest = textsOf(weightiest(touches, 4));
  const seen =
    places.length > 0
      ? `盘上的取象对得上——${places.slice(0, 3).join('、')}`
      : '盘上没有直接的取象星落在这一行的相关宫';
  const moved =
    heaviest.length > 0 ? `；四化在这一线上：${heaviest.slice(0, 2).join('；')}` : '；四化没有落到这一线';
  return {
    kind: 'industry',
    name: trade,
    score: 0,
    tier: tierOf(touches, places),
    atN: places.length,
    flowN: touches.length,
    head: `做${trade}：${seen}${moved}`,
    detail: `${note}。这一条只判「取象对不对得上、四化有没有引动这一行」，不代替市场与经营判断。`,
    lines: heaviest.map((t) => ({ t, w: 0 })),
    note: '行业取象按星曜与宫位对表，四化只说明这一行有没有被引动，不说合不合。',
  };
}

export const industry = (chart: Chart, trade: string): TradeFit | null =>
  isTrade(trade) ? fitOf(chart, trade) : null;

/** The trade that a question names. */
export const pickIndustry = (question: string): Trade | null =>
  TRADES.find((trade) => IND_ALIAS[trade].test(question)) ?? null;
