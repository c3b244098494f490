import type { PalaceName } from '../../../core/types.ts';

/** What a palace is called where the year's trouble is told. */

export const MATTER: Readonly<Record<PalaceName, string>> = {
  命宫: '你自己',
  兄弟: '兄弟姐妹',
  夫妻: '感情',
  子女: '孩子晚辈',
  财帛: '钱',
  疾厄: '身体和情绪',
  迁移: '出门在外',
  交友: '朋友同事',
  官禄: '工作',
  田宅: '家和房子',
  福德: '心情和睡眠',
  父母: '父母长辈',
};

/** Palaces that hold other things for a minor. */
export const MINORS_MATTER: Readonly<Partial<Record<PalaceName, string>>> = {
  夫妻: '最亲近的人',
  子女: '年纪小的伙伴',
  财帛: '零花钱',
  交友: '同学朋友',
  官禄: '读书考试',
};

/** And for those who have left work behind. */
export const ELDERS_MATTER: Readonly<Partial<Record<PalaceName, string>>> = {
  交友: '老朋友',
  官禄: '手上的事',
  父母: '手续和旧事',
};

/** What can still be done once its month is over, at any age. */
export const AFTERWARDS: Readonly<Record<PalaceName, string>> = {
  命宫: '要是到现在还觉得累，这几天早点睡。',
  兄弟: '还有话没说开的，约着吃顿饭聊聊。',
  夫妻: '要是还有点别扭，先递一杯热水过去。',
  子女: '当时没定下来的事，现在可以慢慢商量。',
  财帛: '当时忍着没买的，现在可以重新想一想。',
  疾厄: '要是当时有哪里不舒服，找个时间去看看。',
  迁移: '当时推掉的行程，现在可以重新排。',
  交友: '当时有误会的朋友，发个消息问候一声。',
  官禄: '当时没做完的，挑一件收个尾。',
  田宅: '当时搁下的家事，现在可以坐下来商量。',
  福德: '当时闷在心里的话，现在说给人听也不晚。',
  父母: '当时没说清、没交齐的，现在补上就好。',
};
