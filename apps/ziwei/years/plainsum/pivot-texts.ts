/*
 * Holds the wording for questions read from another person's palace. On money, a flight from one
 * of ACTORS is told by ACTOR_SAY after the question's key, any other by the question's own phrase
 * for its transformation.
 */
import type { Hua } from '../../core/types.ts';

type ByHua = Readonly<Record<Hua, string>>;

/**
 * The keys must equal the question's q, by which pivotSay looks them up.
 */
export const PIVOT_MONEY: Readonly<Record<string, ByHua & { readonly key: string }>> = {
  合伙能不能赚到钱: {
    key: '合伙赚到的钱',
    禄: '有笔钱进来，落得到手',
    权: '进出都大，得有人盯着账',
    科: '账目和凭据讲得清，不惹麻烦',
    忌: '有笔账放不下，进出扯不清',
  },
  合伙的事业做得怎样: {
    key: '合伙的事业',
    禄: '有活进来，谈得成',
    权: '担子重，谁说了算要讲清楚',
    科: '名分和合同讲得清',
    忌: '做事卡着，处处不顺',
  },
};

export const ACTORS: readonly string[] = ['合伙人', '家里人'];

export const ACTOR_SAY: ByHua = {
  禄: '肯给，往好处带',
  权: '要管，想掌控',
  科: '讲得清，安排得体面',
  忌: '放不下，会扯不清',
};

/** What a rotated position stands for. */
export const LABEL_SAY: Readonly<Record<string, string>> = {
  夫之夫: '配偶的对待位（他眼里的你）',
  奴之财: '合伙赚的钱（交友的财帛位）',
  奴之官: '合伙的事业（交友的官禄位）',
  子之夫: '孩子对你的依赖（子女的夫妻位）',
  父之夫: '母亲（父亲的夫妻位）',
  父之财: '父亲的钱',
  父之田: '父亲的不动产',
};
