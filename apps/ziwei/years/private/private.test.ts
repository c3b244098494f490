/*
 * Checks the path from verdicts to the told years, first in small pieces and then on a whole
 * chart. Handmade verdicts and hits pin down the choice of topics, the main hit and the wording,
 * where exact results can be worked out by hand. A fixed chart then serves for rules that must
 * hold across a life, such as no palace told twice in a year. The helpers at the top fill in
 * plausible fields, so that a test names only what it is about.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART } from '../../chart/test-charts.ts';
import { ZWFORM } from '../../formula/index.ts';
import { formulaBreak, formulaSay } from './breakdown.ts';
import { ZWPR } from './index.ts';
import { merge } from './merge.ts';
import { plainify } from './plainify.ts';
import { sentenceOf } from './sentence.ts';
import { leaning, pickTopics, toldTopics } from './topics.ts';
import type { DigestItem, DigestYear, Topic, TopicVerdict } from './types.ts';
import { altFaceOf, mainHitOf } from './verdicts.ts';

/**
 * Evaluated once for 2026 and shared by the tests below, including those that walk through other
 * years.
 */
const R = ZWFORM.evaluate(CHART, { liunianYear: 2026 });

type Hit = TopicVerdict['hits'][number];
/**
 * A hit of the year's layer on 官禄 unless told otherwise; the weight is signed, and the tests give
 * blows a negative one.
 */
const hit = (type: Hit['type'], wrel: Hit['wrel'], w: number, more: Partial<Hit> = {}): Hit => ({
  type,
  wrel,
  w,
  star: '太阳',
  pal: '官禄',
  branch: 0,
  rel: '入',
  tag: '',
  src: 'ren',
  lw: 1,
  lpal: '',
  ...more,
});
/**
 * By default a middling, bad verdict with score 3, which clears the floor for every topic: even 双亲
 * reaches 3 × 0.6 = 1.8 against 1.6.
 */
const verdict = (k: Topic, more: Partial<TopicVerdict> = {}): TopicVerdict => ({
  k,
  pal: '官禄',
  key: '忌冲',
  motion: 'mid',
  score: 3,
  hits: [hit('忌', '冲', -3.2)],
  layers: ['tian', 'di', 'ren'],
  head: '',
  mainPoint: null,
  ...more,
});

describe('the choice of topics', () => {
  const keys = (topics: readonly TopicVerdict[]) => topics.map(({ k }) => k);

  // Score 3 gives 健康 4.05, 财运 3.9, 自身 3.15 and 朋友 2.25, and without a heavy topic only two are
  // told. The heavy 福德 weighs just 2.1 but goes first by its motion and raises the limit to three.
  // 朋友 at score 2.1 comes to 1.575 and stays under the floor.
  test('what is heavy comes first and makes room for more; what barely moves stays out', () => {
    const light = (['朋友', '健康', '自身', '财运'] as const).map((k) => verdict(k, { motion: 'light' }));
    expect(keys(pickTopics(light))).toEqual(['健康', '财运']);
    const heavy = verdict('福德', { motion: 'heavy' });
    expect(keys(pickTopics([...light, heavy]))).toEqual(['福德', '健康', '财运']);
    expect(pickTopics([verdict('朋友', { score: 2.1 }), verdict('自身', { motion: 'none' })])).toEqual([]);
  });

  // 朋友 (6.75) and 健康 (4.05) take the two places before the age is looked at. At 10 朋友 is dropped,
  // and 自身, though fit for a child, doesn't move up. At 66, the first age of the old list, 事业
  // falls away.
  test('what an age leaves out isn’t filled up', () => {
    const topics = [verdict('朋友', { score: 9 }), verdict('健康'), verdict('自身', { score: 2 })];
    expect(keys(toldTopics(topics, 10))).toEqual(['健康']);
    expect(keys(toldTopics([verdict('事业'), verdict('财运')], 66))).toEqual(['财运']);
    expect(ZWPR.ageFilter(null, 5)).toEqual([]);
  });

  // Against 2.5 the bad side needs more than 3.125, so 3.2 is enough and 3 is not; 2.6 just beats
  // 2 × 1.25. Two rows of weight zero are mixed, since flat is kept for a list without rows.
  test.each([
    [3.2, 2.5, 'bad'],
    [3, 2.5, 'mixed'],
    [2, 2.6, 'good'],
    [0, 0, 'mixed'],
  ])('%f against %f leans %s', (bad, good, way) => {
    expect(
      leaning([
        { tone: 'bad', w: bad },
        { tone: 'good', w: good },
      ]),
    ).toBe(way);
  });
});

