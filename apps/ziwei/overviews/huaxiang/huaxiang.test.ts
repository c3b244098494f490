/*
 * Checks the year and decade images from the wording of single formulas up to the finished topics,
 * months and lead. Most cases run on one shared chart, whose natal life palace is at 寅 and whose
 * life palace for 2026 is at 午. Made-up formulas stand in where counts must be exact, and the last
 * group checks the fixed texts themselves.
 */
import { describe, expect, test } from 'vitest';
import { ZW } from '../../chart/engine/index.ts';
import { CHART } from '../../chart/test-charts.ts';
import { type FormulaItem, type FormulaResult, type Layer, ZWFORM } from '../../formula/index.ts';
import { ZHX } from './index.ts';
import { huaText, sayOf } from './say.ts';
import { REL_HINT } from './topics.ts';

const result = ZWFORM.evaluate(CHART, { liunianYear: 2026 });

/** The chart's result with these formulas in place of its own. */
function holding(
  ...items: (Pick<FormulaItem, 'n' | 'key' | 'cat' | 'sub'> & { rawX?: string; lv?: Layer })[]
) {
  // A real hit and a real formula serve as templates, so the made items carry every field that the
  // code under test may read.
  const [hit] = result.items.flatMap(({ hits }) => hits);
  const [first] = result.items;
  if (!hit || !first) throw new Error('no formula holds');
  // The layer defaults to the year, and whatever the caller gives overrides the template.
  const made = items.map(({ lv = '流', ...item }) => ({
    ...first,
    x: '',
    ...item,
    hit: true,
    hits: [{ ...hit, lv, pair: { fl: '大', tl: '流' } as const }],
  }));
  return { ...result, items: made } satisfies FormulaResult;
}

describe('formulas in plain words', () => {
  // Short palace names are written out only where a clause has a known form; an unknown place such
  // as 支子 stays as it is.
  test.each([
    ['夫禄入命', '夫妻化禄入命宫'],
    ['财自化忌', '财帛自化忌'],
    ['大官冲流官', '大限官禄冲流年官禄'],
    ['官禄入财', '官禄化禄入财帛'],
    ['兄之财冲夫', '兄弟之财帛冲夫妻'],
    ['生忌在命', '生化忌在命宫'],
    ['生忌@支子', '生化忌@支子'],
    ['星方@命:地空|地劫', '命宫有地空／地劫'],
    ['星@命迁疾:解神', '命迁疾有解神'],
  ])('%s', (clause, words) => expect(huaText(clause)).toBe(words));

  // The cases follow the order of preference: a scene for the name, then the reading up to its
  // first break, then the bare name.
  test.each([
    ['the scene that fits the name', '桃花', '夫禄入命', '', /^对方把情意送进来/],
    ['whatever its reading speaks of', '桃花', '夫禄入命', '夫妻自冲。', /^对方把情意送进来/],
    [
      'else the reading itself',
      '桃花',
      '命禄入父',
      '长辈牵线；慢慢来。',
      /^长辈牵线——今年这一条出象，就会照这个方向走。$/,
    ],
    ['else its name', '桃花', '命禄入父', '', /^命禄入父 在这一层出象。$/],
  ])('%s', (_, k, n, x, said) => expect(sayOf({ k }, { n, key: n, rawX: x })).toMatch(said));

  test('an image tells its clauses in full words', () => {
    const love = { n: '夫禄入命', key: '夫禄入命', cat: '感情', sub: '关系对待' } as const;
    const image = ZHX.produce(CHART, holding(love), { lnYear: 2026 });
    expect(image?.topics[0]?.signs).toMatchObject([{ n: '夫禄入命', hua: ['夫妻化禄入命宫'] }]);
    // An unknown name and an unknown topic both give null.
    expect(ZHX.sceneOf('桃花', '无')).toBeNull();
    expect(ZHX.sceneOf('无', '夫禄入命')).toBeNull();
  });
});

