/** The formulas on love, so that marriage, romance and affairs aren't crowded out by the many on getting on. */

import { entryOf } from '../../core/table.ts';
import type { FormulaResult } from '../../formula/index.ts';
import { alertOf, type FxAlert, layerOf } from './alerts.ts';
import type { Depth } from './layers.ts';

export interface LoveAlert extends FxAlert {
  tag: string;
  /** Whether it holds in the layer that is read, not only behind it. */
  now: boolean;
}

/** In the order in which they take turns. */
const LOVE_TAG: Readonly<Record<string, string>> = {
  结婚·分离: '婚合',
  感情外缘: '外缘',
  桃花·姻缘: '桃花',
  关系对待: '相处',
};

const MOST = 5;
const ROUNDS = 3;

/** What holds now comes first, and of it what is hard. */
const rank = ({ now, w }: LoveAlert): number => (now ? 0 : 2) + (w === '凶' ? 0 : 1);

export function loveAlerts(
  result: Pick<FormulaResult, 'items'> | null | undefined,
  depth: Depth,
): LoveAlert[] {
  const found = (result?.items ?? []).flatMap((item): LoveAlert[] => {
    const tag = item.hit && item.cat === '感情' ? entryOf(LOVE_TAG, item.sub) : undefined;
    const isHeld = depth !== 'dx' || item.lvs.includes('本') || item.lvs.includes('大');
    return tag && isHeld ? [{ ...alertOf(item), tag, now: item.lvs.includes(layerOf(depth)) }] : [];
  });
  const alerts = found.filter((one, i) => found.findIndex(({ n }) => n === one.n) === i);
  const buckets = [...new Set(alerts.map(({ sub }) => sub))].map((sub) =>
    alerts.filter((one) => one.sub === sub).toSorted((a, b) => rank(a) - rank(b)),
  );
  const hardest = buckets.flat().toSorted((a, b) => rank(a) - rank(b))[0];
  const inTurn = Array.from({ length: ROUNDS }, (_, round) =>
    Object.keys(LOVE_TAG).flatMap(
      (sub) => buckets.find(([first]) => first?.sub === sub)?.slice(round, round + 1) ?? [],
    ),
  ).flat();
  return [...new Set([...(hardest ? [hardest] : []), ...inTurn])].slice(0, MOST);
}
