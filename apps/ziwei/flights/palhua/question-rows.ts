import type { Hua, PalaceName } from '../../core/types.ts';

/** Questions that are read by taking a person's palace as the life palace. */

export interface Question {
  q: string;
  base: PalaceName;
  role: PalaceName;
  who: string;
  /** Asks how that person treats you. */
  toward: boolean;
  note: string;
}

export const QUESTIONS: readonly Question[] = [
  {
    q: '合伙能不能赚到钱',
    base: '交友',
    role: '财帛',
    who: '合伙赚到的钱',
    toward: false,
    note: '以交友宫立太极，看「交友之财」落在本命哪一宫',
  },
  {
    q: '合伙的事业做得怎样',
    base: '交友',
    role: '官禄',
    who: '合伙的事业',
    toward: false,
    note: '课程「奴之官就是子女宫」——以交友立太极的官禄位',
  },
  {
    q: '配偶怎么待我',
    base: '夫妻',
    role: '夫妻',
    who: '另一半',
    toward: true,
    note: '夫妻之夫＝财帛，配偶眼中的你（对待位）',
  },
  {
    q: '孩子怎么待我',
    base: '子女',
    role: '夫妻',
    who: '孩子',
    toward: true,
    note: '子女之夫＝疾厄（对待位）',
  },
  {
    q: '父亲与母亲之间',
    base: '父母',
    role: '夫妻',
    who: '父亲对母亲',
    toward: false,
    note: '父母之夫妻＝兄弟宫，母亲在这里',
  },
];

/** A palace in plain words, by its role under the base. */
export const VIEW_WHO = {
  交友: {
    命宫: '合伙这件事本身',
    兄弟: '家里人',
    夫妻: '合伙那层关系',
    子女: '合伙做出来的事业',
    财帛: '你自己的钱',
    疾厄: '合伙耗你的精力',
    迁移: '合伙对外的门面',
    交友: '合伙人',
    官禄: '合伙的事业',
    田宅: '合伙的本钱和场地',
    福德: '合伙的心情',
    父母: '合伙的老本',
  },
  夫妻: {
    命宫: '你自己',
    兄弟: '配偶的娘家',
    夫妻: '另一半本人',
    子女: '你们的孩子',
    财帛: '钱',
    疾厄: '身体',
    迁移: '另一半在外头',
    交友: '另一半的朋友',
    官禄: '另一半的工作',
    田宅: '你们的家',
    福德: '另一半的心情',
    父母: '另一半的父母',
  },
  子女: {
    命宫: '你自己',
    兄弟: '孩子的兄弟',
    夫妻: '孩子本人',
    子女: '孩子的孩子',
    财帛: '孩子的钱',
    疾厄: '孩子的身体',
    迁移: '孩子在外头',
    交友: '孩子的朋友',
    官禄: '孩子的学业事业',
    田宅: '孩子的住处',
    福德: '孩子的心情',
    父母: '孩子对你的依赖',
  },
  父母: {
    命宫: '父亲自己',
    兄弟: '母亲',
    夫妻: '父亲对母亲',
    子女: '父亲的钱',
    财帛: '父亲的钱',
    疾厄: '父亲的身体',
    迁移: '父亲在外头',
    交友: '父亲的朋友',
    官禄: '父亲的事业',
    田宅: '父亲的不动产',
    福德: '父亲的心情',
    父母: '父亲的父母',
  },
} satisfies Partial<Record<PalaceName, Record<PalaceName, string>>>;

/** What a transformation does about the matter; 忌 has a sentence of its own. */
export const HUA_ACT = {
  禄: '肯给，往好处带',
  权: '要管，想掌控',
  科: '讲得清，安排得体面',
} satisfies Record<Exclude<Hua, '忌'>, string>;
