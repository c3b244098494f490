import { ageIn } from '../../../core/layers.ts';
import type { Chart } from '../../../core/types.ts';
import { ZWZ } from '../../../flights/zhuan/index.ts';

/** Meanings of palaces as the card tells them: without examples, and kind to whoever reads. */

/** What holds only under a certain transformation is no statement on this reader's family. */
const CONDITIONAL = Object.values(ZWZ.ALIAS)
  .flat()
  .flatMap(({ src, sense }) => (src === 'p01' ? [] : [sense]));
/** Nobody is led to suspect a parent or a partner. */
const SUSPECTS = /父亲的桃花|已婚桃花|与兄弟不好/;
const FOR_ADULTS = /桃花|性关系|与性/;

export function senseFor(chart: Chart, sense: string, now = new Date()): string {
  const left = ageIn(chart, now.getFullYear()) < 18 ? FOR_ADULTS : SUSPECTS;
  const pieces = CONDITIONAL.reduce((told, one) => told.replace(one, ''), sense).split(/(?<=[；、])/);
  return pieces
    .filter((piece) => !left.test(piece))
    .join('')
    .replace(/[；、]+$/, '');
}
