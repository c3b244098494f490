import type { Chart, PalaceName, Twelve } from '../core/types.ts';
import { ZW } from './engine/index.ts';

/** Charts for tests. */

/**
 * A man of 庚午, life palace 戊寅: 命宫 戊, 兄弟 己, 夫妻 戊, 子女 丁, 财帛 丙, 疾厄 乙, 迁移 甲, 交友 癸, 官禄 壬,
 * 田宅 辛, 福德 庚, 父母 己.
 */
export const CHART: Chart = ZW.chartFromLunar({ year: 1990, month: 5, day: 17, hourZhi: 4, gender: 'm' });

/** The chart with some stars moved to other palaces, to bring about a pattern. */
export function withStars(moves: Readonly<Record<string, PalaceName>>, chart = CHART): Chart {
  const stars = chart.palaces.flatMap((palace) =>
    palace.stars.map((star) => ({ star, at: moves[star.name] ?? palace.name })),
  );
  const palaces = chart.palaces.map((palace) => ({
    ...palace,
    stars: stars.filter(({ at }) => at === palace.name).map(({ star }) => star),
  }));
  return { ...chart, palaces: palaces as unknown as Twelve<(typeof palaces)[number]> };
}
