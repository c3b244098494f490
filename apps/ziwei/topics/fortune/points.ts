/** Each landing as one plain sentence. */

import { fullName } from '../../core/palaces.ts';
import type { Grade } from '../../formula/index.ts';
import { LAYER_ORDER } from '../law/layers.ts';
import { LAYER_LABEL } from '../law/texts.ts';
import { YUN_EV } from './events.ts';
import type { YunHit } from './hits.ts';
import { YUN_SAY } from './says.ts';
import type { YunTopic } from './topics.ts';
import { verdictKey } from './weights.ts';

export interface YunPoint {
  w: Grade;
  /** How much it weighs, for or against. */
  n: number;
  /** The depth of its layer. */
  d: number;
  lv: string;
  /** Where it comes from. */
  at: string;
  t: string;
}

export const withoutStop = (sentence: string): string => sentence.replace(/。$/, '');

export function sayOf({ k }: Pick<YunTopic, 'k'>, hit: YunHit): string {
  const event = YUN_EV[k]?.[hit.type];
  const said = event ? ((hit.pal && event[hit.pal]) ?? event._) : YUN_SAY[k][verdictKey(hit)];
  return withoutStop(said);
}

function pointOf(topic: Pick<YunTopic, 'k' | 'pal'>, hit: YunHit): YunPoint {
  const { w, src, type, star, pal, wrel, tag } = hit;
  const judged = tag && tag !== '文书' ? tag : fullName(topic.pal);
  return {
    w: w > 0 ? '吉' : w < 0 ? '凶' : '象',
    n: Math.abs(w),
    d: LAYER_ORDER[src] + 1,
    lv: LAYER_LABEL[src],
    at: `${type} ${star} → ${pal}（${wrel}${judged}）`,
    t: sayOf(topic, hit),
  };
}

export type PointOrder = 'layer' | 'good';

/** By layer: the nearest first, and within it what is hard; otherwise what is hard, or what is good, first. */
function ordered(points: readonly YunPoint[], order: PointOrder | undefined): YunPoint[] {
  const first = order === 'good' ? '吉' : '凶';
  const rank = ({ w }: YunPoint): number => (w === first ? 1 : 0);
  return points.toSorted((a, b) => (order === 'layer' ? b.d - a.d : 0) || rank(b) - rank(a) || b.n - a.n);
}

/** What reads the same is told once. */
export function yunPoints(
  topic: Pick<YunTopic, 'k' | 'pal'>,
  hits: readonly YunHit[],
  limit = 0,
  order?: PointOrder,
): YunPoint[] {
  const bySentence = new Map<string, YunPoint>();
  for (const hit of hits) {
    const point = pointOf(topic, hit);
    if (!bySentence.has(point.t)) bySentence.set(point.t, point);
  }
  const points = ordered([...bySentence.values()], order);
  return limit > 0 ? points.slice(0, limit) : points;
}
