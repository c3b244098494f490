/** What a typed question is about, as far as its words tell. */

export const WHEN_Q = /什么时候|哪一年|哪年|几岁|几时|多久|何年/;

export const YEAR_Q = /今年|明年|后年|去年|本年|20\d\d/;

/** Asks about attraction itself, not about a marriage. */
export const PEACH_STRONG = /桃花|异性缘|姻缘|第三者|外遇|出轨|艳遇|艳福|脱单|暧昧/;

export const LOVE_Q = /男朋友|女朋友|男友|女友|对象|恋人|恋爱|相亲|暧昧|喜欢的人|真心|另一半/;

const EXAM =
  /考上|考不上|考得上|考不过|考得过|能不能考|能否考|能不能上|能否上|上不上|上岸|录取|中榜|过线|复试|笔试|面试|考运|这次考|几月.*考/s;
const EXAM_MAYBE = /考|刷题|分数线/;
const SCHOOLING = /学历|文凭|念到几|几本|读到几|什么文化/;

/** Asks whether an exam goes well, not how far somebody will study. */
export const isExamQ = (question: string): boolean =>
  EXAM.test(question) || (EXAM_MAYBE.test(question) && !SCHOOLING.test(question));
