/** Words that don't belong to an age, by the first and last nominal age. */
const UNFIT: readonly (readonly [from: number, to: number, words: RegExp])[] = [
  [0, 17, /结婚|婚合|婚事|恋爱|桃花|加薪|薪资|奖金|升职|挖角|投资|合伙|创业|工作|职位|岗|同事|客户|公司/],
  [0, 17, /下属|上班|在职|买房|积蓄|喝了酒/],
  [0, 22, /正财和工作|身体这一步|小辈|下属|合伙|房产|房子|装修|存款|家产/],
  [23, Number.POSITIVE_INFINITY, /上课|下课|作业|同学|老师|家里盯|家里陪|成绩好|长辈为成绩|奖励|家里问/],
  [32, Number.POSITIVE_INFINITY, /暧昧|恋爱|桃花容易找上门|一动心/],
  [36, Number.POSITIVE_INFINITY, /婚事|介绍对象|认识一位合适的人/],
  [61, Number.POSITIVE_INFINITY, /工作|工资|薪|奖金|升职|挖角|岗|同事|客户|上司|公司|下属|上班|坐班/],
  [61, Number.POSITIVE_INFINITY, /感情上的花销|外勤|出差|在职|进修|创业|老板/],
  [70, Number.POSITIVE_INFINITY, /长辈|父母|父亲|母亲/],
  [76, Number.POSITIVE_INFINITY, /感情|另一半/],
];

/** Whether a sentence written for the middle of life can be told at an age; every one can when it isn't known. */
export const fitsAge = (text: string, age: number | undefined): boolean =>
  age === undefined || !UNFIT.some(([from, to, words]) => from <= age && age <= to && words.test(text));