// The natal hit of −9 loses to the year's layer despite its size, and there 忌 beats 禄 at equal
// strength. When the deepest named layer has no hit, the natal one has to serve.
test('the deepest layer carries a verdict, and of equals the gravest transformation', () => {
  const natal = hit('忌', '入', -9, { src: 'tian' });
  expect(
    mainHitOf({ hits: [natal, hit('禄', '入', 2), hit('忌', '入', -2)], layers: ['tian', 'ren'] }),
  ).toEqual(hit('忌', '入', -2));
  expect(mainHitOf({ hits: [natal], layers: ['tian', 'ren'] })).toBe(natal);
});

// A blow alone has no other face. Beside help, the year's blow leads although it is listed last,
// and the decade's goes into more.
test('a blow is told beside help, by the place that it strikes', () => {
  const blow = hit('忌', '冲', -3, { lpal: '流年官禄宫' });
  expect(altFaceOf({ k: '事业', hits: [blow] })).toBeNull();
  const face = altFaceOf({
    k: '事业',
    hits: [hit('禄', '入', 2), hit('权', '压', -1, { src: 'di' }), blow],
  });
  expect(face).toMatchObject({ mark: '今年官禄宫被忌冲', more: [{ mark: '这十年官禄被权压', say: '' }] });
  expect(face?.say).not.toBe('');
});

describe('a verdict in one sentence', () => {
  // A null stands for wording that is left open: then only the shape is checked, 3 to 17 Chinese
  // characters or commas. The case without a key also shows the topic's opening phrase being cut
  // off.
  test.each([
    ['a child’s exam, whatever the star', verdict('考运'), { age: 9 }, '考试失手，分数不好看'],
    [
      'a matter and where it gets stuck',
      verdict('事业'),
      { palStar: '巨门' },
      '被挑毛病，位置坐不稳，出在说明汇报、话里的误会上',
    ],
    ['an exam goes by the star at the desk', verdict('考运', { key: '禄' }), { palStar: '天机' }, null],
    [
      'a verdict without a key keeps its head, made firm',
      verdict('财运', { key: 'none', hits: [], head: '财运这一块可能会动，仅供参考。' }),
      {},
      '会动',
    ],
  ] as const)('%s', (_, topic, context, said) => {
    const sentence = sentenceOf(topic, context);
    if (said) expect(sentence).toBe(said);
    else expect(sentence).toMatch(/^[一-龥，]{3,17}$/);
  });

  // The tone of the formula has to match the verdict, so 吉 adds nothing to a bad one. 上面加薪 is
  // marked 凶 and passes that check, but its words are good news and it is dropped all the same.
  // The last case asks for a topic that the groups don't hold.
  test('a formula adds an event of the same tone, and none that contradicts it', () => {
    const groups = (x: string, w: '吉' | '凶') => [
      { cat: '事业' as const, items: [{ n: '', x, raw: x, w, sub: '事业规模', lv: '流' }] },
    ];
    const bad = verdict('事业');
    expect(sentenceOf(bad, { groups: groups('有人跟你对着干，闹是非', '凶') })).toContain('｜教材：');
    expect(sentenceOf(bad, { groups: groups('有人跟你对着干，闹是非', '吉') })).not.toContain('｜教材：');
    expect(sentenceOf(bad, { groups: groups('上面加薪', '凶') })).not.toContain('｜教材：');
    expect(formulaSay(groups('加薪', '吉'), '健康', 'good')).toBe('');
  });
});

