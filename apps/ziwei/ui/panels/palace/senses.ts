import { ageIn } from '../../../core/layers.ts';
import type { Chart } from '../../../core/types.ts';

/** Meanings of palaces as the card tells them: without the examples that follow some, and kind to whoever reads. */

const EXAMPLES = /；?飞化例：.*$/;
/** Nobody is led to suspect a parent or a partner. */
const SUSPECTS = /父亲的桃花|已婚桃花/;
const FOR_ADULTS = /桃花|性关系|与性/;

export function senseFor(chart: Chart, sense: string, now = new Date()): string {
  const left = ageIn(chart, now.getFullYear()) < 18 ? FOR_ADULTS : SUSPECTS;
  const pieces = sense.replace(EXAMPLES, '').split(/(?<=[；、])/);
  return pieces
    .filter((piece) => !left.test(piece))
    .join('')
    .replace(/[；、]$/, '');
}
