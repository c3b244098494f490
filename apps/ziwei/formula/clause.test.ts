/*
 * Pins down the clause language from text to record, then the counting of palaces and the exchange
 * of a clause's transformation. The tables name only the fields that matter to a form, since
 * toMatchObject lets the others pass.
 */
import { describe, expect, test } from 'vitest';
import { ZWFORM } from './index.ts';

const { parseClause, roleIdx, roleLabel, brOf, roleAt } = ZWFORM;

describe('clauses', () => {
  test.each([
    ['命沖官', { k: 'fly', fl: '本', flGiven: false, fr: '命', t: '忌', a: '冲', tr: '官' }],
    ['大奴禄入流官', { k: 'fly', fl: '大', flGiven: true, t: '禄', a: '入', tl: '流', tlGiven: true }],
    ['夫之子禄入父', { k: 'fly', fr: '夫之子', tr: '父' }],
    ['大命自化忌', { k: 'self', fl: '大', fr: '命', t: '忌' }],
    ['命自冲忌', { k: 'self', t: '忌', a: '自化' }],
    ['流奴自冲', { k: 'shoot', fl: '流', t: '忌', a: '射出' }],
    ['生科在大官', { k: 'born', t: '科', tl: '大', tr: '官' }],
    ['流命坐本官', { k: 'seat', fl: '流', tl: '本' }],
    ['星@兄之财官:七杀|破军，', { k: 'star', roles: ['兄之财', '官'], stars: ['七杀', '破军', ''] }],
    ['星方@命:地空', { k: 'square', role: '命', stars: ['地空'] }],
    ['射出忌@支子', { k: 'selfZhi', a: '射出', zhi: '子' }],
    ['流命净', { k: 'clean', lv: '流', lvGiven: true }],
    ['夫只忌', { k: 'onlyJi', lv: '本', lvGiven: false }],
    ['命宫自化忌', { k: 'starSelf', star: '命宫' }],
  ])('%s', (text, clause) => {
    expect(parseClause(text)).toMatchObject({ ...clause, raw: text });
    // toBe asks for the same object, so this holds only while parsed clauses are remembered.
    expect(parseClause(text)).toBe(parseClause(text));
  });

  // Leftover characters, a leading space and an empty text must all fail, as patterns take the
  // whole clause.
  test.each(['命自沖', '命忌入夫妻', ' 命冲官', ''])('"%s" is no clause', (text) => {
    expect(() => parseClause(text)).toThrow(`公式子句无法解析：${text}`);
  });
});

test('a compound palace is counted from its first part', () => {
  // Parts add up round twelve: 父 is 11 and 财 is 4, so 15 gives 3. Branches run against the roles:
  // 兄之财 is 5, and 2 - 5 gives 9.
  expect([roleIdx('夫之夫'), roleIdx('父之财'), brOf(2, '兄之财'), roleAt(2, 9)]).toEqual([4, 3, 9, '疾']);
  expect(roleLabel('兄之财')).toBe('兄弟之财帛');
  expect(() => roleIdx('命之')).toThrow(/未知宫位：$/);
  expect(() => roleIdx('妻之命')).toThrow('未知宫位：妻');
});

test.each([
  ['命权入官', '忌', '命忌入官'],
  ['命冲官', '权', '命权冲官'],
  ['命禄入官', '忌', '命禄入官'],
] as const)('%s read as %s is %s', (text, type, read) => expect(ZWFORM.swapClause(text, type)).toBe(read));
