/** Tests of what a typed question asks for. */

export type Asks = (q: string) => boolean;

export const asks =
  (words: RegExp, butNot?: RegExp): Asks =>
  (q) =>
    words.test(q) && !butNot?.test(q);

/** 他喜欢我吗 names neither love nor a partner. */
export const asksOfFeelings = asks(
  /喜欢[我他她上]|我喜欢.{0,4}(?:人|男|女|同学|同桌|同事|老师|班长|朋友)|爱[我他她上]|[和跟][他她](?!们|的?(?:公司|老板))|在乎我|找.{0,4}(?<![玩同伙])伴|渣男|渣女|异性/,
);

/** Whether somebody is faithful. */
export const asksOfFaith = asks(
  /出轨|外遇|劈腿|变心|小三|第三者|有别人|背叛|不忠|外面[^，]{0,4}有(?:没有)?(?:人|女人|男人|$)|在外面有|绿帽|偷情|聊骚/,
);

/** What comes in from work: paid by an employer, or by clients. */
export const asksIncome = asks(
  /加薪|涨薪|薪水|工资|年薪|奖金|提成|接单|收入|进账|回款|赚多少|能赚|挣多少/,
  /投资|股票|基金|理财|房产|买房|破财|亏钱|赔|事业|工作|升职|跳槽|创业|生意|开店|合伙/,
);
