/** The layers of time that a fortune is judged over: the nearer ones weigh more. */

import type { LawKey } from '../law/layers.ts';
import { LAYER_KEYS } from '../law/layers.ts';
import type { LawLayer, LawRecord, PassingLaw } from '../law/record.ts';

/** Decade, year, month, day and hour. */
export type Depth = 'dx' | 'ln' | 'yue' | 'ri' | 'shi';

/** A decade is judged without any of its years. */
const LAYER_W: Readonly<Record<Depth, Readonly<Partial<Record<LawKey, number>>>>> = {
  dx: { tian: 0.45, di: 1 },
  ln: { tian: 0.3, di: 0.7, ren: 1 },
  yue: { tian: 0.25, di: 0.55, ren: 0.8, yue: 1 },
  ri: { tian: 0.25, di: 0.5, ren: 0.7, yue: 0.85, ri: 1 },
  shi: { tian: 0.25, di: 0.45, ren: 0.6, yue: 0.75, ri: 0.88, shi: 1 },
};

export interface StackedLayer {
  key: LawKey;
  w: number;
  layer: LawLayer | PassingLaw;
}

/** From birth to the layer that is judged, which comes last. */
export const layerStack = (law: LawRecord, depth: Depth): StackedLayer[] =>
  LAYER_KEYS.flatMap((key) => {
    const [w, layer] = [LAYER_W[depth][key], law[key]];
    return w !== undefined && layer ? [{ key, w, layer }] : [];
  });