describe('the image of a year', () => {
  test('without formulas every topic still has its palace, and the first one in order leads', () => {
    const image = ZHX.produce(CHART, null, { lnYear: 2026 });
    // 桃花 comes first in the list, yet 财运 leads, because a tie on 0 is settled by a separate order.
    expect(image?.topics.map(({ k, count }) => k + count)).toEqual(ZHX.TOPICS.map(({ k }) => `${k}0`));
    expect(image?.lead).toMatch(/^2026 丙午年，流年命宫在午：财运与进项这一块动静最大（0 条），/);
    const love = image?.topics[0];
    // 夫妻 lies two branches back from the year's life palace: 6 - 2 = 4, which is 辰. The rows below
    // count on from there, so 官禄, eight back, wraps round to 申.
    expect(love?.taiji).toMatchObject({ label: '流年夫妻', branch: 4 });
    expect(love?.taijiRows.map(({ as, zhi }) => as + zhi)).toEqual([
      '命宫辰',
      '官禄申',
      '财帛子',
      '夫妻寅',
      '子女丑',
    ]);
    expect(love?.overlap).toBe('流年夫妻宫落在你本命的福德宫（辰）');
  });

  test('formulas go to the topics of their category, at their own layer, once each', () => {
    // Five of these formulas belong to 感情, but the one at the decade layer is left out, which
    // makes the count 4. The repeated one counts but is shown once, leaving three signs; the key
    // with two clauses gives the 2 among their lengths.
    const cold = { n: '命冲夫', key: '命冲夫', cat: '感情', sub: '关系对待' } as const;
    const image = ZHX.produce(
      CHART,
      holding(
        cold,
        cold,
        { ...cold, key: '命冲夫&夫冲命' },
        { ...cold, lv: '大' },
        { n: '合伙赚', key: '奴禄入财', cat: '合伙', sub: '合伙盈亏' },
        { n: '压', key: '大夫冲流夫', cat: '感情', sub: '关系对待', rawX: '两个人先歇一歇。｜后话' },
      ),
      { lnYear: 2026 },
    );
    const [love, money] = image?.topics ?? [];
    expect(love?.count).toBe(4);
    expect(love?.signs.map(({ hua }) => hua.length)).toEqual([1, 2, 1]);
    // The reading ends at ｜, so 后话 must not appear.
    expect(love?.daSigns).toMatchObject([{ n: '压', say: '十年压到今年：两个人先歇一歇。', lv: '大→流' }]);
    expect(money).toMatchObject({ count: 1, daSigns: [] });
    expect(image?.lead).toContain('桃花与感情缘这一块动静最大（4 条）');
  });

  test('a decade reads its own palaces, and needs to be known', () => {
    // 事业 reads 官禄, eight branches back: the decade at 戌 brings it to the natal life palace at 寅.
    const image = ZHX.produce(CHART, result, { which: 'dx', dxBranch: 10, lnYear: 2026 });
    // The year keeps its own anchor even when the decade is told.
    expect(image).toMatchObject({ which: '大', anchor: { 大: 10, 流: 6 } });
    expect(image?.topics.find(({ k }) => k === '事业')?.overlap).toBe(
      '大限官禄宫落在你本命的命宫（寅）——就压在你自己的命宫上，这件事直接冲着你来',
    );
    // With neither a branch nor formulas there is nothing to take the decade from.
    expect(ZHX.produce(CHART, null, { which: 'dx', lnYear: 2026 })).toBeNull();
  });
});

describe('months', () => {
  const spouse = { pivot: '夫妻', stars: [] } as const;

  test('the months in which the topic meets the life palaces, best first', () => {
    // By birth the life palace is at 寅, in 2026 at 午; the eleventh month begins at 辰.
    const year = ZW.liunian(CHART, 2026);
    const [hit, ...more] = ZHX.monthHits(CHART, spouse, year);
    expect(more).toEqual([]);
    // At 辰 the month's life palace meets the year's 夫妻 (6 - 2 = 4), and its own 夫妻 falls on 寅 (4 -
    // 2 = 2), the natal life palace.
    expect(hit).toMatchObject({
      m: 11,
      lunar: '十一月',
      score: 7,
      why: ['流月十一月（12/9–1/7）', '流月命宫走到流年夫妻', '流月夫妻宫入本命命宫'],
    });
    // Naming stars adds one point to the same month and brings in no other.
    const starred = { ...spouse, stars: ['化禄', CHART.palaces[2].stars[0]?.name ?? ''] };
    expect(ZHX.monthHits(CHART, starred, year)).toMatchObject([{ m: 11, score: 8 }]);
  });

  // 2022 is a 寅 year, so its palaces coincide with the natal ones and a month that meets one meets
  // both.
  test('a year on the natal life branch counts everything twice', () => {
    const [hit, ...more] = ZHX.monthHits(CHART, spouse, ZW.liunian(CHART, 2022));
    expect(hit?.score).toBeGreaterThanOrEqual(8);
    expect(more.length).toBeLessThanOrEqual(1);
    expect(ZHX.monthHits(CHART, spouse, null)).toEqual([]);
  });
});

describe('texts', () => {
  const scenes = Object.values(ZHX.SCENES).flat();
  const hints = ZHX.TOPICS.map(({ hint }) => hint);
  const rels = Object.values(REL_HINT).flatMap((table) => Object.values(table));

  test('74 scenes, each one plain sentence behind its point', () => {
    expect(scenes).toHaveLength(74);
    // Comparing the offending texts with an empty list makes a failure print them.
    expect(scenes.filter(({ t }) => !/^[一-龥，、]+：[一-龥，、；（）]+。$/.test(t))).toEqual([]);
    expect(hints.filter((hint) => !/^[一-龥，、；]+。$/.test(hint))).toEqual([]);
    expect(rels.filter((hint) => !/^[一-龥、]+$/.test(hint))).toEqual([]);
  });

  test('no two alike, nothing hard to hear', () => {
    const texts = [...scenes.map(({ t }) => t), ...hints, ...rels];
    // A set drops duplicates, so equal sizes mean that no scene, topic hint or palace hint repeats
    // another.
    expect(new Set(texts).size).toBe(texts.length);
    expect(texts.filter((t) => /癌|死|血光|离婚|破产|注定|必定|一定会|教材|课程|老师/.test(t))).toEqual([]);
  });
});
