/** What a typed question is about, as far as its words tell: whom, which matter, when, and what is wanted. */

export type Asks = (question: string) => boolean;

export const asks =
  (words: RegExp, butNot?: RegExp): Asks =>
  (question) =>
    words.test(question) && !butNot?.test(question);

const WHEN_Q = /什么时候|啥时候|何时|哪一年|哪年|几岁|几时|多久|何年/;

export const YEAR_Q = /今年|明年|后年|去年|本年|20\d\d/;

/** Asks about attraction itself, not about a marriage. */
export const PEACH_STRONG = /桃花|异性缘|姻缘|第三者|外遇|出轨|艳遇|艳福|脱单|暧昧/;

export const LOVE_Q = /男朋友|女朋友|男友|女友|对象|恋人|恋爱|相亲|暧昧|喜欢的人|另一半/;

const EXAM =
  /考上|考不上|考得上|考不过|考得过|能不能考|能否考|能不能上|能否上|上不上|上岸|录取|中榜|过线|复试|笔试|面试|考运|这次考|几月.*考/s;
const EXAM_MAYBE = /考|刷题|分数线/;
const SCHOOLING = /学历|文凭|念到几|几本|读到几|什么文化/;

/** Asks whether an exam goes well, not how far somebody will study. */
export const isExamQ = (question: string): boolean =>
  EXAM.test(question) || (EXAM_MAYBE.test(question) && !SCHOOLING.test(question));

/** What comes in from work, not what becomes of it. */
export const asksIncome = asks(
  /加薪|涨薪|薪水|工资|年薪|奖金|提成|接单|收入|进账|回款|赚多少|能赚|挣多少/,
  /投资|股票|基金|理财|房产|买房|破财|亏钱|赔|事业|工作|升职|跳槽|创业|生意|开店|合伙/,
);

/** How somebody gets on with others, not when. */
export const asksRelation = asks(/关系|相处|合得来|合不合|亲不亲|亲近|待我|对我好不好|亲缘/, WHEN_Q);
export const asksOfColleagues = asks(/领导|上司|主管|老板|同事|同仁|搭档|下属|人际|职场/);

const SHOP = /开店|开个店|开一家|铺子|门店|店面|开店做|开公司|自己开|自己做|创业|做买卖|当老板|盘店/;
export const asksShop = asks(SHOP);

/** Nobody else has a part in it, and it is nobody else's. */
export const asksOwnShop = asks(
  SHOP,
  /合伙|合股|合开|合作|一起|一块|[和跟与他她爸妈哥弟姐妹]|父|母亲|儿子|女儿|孩子|老公|老婆|丈夫|妻子|太太|对象|[男女]友|朋友|闺蜜|同学|同事|亲戚/,
);

/** About people outside the family, and nobody in it. */
export const asksOfOutsiders = asks(
  /领导|上司|主管|同事|同仁|搭档|人际|(?<![男女])朋友|好友|闺蜜|哥们|同学|战友/,
  /父|母|爸|妈|家/,
);

/** Which line of work suits. */
export const asksDirection = asks(
  /适合.{0,6}[什哪啥]|[做干选入进].{0,3}(?:什么|哪|啥).{0,6}(?:工作|行业|职业|行当)|什么(?:工作|职业|行业|行当).{0,6}(?:适合|合适|好)|职业方向|哪一行|干什么|干啥|能做什么|能做啥/,
);

const WEDDING = /结婚|嫁|娶|成家|领证|订婚|办酒|婚期/;

/** How love goes, not when it leads to a wedding. */
export const asksOfLove = asks(
  new RegExp(`${PEACH_STRONG.source}|怎么样|如何|好不好|顺不顺|顺利|顺遂|状况|走势|感情运|感情线`),
  new RegExp(`${WEDDING.source}|${WHEN_Q.source}`),
);

/** When love comes, with no word of a wedding. */
export const asksWhenLove = (question: string): boolean =>
  asks(WHEN_Q, WEDDING)(question) && LOVE_Q.test(question);

export const asksPregnancy = asks(/怀孕|怀上|备孕|生育|生孩|要孩子|打胎|流产/);

/** Whether the family lives on a business of its own. */
export const FAMILY_BIZ_Q =
  /家里[^我]*(?:生意|经营|开店)|(?:父母|爸妈|长辈)[^我]*生意|家底|家里是做|家里搞|家里开(?!销|支|心|始)|家族生意|家里干[什啥]/;

export type KinWho = '父' | '母' | '配偶' | '子女' | '兄弟';
export type KinMatter = '事业' | '财运' | '健康';

const KIN_WHO: readonly [KinWho, RegExp][] = [
  ['父', /父亲|爸爸|老爸|我爸(?!妈)|家父|爹/],
  // 老板娘 and 姑娘 are no mothers.
  ['母', /母亲|妈妈|老妈|我妈|家母|(?<![板姑新])娘/],
  ['配偶', /配偶|老婆|老公|妻子|丈夫|太太/],
  ['子女', /子女|儿子|女儿|孩子/],
  ['兄弟', /兄弟|哥哥|弟弟|姐妹|姐姐|妹妹/],
];

const KIN_TOPIC: readonly [KinMatter, RegExp][] = [
  ['事业', /工作|职业|做什么|干什么|干啥|事业|职位|上班/],
  ['财运', /生意|赚钱|财运|收入|买卖|经营|挣/],
  ['健康', /身体|健康|病|住院|手术/],
];

/** Whose matter a question is about, when it names both. */
export function pickKin(question: string): { who: KinWho; topic: KinMatter } | null {
  const who = KIN_WHO.find(([, words]) => words.test(question))?.[0];
  const topic = KIN_TOPIC.find(([, words]) => words.test(question))?.[0];
  return who && topic ? { who, topic } : null;
}

interface AskedYear {
  year: number;
  /** How the year was taken, for the person who asked. */
  how: string;
}

const RELATIVE: readonly [words: RegExp, years: number, how: string][] = [
  [/后年/, 2, '按后年算'],
  [/明年|来年|下一年/, 1, '按明年算'],
  [/去年|上年/, -1, '按去年算'],
  [/今年|本年|这年|这次|眼下|当前/, 0, '按今年算'],
];

/** A written year wins over words such as 明年, which count from the year on the page. */
function namedYear(question: string, base: number): AskedYear | null {
  const written = /20\d\d/.exec(question)?.[0];
  if (written) return { year: Number(written), how: `问的是 ${written} 年` };
  const [, years, how] = RELATIVE.find(([words]) => words.test(question)) ?? [];
  return years === undefined || how === undefined ? null : { year: base + years, how };
}

/** The year that a question names; without one, the year on the page. */
export const askedYear = (question: string | null | undefined, base: number): AskedYear =>
  namedYear(question ?? '', base) ?? { year: base, how: '没写年份，按当前流年算' };
