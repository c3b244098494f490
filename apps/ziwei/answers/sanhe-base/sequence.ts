import { branchOf } from '../../core/ganzhi.ts';
import { isMainStar, type MainStar, TIANFU_SERIES, ZIWEI_SERIES } from '../../core/main-stars.ts';
import type { Chart, PalaceName } from '../../core/types.ts';
import { WHY_PAL } from './palaces.ts';

/** Why a star stands where it stands. */

/** None for stars of different series. */
function stepsBetween(from: MainStar, to: MainStar): number | null {
  const all: readonly Readonly<Partial<Record<MainStar, number>>>[] = [ZIWEI_SERIES, TIANFU_SERIES];
  for (const series of all) {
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
