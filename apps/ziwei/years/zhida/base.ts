/** What formulas say of a theme: of the natal chart whatever the year, and of the decade in this year. */

import { entryOf } from '../../core/table.ts';
import type { Category, FormulaResult, Grade } from '../../formula/index.ts';
import { daFlow } from '../../formula/years.ts';
import type { BandKey } from './bands.ts';

interface Choice {
  readonly cats: readonly Category[];
  /** A sub-category belongs when it contains one of these. */
  readonly words: readonly string[];
}

export const BASE_PICK: Readonly<Record<string, Choice>> = {
  财运: { cats: ['动产', '不动产', '特殊'], words: ['赚钱', '投资', '房产', '损财', '获利'] },
  事业: { cats: ['事业'], words: ['创业', '工作', '职位', '上下关系', '营运'] },
  健康: { cats: ['健康', '灾厄'], words: ['身体', '疾病', '灾'] },
  父母感情: { cats: ['六亲'], words: ['父母', '长辈', '父', '母'] },
  夫妻感情: { cats: ['感情'], words: ['婚姻', '相处', '感情', '夫妻'] },
  桃花: { cats: ['感情'], words: ['桃花', '姻缘', '恋爱'] },
  投资: { cats: ['不动产', '动产', '特殊'], words: ['投资', '房产', '损财', '获利'] },
  合伙: { cats: ['事业', '合伙'], words: ['合伙'] },
  学业: { cats: ['事业', '六亲'], words: ['考试', '读书', '学历', '文书'] },
  出外: { cats: ['出外'], words: ['出外', '奔波', '迁移'] },
};

export interface ZhidaBase {
  readonly n: string;
  readonly say: string;
  readonly w: Grade;
}

const sentenceOf = (text: string): string => text.replace(/。$/, '');

const GRADES: readonly Grade[] = ['凶', '象', '吉'];

/** Two at most, the troubling ones first. */
export function baseOf(R: Pick<FormulaResult, 'items'> | null | undefined, topic: string): ZhidaBase[] {
  const choice = entryOf(BASE_PICK, topic);
  if (!R || !choice) return [];
  const found = new Map<string, ZhidaBase>();
  for (const { hit, lvs, cat, sub, n, rawX, w } of R.items) {
    const belongs = choice.cats.includes(cat) && choice.words.some((word) => sub.includes(word));
    if (hit && lvs.includes('本') && belongs && !found.has(n)) found.set(n, { n, say: sentenceOf(rawX), w });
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
const NOT_YET = /结婚|婚合|加薪|奖金|投资|合伙|创业|工作|职位|买房/;

/** What the decade's formulas say of this year, without what a pupil has nothing to do with. */
export function headsOf(R: Pick<FormulaResult, 'items'> | null, band: BandKey): ZhidaHead[] {
  if (band === 'child') return [];
  const heads = daFlow(R)
    .slice(0, HEADS)
    .map(({ n, rawX }) => ({ n, say: sentenceOf(rawX) }));
  const isPupil = band === 'junior' || band === 'school';
  return isPupil ? heads.filter(({ n, say }) => !NOT_YET.test(n + say)) : heads;
}
