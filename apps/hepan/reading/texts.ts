/** What palaces and transformations mean between two people. */
import type { Hua, PalaceName } from '../../ziwei/core/types.ts';

export const HUA_WORD = {
  禄: '给到、有情、带资源',
  权: '要求、施压、加重、主导',
  科: '缓冲、文书名声、讲清楚，也会拖住',
  忌: '执着、要求、卡住、干涉',
} satisfies Record<Hua, string>;

/** On money or work. */
export const HUA_SAY = {
  禄: '有人给到机会或资源，接单、加薪这一类',
  权: '活儿和要求加重，要自己拿主意、担起来',
  科: '文书、资格、评价这一类讲得清、办得下来，也会拖一阵',
  忌: '这件事执着着放不下，同一桩来回处理、卡住',
} satisfies Record<Hua, string>;

/** In the spouse palace. */
export const REL_IN = {
  禄: '有人给到情意、愿意靠近：介绍、相亲、往来变多',
  权: '关系里要求变多，谁拿主意成了重点',
  科: '话说得清、名分定得下来：见家长、登记',
  忌: '心里执着、放不下：旧人、心结、反复纠缠',
} satisfies Record<Hua, string>;

/** In the palace opposite. */
export const REL_CHONG = {
  禄: '给到对方、自己这边留不住，往来被带走',
  权: '外面的要求顶过来，关系被挤掉时间',
  科: '文书和说法卡住：名分定不下来、拖着',
  忌: '执着的那头被正面冲到：分开、冷战、翻脸',
} satisfies Record<Hua, string>;

/** When the spouse palace transforms a star of its own. */
export const REL_SELF = {
  禄: '自己这一头先松手：给出去不心疼，来得容易也就不当回事',
  权: '自己这一头要求高：什么都要自己拿主意，不肯让人插手',
  科: '自己这一头要讲清、要体面：在意名分，也在意别人怎么看',
  忌: '自己这一头执着收不住：越拖越放不下，明明累也不肯停',
} satisfies Record<Hua, string>;

/** Where the spouse palace carries the relationship. */
export const FU_TO = {
  命宫: '感情的事先落到自己身上，要自己扛、自己定',
  兄弟: '家里手足的事会跟感情搅在一起',
  子女: '要不要孩子、怎么带，会成为两个人的事',
  财帛: '进出、谁管钱，会变成两个人要谈的事',
  疾厄: '作息、身体、情绪起伏会牵着关系走',
  迁移: '见面与分开、异地、奔波会牵着关系走',
  交友: '圈子、合伙、朋友的往来会牵着关系走',
  官禄: '工作上的事会带到两个人之间',
  田宅: '住哪、买不买、跟谁住，会成为两个人的事',
  福德: '兴趣、花钱的方式、心里顺不顺，会牵着关系走',
  父母: '见家长、证件、长辈的事会牵着关系走',
} satisfies Record<Exclude<PalaceName, '夫妻'>, string>;
