/** What the rules read off a chart. */
import type { Element } from '../../core/types.ts';
import { CONTROLLED, elementAt, GAN_WX, type TenGod, WX } from '../../core/wuxing.ts';
import type { BaziChart } from '../bazi-fusion/index.ts';
import { CANG } from '../bazi-fusion/ten-gods.ts';
import { findGanhe, findLiuhe, findSanhe } from './bonds.ts';

export type ElementCounts = [wood: number, fire: number, earth: number, metal: number, water: number];

/** The hour pillar is missing when the hour is unknown. */
export const pillarsOf = ({ pillars }: BaziChart) => pillars.filter((pillar) => pillar !== undefined);

/** Every stem counts, the hidden ones in full. */
export function wxCount(chart: BaziChart): ElementCounts {
  const counts: ElementCounts = [0, 0, 0, 0, 0];
  for (const { gan, zhi } of pillarsOf(chart)) {
    for (const stem of [gan, ...CANG[zhi]]) counts[GAN_WX[stem]]++;
  }
  return counts;
}

export interface Structure {
  strong: boolean;
  weak: boolean;
  count(...gods: TenGod[]): number;
  wealth: number;
  wealthElement: Element;
  peers: number;
  officers: number;
  seals: number;
  output: number;
  /** The chart's own combinations in words, those of its stems in front. */
  bonds: string[];
  stemBonds: string[];
  /** The useful gods, and how often they stand in the chart. */
  useful: TenGod[];
  usefulCount: number;
  /** The useful gods are many enough to build on. */
  formed: boolean;
}

export function structureOf(chart: BaziChart): Structure {
  const { dayMaster, tenGods, wang, xiyong } = chart;
  const count = (...gods: TenGod[]) => gods.reduce((sum, god) => sum + (tenGods.count[god] ?? 0), 0);
  const pillars = pillarsOf(chart);
  const zhis = pillars.map(({ zhi }) => zhi);
  const stemBonds = findGanhe(pillars.map(({ gan }) => gan));
  const useful = xiyong.xiyong.flatMap(({ gods }) => gods);
  const usefulCount = count(...useful);
  return {
    strong: wang.level === '身强' || wang.level === '偏强',
    weak: wang.level === '身弱' || wang.level === '偏弱',
    count,
    wealth: count('正财', '偏财'),
    wealthElement: WX[elementAt(dayMaster.wx, CONTROLLED)],
    peers: count('比肩', '劫财'),
    officers: count('正官', '七杀'),
    seals: count('正印', '偏印'),
    output: count('食神', '伤官'),
    bonds: [...stemBonds, ...findLiuhe(zhis), ...findSanhe(zhis)],
    stemBonds,
    useful,
    usefulCount,
    formed: usefulCount >= 3,
  };
}
