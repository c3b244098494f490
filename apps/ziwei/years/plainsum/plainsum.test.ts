/*
 * Checks the summary from both ends: whole charts run through produce, where the section titles
 * and the punctuation of the lines must hold, and single helpers are fed short texts with exact
 * answers. Tests of a person first move the stars that would interfere to 子女, then place the few
 * under test, so an expected line can be traced to its stars.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART, withStars } from '../../chart/test-charts.ts';
import { ZWJC } from '../../course/jiaocai/index.ts';
import { ZWFORM } from '../../formula/index.ts';
import { clipClause, plainish, readable, trimOutside } from './gates.ts';
import { ZWPSUM } from './index.ts';
import { dedupeAux } from './minor.ts';
import { pivotHuaLines } from './pivot.ts';

const YEAR = 2026;
const titles = [
  '你这个人',
  '家里人',
  '工作和钱',
  '感情',
  '身体',
  '2026 年盯这几件（月份给出公历区间，月界按农历）',
];

describe('the summary', () => {
  test.each([10, 19, 37, 70])('tells somebody of %i six sections that read as sentences', (age) => {
    for (const [m, hourZhi, gender] of [
      [2, 3, 'm'],
      [5, 7, 'f'],
      [9, 10, 'm'],
    ] as const) {
      // The year of birth counts as one, so somebody of 10 in 2026 is born in 2017.
      const chart = ZW.chartFromSolar({ y: YEAR + 1 - age, m, d: 12, hourZhi, gender });
      const sections = ZWPSUM.produce(chart, ZWFORM.evaluate(chart, { liunianYear: YEAR }), { year: YEAR });
      expect(sections.map(({ title }) => title)).toEqual(titles);
      const lines = sections.flatMap((section) => section.lines);
      // Each pattern is a trace of a failed join: a missing table entry, a leftover bracket,
      // doubled punctuation or a sentence that begins with its stop.
      expect(lines.filter((line) => /undefined|【|；；|，，|。。|^。/.test(line))).toEqual([]);
    }
  });

  test('needs a chart, and a result to tell of the year', () => {
    expect(ZWPSUM.produce(null)).toEqual([]);
    // The year's section stays even without a result and holds the one quiet line.
    expect(ZWPSUM.produce(CHART, null, { year: YEAR }).at(-1)?.lines).toEqual([
      '今年没看到特别强的引动，日子照前面说的过就行。',
    ]);
  });
});

describe('a person', () => {
  const alone = {
    文昌: '子女',
    文曲: '子女',
    天魁: '子女',
    天钺: '子女',
    禄存: '子女',
    天马: '子女',
  } as const;
  // Parks the minor stars in 子女, a palace that no case below moves a star to.
  const away = {
    ...alone,
    擎羊: '子女',
    陀罗: '子女',
    火星: '子女',
    铃星: '子女',
    地空: '子女',
    地劫: '子女',
    左辅: '子女',
    右弼: '子女',
    天刑: '子女',
    凤阁: '子女',
  } as const;

  test.each([
    ['one phrase of two stars is told once', { 左辅: '命宫', 右弼: '迁移' }, ['你不用求就有人搭手']],
    ['advice on money is no trait', { 地空: '命宫' }, ['你想得多、落地慢']],
    [
      'what shows first is told first',
      { 文昌: '命宫', 火星: '官禄' },
      ['你性子急、风风火火，火上来自己先着', '你讲条理，重文书和名声'],
    ],
  ] as const)('%s', (_, moves, told) => {
    // The case's moves are spread last, so they override the parking.
    expect(ZWPSUM.auxSelfLines(withStars({ ...away, ...moves }))).toEqual(told);
  });

  test('two stars are told together, one alone by the course’s phrase for a person', () => {
    const without = Object.fromEntries(ZWJC.ORDER.map((star) => [star, '子女' as const]));
    const selfOf = (...stars: string[]) =>
      ZWPSUM.starSelfLines(
        withStars({ ...without, ...Object.fromEntries(stars.map((star) => [star, '命宫' as const])) }),
      );
    // Two stars give a single line here: a combination of ten characters or more replaces the
    // traits of the single stars.
    expect(selfOf('七杀', '紫微')).toEqual(['有魄力，敢拍板，认准的事顶着压力也要做成']);
    expect(selfOf('天机')).toEqual([
      '脑子快、较真、主意变得快；聪明反被聪明误，桃花多，但要连续四化引动才算',
    ]);
    expect(selfOf('七杀')).toEqual(['直来直往，成败自己担；性子看着冲，做事未必冒进']);
    // An empty trait is dropped, so the list is empty instead of holding an empty text.
    expect(selfOf('破军')).toEqual([]);
  });

  test('a trait that the sentence has already isn’t added', () => {
    const traits = ['说话直来直去，不带情绪也会戳人', '讲规矩、讲公平，话直', '坐不住，闲下来就空转'];
    // The first two traits both speak of directness, so the later one goes; once 直来直往 has been
    // said, both go.
    expect(dedupeAux(traits, [])).toEqual([traits[0], traits[2]]);
    expect(dedupeAux(traits, ['直来直往'])).toEqual([traits[2]]);
  });
});

test.each([
  ['大运父母宫对大运命宫舍得（大运父母宫化禄入大运命宫·天机）', '父母对你舍得'],
  ['配偶的娘家：放不下合伙赚到的钱，为这件事扯不清', '他的娘家放不下这件事，扯不清'],
])('a flight in plain words: %s', (flight, plain) => expect(plainish(flight)).toBe(plain));

test.each([
  ['工作顶到工作，忙不完', ''],
  ['今年流年动了，手头宽裕；看教材', ''],
  ['进账顺，手头宽裕，四化落在这一位；', '进账顺，手头宽裕'],
  ['短一点', ''],
])('read aloud: %s', (text, told) => expect(readable(text)).toBe(told));

test('clauses are clipped, and a family sentence stays at home', () => {
  expect(clipClause('甲；乙；丙。')).toBe('甲；乙。');
  expect(clipClause('真的吗？')).toBe('真的吗？');
  expect(trimOutside('父亲管着你；同时碰上朋友同事这边')).toBe('父亲管着你');
  expect(trimOutside('父亲管着你的工作。')).toBe('');
});

test('a partnership’s clauses come gravest first, each transformation of a question once', () => {
  // A question keeps each of the four transformations at most once, so two questions give at most
  // eight clauses and a limit of 9 cuts none.
  const clauses = pivotHuaLines(CHART, ['合伙能不能赚到钱', '合伙的事业做得怎样'], 9);
  // With fewer than two clauses the check for duplicates would prove nothing.
  expect(clauses.length).toBeGreaterThan(1);
  expect(new Set(clauses).size).toBe(clauses.length);
});