// The cases go through the steps in turn: a label before the colon is cut, a bracketed aside
// vanishes, a clause with 但也有人 goes, a comparison of placements yields no sentence, and a leading
// 或 clause and a trailing semicolon are trimmed.
test.each([
  ['投资篇一：流年财帛紧，当年少花', '今年的钱紧，少花'],
  ['多情：这十年工作一桩接一桩（课堂例）', '这十年的工作一桩接一桩'],
  ['子女有喜；但也有人晚几年', '孩子有喜'],
  ['命带昌曲而父母带忌', ''],
  ['或早或晚，会有人来帮忙；', '会有人来帮忙'],
])('a formula in plain words: %s', (formula, plain) => expect(plainify(formula)).toBe(plain));

// Up to four formulas for 感情, each of a different sub, and up to three for any other category.
test('a year’s formulas: grave ones first, few of a kind', () => {
  for (const year of [2002, 2015, 2026]) {
    const groups = formulaBreak(CHART, year);
    for (const { cat, items } of groups) {
      expect(items.length).toBeLessThanOrEqual(cat === '感情' ? 4 : 3);
      const subs = items.map(({ sub }) => sub);
      if (cat === '感情') expect(new Set(subs).size).toBe(subs.length);
    }
  }
});

describe('the years of a life', () => {
  const years = ZWPR.yearRows(CHART, R);

  // The chart's rows run from age 6 to 90, which makes 85. Quiet, an empty row list and the worst
  // tone flat must go together, since the views choose their text and colour by them.
  test('every age that a decade holds has a year with its own topics, and none is told twice in it', () => {
    expect(years.map(({ age }) => age)).toEqual(Array.from({ length: 85 }, (_, i) => i + 6));
    for (const { rows, quiet, worst } of years) {
      expect(quiet).toBe(rows.length === 0);
      expect(worst === 'flat').toBe(quiet);
      expect(new Set(rows.map(({ pal }) => pal)).size).toBe(rows.length);
      expect(rows.filter(({ t }) => t === '' || /undefined|【/.test(t))).toEqual([]);
    }
  });

  // The count is taken over the rows of the requested range, so the range of a single age can't
  // reach the four years that a mark needs.
  test('a sentence of four years or more is marked with them, and one year alone marks none', () => {
    const often = years.flatMap(({ year, rows }) =>
      rows.flatMap(({ repN, repYears }) => (repN ? [{ year, repN, repYears }] : [])),
    );
    expect(often.length).toBeGreaterThan(0);
    for (const { year, repN, repYears } of often) {
      expect(repN).toBeGreaterThanOrEqual(4);
      expect(repYears).toHaveLength(repN);
      expect(repYears).toContain(year);
    }
    expect(ZWPR.yearRows(CHART, R, { from: 30, to: 30 })[0]?.rows.some(({ repN }) => repN)).toBe(false);
  });

  // The range starts one year before the first decade and spans two ages, yet gives one row.
  // Handed-in rows must come back as the very same array, even without a chart; a chart without a
  // result gives none.
  test('before the first decade there is no row; rows that are handed in come back', () => {
    const late = ZW.chartFromSolar({ y: 1986, m: 3, d: 12, hourZhi: 7, gender: 'f' });
    const from = late.daxianStart - 1;
    expect(ZWPR.yearRows(late, R, { from, to: from + 1 }).map(({ age }) => age)).toEqual([from + 1]);
    expect(ZWPR.yearRows(null, null, { rows: years })).toBe(years);
    expect(ZWPR.yearRows(CHART, null)).toEqual([]);
  });

  test('a year opens into twelve months', () => {
    // Index 30 is age 36, as the rows begin at 6.
    const months = ZWPR.monthBreak(CHART, R, years[30]);
    expect(months.map(({ m }) => m)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12]);
    expect(months.some(({ rows }) => rows.length > 0)).toBe(true);
    expect(ZWPR.monthBreak(CHART, R, null)).toEqual([]);
  });

  // The floor of 3 removes 2.9. With two places, 2002 takes one and the tie at 3 goes to 2000,
  // because the sort is stable and the input ascends. A topN of 0 counts as not given. For 85
  // years the limit is 85 × 0.28 = 23.8, rounded to 24.
  test('the key years are the heaviest, in order; equals go to the earlier', () => {
    const year = (at: number, w: number) =>
      ({ year: at, quiet: false, rows: [{ w }] }) as unknown as DigestYear;
    const some = [year(2000, 3), year(2001, 2.9), year(2002, 9), year(2003, 3)];
    const keys = (topN?: number) =>
      ZWPR.keyYears(some, topN === undefined ? {} : { topN }).map((one) => one.year);
    expect(keys()).toEqual([2000, 2002, 2003]);
    expect(keys(2)).toEqual([2000, 2002]);
    expect(keys(0)).toEqual([2000, 2002, 2003]);
    expect(ZWPR.keyYears(years)).toHaveLength(24);
  });
});

