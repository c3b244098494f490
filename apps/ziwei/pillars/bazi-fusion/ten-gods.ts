/*
 * Names the relation of stems to the day master, for the visible stems and for those hidden in the
 * branches. The table of hidden stems feeds both the ten gods here and the strength of the chart,
 * so a change to it moves both.
 */
import { GAN } from '../../core/ganzhi.ts';
import type { Branch, Stem, Twelve } from '../../core/types.ts';
import { type TenGod, tenGodOf } from '../../core/wuxing.ts';
import type { ByPillar, CastPillars, HiddenGod, TenGods } from './types.ts';

/** The stems hidden in each branch, the main one first. */
export const CANG: Twelve<readonly [Stem, ...Stem[]]> = [
  [9],
  [5, 9, 7],
  [0, 2, 4],
  [1],
  [4, 1, 9],
  [2, 4, 6],
  [3, 5],
  [5, 3, 1],
  [6, 8, 4],
  [7],
  [4, 7, 3],
  [8, 0],
];

/** The empty text when there is no other stem. */
export const godName = (dayGan: Stem, gan: Stem | null | undefined): TenGod | '' =>
  gan == null ? '' : tenGodOf(dayGan, gan);

export const hiddenGods = (dayGan: Stem, zhi: Branch): HiddenGod[] =>
  CANG[zhi].map((gan) => ({ gan: GAN[gan], god: tenGodOf(dayGan, gan) }));

/**
 * Builds the gods by pillar and their count from the same lookups, so the two agree.
 */
export function tenGods({ dayMaster, pillars }: Pick<CastPillars, 'dayMaster' | 'pillars'>): TenGods {
  const [year, month, day, hour] = pillars;
  const of = (gan: Stem) => tenGodOf(dayMaster.gan, gan);
  const hidden = (zhi: Branch) => hiddenGods(dayMaster.gan, zhi);

  const gan: TenGods['gan'] = { year: of(year.gan), month: of(month.gan), day: '日主' };
  const zhi: ByPillar<HiddenGod[]> = {
    year: hidden(year.zhi),
    month: hidden(month.zhi),
    day: hidden(day.zhi),
  };
  if (hour) {
    gan.hour = of(hour.gan);
    zhi.hour = hidden(hour.zhi);
  }

  // A god that does not occur has no key, not a 0.
  const count: TenGods['count'] = {};
  for (const p of pillars) {
    if (!p) continue;
    const gods = hidden(p.zhi).map(({ god }) => god);
    // The visible stem goes before the hidden ones, which sets the order of the count. The day
    // stem is skipped, but the day branch still counts.
    if (p !== day) gods.unshift(of(p.gan));
    for (const god of gods) count[god] = (count[god] ?? 0) + 1;
  }
  return { gan, zhi, count };
}
