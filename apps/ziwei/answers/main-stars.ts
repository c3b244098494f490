/** The fourteen main stars in standard order: the 紫微 series, then the 天府 series. */
export const MAIN_STARS = [
  '紫微',
  '天机',
  '太阳',
  '武曲',
  '天同',
  '廉贞',
  '天府',
  '太阴',
  '贪狼',
  '巨门',
  '天相',
  '天梁',
  '七杀',
  '破军',
] as const;

export type MainStar = (typeof MAIN_STARS)[number];

export const isMainStar = (name: string): name is MainStar =>
  (MAIN_STARS as readonly string[]).includes(name);
