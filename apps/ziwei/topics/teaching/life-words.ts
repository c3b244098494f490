/** Plain words for people who know no chart. */

import type { Hua } from '../../core/types.ts';

/** What that part of life does in the year. */
export const HUA_WORD = { 禄: '有钱进', 权: '要担事', 科: '给名分', 忌: '要反复' } satisfies Record<
  Hua,
  string
>;
