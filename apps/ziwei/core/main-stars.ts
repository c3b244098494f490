/** The fourteen main stars: each series stands at fixed steps from its head, counted in branches. */

export const ZIWEI_SERIES = { 紫微: 0, 天机: -1, 太阳: -3, 武曲: -4, 天同: -5, 廉贞: -8 } as const;
export const TIANFU_SERIES = {
  天府: 0,
  太阴: 1,
  贪狼: 2,
  巨门: 3,
  天相: 4,
  天梁: 5,
  七杀: 6,
  破军: 10,
} as const;

export type MainStar = keyof typeof ZIWEI_SERIES | keyof typeof TIANFU_SERIES;

/** In standard order. */
export const MAIN_STARS = Object.keys({ ...ZIWEI_SERIES, ...TIANFU_SERIES }) as readonly MainStar[];

export const isMainStar = (name: string): name is MainStar =>
  (MAIN_STARS as readonly string[]).includes(name);
