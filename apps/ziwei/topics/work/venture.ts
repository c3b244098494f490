/** Whether somebody suits a business of their own. */

import { fullName, palaceOf } from '../../core/palaces.ts';
import { type Reason, scoreOf, textsOf } from '../../core/score.ts';
import type { Chart, Hua, PalaceName } from '../../core/types.ts';
import { huaOf, sihuaPlace } from '../shared/chart.ts';

export interface VentureResult {
  ok: boolean;
  score: number;
  hits: string[];
  /** What speaks against it. */
  bad: string;
}

/** One of these alone can be enough; the mild ones take two. */
const ENOUGH = 2.5;

/**
 * Points for a transformation that leaves the from palace and lands in 官禄. Only the 财帛 row, at 2,
 * stays below ENOUGH by itself.
 */
const DRIVES: readonly (Reason & { from: PalaceName; type: Hua })[] = [
  { from: '官禄', type: '权', points: 3, text: '官禄宫自化权：想自己当老板，事情要自己说了算' },
  { from: '命宫', type: '权', points: 2.5, text: '命宫干化权入官禄：创业的念头从自己这边起' },
  { from: '财帛', type: '禄', points: 2, text: '财帛干化禄入官禄：钱愿意投到工作里' },
];

/**
 * Drives add up, while a single block vetoes whatever the score: 官禄's own 权 (3) with 财帛's 禄 (2)
 * makes 5, yet a birth 忌 in 官禄 still gives ok false.
 */
export function venture(chart: Chart | null | undefined): VentureResult {
  if (!chart) return { ok: false, score: 0, hits: [], bad: '' };
  const work = palaceOf(chart, '官禄');
  // filter makes a new array, so the later push leaves DRIVES alone. Homes are compared by
  // identity, which needs the lookups to return the chart's own palace objects.
  const drives: Reason[] = DRIVES.filter(
    ({ from, type }) => huaOf(chart, palaceOf(chart, from), type)?.home === work,
  );
  const [quan, ji] = [sihuaPlace(chart, '权'), sihuaPlace(chart, '忌')];
  if (quan?.home === work) {
    drives.push({ points: 2, text: `生年${quan.star}化权坐官禄：做事有自己的作法` });
  }
  const blocks: string[] = [];
  if (ji && (ji.home === work || ji.home.name === '命宫')) {
    const where = fullName(ji.home.name);
    blocks.push(`生年${ji.star}化忌在${where}：自己出钱守店容易耗在里面，先做小、或与人合股`);
  }
  if (huaOf(chart, work, '忌')?.home === work) {
    blocks.push('官禄宫自化忌：自己会想收掉、想结束，摊子先别铺大');
  }
  const score = scoreOf(drives);
  return {
    ok: score >= ENOUGH && blocks.length === 0,
    score,
    hits: textsOf(drives),
    bad: blocks.join('；'),
  };
}
