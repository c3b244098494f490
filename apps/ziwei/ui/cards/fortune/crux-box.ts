import { of as cruxOf } from '../../../answers/crux/crux.ts';
import type { CruxRecord } from '../../../answers/crux/index.ts';
import { forCrux } from '../../../answers/sanhe-base/crux.ts';
import { attempt } from '../../../core/attempt.ts';
import type { Say } from '../../../core/minors.ts';
import type { Chart } from '../../../core/types.ts';

/** Where a year's trouble gathers. */

export interface CruxBox extends Pick<CruxRecord, 'title' | 'why' | 'body' | 'when' | 'act' | 'proof'> {
  /** What this part of life is like, and what the 忌 makes of it. */
  shape: string;
  ji: string;
}

export function cruxBox(chart: Chart, year: number, say: Say): CruxBox | null {
  const crux = cruxOf(chart, year);
  const body = say(crux?.body ?? '');
  // Without the matter that it is about, the rest says nothing.
  if (!crux || !body) return null;
  const shape = attempt(() => forCrux(chart, crux));
  return {
    // A palace that isn't for this reader goes unnamed.
    title: say(crux.title) || crux.title.replace(/ · .*/, ''),
    why: say(crux.why),
    body,
    shape: say(shape?.shape ?? ''),
    ji: shape?.shapeOnly ? '' : say(shape?.jiLine ?? ''),
    when: crux.when,
    act: say(crux.act),
    // A chain that lost a link proves nothing.
    proof: say(crux.proof) === crux.proof ? crux.proof : '',
  };
}