// 事业 and 开店 share a palace, 朋友 shares the sentence of 事业, so all three end in one row, which keeps
// the first sentence and drops 乙.
test('topics of one palace or one sentence share a row', () => {
  const row = (k: string, pal: string, t: string) => ({ k, pal, t }) as DigestItem;
  expect(
    merge([row('事业', '官禄', '甲'), row('开店', '官禄', '乙'), row('朋友', '交友', '甲')]).map(
      ({ k, t }) => k + t,
    ),
  ).toEqual(['事业／开店／朋友甲']);
});

// The range begins at 10, yet the first entry is at 18: the lower bound belongs to the timeline,
// not to the caller.
describe('love', () => {
  test('is told from eighteen on', () => {
    const entries = ZWPR.loveTimeline(CHART, R, { from: 10, to: 40 });
    expect(Math.min(...entries.map(({ age }) => age))).toBe(18);
    expect(entries.filter(({ txt }) => txt === '' || txt.includes('undefined'))).toEqual([]);
    expect(ZWPR.desireYears(CHART).body.length).toBeGreaterThan(0);
  });

  test('a year that its own stem alone moves says so', () => {
    const entries = ZWPR.loveTimeline(CHART, R, { to: 58 });
    const alone = entries.filter(({ txt }) => txt.endsWith('（只有流年干支动到，作参考）'));
    expect(alone.length).toBeGreaterThan(0);
    for (const { hua } of alone) expect(hua).toMatch(/^命之夫＝夫妻、夫之夫＝财帛｜　年干：/);
  });
});

// Taking 命宫 as the pivot of the natal chart renames nothing. From 夫妻 in the layer of 2026, the
// first row is that palace in its new role as 命宫, on branch 4. A name has to be written as the
// table knows it: 夫妻宫 gives null.
test('a palace as a life palace of its own', () => {
  const natal = ZWPR.pivotTable(CHART, '命宫');
  expect(natal?.rows.every(({ role, oldName }) => role === oldName)).toBe(true);
  const table = ZWPR.pivotTable(CHART, '夫妻', { layer: 'ln', year: 2026 });
  expect(table).toMatchObject({ pivot: '夫妻', layerName: '流年', base: 4 });
  expect(table?.rows[0]).toMatchObject({ role: '命宫', layerRole: '夫妻', branch: 4 });
  expect(
    table?.rows.flatMap(({ hua }) => hua).every(({ toNew }) => /（(?:自己|夫妻之.)）$/.test(toNew)),
  ).toBe(true);
  expect(ZWPR.pivotTable(CHART, '夫妻宫')).toBeNull();
});
