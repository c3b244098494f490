import type { Hua } from '../../core/types.ts';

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

/** No transformation but 忌 goes anywhere. */
export const STAYS = '四化没有把工作带到别处，做本职、按部就班';

/** What oneself brings to it. */
export const SELF = {
  禄: { own: '自己愿意投入，做起来有劲', field: (field) => `自己愿意往${field}投` },
  权: { own: '自己要做主，事情要按自己的方式来', field: (field) => `自己想在${field}这块做主` },
  科: { own: '自己在意名分与评价', field: (field) => `自己在${field}这块要名分` },
  忌: { own: '自己放不下：事情都揽在身上', field: (field) => `自己放不下${field}那一块` },
} satisfies Record<Hua, Omit<WorkSay[Hua], 'self'>>;
