/*
 * Holds the wording for money and the small rules that choose it. Investment texts depend on where
 * a transformation from 财帛 lands: in its own palace, in the life palace or in a field of life.
 * Income texts are kept apart, because wages are judged by fewer landings and by who sends them.
 */
import type { Hua, PalaceName } from '../../core/types.ts';

/** What money is tied to where it goes. */
const CAI_FIELD = {
  兄弟: '同侪',
  夫妻: '配偶与固定客户',
  子女: '合伙、晚辈',
  疾厄: '体力活',
  迁移: '外地与外务',
  交友: '客户与朋友',
  官禄: '工作',
  田宅: '家底与房产',
  福德: '兴趣与享受',
  父母: '长辈与文书',
} satisfies Partial<Record<PalaceName, string>>;

/** Money that stays within its own palace, and money that comes to oneself. */
const OWN = {
  禄: '钱进来就出去，留不住，也不惦记',
  权: '大笔进、大笔出，都由自己经手、自己扛',
  科: '钱要有凭有据，合同、收据、账本都留好',
  忌: '钱从手里过，存不下',
} satisfies Record<Hua, string>;

const TO_SELF = {
  禄: '财禄入命，自己选、自己投的钱有赚头，数目也最大',
  权: '财权入命，投出去的钱要自己盯、自己扛，数目排第二',
  科: '财科入命，投资赚得小，胜在名目清楚、来得稳',
  忌: '财忌入命，也算投资，数目最小，常要及时止损',
} satisfies Record<Hua, string>;

const TO_FIELD = {
  禄: (field: string) => `钱从${field}这条路来`,
  权: (field: string) => `钱往${field}这头压，要自己扛`,
  科: (field: string) => `钱的名目挂在${field}这头`,
  忌: (field: string) => `钱卡在${field}这头`,
} satisfies Record<Hua, (field: string) => string>;

/**
 * The two palaces without an entry in CAI_FIELD are dealt with first, so the last lookup always
 * finds a field. 禄 landing in 夫妻 gives 钱从配偶与固定客户这条路来.
 */
export function investmentSay(type: Hua, landing: PalaceName): string {
  if (landing === '财帛') return OWN[type];
  return landing === '命宫' ? TO_SELF[type] : TO_FIELD[type](CAI_FIELD[landing]);
}

/** Wages count only where they reach oneself, the purse, the job or the home. */
export const INCOME_PLACES = {
  命宫: { place: '自己身上', meaning: '自己挣、自己拿', short: '自己挣' },
  财帛: { place: '口袋', meaning: '直接变成收入', short: '进项落袋' },
  官禄: { place: '工作上', meaning: '加薪、升职、接单', short: '加薪接单' },
} satisfies Partial<Record<PalaceName, object>>;

/**
 * Keyed by the palace that sends, not by the one that receives.
 */
export const INCOME_NOTE = {
  官禄: '（这是单位给的，不是投资赚的）',
  交友: '（这里交友比官禄管用：靠人介绍、靠口碑）',
};

/**
 * The short form begins with a comma because it is joined straight to the name: 官禄自化禄，钱过手不留.
 */
export const OWN_WORK = {
  禄: { say: '这一行做得顺，钱从手里过，不一定留得下', short: '，钱过手不留' },
  权: { say: '活都压到自己身上，忙是忙，挣的也是自己的', short: '，活压自己身上' },
};

export const savedSay = (type: '禄' | '权'): string =>
  `落到家底——钱存进了家里；照教法，${type}入田宅不算收入，别当成年年加薪`;

/**
 * Stands in the headline when incomeLines finds nothing.
 */
export const NO_INCOME = '官禄与交友的禄权没送进命、财、官，按本职常规拿';

export const METHOD =
  '下面的年份一年一年地算：禄落在钱的位置、工作或家底上，算进账；忌落在这些地方，算花销或卡住；进账和花销分开列。' +
  '工作收入看官禄（单位派的）和交友（客户、口碑），投资看财帛；财入命说的是投资，不是收入。' +
  '数目按普通人家粗估：禄约 100 万，权约 50 万，科约 30 万，忌常在 30 万以下，各地按当地行情往上调。';
