/** Which of the formulas' sentences belong beside a question: they are written for every life, and a question isn't. */

import { isRetired } from '../../../core/reader.ts';

interface Asker {
  q: string;
  topic: string;
  age: number;
}

type Rule = readonly [told: RegExp, suits: (asker: Asker) => boolean];

const asks =
  (words: RegExp) =>
  ({ q }: Asker): boolean =>
    words.test(q);

/** Who looks for somebody has nobody yet. */
const LOOKS =
  /喜欢我|暗恋|表白|什么时候.{0,6}(?:结婚|遇|脱单|嫁|娶)|脱单|单身|遇到|遇见|正缘|桃花|相亲|再婚|对的人/;
const HAS_PARTNER = /老公|老婆|老伴|丈夫|妻子|太太|爱人|[男女]朋友|[男女]友|对象/;

/** What a sentence speaks of, and to whom it may be said. */
const RULES: readonly Rule[] = [
  // Few people run a business, own houses or invest.
  [
    /店|合伙|做生意|员工|下属|手下|扩编|股价|伙伴|搭档|进货|存货|价钱|开了想关|意见碰不到|顾客|徒弟|创业|大单|打烊|客户|货款|会计/,
    asks(/店|合伙|生意|创业|当老板|经营|开公司/),
  ],
  [/投资|本金|收益|基金|投出去|分批/, asks(/投资|理财|基金|股|黄金/)],
  [/房|铺|搬家|搬出去|装修|租金|过户|抵押|住着|在家|屋|居家|回家就/, asks(/房|家|住|搬/)],
  [/上司|同事|分部|岗位|外勤|指手画脚/, asks(/工作|事业|上班|公司|职|出差|外派|加薪|老板|领导|裁|干/)],
  [/怀孕|备孕|孩子的消息|添孩子|添丁|避孕/, asks(/孕|孩|胎|生育/)],
  [/另一半盼着|你的孩子|孩子在家/, asks(/孩|娃|胎|生育|带大/)],
  [/亲密时/, asks(/亲密|同房|夫妻生活|性生活/)],
  [/挑车|添辆车/, asks(/车/)],
  [/飞到远方/, asks(/旅|玩|出门|远/)],
  [/女性门诊/, ({ age }) => age >= 16],
  [/顶起来|一个爱静|闷气/, ({ q }) => !LOOKS.test(q)],
  [/恋爱|约会|桃花|暧昧/, ({ topic }) => topic === '感情'],
  [/介绍|牵线|相亲|桃花|旧情|动心|好感/, ({ q }) => !HAS_PARTNER.test(q)],
  [/另一半|对方|分开|分手|恋爱里|管束/, ({ q }) => !LOOKS.test(q)],
  [/老人/, ({ age }) => age >= 19],
  [/办公室|出差|下班|收入|生意|带人|打断工作|找上门的活/, ({ age }) => age >= 19],
  [/进修|申请|宿舍|备考|念书|文凭/, ({ age }) => age >= 13],
  [
    /工作|上司|岗位|升职|薪|同事|下班|领导|做完一单|见家长|市场|本事|外勤|做一阵|老环境|老人|长辈|父亲|母亲|父母|买车|搬出去|租个/,
    (asker) => !isRetired(asker),
  ],
];

const OF_AWAY = /出门|外地|外勤|外派|出差|远|路上|城|行程|异地|住处|旅|分部/;

export const fits = (text: string, asker: Asker): boolean =>
  RULES.every(([told, suits]) => !told.test(text) || suits(asker)) &&
  (asker.topic !== '出外' || OF_AWAY.test(text));
