/** What formulas say of a theme: of the natal chart whatever the year, and of the decade in this year. */

import { type Formula, suits } from '../../core/reader.ts';
import { isSafetyAdvice } from '../../core/safety.ts';
import { entryOf } from '../../core/table.ts';
import type { Chart } from '../../core/types.ts';
import { type Category, type FormulaResult, type Grade, ZWFORM } from '../../formula/index.ts';
import { bandOf, isMinor } from './bands.ts';
import { fitsAge } from './fits-age.ts';

interface Choice {
  readonly cats: readonly Category[];
  /** A sub-category belongs when it contains one of these. */
  readonly words: readonly string[];
}

/** Affairs are no ground that a marriage rests on all its life. */
export const BASE_PICK: Readonly<Record<string, Choice>> = {
  财运: { cats: ['动产', '不动产', '特殊'], words: ['赚钱', '投资', '房产', '损财', '获利'] },
  事业: { cats: ['事业'], words: ['创业', '工作', '职位', '上下关系', '营运'] },
  健康: { cats: ['健康', '灾厄'], words: ['身体', '疾病', '灾'] },
  父母感情: { cats: ['六亲'], words: ['父母', '长辈', '父', '母'] },
  夫妻感情: { cats: ['感情'], words: ['婚姻', '结婚', '相处', '关系对待', '夫妻'] },
  桃花: { cats: ['感情'], words: ['桃花', '姻缘', '恋爱'] },
  投资: { cats: ['不动产', '动产', '特殊'], words: ['投资', '房产', '损财', '获利'] },
  合伙: { cats: ['事业', '合伙'], words: ['合伙'] },
  学业: { cats: ['事业', '六亲', '学业'], words: ['考试', '考运', '读书', '学历', '文书'] },
  出外: { cats: ['出外', '事业'], words: ['出外', '奔波', '迁移'] },
};

/** Formulas are written for grown-ups: children hear none, the young only those on study and body. */
function isHeardAt(age: number | undefined, topic: string): boolean {
  if (age === undefined) return true;
  const band = bandOf(age);
  return band.k !== 'child' && (!isMinor(band) || topic === '学业' || topic === '健康');
}

export interface ZhidaBase {
  readonly n: string;
  readonly say: string;
  readonly w: Grade;
}

const sentenceOf = (text: string): string => text.replace(/。$/, '');

const GRADES: readonly Grade[] = ['凶', '象', '吉'];

/** Who has outlived a partner isn't told how the two get on. */
const LAST_OF_LOVE = 75;

const isTold = (chart: Chart | null | undefined, formula: Formula, age: number | undefined): boolean =>
  !(formula.cat === '感情' && age !== undefined && age > LAST_OF_LOVE) &&
  fitsAge(formula.n + sentenceOf(formula.rawX), age) &&
  (age === undefined || suits(formula, { isMale: chart?.input.gender !== 'f', age }, ''));

/** Two at most, the troubling ones first. Formulas on violence speak of rare hours, not of a whole life. */
export function baseOf(
  chart: Chart | null | undefined,
  R: Pick<FormulaResult, 'items'> | null | undefined,
  topic: string,
  age?: number,
): ZhidaBase[] {
  const choice = entryOf(BASE_PICK, topic);
  if (!R || !choice || !isHeardAt(age, topic)) return [];
  const found = new Map<string, ZhidaBase>();
  for (const item of R.items) {
    const { innate, cat, sub, n, rawX: x, w } = item;
    const belongs = choice.cats.includes(cat) && choice.words.some((word) => sub.includes(word));
    if (!innate || !belongs || found.has(n) || isSafetyAdvice(n) || !isTold(chart, item, age)) continue;
    found.set(n, { n, say: sentenceOf(x), w });
  }
  return [...found.values()]
    .sort((a, b) => GRADES.indexOf(a.w) - GRADES.indexOf(b.w) || (a.n < b.n ? -1 : 1))
    .slice(0, 2);
}

export interface ZhidaHead {
  readonly n: string;
  readonly say: string;
}

const HEADS = 3;
/** Up to it a year is about studies: posts, weddings and savings come later. */
const LAST_OF_YOUTH = 22;

/** What the decade's formulas say of this year. */
export const headsOf = (chart: Chart, R: Pick<FormulaResult, 'items'> | null, age: number): ZhidaHead[] =>
  bandOf(age).k === 'child'
    ? []
    : ZWFORM.daFlow(R)
        .slice(0, HEADS)
        .filter((formula) => isTold(chart, formula, age) && (age > LAST_OF_YOUTH || formula.cat === '学业'))
        .map(({ n, rawX: x }) => ({ n, say: sentenceOf(x) }));
