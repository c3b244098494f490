import { branchOf } from '../../core/ganzhi.ts';
import type { Chart, PalaceName } from '../../core/types.ts';
import { isMainStar, type MainStar } from '../main-stars.ts';
import { WHY_PAL } from './palaces.ts';

/** The order in which the stars of a series follow each other round the chart, in branches from its head. */

const ZIWEI_SERIES: Readonly<Partial<Record<MainStar, number>>> = {
  紫微: 0,
  天机: -1,
  太阳: -3,
  武曲: -4,
  天同: -5,
  廉贞: -8,
};
const TIANFU_SERIES: Readonly<Partial<Record<MainStar, number>>> = {
  天府: 0,
  太阴: 1,
  贪狼: 2,
  巨门: 3,
  天相: 4,
  天梁: 5,
  七杀: 6,
  破军: 10,
};

/** None for stars of different series. */
function stepsBetween(from: MainStar, to: MainStar): number | null {
  for (const series of [ZIWEI_SERIES, TIANFU_SERIES]) {
    const [start, end] = [series[from], series[to]];
    if (start !== undefined && end !== undefined) return end - start;
  }
  return null;
}

/** Says that the star in the life palace alone puts this star into this palace, where that is so. */
export function whyIs(
  chart: Pick<Chart, 'palaces'> | null | undefined,
  benName: PalaceName,
  star: string,
): { text: string } | null {
  if (!chart?.palaces || benName === '命宫' || !isMainStar(star)) return null;
  const [life, ...others] = chart.palaces[0].stars.map(({ name }) => name).filter(isMainStar);
  const palace = chart.palaces.find(({ name }) => name === benName);
  if (!life || others.length > 0 || !palace) return null;

  const steps = stepsBetween(life, star);
  // Role i lies i branches back from the life palace.
  if (steps === null || branchOf(steps) !== branchOf(-palace.index)) return null;
  return { text: `这一宫不是随便定的：命宫坐${life}，${WHY_PAL[benName]}就轮到${star}。` };
}
