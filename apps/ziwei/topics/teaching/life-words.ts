/** Plain words for people who know no chart. */

import type { Hua, PalaceName } from '../../core/types.ts';

export const PAL_LIFE = {
  命宫: '自己',
  兄弟: '兄弟姐妹',
  夫妻: '感情和伴侣',
  子女: '孩子',
  财帛: '收入和钱',
  疾厄: '身体',
  迁移: '在外跑动',
  交友: '朋友和同事',
  官禄: '工作和事业',
  田宅: '房子和家',
  福德: '心情和享受',
  父母: '长辈和文书',
} satisfies Record<PalaceName, string>;

/** What that part of life does in the year. */
export const HUA_WORD = { 禄: '有钱进', 权: '要担事', 科: '给名分', 忌: '要反复' } satisfies Record<
  Hua,
  string
>;
