import { ageIn } from '../../../core/layers.ts';
import type { Chart } from '../../../core/types.ts';

/** Meanings of palaces as the card tells them: without the examples that follow some, and fit for a child's chart. */

const EXAMPLES = /；?飞化例：.*$/;
const FOR_ADULTS = /夫妻的性关系；|与性$/g;

export function senseFor(chart: Chart, sense: string, now = new Date()): string {
  const plain = sense.replace(EXAMPLES, '');
  return ageIn(chart, now.getFullYear()) < 18 ? plain.replace(FOR_ADULTS, '') : plain;
}
