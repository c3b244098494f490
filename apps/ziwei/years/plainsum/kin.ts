/** How the people of a family get on, in one paragraph. */

import type { Chart, LayerOption } from '../../core/types.ts';
import { ZWPX } from '../../flights/palhua/index.ts';
import { BONDS, type Bond } from './kin-texts.ts';
import type { Stage } from './stage.ts';

/** Whom somebody has around them. */
const AROUND: Readonly<Record<Stage, readonly Bond['of'][]>> = {
  child: ['parents', 'peers'],
  young: ['parents', 'peers'],
  working: ['parents', 'peers', 'young'],
  retired: ['peers', 'young'],
  old: ['peers', 'young'],
};

const MOST = 3;

/** Each pair is told once, from the side that acts. */
export function familyParagraph(chart: Chart, option: LayerOption | undefined, stage: Stage): string {
  const told = BONDS.filter(({ of }) => AROUND[stage].includes(of)).flatMap(({ from, to, say }) => {
    const [flight] = ZWPX.flyBetween(chart, from, to, option);
    return flight ? [{ pair: [from, to].sort().join(), text: say[flight.type] }] : [];
  });
  const texts = told
    .filter(({ pair }, i) => told.findIndex((one) => one.pair === pair) === i)
    .map(({ text }) => text);
  if (texts.length === 0) return '家里人各有各的性子，坐下来吃顿饭就亲近。';
  return `相处上，${texts.slice(0, MOST).join('；')}。`;
}
