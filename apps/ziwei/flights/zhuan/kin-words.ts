import type { FullName } from '../../core/palaces.ts';
import type { Role } from '../../core/types.ts';

/** A role in plain words. */
export const PLACE_WORD = {
  命: '自己',
  兄: '兄弟姐妹',
  夫: '另一半',
  子: '子女与桃花',
  财: '钱',
  疾: '身体',
  迁: '外地与出行',
  奴: '朋友人脉',
  官: '事业',
  田: '房子家业',
  福: '心情享受',
  父: '父母长辈',
} satisfies Record<Role, string>;

/** What a cell stands for when the rotation has no meaning of its own there. */
export const PLACE_BRIEF = {
  命: '他本人',
  兄: '他的兄弟姐妹',
  夫: '他的配偶、他的对待位',
  子: '他的子女、他的桃花',
  财: '他的钱财',
  疾: '他的身体',
  迁: '他在外、他的出行',
  奴: '他的朋友人脉',
  官: '他的事业',
  田: '他的房子家业',
  福: '他的心情与享受',
  父: '他的长辈',
} satisfies Record<Role, string>;

/** Who or what a palace speaks for once it is taken as the life palace. */
export const SUBJ_WORD = {
  命宫: '你',
  兄弟宫: '兄弟姐妹',
  夫妻宫: '另一半',
  子女宫: '孩子',
  财帛宫: '这笔钱',
  疾厄宫: '你的身体',
  迁移宫: '在外的你',
  交友宫: '朋友与合伙人',
  官禄宫: '这份工作',
  田宅宫: '这个家',
  福德宫: '你的心境',
  父母宫: '父亲',
} satisfies Record<FullName, string>;

/** A palace's own meaning. */
export const PAL_BRIEF = {
  命宫: '本人、性格、先天底色',
  兄弟宫: '兄弟姐妹，兼母亲；家庭和睦与否',
  夫妻宫: '配偶，感情与相处模式',
  子女宫: '子女、桃花、生育与性',
  财帛宫: '钱财多寡、理财与赚钱方式',
  疾厄宫: '身体、体质、情绪出口',
  迁移宫: '出外、在外际遇与交通',
  交友宫: '朋友、同事、上司与部属',
  官禄宫: '事业、工作与做事方式',
  田宅宫: '房子、家运、财库',
  福德宫: '心情、兴趣、享受、祖德',
  父母宫: '父亲、长辈、文书、相貌',
} satisfies Record<FullName, string>;

/** Who sits where the subject's partner does, when the rotation doesn't say. */
export const TREAT_WHO = {
  命宫: '你的另一半',
  兄弟宫: '你的孩子',
  夫妻宫: '你本人',
  子女宫: '你本人',
  财帛宫: '你在外',
  疾厄宫: '你的朋友',
  迁移宫: '你的工作',
  交友宫: '你的家业',
  官禄宫: '你的心情',
  田宅宫: '你的父母',
  福德宫: '你自己',
  父母宫: '母亲',
} satisfies Record<FullName, string>;

/** Palaces that stand for people rather than matters. */
export const IS_PERSON = {
  命宫: true,
  兄弟宫: true,
  夫妻宫: true,
  子女宫: true,
  财帛宫: false,
  疾厄宫: false,
  迁移宫: false,
  交友宫: true,
  官禄宫: false,
  田宅宫: false,
  福德宫: false,
  父母宫: true,
} satisfies Record<FullName, boolean>;
