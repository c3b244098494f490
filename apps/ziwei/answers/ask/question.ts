/** What a question is after within its topic, read from the question as typed. */

import { type Asks, asks } from '../../core/questions.ts';

const LOAN = /借钱|借贷|贷款|周转|担保|跟会|资金缺口/;

export const asksLoan = asks(LOAN, /投资|股票|基金/);

/** What the verdict dwells on. These lists are wider: the verdict still looks whether the chart has anything to say. */
export const DWELLS_ON = {
  house: asks(/买房|卖房|置产|房产|房市|房贷|不动产|第二间房/),
  loan: asks(LOAN),
  investment: asks(/投资|股票|基金|理财|投机|炒股|套牢|标的|期货|黄金/),
  loss: asks(/破财|损财|亏钱|赔钱|亏本|赔本|套牢/),
  income: asks(/加薪|涨薪|薪水|工资|年薪|奖金|提成|接单|收入|进账|回款|客户多|多赚|赚多少|能赚/),
} satisfies Record<string, Asks>;
