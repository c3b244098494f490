/*
 * Pins the common wording from a single clause up to a whole module. frame reads a clause into its
 * parts, human makes the sentence from them, polish finds clauses in free text and readable drops
 * empty phrases; wrapExports applies the rewording to what a module's functions return.
 * POWER_INTO_WORK, the sentence for 命权入官, is the expected result throughout, so a change of
 * wording shows in many tests at once.
 */
import { describe, expect, test } from 'vitest';
import { ZWFXV } from './index.ts';

const { frame, human, polish, readable, wrapExports } = ZWFXV;

const POWER_INTO_WORK =
  '【本命（天盘）】以【命宫/你自己】为主体，飞出【权（要求、施压、加重、主导）】，【入到官禄宫/工作和做法】；' +
  '现实落点：压到工作做法，你自己这一头。若问到这一项，再说谁在要求、谁扛事；单看此式只说现象。';

describe('reading a clause', () => {
  // The last two names fit neither pattern in splitClause: 命射出忌 has its action before the letter,
  // 流命坐本官 has no letter. Action and layer are still found, but both palaces stay unnamed.
  test.each([
    ['命权入官', { from: '命', hua: '权', act: '入', to: '官', layer: '本' }],
    ['大命自化忌', { from: '命', hua: '忌', act: '自化', to: '命', layer: '大' }],
    ['流年夫妻宫化禄入大限命宫', { from: '夫', hua: '禄', act: '入', to: '命', layer: '流' }],
    ['大官禄入本命', { from: '官', hua: '禄', act: '入', to: '命', layer: '大' }],
    ['官禄入财', { from: '官', hua: '禄', act: '入', to: '财', layer: '本' }],
    ['命射出忌', { from: '未指定主体', hua: '忌', act: '射出', to: '未指定主体', layer: '本' }],
    ['流命坐本官', { from: '未指定主体', hua: '四化', act: '坐', to: '未指定主体', layer: '流' }],
  ])('%s', (name, { from, hua, act, to, layer }) => {
    const f = frame(name);
    expect([f.from, f.huaKey, f.actKey, f.to]).toEqual([from, hua, act, to]);
    expect(f.layer).toBe({ 本: '本命（天盘）', 大: '大运（地盘）', 流: '流年（人盘）' }[layer]);
  });

  test('given fields go before the name; a compound palace keeps its first part', () => {
    // 兄之财 is cut at 之 and leaves 兄. No transformation is given, so 禄 still comes from the name.
    expect(frame({ n: '命禄入官', from: '兄之财', to: '大限夫妻宫', layer: '大限' })).toMatchObject({
      fromText: '兄弟宫/兄弟姐妹',
      to: '夫',
      huaKey: '禄',
      layer: '大运（地盘）',
      passed: true,
    });
    // Plain objects inherit a property called constructor, so a careless table lookup would find a
    // function here instead of falling back to 入.
    expect(frame('constructor').act).toBe('入到');
  });
});

describe('the six-part sentence', () => {
  test('whole, without a topic', () => {
    expect(human({ from: '命', to: '官', hua: '权', act: '入', layer: '本' })).toBe(POWER_INTO_WORK);
  });

  test.each([
    ['命忌入命', '你自己这一头自己叠了一层，事情在原地绕。问钱时：这条线是执着'],
    ['官科入财', '工作做法这一头，把钱这边讲清楚。问钱时：这条线是缓冲'],
    ['官忌冲财', '缠到钱，工作做法这一头。问钱时：这一项会正面压过来'],
    ['命射出忌', '主体或对象未写明；命射出忌。问钱时：这条线是自己往外走'],
  ])('%s', (name, part) => expect(human(name, { topic: '财运' })).toContain(part));
});

describe('rewording a text', () => {
  test.each([
    ['a bare clause', '命权入官', POWER_INTO_WORK],
    ['a clause inside a phrase', '今年看：命化权入官', `${POWER_INTO_WORK} 原句：今年看：命化权入官`],
    ['plain speech', '工作上有人帮忙，慢慢来就好。', '工作上有人帮忙，慢慢来就好。'],
  ])('%s', (_, text, worded) => {
    expect(polish(text)).toBe(worded);
    // The 【本命（天盘）】 at the front marks the text as worded, and a second pass hands it back.
    expect(polish(polish(text))).toBe(worded);
  });

  test('innocent words beside a type letter are taken for a formula', () => {
    // Six characters without punctuation, with 忌 and 冲 among them, are enough for polish to pass
    // the phrase to human.
    expect(polish('切忌冲动投资')).toMatch(/^【表达口径】/);
  });

  test('a missing text stays missing', () => expect(polish(null)).toBeNull());
});

test.each([
  ['工作做法带到工作做法；钱这一头', '钱这一头'],
  ['先看账，把钱带到家里，再谈', '先看账，再谈'],
  ['把心思带到工作上', '把心思带到工作上'],
  ['【本命】把心思带到工作上', '【本命】把心思带到工作上'],
])('placeholder phrases are dropped unless nothing would remain: %s', (text, kept) => {
  expect(readable(text)).toBe(kept);
});

describe('a wrapped module', () => {
  const chart = { palaces: [], text: '命权入官' };
  const row = { text: '命权入官' };
  // It contains 禄入, so polish itself would reword it; coming back unchanged shows that the wrapper
  // passed it over.
  const long =
    '这十年里命禄入官的意思是工作给得到回报，所以不必着急。慢慢把手上的事情一件件做好，自然会有人看见。';
  const api = {
    card: () => ({ title: '命权入官', text: '命权入官', lead: '命权入官', lines: ['命权入官'], why: long }),
    lines: () => ['命权入官', { text: '命权入官' }, 7],
    say: () => '命权入官',
    chart: () => chart,
    row: () => row,
    huaLine: (_topic: string, _line: object) => '手上的事变多了',
    fails: () => {
      throw new Error('as it was');
    },
    plain: () => '命权入官',
  };
  const worded = wrapExports(api, { fns: Object.keys(api).filter((name) => name !== 'plain') });

  test('rewords sentences and leaves titles, paragraphs, nested lists of texts and charts', () => {
    expect(worded.card()).toEqual({
      title: '命权入官',
      text: POWER_INTO_WORK,
      lead: '命权入官',
      lines: ['命权入官'],
      why: long,
    });
    expect(worded.lines()).toEqual([POWER_INTO_WORK, { text: POWER_INTO_WORK }, 7]);
    expect(worded.say()).toBe('命权入官');
    expect(worded.chart()).toBe(chart);
    expect(chart.text).toBe('命权入官');
    // The reworded row is a copy and its source keeps the clause, whereas the chart above is the
    // very same object.
    expect([worded.row(), row]).toEqual([{ text: POWER_INTO_WORK }, { text: '命权入官' }]);
    expect(worded.plain).toBe(api.plain);
    expect(worded.fails).toThrow('as it was');
  });

  test('takes the clause from the arguments where the text does not name it', () => {
    // These fields spell out 命权入官, so the sentence is built from them and the returned text
    // follows as 原句.
    const line = { type: '权', fromRole: '命', toRole: '官', act: '入', fromLayer: '本' };
    expect(worded.huaLine('事业', line)).toBe(`${POWER_INTO_WORK} 原句：手上的事变多了`);
  });
});
