import { type CruxRecord, ZWCRUX } from '../../../answers/crux/index.ts';
import { ZWSH } from '../../../answers/sanhe-base/index.ts';
import type { Chart, PalaceName } from '../../../core/types.ts';
import { flowMonthOf } from '../../year-months.ts';
import { AFTERWARDS, ELDERS_MATTER, MATTER, MINORS_MATTER } from './crux-texts.ts';

/** Where a year's trouble gathers, told to somebody who reads it today. */

export interface CruxBox extends Pick<CruxRecord, 'title' | 'why' | 'body' | 'when' | 'act' | 'proof'> {
  /** The part of life. */
  name: string;
  /** What this part of life is like, and what the 忌 makes of it. */
  shape: string[];
}

const LAST_OF_WORK = 60;

/** What a palace stands for in somebody's life. */
export function matterOf(palace: PalaceName, age: number, isMinor: boolean): string {
  const own = isMinor ? MINORS_MATTER[palace] : age > LAST_OF_WORK ? ELDERS_MATTER[palace] : undefined;
  return own ?? MATTER[palace];
}

/** Advice on a month that is over would come too late. */
function timing(crux: CruxRecord, now: Date): Pick<CruxBox, 'when' | 'act'> {
  const { year, month, lnName, when, act } = crux;
  const present = flowMonthOf(now);
  const months = (year - present.year) * 12 + month - present.month;
  if (months >= 0) return { when, act };
  return {
    when: when.replace(/。?$/, '，已经过去了。'),
    act: year === present.year ? AFTERWARDS[lnName] : '',
  };
}

export function cruxBox(chart: Chart, year: number, now: Date): CruxBox | null {
  const crux = ZWCRUX.of(chart, year);
  if (!crux) return null;
  const shape = ZWSH.forCrux(chart, crux);
  const { title, why, body, proof } = crux;
  const lines = shape ? [shape.shape, shape.shapeOnly ? '' : shape.jiLine] : [];
  return {
    name: matterOf(crux.lnName, crux.age, crux.kid),
    title,
    why,
    body,
    proof,
    ...timing(crux, now),
    shape: lines.filter(Boolean),
  };
}
