/*
 * Holds the fixed texts and lookup data of ten life topics and joins them into TOPICS. REL_HINT
 * gives the palaces of each topic with a phrase for each, and ROWS gives the rest: heading, pivot
 * palace, hint, stars and categories. The join runs once, when the module loads, and reads the
 * palace list off the keys of REL_HINT, so the two tables are tied by k alone.
 */
import type { PalaceName } from '../../core/types.ts';

/** Ten topics of life, each read from a palace of its own. */

/** What a rotated palace stands for in a topic, in the order in which the topic shows them. */
export const REL_HINT = {
  桃花: {
    命宫: '这个人本身、他的样子',
    官禄: '他的工作与身份',
    财帛: '他带什么条件来',
    夫妻: '他怎么对待你',
    子女: '身体与亲密关系',
  },
  财运: {
    命宫: '这笔钱本身、来得顺不顺',
    官禄: '赚钱的门路与做法',
    财帛: '手头的周转',
    田宅: '存得下来的那一份',
    交友: '钱经过谁的手',
  },
  事业: {
    命宫: '工作眼前的局面',
    官禄: '做事的章程与方法',
    财帛: '工作换来的报酬',
    迁移: '对外的场面与调动',
    交友: '同事、客户与上司',
  },
  健康: {
    命宫: '身体的底子',
    疾厄: '容易不舒服的地方',
    福德: '睡眠与心情',
    迁移: '外来的劳累与磕碰',
  },
  六亲: {
    命宫: '长辈这个人',
    夫妻: '长辈身边的伴',
    子女: '长辈与晚辈的来往',
    财帛: '长辈手里的钱',
    官禄: '长辈在忙的事',
    疾厄: '长辈的身体',
  },
  房产: {
    命宫: '房子本身、所在的地段',
    财帛: '买房要动的钱',
    官禄: '手续与装修的进度',
    田宅: '房子添给你的家底',
  },
  学业: {
    命宫: '读书的状态',
    官禄: '用功的方法',
    财帛: '学费与证书的用处',
    迁移: '考场与外地求学',
  },
  出外: {
    命宫: '这趟出门本身',
    官禄: '出门要办的事',
    财帛: '路上的花费与收获',
    迁移: '目的地的情形',
    交友: '路上遇到的人',
  },
  心情: {
    命宫: '眼下的心境',
    福德: '让你放松的事',
    疾厄: '心情落在身体上的样子',
    官禄: '让你费神的事',
  },
  破财: {
    命宫: '花出去的这笔钱',
    财帛: '手头还剩多少',
    田宅: '动不动到老本',
    福德: '为高兴花的钱',
    交友: '为别人花的钱',
  },
} satisfies Record<string, Partial<Record<PalaceName, string>>>;

/**
 * The keys come from the table itself, which satisfies checks without widening, so a new key in
 * REL_HINT extends this type at once. Its row in ROWS has to be added by hand, as the compiler
 * does not ask for it.
 */
export type TopicKey = keyof typeof REL_HINT;

export interface ImageTopic {
  k: TopicKey;
  label: string;
  /** The layer's palace that is taken as the life palace. */
  pivot: PalaceName;
  hint: string;
  rels: readonly PalaceName[];
  /**
   * Order matters: monthHits names the first of these that stands in a topic palace.
   */
  stars: readonly string[];
  /** Parts of the formula categories and sub-categories that belong to the topic. */
  cats: readonly string[];
}

/**
 * Two rows may share a pivot, as 事业 and 学业 do with 官禄, so a pivot does not identify a topic; k
 * does.
 */
const ROWS: readonly Omit<ImageTopic, 'rels'>[] = [
  {
    k: '桃花',
    label: '桃花与感情缘',
    pivot: '夫妻',
    hint: '红鸾、天喜说的是缘分到了，成不成还看两个人怎么相处。',
    stars: ['红鸾', '天喜', '咸池', '天姚', '贪狼'],
    cats: ['桃花', '感情'],
  },
  {
    k: '财运',
    label: '财运与进项',
    pivot: '财帛',
    hint: '进账多的时候开销也跟着大，赚多少和留多少要一起看。',
    stars: ['禄存', '化禄', '太阴', '武曲'],
    cats: ['财运', '收入', '投资', '合伙盈亏', '开店盈亏', '不动产投资'],
  },
  {
    k: '事业',
    label: '事业与工作',
    pivot: '官禄',
    hint: '大官冲流官讲工作型态大变动，不是失业；科主名声与介绍，不直接等于升职。',
    stars: ['紫微', '天府', '天梁', '七杀', '破军'],
    cats: ['事业', '创业时机'],
  },
  {
    k: '健康',
    label: '健康与身体',
    pivot: '疾厄',
    hint: '这里说的是该留意的方向，身体不舒服请先看医生。',
    stars: ['天梁', '天同', '太阴', '火星', '铃星'],
    cats: ['健康', '疾病'],
  },
  {
    k: '六亲',
    label: '六亲关系',
    pivot: '父母',
    hint: '看的是相处的松紧，家人有什么事，当面问一句最准。',
    stars: ['太阳', '太阴', '天梁'],
    cats: ['六亲', '婚姻感情', '父母', '兄弟', '子女', '交友'],
  },
  {
    k: '房产',
    label: '置产与搬家',
    pivot: '田宅',
    hint: '有置产的象，不等于非买不可，负担得起才住得安心。',
    stars: ['太阴', '天府', '武曲'],
    cats: ['不动产', '投资'],
  },
  {
    k: '学业',
    label: '读书与证照',
    pivot: '官禄',
    hint: '看的是读书的节奏与机会，分数仍靠一页一页读出来。',
    stars: ['文昌', '文曲', '左辅', '右弼', '天魁', '天钺'],
    cats: ['学业', '考试'],
  },
  {
    k: '出外',
    label: '出外与迁移',
    pivot: '迁移',
    hint: '走动多的月份适合安排行程，出发前备好证件与保险。',
    stars: ['天马', '驿马', '巨门'],
    cats: ['出外', '旅行', '迁移'],
  },
  {
    k: '心情',
    label: '心情与个性',
    pivot: '福德',
    hint: '心情有起有落很平常，连着两周提不起劲，就找人聊聊或看医生。',
    stars: ['天同', '太阴', '贪狼', '地空', '地劫'],
    cats: ['心情', '个性', '性格'],
  },
  {
    k: '破财',
    label: '破财与支出',
    pivot: '财帛',
    hint: '花出去的钱有两种，换成了东西的和白白流走的，先分清再心疼。',
    stars: ['地空', '地劫', '破军', '贪狼', '巨门'],
    cats: ['投资·损财', '购物·旅游', '跑路·周转'],
  },
];

/**
 * Object.keys returns these names as written, so reordering a topic's entries in REL_HINT reorders
 * its rels. 桃花 gets 命宫, 官禄, 财帛, 夫妻, 子女.
 */
export const TOPICS: readonly ImageTopic[] = ROWS.map((row) => ({
  ...row,
  rels: Object.keys(REL_HINT[row.k]) as PalaceName[],
}));
