import type { Hua, PalaceName } from '../../core/types.ts';

type WorkSay = Record<Hua, { own: string; self: string; field: (field: string) => string }>;

/** Where the work takes somebody: into itself, to oneself, or to a field of life. */
export const WORK = {
  禄: {
    own: '工作与钱直接挂钩：做多少拿多少',
    self: '工作给的是自己的本事与名声',
    field: (field) => `工作与${field}有关，钱也从那边来`,
  },
  权: {
    own: '工作上的事自己拿主意，不肯让人插手',
    self: '工作往自己身上加担子',
    field: (field) => `工作往${field}这边加担子，要自己扛`,
  },
  科: {
    own: '工作上要名分，在意职称与评价',
    self: '工作让自己被看见',
    field: (field) => `工作上因${field}得名分，有人介绍`,
  },
  忌: {
    own: '工作自己想收掉：不想做了、想离职换掉',
    self: '工作的事都落到自己身上，扛着不放',
    field: (field) => `工作卡在${field}这块，反复处理不完`,
  },
} satisfies WorkSay;

const FIELD: Readonly<Partial<Record<PalaceName, Record<'禄' | '忌', string>>>> = {
  兄弟: { 禄: '和同辈搭手的事', 忌: '同辈之间的账和人情' },
  夫妻: { 禄: '老客户介绍来的事', 忌: '工作和家里两头顾' },
  子女: { 禄: '带年轻人、与人合伙的事', 忌: '带人和合伙的事' },
  财帛: { 禄: '谈钱、跑业务的事', 忌: '催款和算账' },
  疾厄: { 禄: '动手动腿的活', 忌: '一忙起来就熬身体' },
  迁移: { 禄: '外出和出差的活', 忌: '来回奔波' },
  交友: { 禄: '和客户、同事打交道的事', 忌: '替同事和客户收尾' },
  田宅: { 禄: '店面和房子的事', 忌: '店里、家里的杂事' },
  福德: { 禄: '合自己兴趣的事', 忌: '想得太多，歇不下来' },
  父母: { 禄: '写材料、办手续的事', 忌: '手续和上面的交代' },
};

/** What goes well at work and what wears out, for people who read no chart. */
export function plainWork(type: '禄' | '忌', landing: PalaceName): string {
  const isEasy = type === '禄';
  if (landing === '官禄') return isEasy ? '做多少，拿多少' : '同一份工作做久了，容易想换';
  if (landing === '命宫') return isEasy ? '本事长在自己身上，到哪都有活' : '事情爱往自己身上揽，学着分出去';
  return `${isEasy ? '最顺手的是' : '最费神的是'}${FIELD[landing]?.[type]}`;
}

/** What oneself brings to it. */
export const SELF = {
  禄: { own: '自己愿意投入，做起来有劲', field: (field) => `自己愿意往${field}投` },
  权: { own: '自己要做主，事情要按自己的方式来', field: (field) => `自己想在${field}这块做主` },
  科: { own: '自己在意名分与评价', field: (field) => `自己在${field}这块要名分` },
  忌: { own: '自己放不下：事情都揽在身上', field: (field) => `自己放不下${field}那一块` },
} satisfies Record<Hua, Omit<WorkSay[Hua], 'self'>>;
