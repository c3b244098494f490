/*
 * Checks the big events from the rules for single flights up to the finished sentences. The tests
 * on whole lives build charts from births and look at limits, order and wording instead of fixed
 * events; the others feed small hand-made lines and formulas to one function at a time.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../../../chart/engine/index.ts';
import type { WholeLifeLine } from '../../../years/wholelife/index.ts';
import { dxKind, zwKind } from './flights.ts';
import { cleanFormula, formulaSentence } from './formula-sentence.ts';
import { eventGroups, eventSum } from './reading.ts';
import { bigEvents } from './select.ts';
import { humanTail, sentenceOf } from './sentences.ts';

test('a flight speaks of a kind of event', () => {
  const inYear = (
    base: '命' | '奴' | '父',
    rel: '官' | '夫',
    toRole: '官' | '父' | '命',
    type: '禄' | '忌' = '忌',
  ) => zwKind({ base, rel, toRole, type });
  // The base 奴 meets the rule for 合伙, which stands before the general one for 事业.
  expect(inYear('奴', '官', '官')).toBe('合伙');
  expect(inYear('命', '官', '官')).toBe('事业');
  // 禄 fits the narrower rule for 考运; 忌 falls through to 学业.
  expect([inYear('命', '官', '父', '禄'), inYear('命', '官', '父')]).toEqual(['考运', '学业']);
  expect(inYear('命', '夫', '父')).toBeNull();
  // In a decade the rule for 合伙 doesn't name 奴 as a landing place, which leaves that flight to 朋友.
  expect([dxKind('奴', '命', '禄'), dxKind('奴', '奴', '禄')]).toEqual(['合伙', '朋友']);
  // 忌 from 疾 counts wherever it lands, 禄 only on 疾 or 命.
  expect([dxKind('疾', '财', '忌'), dxKind('疾', '财', '禄')]).toEqual(['健康', null]);
});

describe('a life', () => {
  // The index varies month, day, hour and gender together: 1 gives 7 March, hour branch 2, male.
  const born = (y: number, i = 1) =>
    ZW.chartFromSolar({ y, m: 1 + 2 * i, d: 3 + 4 * i, hourZhi: (2 * i) as 0, gender: i % 2 ? 'm' : 'f' });
  // map passes the index as the second argument, so these lives differ in more than the year.
  const lives = [1948, 1962, 1978, 1990, 2004].map(born);

  test('has at most four big events in ten years and five of a kind, all from 18 on', () => {
    for (const events of lives.map((chart) => bigEvents(chart))) {
      // Counts for each event those that share its segment or kind and takes the largest count.
      // Without events the maximum would be minus infinity and pass, hence the check on the length
      // below.
      const most = (key: 'segment' | 'kind') =>
        Math.max(...events.map((one) => events.filter((other) => other[key] === one[key]).length));
      expect([events.length > 0, most('segment') <= 4, most('kind') <= 5]).toEqual([true, true, true]);
      expect(Math.min(...events.map(({ age }) => age))).toBeGreaterThanOrEqual(18);
      expect(events.map(({ year }) => year)).toEqual(events.map(({ year }) => year).sort());
    }
  });

  test('is told kind by kind, without words of the craft', () => {
    for (const groups of lives.map(eventGroups)) {
      const starts = groups.map(({ rows }) => rows[0]?.year ?? 0);
      expect(starts).toEqual(starts.toSorted((a, b) => a - b));
      const said = groups.flatMap(({ rows }) => rows.map(({ say }) => say));
      // Comparing the offending sentences with an empty list shows them when the test fails.
      expect(said.filter((text) => /原句|【|[禄权科忌]|宫/.test(text))).toEqual([]);
      expect(eventSum(groups)).toBe(`${said.length} 件 · ${groups.length} 类主题 · 两边同指（18 岁后）`);
    }
  });

  test('keeps romance and childbirth from a child', () => {
    const groups = [0, 1, 2, 3, 4].flatMap((i) => eventGroups(born(2014, i)));
    // Without groups the check on the words below would pass on nothing.
    expect(groups.length).toBeGreaterThan(0);
    expect(JSON.stringify(groups)).not.toMatch(/感情|对象|另一半|要孩子/);
  });
});

test('an event that comes again is told from another side', () => {
  const event = {
    kind: '财运',
    line: { type: '忌', act: '冲', toName: '流年官禄' } as WholeLifeLine,
  } as const;
  const used: string[] = [];
  // Each sentence joins the list before the next call, which must then find another.
  for (let i = 0; i < 4; i++) used.push(sentenceOf(event, used));
  expect(used[0]).toMatch(/^你会有投资失败/);
  expect(new Set(used).size).toBe(4);
});

test.each([
  ['a title goes with its colon', '破财格：那几年的积蓄留不住。', '那几年的积蓄留不住'],
  ['palaces become matters of life', '疾厄不稳，田宅也动', '身体不稳，家底也动'],
  ['one palace in several layers is one matter', '本财、大财、流财一起动', '钱一起动'],
  ['only the sentence behind the common wording', '【流年】飞出忌 原句：那笔钱收得慢', '那笔钱收得慢'],
])('a formula in plain words: %s', (_, text, said) => expect(cleanFormula(text)).toBe(said));

test('an event may borrow a formula’s sentence, if it is short and plain', () => {
  const told = (length: number) => {
    const x = '钱'.padEnd(length, '多');
    // 钱 and the fitting category score well above what is needed, so the length alone decides; 35
    // characters give the empty text.
    return formulaSentence('财运', [{ n: '', x, w: '吉', sub: '', cat: '动产' }]).length;
  };
  expect([told(34), told(35)]).toEqual([34, 0]);
});

test('the last resort names the place that moves', () => {
  const line = { who: '工作', type: '科', act: '入', toName: '流年田宅' } as WholeLifeLine;
  expect(humanTail({ kind: '事业', line })).toBe('工作：在家底上有点动静，顺着前面的底色看');
  expect(humanTail({ kind: '事业', line }, true)).toBe('另外，家底那边也会跟着动，得分心');
  const self = { ...line, toName: '流年命之迁（迁移）' };
  expect(humanTail({ kind: '出外', line: self }, true)).toBe('另外，出行那边也会跟着动，得分心');
});
