/** The formulas on love, so that marriage, romance and affairs aren't crowded out by the many on getting on. */

import { type Reader, suits } from '../../core/reader.ts';
import { isSafetyAdvice, shownName } from '../../core/safety.ts';
import { entryOf } from '../../core/table.ts';
import type { FormulaItem, FormulaResult } from '../../formula/index.ts';
import type { FxAlert } from './alerts.ts';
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

/** `reader`: whom the formulas have to suit. */
export function loveAlerts(
  result: Pick<FormulaResult, 'items'> | null | undefined,
  depth: Depth,
  reader: Reader,
): LoveAlert[] {
  const layer = depth === 'dx' ? '大' : '流';
  const alertOf = ({ sub, n, w, rawX: x, lvs }: FormulaItem): LoveAlert => ({
    tag: entryOf(LOVE_TAG, sub) ?? '',
    sub,
    n: shownName(n),
    w,
    x,
    lv: lvs.join('·'),
    now: lvs.includes(layer),
  });
  const found = (result?.items ?? []).filter(
    (item) =>
      item.hit &&
      item.cat === '感情' &&
      entryOf(LOVE_TAG, item.sub) !== undefined &&
      (depth !== 'dx' || item.lvs.includes('本') || item.lvs.includes('大')) &&
      suits(item, reader, '感情'),
  );
  const rank = (item: FormulaItem): number =>
    (isSafetyAdvice(item.n) ? 4 : 0) + (item.lvs.includes(layer) ? 0 : 2) + (item.w === '凶' ? 0 : 1);
  const sorted = found.toSorted((a, b) => rank(a) - rank(b));
  const inTurn = Array.from({ length: ROUNDS }, (_, round) =>
    Object.keys(LOVE_TAG).flatMap((sub) => sorted.filter((item) => item.sub === sub).slice(round, round + 1)),
  ).flat();
  const alerts = [...sorted.slice(0, 1), ...inTurn].map(alertOf);
  return [...new Map(alerts.map((alert) => [alert.n, alert])).values()].slice(0, MOST);
}
