import type { Hua } from '../../core/types.ts';

type ByHua = Readonly<Record<Hua, string>>;

/** What to settle before somebody puts money and work together with another. */
export const PARTNERSHIP: Readonly<Record<'合伙能不能赚到钱' | '合伙的事业做得怎样', ByHua>> = {
  合伙能不能赚到钱: {
    禄: '钱赚得到，每月对一次账，谁也不用猜',
    权: '钱进出都大，账交给两边都信得过的人管',
    科: '账目讲得清，单据留着就好',
    忌: '有笔钱容易扯不清，谁出多少、怎么分，先写下来',
  },
  合伙的事业做得怎样: {
    禄: '生意谈得成，先接做得完的',
    权: '两个人都想拿主意，各管哪一摊先分好',
    科: '分工写在纸上，照着做就顺',
    忌: '事情容易卡在等人点头，先说好由谁拍板',
  },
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
