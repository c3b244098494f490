/** How you and somebody close treat each other, told from the transformations between two palaces. */

import type { Hua, PalaceName } from '../../core/types.ts';

/** Where what comes from somebody else helps. */
export const TRADE_DOMAIN: Readonly<Partial<Record<PalaceName, string>>> = {
  财帛: '钱上',
  官禄: '事业上',
  田宅: '家宅上',
  疾厄: '身体上',
  父母: '长辈与文书上',
  夫妻: '婚配上',
  子女: '子女晚辈上',
  交友: '朋友人情上',
  福德: '心境上',
};

export const TRADE_PAIR = {
  both_give: '两边都肯给，这一位是能互相搭把手的',
  give_take: '你往他身上使劲，他那头反倒把忌送过来——付出多，也容易碰壁',
  hold_give: '他给得多，你却放不下，心里总觉着欠着、也容易较劲',
  both_hold: '两边都往对方身上化忌，是互相较劲、彼此消耗的一线',
  my_hold: '你这一头执念重，他那边没往你身上使劲',
  his_hold: '他那一头执念重，你这边反倒松',
  my_give: '你这一头肯给，他那头反应平',
  his_give: '他那一头肯给，你这边接得住',
  flat: '两边都没有四化往对方身上去，关系停在礼数上',
} as const;

type Gift = Exclude<Hua, '忌'>;

export const MY_GIFT = {
  禄: '你待这一位舍得，愿意给',
  权: '你在他面前有主见，也想替他拿主意',
  科: '你与他讲道理、说得通',
} satisfies Record<Gift, string>;

export const HIS_GIFT = {
  禄: '实惠直接落你身上',
  权: '替你撑腰、替你拿主意',
  科: '在文书与名声上替你说话',
} satisfies Record<Gift, string>;

/** What somebody keeps to himself. */
export const HIS_OWN = {
  禄: '这一位自己有办法，来得快也去得快，不太靠你',
  权: '这一位自己就拿主意，听不进劝',
  科: '这一位自己讲体面，话说得漂亮',
} satisfies Record<Gift, string>;
