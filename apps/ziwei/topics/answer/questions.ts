/** What a question within a topic asks for. */

import { asks } from '../../core/asks.ts';
import { LOVE_Q, PEACH_STRONG, WHEN_Q } from '../shared/questions.ts';

/** How somebody gets on with others, not when. */
export const asksRelation = asks(
  /关系|相处|处得|处不|合得|合不合|亲不亲|亲近|待我|对我|亲缘|老师.{0,2}喜欢我|[和跟与].{1,5}感情|[和跟与].{1,4}住|讨厌我|针对我|看重我|骂我|不理我|给我穿小鞋/,
  WHEN_Q,
);
export const asksWhen = asks(WHEN_Q);
export const asksOfColleagues = asks(/领导|上司|主管|老板|同事|同仁|搭档|下属|人际|职场/);

export const asksShop = asks(
  /开店|开个店|开一家|铺子|门店|店面|开店做|开公司|自己开|自己做|创业|做买卖|当老板|盘店/,
);

/** Which line of work suits. */
export const asksDirection = asks(
  /适合.{0,6}[什哪啥]|[做干选入进].{0,3}(?:什么|哪|啥).{0,6}(?:工作|行业|职业|行当)|什么(?:工作|职业|行业|行当).{0,6}(?:适合|合适|好)|职业方向|哪一行|干什么|干啥|能做什么|能做啥|长大[做当]|学(?:门|点|个)?.{0,2}(?:什么|啥)好|手艺.{0,4}好|(?<!转)专业|[文理]科|选科/,
);

/** What to study for. */
export const asksMajor = asks(/(?<!转)专业|[文理]科|选科/);

const FOR_LIFE = /以后|将来|一辈子|这辈子|晚年/;

/** Should I, will I: answered for the year on the page, unless a lifetime is meant. */
export const asksToDecide = asks(
  /[该要能会可值][^，]{0,2}不[该要能会可值]|应不应该|[能会该有].{1,6}[吗么]|行不行|适合.{1,6}[吗么]/,
  new RegExp(`${WHEN_Q.source}|${FOR_LIFE.source}`),
);

const WEDDING = /结婚|嫁|娶|成家|领证|订婚|办酒|婚期/;
export const asksWedding = asks(WEDDING);

/** Whether to stay together, or to come back. */
export const asksOfParting = asks(
  /离婚|分手|分居|复合|挽回|回来找我|回头|前任|前[男女]友|前[夫妻]|不[想肯愿].{0,2}结婚|[还不]爱我|感情.{0,4}[淡变]|异地恋|冷战|值得处|在乎我|心里[^，]{0,3}我/,
);

/** How love goes, rather than when it leads to a wedding. */
export const asksOfLove = (q: string): boolean =>
  !asksWhen(q) &&
  !WEDDING.test(q) &&
  (!q.includes('婚') ||
    PEACH_STRONG.test(q) ||
    LOVE_Q.test(q) ||
    /怎么样|如何|好不好|顺不顺|顺利|顺遂|状况|走势/.test(q));

/** Pregnancy, in the words that people use for it, frightened teenagers included. */
export const asksPregnancy = asks(
  /怀孕|怀上|怀了|发生了?关系|没戴套|套破|有了身孕|早孕|验孕|备孕|避孕|打胎|堕胎|人流|流产|生育|生孩|要孩子|(?:月经|例假|大?姨妈)[^，]{0,4}(?:没来|不来|推迟|晚了)/,
);

/** A child that is there, not one that may come. */
export const asksOfOwnChild = asks(
  /儿子|女儿|孩子|小孩|闺女/,
  /[怀生]|要不要|要孩子|有孩子|有没有|几个|缘|[二三]胎|试管|流产|男孩女孩|第一胎|子女/,
);
