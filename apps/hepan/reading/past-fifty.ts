/** Two people past fifty are asked for no children, and for no parents' consent. */

import { FU_TO } from './texts.ts';
import type { Pair, PairSections, PairView } from './types.ts';

/**
 * The last two phrases are cut together with the punctuation before them, so the rest still reads
 * as a sentence: 名分定得下来：见家长、登记 ends at 名分定得下来.
 */
const LATER: readonly (readonly [said: string, instead: string])[] = [
  [FU_TO.子女, '家里小辈的事，会成为两个人的事'],
  [FU_TO.父母, '证件、亲戚往来的事会牵着关系走'],
  ['：见家长、登记', ''],
  ['，家里长辈这边一般也更容易点头', ''],
];

const later = (text: string): string =>
  LATER.reduce((told, [said, instead]) => told.replace(said, instead), text);

/**
 * Only the sentence changes; the ground and the view's source stay.
 */
const laterView = (view: PairView): PairView => ({
  ...view,
  lines: view.lines.map((line) => ({ ...line, t: later(line.t) })),
});

export function fitting<S extends PairSections[number]>(people: Pair, year: number, section: S): S {
  // Both must have reached fifty, counted in calendar years without regard to the birthday.
  // Otherwise the very same section is handed back.
  if (!people.every(({ solar }) => year - solar.y >= 50)) return section;
  const [bazi, ziwei] = section.views;
  // Rewrites the views alone; a summary carried by the section passes through as it was.
  return { ...section, views: [laterView(bazi), laterView(ziwei)] };
}
