import { describe, expect, test } from 'vitest';
import { ZW } from '../../../chart/engine/index.ts';
import { repeated } from '../../../fxvoice/sentences.fixture.ts';
import type { WholeLifeLine } from '../../../years/wholelife/index.ts';
import { dxKind, zwKind } from './flights.ts';
import { cleanFormula, formulaSentence } from './formula-sentence.ts';
import { eventGroups, nextGroup } from './reading.ts';
import { bigEvents } from './select.ts';
import { humanTail } from './sentences.ts';

test('a flight speaks of a kind of event', () => {
  const inYear = (
    base: '命' | '奴' | '父',
    rel: '官' | '夫',
    toRole: '官' | '父' | '命',
    type: '禄' | '忌' = '忌',
  ) => zwKind({ base, rel, toRole, type });
  expect(inYear('奴', '官', '官')).toBe('合伙');
  expect(inYear('命', '官', '官')).toBe('事业');
  expect([inYear('命', '官', '父', '禄'), inYear('命', '官', '父')]).toEqual(['考运', '学业']);
  expect([inYear('命', '夫', '命'), inYear('父', '夫', '命')]).toEqual(['感情', '双亲']);
  expect(inYear('命', '夫', '父')).toBeNull();
  expect([dxKind('奴', '命', '禄'), dxKind('奴', '奴', '禄')]).toEqual(['合伙', '朋友']);
  expect([dxKind('疾', '财', '忌'), dxKind('疾', '财', '禄')]).toEqual(['健康', null]);
});

describe('a life', () => {
  const lives = [1948, 1962, 1978, 1990, 2004, 2016].map((y, i) =>
    ZW.chartFromSolar({ y, m: 1 + 2 * i, d: 3 + 4 * i, hourZhi: (2 * i) as 0, gender: i % 2 ? 'm' : 'f' }),
  );

  test('has its big events spread over decades and kinds, all of them grown-up', () => {
    for (const chart of lives) {
      const events = bigEvents(chart);
      expect(events.length).toBeGreaterThan(8);
      expect(Math.min(...events.map(({ age }) => age))).toBeGreaterThanOrEqual(18);
      expect(events.map(({ year }) => year)).toEqual(events.map(({ year }) => year).sort());
      const decades = chart.palaces.map(({ daxian: [from, to] }) =>
        events.filter(({ age }) => from <= age && age <= to),
      );
      expect(Math.max(...decades.map((decade) => decade.length))).toBeLessThanOrEqual(4);
    }
  });

  test('has good years among them, none of which the same kind spoils', () => {
    for (const events of lives.map((chart) => bigEvents(chart))) {
      const good = events.filter(({ isGood }) => isGood);
      expect(good.length / events.length).toBeGreaterThan(0.3);
      const matters = events.map(({ kind, year }) => `${kind} ${year}`);
      expect(repeated(matters)).toEqual([]);
    }
  });

  test('is told without repeating itself, and without words of the craft', () => {
    for (const group of lives.flatMap((chart) => eventGroups(chart))) {
      const said = group.rows.map(({ say }) => say);
      expect(group.rows.length).toBeLessThanOrEqual(5);
      expect(said.filter((text) => /^你会|原句|【|[禄权科忌]|宫/.test(text))).toEqual([]);
    }
  });
});

test('the kind whose event comes next', () => {
  const group = (kind: '财运' | '健康' | '出外', ...years: number[]) => ({
    kind,
    rows: years.map((year) => ({ year, age: 0, month: '', say: '', help: '', isGood: false })),
  });
  const groups = [group('财运', 2001, 2040), group('健康', 2010), group('出外', 2029)];
  expect(nextGroup(groups, 2026)?.kind).toBe('出外');
  expect(nextGroup(groups, 2050)?.kind).toBe('财运');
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
    return formulaSentence('财运', [{ n: '', x, w: '吉', sub: '', cat: '动产' }]).length;
  };
  expect([told(34), told(35)]).toEqual([34, 0]);
});

test('the last resort names the place that moves', () => {
  const line = { who: '工作', type: '科', act: '入', toName: '流年田宅' } as WholeLifeLine;
  expect(humanTail({ kind: '事业', line })).toBe('工作：在家底上有点动静，顺着前面的底色看');
  expect(humanTail({ kind: '事业', line }, true)).toBe('另外，家底那边也会跟着动，得分心');
});
