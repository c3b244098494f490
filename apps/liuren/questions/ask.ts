/** Which way of asking a cast or a typed question follows. */

import { simplified } from '../../shared/simplified.ts';
import { verdictPalace } from '../casting/cast.ts';
import type { LrChart } from '../types.ts';
import { ASKS } from './asks/index.ts';
import type { LrAsk } from './asks/types.ts';

/** The way of asking that stands for everything else. */
const CATCH_ALL = 'qita';

export const askById = (id: string): LrAsk | undefined => ASKS.find((ask) => ask.id === id);

const firstOf = (cat: string): LrAsk | undefined => ASKS.find((ask) => ask.cat === cat);

export const catAsk = (cat: string): string => firstOf(cat)?.id ?? CATCH_ALL;

export function askOf({ cfg }: LrChart): LrAsk {
  const ask = askById(cfg.ask || catAsk(cfg.cat)) ?? firstOf(cfg.cat) ?? ASKS.at(-1);
  if (!ask) throw new Error('no way of asking');
  return ask;
}

/** The template whose words fill most of the question; the earlier one when two fill as much. */
export function detectAsk(text: string): LrAsk | null {
  const question = simplified(text).replace(/\s/g, '');
  let best: LrAsk | null = null;
  let most = 0;
  for (const ask of ASKS) {
    const score = ask.kw.filter((word) => question.includes(word)).join('').length;
    if (score > most) [best, most] = [ask, score];
  }
  return best;
}

export interface OneLine {
  ask: LrAsk;
  /** As the user put it, or the template's own question. */
  question: string;
  answer: string;
}

export function oneLine(chart: LrChart): OneLine {
  const ask = askOf(chart);
  return { ask, question: chart.cfg.question.trim() || ask.ask, answer: ask.ans[verdictPalace(chart)] };
}
