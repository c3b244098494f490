import { describe, expect, test } from 'vitest';
import { isSafetyAdvice } from '../core/safety.ts';
import { ZWFXV } from '../fxvoice/index.ts';
import { type FormulaRule, ZWFORM } from './index.ts';

/** What the pages that quote these texts would cut, misread or garble, and what nobody should be told. */
const FORBIDDEN: readonly (readonly [why: string, words: RegExp])[] = [
  [
    'craft terms',
    /[禄权科忌冲宫疾]|四化|自化|射出|飞进|入到|星曜|太极|本命|命主|大限|大运|流年|命盘|盘的|底色|昌曲/,
  ],
  [
    'read as a palace',
    /入[命疾财官子夫田父兄]|[命兄夫子财疾迁奴官田福父]入|[本大流][命兄夫子财疾迁奴官田福父]/,
  ],
  ['replaced by other words later', /兄弟|夫妻|配偶|子女|官禄|财帛|田宅|交友|奴仆|迁移|福德|需求大|性方面/],
  [
    'dropped as method talk',
    /这件事|这一位|你自己|该位|现实落点|不要直接说|先查|详见|参见|同上|原句|力道|仍主|可参考/,
  ],
  [
    'dropped as classroom talk',
    /教材|公式|口诀|口径|同学|老师|课堂|课本|书上|这一段|以上|以此类推|照此|换句话说|判断的|取准|要猜/,
  ],
  ['dropped as ranking', /最轻|次之|仅次|强弱|较明显|影响最|薄弱|一个等级|一倍|凶|可解|可延缓|宜端正|都要看/],
  [
    'dropped as hedging',
    /不必然|不一定|也可能|不能绝对|不能直接|不见得|只说明|除非|须先|只当|验证|单一层|二者之一|不是失业/,
  ],
  ['cut with what follows', /即|但也|也有人|不过|反之|比较凶|要留神|撞到|先赚后赔|要出外|把.{0,8}带到/],
  ['a clause beginning with 主 becomes 表示', /(?:^|[：，；。])主/],
  ['a first clause of condition is cut', /^(?:[^：]*：)?[若或]/],
  [
    'doom',
    /癌|自杀|死|开刀|刀关|血光|家暴|坐牢|牢狱|离婚|破产|重病|绝症|注定|必定|一定会|克[夫妻父母子]|幼|未成年/,
  ],
  ['two words for the year', /(?:今年|这一年|当年).*(?:今年|这一年|当年)/],
  ['two words for the decade', /这十年.*这十年/],
];

const FORM = /^(?:[一-龥]{2,8}：)?[一-龥][一-龥，；、]+。(?:[一-龥][一-龥，；、]+。)?$/;
const DECADE_TO_YEAR = /^大.+流/;
const isViolence = (name: string): boolean => isSafetyAdvice(name) || /家暴|霸凌|被打/.test(name);
const HELP = /亲友|家人|报警|警察|医院|学校|求助|听你说|信得过|喊停/;

function faults({ n, r, rawX: x }: FormulaRule): string[] {
  const found = FORBIDDEN.flatMap(([why, words]) => {
    const word = words.exec(x);
    return word ? [`${why}: ${word[0]}`] : [];
  });
  if (!FORM.test(x)) found.push('not of the form [label：]sentence。[sentence。]');
  if (ZWFXV.readable(ZWFXV.polish(x)) !== x) found.push('reworded as a formula');
  // Quoted behind 今年工作上，
  if (r.some((clause) => DECADE_TO_YEAR.test(clause)) && /：|今年/.test(x))
    found.push('label or 今年 in a decade-to-year text');
  if (isViolence(n) && !(x.startsWith('少见应期：') && HELP.test(x)))
    found.push('not told as rare, or names nobody who helps');
  return found.map((fault) => `${n}: ${fault}`);
}

const { RULES } = ZWFORM;
const tables = [...new Set(RULES.map(({ cat, sub }) => `${cat} ${sub}`))];

describe('reading texts', () => {
  test.each(tables)('%s', (table) => {
    expect(RULES.filter(({ cat, sub }) => `${cat} ${sub}` === table).flatMap(faults)).toEqual([]);
  });
});
