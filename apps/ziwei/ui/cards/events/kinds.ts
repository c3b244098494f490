/** The kinds of events in a life, and how the four pillars point to each. */

import type { Branch } from '../../../core/types.ts';
import type { TenGod } from '../../../core/wuxing.ts';
import type { TopicKey } from '../../../pillars/plain/index.ts';

export type EventKind = TopicKey;

/** What a solar year is to the four pillars. */
export interface PillarYear {
  readonly gods: readonly (TenGod | '')[];
  readonly branch: Branch;
  /** It strikes the day or the month of birth. */
  readonly clash: boolean;
  readonly female: boolean;
}

interface Kind {
  /** Nominal ages, both inclusive. */
  readonly ages: readonly [from: number, to?: number];
  /** How the text on a year speaks of it. */
  readonly words: RegExp;
  /** The ten gods that bring it in a year, and other signs of it. */
  readonly yearGods: readonly TenGod[];
  readonly yearSign?: (year: PillarYear) => boolean;
  readonly decadeGods: readonly TenGod[];
  readonly monthGods: readonly TenGod[];
}

const always = (...gods: TenGod[]) => ({ yearGods: gods, decadeGods: gods, monthGods: gods });

const brings = ({ gods }: PillarYear, wanted: readonly TenGod[]): boolean =>
  gods.some((god) => god !== '' && wanted.includes(god));

/** 子 午 卯 酉 are the branches of romance. */
const isPeachYear = ({ branch }: PillarYear): boolean => branch % 3 === 0;

export const KINDS: Readonly<Record<EventKind, Kind>> = {
  自身: { ages: [0], words: /状态|心气|精神|体力|自己/, ...always('比肩', '劫财') },
  感情: {
    ages: [16],
    words: /结婚|成家|定关系|嫁娶|真爱|对象进来|婚姻|配偶|恋爱|桃花|脱单|正缘/,
    yearGods: [],
    yearSign: (year) => isPeachYear(year) || brings(year, [year.female ? '正官' : '正财']),
    decadeGods: ['正财', '正官', '食神'],
    monthGods: ['正财', '正官', '食神'],
  },
  学业: { ages: [12, 30], words: /读书|学业|学历|上学|升学/, ...always('正印', '偏印', '食神') },
  考运: { ages: [6, 50], words: /考试|进修|考证|考运|文书|办证/, ...always('正印', '正官') },
  事业: {
    ages: [16],
    words: /事业|工作|升迁|升职|离职|职位|接单/,
    ...always('正官', '七杀', '正印'),
  },
  合伙: { ages: [18], words: /合伙|分成|合作|搭档/, ...always('比肩', '劫财', '正财') },
  开店: {
    ages: [18],
    words: /开店|门市|创业|自营|单干/,
    ...always('正财', '偏财', '食神', '伤官'),
  },
  财运: {
    ages: [14],
    words: /钱|财|利润|投资|生意|亏|开销|花费|收入|薪水|业绩/,
    ...always('正财', '偏财', '食神', '伤官', '比肩', '劫财'),
  },
  健康: {
    ages: [0],
    words: /病|忧郁|内耗|伤身体|灾厄|身体|健康|开刀|手术|刀关/,
    ...always('七杀', '偏印', '正印'),
  },
  父母: { ages: [0], words: /父母|长辈|父亲|母亲/, ...always('正印', '偏印') },
  双亲: { ages: [3], words: /父母不合|父母之间|双亲/, ...always('正印', '偏印', '比肩') },
  朋友: { ages: [3], words: /朋友|同事|交友|人际/, ...always('比肩', '劫财') },
  子女: {
    ages: [20, 55],
    words: /怀孕|生育|生子|生产|养胎|安胎|临盆|孩子不稳|小孩不稳|胎儿|子女/,
    yearGods: ['食神', '伤官'],
    decadeGods: ['食神', '伤官', '正官', '七杀', '正印'],
    monthGods: ['食神', '伤官'],
  },
  出外: {
    ages: [14],
    words: /车祸|车关|行车|交通|外出|出门|异地|远行/,
    yearGods: ['正财', '七杀'],
    yearSign: (year) => year.clash && brings(year, ['劫财', '偏印']),
    decadeGods: ['正财', '七杀', '偏印', '劫财'],
    monthGods: ['正财', '七杀', '劫财'],
  },
  田宅: { ages: [18], words: /房子|置产|不动产|家宅|搬家|田宅/, ...always('正财', '正印') },
  福德: { ages: [12], words: /心情|心境|享受|快乐|烦恼|福德/, ...always('食神', '伤官', '正印') },
};

export const EVENT_KINDS = Object.keys(KINDS) as EventKind[];

export function isOfAge(kind: EventKind, age: number): boolean {
  const [from, to = Number.POSITIVE_INFINITY] = KINDS[kind].ages;
  return from <= age && age <= to;
}

/** Whether a year's ten gods bring an event of the kind. */
export const isBrought = (kind: EventKind, year: PillarYear): boolean =>
  brings(year, KINDS[kind].yearGods) || Boolean(KINDS[kind].yearSign?.(year));
