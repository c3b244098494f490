/*
 * Holds the written reading of each rule, rawX, to the wording that the quoting pages rely on.
 * Each test collects the rules at fault as name and text and expects none, so a failure prints the
 * sentences to mend.
 */
import { expect, test } from 'vitest';
import { ZWSP } from '../answers/speak/index.ts';
import { isSafetyAdvice } from '../core/safety.ts';
import { readable } from '../years/plainsum/gates.ts';
import { plainify } from '../years/private/plainify.ts';
import { type FormulaRule, ZWFORM } from './index.ts';

const namesOf = (is: (rule: FormulaRule) => boolean): string[] =>
  ZWFORM.RULES.filter(is).map(({ n, rawX }) => `${n}: ${rawX}`);

test('readings are one or two sentences behind an optional label', () => {
  const form = /^(?:[一-龥]{2,8}：)?[一-龥][一-龥，；、]+。(?:[一-龥][一-龥，；、]+。)?$/;
  expect(namesOf(({ rawX }) => !form.test(rawX))).toEqual([]);
});

test('they speak no craft and of no doom', () => {
  const forbidden =
    /[禄权科忌冲宫]|四化|星曜|太极|本命|命主|大限|大运|流年|命盘|癌|自杀|死|开刀|刀关|血光|家暴|坐牢|牢狱|离婚|破产|重病|绝症|注定|必定|一定会|克[夫妻父母子]/;
  expect(namesOf(({ rawX }) => forbidden.test(rawX))).toEqual([]);
});

test('the pages that quote them lose nothing but the label', () => {
  const joined = (text: string): string => text.replaceAll('这十年的', '这十年');
  const isWhole = (text: string): boolean => {
    const [first = ''] = text.split('。');
    const told = joined(plainify(text));
    // The told text must be an ending of the written one, so plainify may cut from the front only,
    // and at least six characters must be left.
    return told.length >= 6 && joined(text).endsWith(told) && readable(first) === first && ZWSP.gate(text);
  };
  expect(namesOf(({ rawX }) => !isWhole(rawX))).toEqual([]);
});

test('what a decade does to a year reads on behind 今年工作上，', () => {
  // 大官科入流命 is such a clause. Its reading follows an opening that already says 今年, hence neither a
  // label nor a second 今年.
  const isOfBoth = ({ r }: FormulaRule) => r.some((clause) => /^大.+流/.test(clause));
  expect(namesOf((rule) => isOfBoth(rule) && /：|今年/.test(rule.rawX))).toEqual([]);
});

test('violence is told as rare, with somebody who helps', () => {
  const isViolence = ({ n }: FormulaRule) => isSafetyAdvice(n) || /家暴|霸凌|被打/.test(n);
  const help = /亲友|家人|报警|警察|医院|学校|求助|听你说|信得过|喊停/;
  expect(
    namesOf((rule) => isViolence(rule) && !(rule.rawX.startsWith('少见应期：') && help.test(rule.rawX))),
  ).toEqual([]);
});
