import { ageIn } from './layers.ts';
import { accusesSomebody } from './safety.ts';
import type { Chart } from './types.ts';

/** Who is spoken to: the formulas are written for people in the middle of life, and not all of them fit all others. */

export interface Reader {
  isMale: boolean;
  /** Nominal, in the year that is read. */
  age: number;
}

export const readerOf = ({ input }: Chart, year = new Date().getFullYear()): Reader => ({
  isMale: input.gender !== 'f',
  age: ageIn({ input }, year),
});

/** At the nominal age of eighteen nobody is of age yet. */
export const isMinor = ({ age }: Pick<Reader, 'age'>): boolean => age < 19;
/** Past work, its wages and its posts. */
export const isRetired = ({ age }: Pick<Reader, 'age'>): boolean => age >= 65;
/** Of an age to look back on work and upbringing. */
export const isElder = ({ age }: Pick<Reader, 'age'>): boolean => age >= 70;

const FOR_WOMEN = /妇科|妇女病|堕胎|子宫|经血|乳房|月事|经期|周期忽/;
const CHILDBEARING = /怀孕|造人|备孕|避孕|堕胎|要孩子|有个孩子|添丁|奉子|月事|经期|周期忽/;
const EMPLOYMENT =
  /上班|销售|同事|老板|上司|主管|下属|加班|升职|加薪|薪资|在职|本职|挖角|办公室|外勤|徒弟|手下|扩编|短期项目|换工作|换部门|换公司|简历|待遇/;
const BUSINESS =
  /用钱|存款|贷款|徒弟|大单|扩编|手下|工作|客户|公司|生意|铺|店|合伙|投资|分红|收租|收入|挣|赚/;
const GROWN_UP_LIFE =
  /恋爱|感情|约会|桃花|另一半|相亲|对象|婚|情事|异性|小三|亲密|孩子|喝酒|喝了酒|买房|首付|抵押|过户|装修|出钱|积蓄|拨电话/;
/** After this age hardly anybody has parents to be told of. */
export const PARENTS_UNTIL = 68;
/** What a trade brings once one is established in it. */
const ESTABLISHED = /徒弟|下属|员工|手下|老板|摊子|大单|做完一单|扩编|升职|房子|薪资|当上/;
const FIRM = /合伙|客户|办公|老本行/;
const PARENTS = /父亲|母亲|父母|爸|妈/;
const GROWN_UP_MATTERS: readonly string[] = ['感情', '开店', '合伙', '动产', '不动产', '特殊'];

function suitsMinor(cat: string, told: string, age: number): boolean {
  if (GROWN_UP_MATTERS.includes(cat) || GROWN_UP_LIFE.test(told)) return false;
  const isOfWork = cat === '事业' || cat === '出外';
  return isOfWork ? age >= 16 && !ESTABLISHED.test(told) : !EMPLOYMENT.test(told) && !BUSINESS.test(told);
}

/** A formula's name, reading and category. */
export interface Formula {
  n: string;
  rawX: string;
  cat: string;
}

/** Leaves out what would speak past the reader: a child is told nothing of marriage, a pensioner of no promotion. */
export function suits({ n, rawX, cat }: Formula, reader: Reader, topic: string): boolean {
  if (accusesSomebody(n)) return false;
  const { isMale, age } = reader;
  const told = n + rawX;
  const mayHaveChildren = !isMinor(reader) && age < (isMale ? 60 : 50);
  if ((isMale && FOR_WOMEN.test(told)) || (!mayHaveChildren && CHILDBEARING.test(told))) return false;
  if (isMinor(reader)) return suitsMinor(cat, told, age);
  if (age > PARENTS_UNTIL && PARENTS.test(told)) return false;
  return (
    !isRetired(reader) || topic === '事业' || topic === '合伙' || !(EMPLOYMENT.test(told) || FIRM.test(told))
  );
}
